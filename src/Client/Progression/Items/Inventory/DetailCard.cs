/*
 * Fills one card of the inventory with the details of whatever is chosen. ShowStats and the two
 * Show methods each build a full set of rows and pass it to Fill, which throws the old rows away.
 * Only picture and stars are remembered, for Celebrate, which therefore belongs after Show for the
 * risen item. The buttons call back into the InventoryPanelV2 that was passed in, whose wardrobe
 * and context decide what counts as worn.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The chosen item or gem and what can be done with it; with none, all that the worn items give.</summary>
public sealed class DetailCard : Card
{
    readonly Column page = new() { Margin = 22, Gap = 10 };
    /// <summary>
    /// Card and stars of the item shown last. Until a first item is shown they are empty widgets
    /// outside the page.
    /// </summary>
    ItemSlot picture = new();
    Stars stars = new();

    public DetailCard()
    {
        Width = 472;
        Add(page);
    }

    public void ShowStats(InventoryPanelV2 panel)
    {
        // Covers what is worn in the panel's current context. The prompt to choose something
        // depends on the number of rows: 8 stats still leave it visible, 9 do not.
        var stats = panel.Wardrobe.Stats(panel.context).ToArray();
        Fill([
            Heading(Utils.Text("VH_INV_ALL_STATS")),
            .. stats.Select(stat => new StatRow(stat.Key, stat.Value)),
            new Prose("VH_INV_CHOOSE") { Margin = 12, Active = stats.Length < 9 },
        ]);
    }

    /// <param name="waitForGem">Its free socket is to be filled.</param>
    public void Show(InventoryPanelV2 panel, InventoryItemData item, bool waitForGem)
    {
        // The item must be of a known kind; name, type and colour come from it.
        var kind = item.GetItemSO()!;
        // Build sets level and sockets, so they are cleared after it: stars and gems stand beside
        // the picture and would otherwise show twice.
        picture = new InventoryItemPrefab(200).Build(item, bar: false);
        (picture.Sockets, picture.Level) = (0, 0);
        Fill([
            Heading(kind.Name),
            new Label
            {
                Text = kind.Kind,
                Style = Theme.Strong.In(Theme.Rarity[(int)kind._rarity].Mid),
                Align = .5f,
            },
            new Row
            {
                Gap = 22,
                Children =
                [
                    picture,
                    new Column
                    {
                        Grow = 1,
                        Gap = 6,
                        Align = .5f,
                        Children = [stars = new Stars(item.level, 42), Experience(item), Sockets(panel, item, waitForGem)],
                    },
                ],
            },
            .. Stats(panel, item),
            new Stack { Grow = 1 },
            Wear(panel, item),
            new Row { Gap = 14, Children = [Craft(panel, item), .. Disenchant(panel, item)] },
        ]);
    }

    /// <summary>The item has risen by a level: it leaps in a flash, and its new stars fall into place.</summary>
    public void Celebrate()
    {
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.CityUpgradeDone);
        var flash = new Drawing((c, size) => Brush.Fill(c, SKRect.Create(size.X, size.Y), 16, SKColors.White));
        // The flash is a child of the picture, so it leaps along with it. It is destroyed once it
        // has faded, or an invisible sheet would stay on the card.
        picture.Add(flash);
        Mover.Of(flash).Play(.3, Ease.InSine, t => flash.Opacity = 1 - t, then: flash.Destroy);
        // Half a sine wave: 0 at the start, 20 up in the middle and back to 0 at the end, so the
        // picture lands where it was.
        Mover.Of(picture).Play(.45, Ease.Linear, t => picture.Move = new(0, -20 * MathF.Sin(MathF.PI * t)));
        // The scale falls from 2.2 to 1. OutBack runs past 1 before it settles, which makes the
        // stars dip just below full size; the opacity is capped at 1 for the same reason.
        Mover.Of(stars).Play(.35, Ease.OutBack, t => (stars.Scale, stars.Opacity) = (2.2f - 1.2f * t, Math.Min(1, t)), .12);
    }

    public void Show(InventoryPanelV2 panel, GemData gem)
    {
        var kind = gem.gemSO!;
        // Feeds both the badge on the stage, shown from 2 upwards, and the merge button of
        // FreeGem.
        int count = hub.inventoryData.GetGemNumberOf(gem);
        var stage = new Stack
        {
            Height = 236,
            Children = [new GemStage(gem), new Stars(gem.level, 42) { Anchor = Anchor.Bottom, Move = new(0, -6) }],
        };
        if (count > 1)
            stage.Add(
                new Plate
                {
                    Width = 84,
                    Height = 56,
                    Anchor = Anchor.TopRight,
                    Margin = 14,
                    Children =
                    [
                        new Label
                        {
                            Text = $"x{count}",
                            Style = Theme.LightStrong,
                            Align = .5f,
                        },
                    ],
                }
            );
        Fill([
            Heading(SkillDatabase.GetName(kind.skill)),
            new Label
            {
                Text = Utils.texts.Format("VH_INV_GEM_LEAGUE", Utils.Text(kind.rarityKey)),
                Style = Theme.Strong.In(Theme.InkSoft),
                Align = .5f,
            },
            stage,
            new StatRow(kind.skill, gem.percent),
            .. gem.item == GemData.Free ? FreeGem(panel, gem, count) : SetGem(panel, gem),
        ]);
    }

    void Fill(Widget[] rows)
    {
        // The old rows must go first, as Add only appends and the page would keep them above the
        // new ones.
        page.DestroyChildren();
        foreach (var row in rows)
            page.Add(row);
    }

    static Label Heading(string text) =>
        new()
        {
            Text = text,
            Style = Theme.Heading,
            Align = .5f,
        };

    static ProgressBar Experience(InventoryItemData item)
    {
        // Experience can exceed what the level needs: 12 of 10 fills the bar and no more, while
        // the text reads 12/10.
        int next = InventoryItemData.GetNextLevelExperience(item.level);
        return new() { Value = Math.Min(1, (float)item.experience / next), Text = $"{item.experience}/{next}" };
    }

    static Row Sockets(InventoryPanelV2 panel, InventoryItemData item, bool waitForGem)
    {
        const float size = 64;
        var row = new Row { Gap = 8, Align = .5f };
        // The bronze league has no sockets, so neither gems nor empty places appear there.
        int sockets = hub.seasonController.IsBronze ? 0 : item.GetItemSO()!._gemSlot;
        var gems = item.GetEquipedGem();
        // Gems fill the sockets from the front. With 3 sockets and 1 gem, i = 0 is the gem, i = 1
        // the first free one, yellow while a gem is awaited, and i = 2 keeps the smoke colour.
        for (int i = 0; i < sockets; i++)
            if (i < gems.Count)
            {
                // The gem is copied for each round because the click comes later, when i has moved
                // on.
                var (gem, tile) = (gems[i], InventoryGemPrefab.Build(gems[i], size: size));
                tile.Clicked = () => panel.ClickGemInInventory(gem);
                row.Add(tile);
            }
            else
                row.Add(
                    new Medallion("plus", size)
                    {
                        Name = "EmptySocket",
                        Face = waitForGem && i == gems.Count ? Theme.Yellow : Theme.Smoke,
                        Clicked = panel.ClickEmptyGem,
                    }
                );
        return row;
    }

    /// <summary>
    /// Compared with what is worn in its place: less than a full point makes no difference. Where there is nothing to compare, what a gem
    /// adds to stands out.
    /// </summary>
    static IEnumerable<Widget> Stats(InventoryPanelV2 panel, InventoryItemData item)
    {
        // With nothing of this type worn the set is empty, and each stat takes the second branch.
        // The cast cuts towards zero: 15.5 against 12 shows 3, 12.8 against 12 shows 0. Stats that
        // only the worn item has are not listed.
        var worn = panel.Wardrobe.OfType(panel.context, item.type)?.GetBonus() ?? [];
        var gems = hub.inventoryData.GetGemBonusFor(item.id);
        return item.GetBonus()
            .Select(stat =>
                worn.TryGetValue(stat.Key, out float now)
                    ? new StatRow(stat.Key, stat.Value, (int)(stat.Value - now))
                    : new StatRow(stat.Key, stat.Value) { Stronger = gems.ContainsKey(stat.Key) }
            );
    }

    static ActionButton Wear(InventoryPanelV2 panel, InventoryItemData item)
    {
        // Asks only about the current context, so an item worn in another one still offers to be
        // put on here.
        ActionButton button = panel.Wardrobe[panel.context].Contains(item.id)
            ? new PlainButton
            {
                Name = "TakeOff",
                TakesDoubleClicks = true,
                Key = "VH_GAME_INV_UNEQUIP",
                Clicked = panel.OnUnequipItem,
            }
            : new GoldButton
            {
                Name = "Wear",
                TakesDoubleClicks = true,
                Key = "VH_GAME_INV_EQUIP",
                Clicked = panel.OnEquipItem,
            };
        button.Size = ButtonSize.Large;
        return button;
    }

    static YesButton Craft(InventoryPanelV2 panel, InventoryItemData item)
    {
        // A cost of 0 means that no skydust has to stand in for copies, and the click crafts at
        // once; otherwise a dialog asks first. With a cost of 300 and 250 held, the button is off
        // and the hint names the missing 50.
        int cost = item.GetSkyDustToUpgrade();
        int held = me.skyDust;
        return new()
        {
            Name = "Craft",
            Text = cost > 0 ? Utils.texts.Format("VH_INV_FORGE_FOR", NumberFormat.Skydust(cost)) : Utils.Text("VH_INV_FORGE"),
            Grow = 1,
            Interactable = held >= cost,
            Clicked = cost > 0 ? () => panel.AskToCraft(item) : panel.CraftItem,
            Components = [new Hint { Text = held < cost ? Utils.texts.Format("VH_INV_POOR", NumberFormat.Skydust(cost - held)) : "" }],
        };
    }

    /// <summary>Nothing that is in use can be destroyed.</summary>
    static DangerButton[] Disenchant(InventoryPanelV2 panel, InventoryItemData item) =>
        panel.Wardrobe.IsInUse(item.id)
            ? []
            :
            [
                new()
                {
                    // Reached only when IsInUse denies the item. That check names no context,
                    // unlike the one in Wear.
                    Name = "Disenchant",
                    Icon = "disenchant",
                    Width = 84,
                    Clicked = () => panel.AskToDestroy(item),
                    Components = [new Hint { Key = "VH_INV_DISENCHANT" }],
                },
            ];

    /// <summary>
    /// For gems in no item. Merging needs count to reach nbToLevelUp; below that the button is off
    /// and only then has a hint.
    /// </summary>
    static Widget[] FreeGem(InventoryPanelV2 panel, GemData gem, int count) =>
        [
            new Prose("VH_INV_GEM_SET"),
            new Stack { Grow = 1 },
            new GoldButton
            {
                Name = "MergeGems",
                Key = "VH_INV_MERGE_TWO",
                Icon = "gain",
                Size = ButtonSize.Large,
                Interactable = count >= GemData.nbToLevelUp,
                Clicked = () => panel.AskToUpgrade(gem),
                Components = [new Hint { Key = count < GemData.nbToLevelUp ? "VH_INV_MERGE_NEEDS" : "" }],
            },
            new PriceButton
            {
                Name = "ExchangeGem",
                Text = Utils.texts.Format("VH_INV_EXCHANGE_FOR", NumberFormat.Saphirs(ChangeGemPanel.Price(gem))),
                Clicked = () => panel.AskToSwap(gem),
            },
            new DangerButton
            {
                Name = "DestroyGem",
                Text = Utils.texts.Format("VH_INV_DISENCHANT_FOR", NumberFormat.Skydust(gem.skydustOnDisenchant)),
                Clicked = () => panel.AskToDestroy(gem),
            },
        ];

    /// <summary>
    /// Taking the gem out is the one action offered while it sits in an item; merging, exchanging
    /// and destroying belong to FreeGem.
    /// </summary>
    static Widget[] SetGem(InventoryPanelV2 panel, GemData gem) =>
        [
            new Stack { Grow = 1 },
            new PlainButton
            {
                Name = "TakeOutGem",
                Key = "VH_INV_TAKE_OUT",
                Size = ButtonSize.Large,
                Clicked = () => panel.OnUnEquipGem(gem),
            },
        ];
}
