/*
 * Offers the ways to turn items into skydust and hands the choice to the inventory panel. Setup
 * handles one item and puts up to two cards side by side, both built by Fate: give up the spare
 * copies, or the whole item. SetupMass handles a list and shows one ItemPile per rarity, from
 * common upwards, with a button for the lot. Nothing is destroyed here; the clicks end in
 * DisenchantCopies or DestroyItems of the panel.
 */
namespace Vardholm.Client;

/// <summary>Items become skydust: the spare copies of one, a whole one, or all that nobody would miss.</summary>
public sealed class InventoryDestroyPanel() : Overlay("VH_INV_DISENCHANT", 1240, 800)
{
    /// <summary>One item. Copies can only go where there are spare ones.</summary>
    public void Setup(InventoryPanelV2 panel, InventoryItemData item)
    {
        var page = new Row { Gap = 24 };
        // Without spare copies their yield is 0 and only the card for the whole item appears. The
        // .35 is the share for DustScene: less dust, and the item stays opaque because it is kept.
        if (item.GetSkyDustFromDuplicate() > 0)
            page.Add(
                Fate(
                    "VH_INV_KEEP",
                    "VH_INV_KEEP_TEXT",
                    item,
                    .35f,
                    Utils.texts.Format("VH_INV_LOSE_XP", item.GetDuplicateXp()),
                    new YesButton
                    {
                        Name = "DisenchantCopies",
                        Text = Gain(item.GetSkyDustFromDuplicate()),
                        Clicked = () => panel.DisenchantCopies(item),
                    }
                )
            );
        // A share of 1 gives the full dust and a paler item, since nothing of it remains.
        page.Add(
            Fate(
                "VH_INV_GIVE_UP",
                "VH_INV_GIVE_UP_TEXT",
                item,
                1,
                Utils.Text("VH_INV_LOSE_ITEM"),
                new DangerButton
                {
                    Name = "ConfirmDestroy",
                    Text = Gain(item.GetSkyDustFromDestroy()),
                    Clicked = () => Destroy(panel, item),
                }
            )
        );
        Open(page);
    }

    /// <summary>Everything at once: counted by rarity, so that no surprise hides in the heap.</summary>
    public void SetupMass(InventoryPanelV2 panel, List<InventoryItemData> items, int skydust) =>
        Open(
            new Column
            {
                Gap = 18,
                Children =
                [
                    new Label
                    {
                        // Counts the whole heap, which the piles below split: 12 common and 8 rare
                        // items read 20 here, then x12 and x8.
                        Text = Utils.texts.Format("VH_INV_CLEAR_TEXT", items.Count),
                        Style = Theme.Body.At(30),
                        Align = .5f,
                        Lines = 0,
                    },
                    new Row
                    {
                        Gap = 24,
                        Grow = 1,
                        Align = .5f,
                        Children =
                        [
                            .. items.GroupBy(item => item.rarity).OrderBy(kind => kind.Key).Select(kind => new ItemPile(kind.First(), kind.Count())),
                        ],
                    },
                    new Row
                    {
                        Gap = 20,
                        Children =
                        [
                            new PlainButton
                            {
                                Key = "VH_INV_NOT_NOW",
                                Size = ButtonSize.Large,
                                Grow = 1,
                                Clicked = Close,
                            },
                            new DangerButton
                            {
                                Name = "ConfirmDestroyAll",
                                Text = Utils.texts.Format("VH_INV_DISENCHANT_FOR", NumberFormat.Skydust(skydust)),
                                Size = ButtonSize.Large,
                                Grow = 2,
                                Clicked = () => panel.DestroyItems([.. items.Select(item => item.id)]),
                            },
                        ],
                    },
                ],
            }
        );

    /// <summary>For rare pieces one click is not enough.</summary>
    static void Destroy(InventoryPanelV2 panel, InventoryItemData item)
    {
        // Relies on the order of IRarity: Common, Rare and Epic go at once, Mythical and Legendary
        // only by way of the popup.
        if (item.rarity < IRarity.Mythical)
            Go();
        else
            hub.popup.Ask(Utils.Text("VH_DISENCHANT_THIS"), Go, VHPopUpType.WARNING);

        // DestroyItems takes several ids, so a single item goes as a list of one.
        void Go() => panel.DestroyItems([item.id]);
    }

    static string Gain(int skydust) => $"+{NumberFormat.Skydust(skydust)} <sprite=skydust>";

    /// <summary>
    /// One choice as a card. The number gone is the share of the item that is lost, up to 1, and
    /// only steers the picture; loses is finished text, while titleKey and textKey are keys still
    /// to be looked up.
    /// </summary>
    static Card Fate(string titleKey, string textKey, InventoryItemData item, float gone, string loses, ActionButton button)
    {
        // Set here so that both choices have buttons of one size, whatever the caller passed.
        button.Size = ButtonSize.Large;
        return new()
        {
            Grow = 1,
            Children =
            [
                new Column
                {
                    Margin = 24,
                    Gap = 12,
                    Children =
                    [
                        new Label
                        {
                            Key = titleKey,
                            Style = Theme.Heading.At(38),
                            Align = .5f,
                        },
                        new DustScene(new InventoryItemPrefab(190).Build(item, bar: false), gone),
                        new Label
                        {
                            Text = loses,
                            Style = Theme.Strong.In(Theme.Loss),
                            Align = .5f,
                        },
                        new Prose(textKey),
                        button,
                    ],
                },
            ],
        };
    }
}
