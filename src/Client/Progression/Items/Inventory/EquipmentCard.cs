/*
 * Builds the equipment side of the inventory: worn items around the soldier, their summed bonuses
 * and a row of medallions. The panel calls Show from ShowAll and after a click in the item list,
 * and the page is then built afresh from the panel's Wardrobe, context and selected item. The card
 * keeps no choice of its own. Clicks go back to the panel, which changes the wardrobe or selection
 * and calls Show again. The context decides whether the medallions equip for a bonus family or
 * switch between the weapon master's categories.
 */
namespace Vardholm.Client;

/// <summary>The nine slots round the soldier, what they give together, and the quick ways to fill them.</summary>
public sealed class EquipmentCard : Card
{
    /// <summary>
    /// Four slots and three gaps of 10 make 4 * 108 + 3 * 10 = 462, the height given to the doll.
    /// Changing this size means changing that height too.
    /// </summary>
    const float SlotSize = 108;
    /// <summary>
    /// Shown two to a row, so four fill two rows; ShowStats gives the rest as a number.
    /// </summary>
    const int MostStats = 4;

    /// <summary>
    /// Top to bottom. Compared turns the index in these arrays into a height on the doll, so moving
    /// a type here moves its comparison plate along with its slot. The belt is in neither, being
    /// placed alone at the bottom.
    /// </summary>
    static readonly IType[] left = [IType.Helmet, IType.Amulet, IType.Gauntlet, IType.Weapon],
        right = [IType.Shield, IType.Bracelet, IType.Ring, IType.Boots];

    /// <summary>
    /// Left to right as the medallions stand. The family is both what AutoEquip receives and the
    /// end of the medallion's name, such as BestAttack.
    /// </summary>
    static readonly (BType Family, string Icon, string Key)[] families =
    [
        (BType.Attack, "attack", "VH_ITEM_SPE_ATTACK"),
        (BType.Defense, "defend", "VH_ITEM_SPE_DEFENSE"),
        (BType.Army, "army", "VH_ITEM_SPE_ARMY"),
        (BType.Gold, "gold", "VH_ITEM_SPE_GOLD"),
    ];

    /// <summary>
    /// INVENTORY has no entry, since Show offers Families instead of this row in that context.
    /// </summary>
    static readonly (InventoryContext Context, string Icon, string Key)[] categories =
    [
        (InventoryContext.WMATTACK, "attack", "VH_INV_WM_ATTACK"),
        (InventoryContext.WMDEFENSE, "defend", "VH_INV_WM_DEFENCE"),
        (InventoryContext.WMPROD, "gold", "VH_INV_WM_PROD"),
        (InventoryContext.WMSPEED, "speed-up", "VH_INV_WM_SPEED"),
    ];

    /// <summary>
    /// The margin leaves 452 - 2 * 20 = 412 across, the width Compared reckons with.
    /// </summary>
    readonly Column page = new() { Margin = 20, Gap = 12 };

    /// <summary>
    /// Sets only the frame; the page stays empty until the first Show.
    /// </summary>
    public EquipmentCard()
    {
        Width = 452;
        Add(page);
    }

    public void Show(InventoryPanelV2 panel)
    {
        // Without this, a second Show would put another doll and more sums below the first.
        page.DestroyChildren();
        page.Add(Doll(panel));
        page.Add(new Rule());
        // Made into an array because ShowStats needs the length as well as the entries.
        ShowStats([.. panel.Wardrobe.Stats(panel.context)]);
        // Takes up the spare height, so the heading and medallions stay at the bottom however many
        // sums there are.
        page.Add(new Stack { Grow = 1 });
        page.Add(
            new Label
            {
                Key = panel.context == InventoryContext.INVENTORY ? "VH_INV_BEST_FOR" : "VH_INV_WM_ITEMS",
                Style = Theme.Strong,
                Align = .5f,
            }
        );
        page.Add(panel.context == InventoryContext.INVENTORY ? Families(panel) : Categories(panel));
    }

