/*
 * Shows the advisors' pages in an overlay, one at a time, with arrows and dots for leafing. Open
 * starts at the first page with a fresh stack; each arrow shifts currentPanel and has Show build
 * the page again from that index. The list is loaded once with the overlay and needs at least one
 * entry, since Show reads from it without asking.
 */
namespace Vardholm.Client;

/// <summary>The advisors introduce themselves, one on each page.</summary>
public sealed class AdvisorsTutBullets() : Overlay("VH_ADVISORS_COUNCIL", 1500, 800)
{
    readonly List<AdvisorPage> advPanelsList = AdvisorPage.Load();
    /// <summary>
    /// Null until Open makes it, so Show may only run after that.
    /// </summary>
    Stack page = null!;
    int currentPanel;

    public void Open()
    {
        currentPanel = 0;
        Open(page = new());
        Show();
    }

    /// <summary>
    /// Does not check the range itself: Leafing keeps an arrow active only where there is a page on
    /// its side.
    /// </summary>
    void ChangeAdvisorPanel(int delta)
    {
        currentPanel += delta;
        Show();
    }

    void Show()
    {
        // The arrows and dots go too, and come back made for the new index.
        page.DestroyChildren();
        var shown = advPanelsList[currentPanel];
        page.Add(
            new Row
            {
                Gap = 40,
                Children =
                [
                    new AdvisorPortrait(Enum.Parse<Advisor>(shown.advisor), 500) { Width = 540, Move = new(0, 30) },
                    new Column
                    {
                        Gap = 20,
                        Grow = 1,
                        Children =
                        [
                            new Label
                            {
                                // Formatted here with the player's name, so it is a finished text,
                                // while the labels below it get keys.
                                Text = Utils.texts.Format("VH_ADVISORS_WELCOME", hub.gameData.player.username),
                                Style = Theme.Body.At(32).In(Theme.InkSoft),
                            },
                            new Label { Key = shown.titleKey, Style = Theme.Heading.At(52) },
                            new Rule(),
                            new Label
                            {
                                Key = shown.textKey,
                                Style = Theme.Body.At(34),
                                Lines = 0,
                            },
                            .. shown.facts.Select(Fact),
                            new Stack { Grow = 1 },
                            Leafing(),
                        ],
                    },
                ],
            }
        );
    }

    static Row Fact(AdvisorPage.Fact fact) =>
        new()
        {
            Gap = 20,
            Children =
            [
                new Icon(fact.icon, 52),
                new Label
                {
                    Key = fact.key,
                    Style = Theme.Strong,
                    Grow = 1,
                },
            ],
        };

    /// <summary>
    /// With three pages, index 0 has only the next arrow, 1 has both, and 2 only the one back,
    /// because 2 &lt;= 1 fails.
    /// </summary>
    Stack Leafing() =>
        new()
        {
            Height = 84,
            Children =
            [
                Arrow("back", "PreviousAdvisor", -1, Anchor.Left, currentPanel > 0),
                new PageDots(advPanelsList.Count, currentPanel) { Anchor = Anchor.Centre },
                Arrow("next", "NextAdvisor", 1, Anchor.Right, currentPanel <= advPanelsList.Count - 2),
            ],
        };

    /// <summary>
    /// The sign of the step also picks the key: -1 answers to the left arrow key, 1 to the right.
    /// </summary>
    Medallion Arrow(string icon, string name, int by, Anchor at, bool leads) =>
        new(icon, 84)
        {
            Name = name,
            Face = Theme.Walnut,
            Anchor = at,
            Active = leads,
            TakesDoubleClicks = true,
            Clicked = () => ChangeAdvisorPanel(by),
            Components = [new Shortcut(by < 0 ? Key.Left : Key.Right)],
        };
}
