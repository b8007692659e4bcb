/*
 * Builds the widgets that show many items and moves them between two states, the card pages and
 * the summary. Layout wires the buttons once; each Setup then calls ShowSteps, and NextPage leads
 * to ShowPage for a page or to DrawSummary after the last. The methods read pages, pageIndex and
 * lData, which the paging code fills, so pages must be ready before ShowSteps and pageIndex
 * advanced before ShowPage.
 */
namespace Vardholm.Client;

partial class BigLootBoxPanel
{
    readonly Row itemContent = new() { Gap = 16, Anchor = Anchor.Centre },
        summary =
            new()
            {
                Gap = 28,
                Anchor = Anchor.Top,
                Move = new(0, 196),
            };
    readonly Plaque title = new() { Move = new(0, 60) };
    readonly Panel steps = new() { Anchor = Anchor.Top, Move = new(0, 158) };
    readonly Label hint = new() { Style = Theme.OnMap.In(Theme.CreamSoft), Align = .5f };
    readonly Beams light = new(900, Theme.Gold.Light.WithAlpha(90), 24);
    /// <summary>
    /// Enter is bound to the Done button as well. Stand keeps only one of the two active, so a key
    /// press cannot both turn a page and leave.
    /// </summary>
    readonly Button _nextButton = new()
    {
        Name = "NextPage",
        TakesDoubleClicks = true,
        Components = [new Shortcut(Key.Enter)],
    };
    readonly Panel skip = new() { Anchor = Anchor.BottomRight, Margin = 36 },
        left = new() { Anchor = Anchor.BottomLeft, Margin = 48 },
        right = new() { Anchor = Anchor.BottomRight, Margin = 48 };
    /// <summary>
    /// With no pages yet, this only keeps the field from being null; ShowSteps puts a new one in
    /// its place, since the page count goes in through the constructor.
    /// </summary>
    PageDots dots = new(0);

    /// <summary>Offered with the summary; none: there is no way there from here.</summary>
    public Action? ToInventory { get; init; }

    public Widget Layout()
    {
        _nextButton.Clicked = NextPage;
        _nextButton.Add(itemContent);
        skip.Add(
            new PlainButton
            {
                Name = "ShowAll",
                Key = "VH_BOX_SHOWALL",
                Icon = "next",
                Clicked = SkipToSummary,
            }
        );
        left.Add(
            new PlainButton
            {
                Name = "Done",
                Components = [new Shortcut(Key.Enter)],
                Key = "VH_BOX_DONE",
                Size = ButtonSize.Large,
                Width = 300,
                Clicked = Leave,
            }
        );
        // ToInventory can only be set while the panel is created, so reading it once here is
        // enough; without it the button stays hidden.
        right.Add(
            new GoldButton
            {
                Name = "ToInventory",
                Key = "VH_BOX_TOINVENTORY",
                Size = ButtonSize.Large,
                Width = 460,
                Active = ToInventory != null,
                Clicked = ToInventory,
            }
        );
        return new Stack
        {
            Name = "BigLootBox",
            Active = false,
            Components = [this],
            Children =
            [
                light,
                _nextButton,
                title,
                steps,
                summary,
                new Panel
                {
                    Anchor = Anchor.Bottom,
                    Margin = 36,
                    Children = [hint],
                },
                skip,
                left,
                right,
            ],
        };
    }

    /// <summary>
    /// Setup runs again for the next box, so the old dots go first, or they would stay beside the
    /// new ones. Stand(false) also takes away the summary left from the time before.
    /// </summary>
    void ShowSteps()
    {
        steps.DestroyChildren();
        steps.Add(dots = new(pages.Count) { Faces = [.. pages.Select(page => Theme.Rarity[page.Rarity])] });
        Stand(false);
    }

    void ShowPage(int rarity)
    {
        dots.Page = pageIndex;
        title.Key = InventoryItemScriptableObject.IRarityID[rarity];
        hint.Key = IsBig(rarity) ? "VH_REWARD_TURN" : "VH_REWARD_GOON";
        light.Opacity = IsBig(rarity) ? 1 : 0;
    }

    /// <summary>The pages, or the summary.</summary>
    void Stand(bool atEnd)
    {
        (steps.Active, skip.Active, hint.Active, _nextButton.Active) = (!atEnd, !atEnd, !atEnd, !atEnd);
        (summary.Active, left.Active, right.Active) = (atEnd, atEnd, atEnd);
    }

    /// <summary>
    /// NextPage comes here after the last page, SkipToSummary from any page. With no pages at all
    /// the first NextPage raises pageIndex from -1 to 0, which is not below 0, and leads straight
    /// here.
    /// </summary>
    void DrawSummary()
    {
        // Stops the turning and swaying routines before their cards are destroyed.
        ClearPage();
        // From now on Back leaves the panel instead of skipping to the summary.
        canQuit = true;
        pageIndex = pages.Count;
        title.Key = "VH_SUMMARY";
        Stand(true);
        light.Opacity = 1;
        vault.Shine(null, .5f);
        vault.Rest();
        summary.DestroyChildren();
        for (int rarity = 0; rarity < Items.Rarities; rarity++)
            if (lData.GetItemsRarity(rarity) is { Count: > 0 } items)
                summary.Add(new SummaryHeap(rarity, items));
        // Counts the heaps, not the rarities: if only rarities 0 and 3 have items, their heaps get
        // 0 and 1, with no gap for the empty ones.
        int index = 0;
        foreach (var heap in summary.Children.OfType<SummaryHeap>())
            heap.ComesIn(index++);
    }
}