    Stack Doll(InventoryPanelV2 panel)
    {
        // The gap of 10 comes back in Compared as part of its step from slot to slot; both must
        // agree.
        Column Side(IType[] types) => new() { Gap = 10, Children = [.. types.Select(type => Slot(panel, type))] };
        var doll = new Stack
        {
            Height = 462,
            Children =
            [
                new SoldierCustomization(322)
                {
                    // A skill missing from the tree gives the default level instead of an
                    // exception.
                    attackLevel = me.skillTree.GetValueOrDefault(Skills.Striker),
                    defenseLevel = me.skillTree.GetValueOrDefault(Skills.Guardian),
                    goldLevel = me.skillTree.GetValueOrDefault(Skills.Prosperous),
                    armyLevel = me.skillTree.GetValueOrDefault(Skills.Recruiter),
                    Anchor = Anchor.Top,
                },
                new Row { Children = [Side(left), new Stack { Grow = 1 }, Side(right)] },
                new Stack { Anchor = Anchor.Bottom, Children = [Slot(panel, IType.Belt)] },
            ],
        };
        // Rival is null when nothing is chosen, when that slot is empty, or when the chosen item
        // is the worn one; then there is nothing to compare.
        if (Rival(panel) is { } rival)
            doll.Add(Compared(rival));
        return doll;
    }

    /// <summary>
    /// An empty slot becomes a faded type icon without a click handler; a filled one becomes an
    /// item card that reports to the panel.
    /// </summary>
    static Widget Slot(InventoryPanelV2 panel, IType type)
    {
        if (panel.Wardrobe.OfType(panel.context, type) is not { } item)
            return new Well
            {
                Width = SlotSize,
                Height = SlotSize,
                Children =
                [
                    new Icon(InventoryItemScriptableObject.typeIcons[(int)type], 68)
                    {
                        Grey = true,
                        Opacity = .35f,
                        Anchor = Anchor.Centre,
                    },
                ],
            };
        // The first click rebuilds this card through Refresh, so the two halves of a double click
        // can land on different cards. It works because the panel compares item id and time
        // itself, in IsSecondClick.
        var card = new InventoryItemPrefab(SlotSize)
        {
            Name = $"Worn{type}",
            TakesDoubleClicks = true,
            Clicked = () => panel.ClickItemEquiped(item.id),
        }.Build(item, bar: false);
        // Goes by type, not by id: choosing an unworn helmet in the list also marks the worn
        // helmet it would replace.
        card.Chosen = panel.SelectedItem is { } chosen && chosen.type == type;
        return card;
    }

    /// <summary>The worn item whose place the chosen one would take.</summary>
    static InventoryItemData? Rival(InventoryPanelV2 panel) =>
        panel.SelectedItem is { } chosen && panel.Wardrobe.OfType(panel.context, chosen.type) is { } worn && worn != chosen ? worn : null;

    /// <summary>What the worn item gives, beside its slot.</summary>
    static Plate Compared(InventoryItemData worn)
    {
        // The step is one slot and its gap, 108 + 10 = 118, the distance between the tops of
        // neighbouring slots.
        const float width = 136,
            row = 38,
            step = SlotSize + 10;
        var type = worn.type;
        var stats = worn.GetBonus();
        // IndexOf gives -1 for the side that lacks the type, so Max picks the real index. An
        // amulet (index 1) with two stats has height 2 * 38 + 20 = 96 and y = 118 + (108 - 96) / 2
        // = 124, centred on its slot. For the belt both are -1, but its branch below does not use
        // y.
        float height = stats.Count * row + 20,
            y = Math.Max(Array.IndexOf(left, type), Array.IndexOf(right, type)) * step + (SlotSize - height) / 2;
        // Left plates start 6 past their slot, at 114; right ones start at 412 - 108 - 6 - 136 =
        // 162 and end 6 before theirs. The belt's is centred and ends 8 above the slot, whose top
        // is at 3 * 118 = 354. Max keeps a tall plate from rising over the top: a helmet with
        // three stats would have y = -13 and gets 0.
        return new()
        {
            Width = width,
            Height = height,
            Anchor = Anchor.TopLeft,
            Move =
                type == IType.Belt ? new((412 - width) / 2, 3 * step - height - 8)
                : left.Contains(type) ? new(SlotSize + 6, Math.Max(0, y))
                : new(412 - SlotSize - 6 - width, Math.Max(0, y)),
            Children =
            [
                new Column
                {
                    // Above and below, this makes up the 20 added to the rows in height.
                    Margin = 10,
                    Children =
                    [
                        .. stats.Select(stat => new Row
                        {
                            Gap = 6,
                            Align = .5f,
                            Height = row,
                            Children =
                            [
                                new Icon(SkillDatabase.skillIcone[stat.Key], 32),
                                new Label { Text = SkillDatabase.Percent(stat.Value), Style = Theme.LightStrong.At(26) },
                            ],
                        }),
                    ],
                },
            ],
        };
    }

    /// <summary>
    /// Expects the entries in the order they should appear, as the first four win.
    /// </summary>
    void ShowStats(KeyValuePair<int, float>[] stats)
    {
        if (stats.Length == 0)
            page.Add(new Prose("VH_INV_NOTHING_WORN"));
        // With three stats the second row holds a single sum, which grows to the full width.
        foreach (var pair in stats.Take(MostStats).Chunk(2))
            page.Add(new Row { Children = [.. pair.Select(Sum)] });
        // Seven stats show four sums and pass 3 to the text.
        if (stats.Length > MostStats)
            page.Add(
                new Label
                {
                    Text = Utils.texts.Format("VH_INV_MORE", stats.Length - MostStats),
                    Style = Theme.Small,
                    Align = .5f,
                }
            );
    }

    /// <summary>
    /// Grow lets two sums share their row evenly.
    /// </summary>
    static Row Sum(KeyValuePair<int, float> stat) =>
        new()
        {
            Grow = 1,
            Gap = 12,
            Align = .5f,
            Children =
            [
                new Icon(SkillDatabase.skillIcone[stat.Key], 48),
                new Label { Text = SkillDatabase.Percent(stat.Value), Style = Theme.Strong.At(34).In(Theme.Gain) },
            ],
        };

    /// <summary>And the one who would do all this by himself.</summary>
    static Row Families(InventoryPanelV2 panel) =>
        Medallions([
            .. families.Select(family => Way(family.Icon, $"Best{family.Family}", family.Key, Theme.Walnut, () => panel.AutoEquip(family.Family))),
            .. Hire(),
        ]);

    /// <summary>
    /// An empty array adds nothing when spread into Families, so the medallion is simply absent.
    /// AreSold is asked again at each Show.
    /// </summary>
    static Medallion[] Hire() =>
        AdvisorOffer.AreSold ? [Way("weapon-master", "HireWeaponMaster", "VH_INV_HIRE", Theme.Lacquer, InventoryPanelV2.OnClickWeaponMaster)] : [];

    /// <summary>
    /// The current category has the lacquer face. Choosing one goes through ChangeContext, which
    /// drops the selection and refreshes the panel, so this row is rebuilt with the new face
    /// marked. The last medallion fills the current category instead of switching.
    /// </summary>
    static Row Categories(InventoryPanelV2 panel) =>
        Medallions([
            .. categories.Select(category =>
                Way(
                    category.Icon,
                    $"{category.Context}",
                    category.Key,
                    category.Context == panel.context ? Theme.Lacquer : Theme.Walnut,
                    () => panel.ChangeContext(category.Context)
                )
            ),
            Way("check", "WearBest", "VH_INV_BEST", Theme.Green, panel.AutoEquipWM),
        ]);

    static Row Medallions(Widget[] ways) =>
        new()
        {
            Gap = 12,
            Align = .5f,
            Children = [.. ways],
        };

    /// <summary>
    /// The hint is a text key, not finished text, and the name is a fixed one that does not depend
    /// on language.
    /// </summary>
    static Medallion Way(string icon, string name, string hint, Ramp face, Action act) =>
        new(icon, 72)
        {
            Name = name,
            Face = face,
            Clicked = act,
            Components = [new Hint { Key = hint }],
        };
}
