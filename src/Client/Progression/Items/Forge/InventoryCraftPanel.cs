/*
 * Shows what the next level of an item brings and what it costs in skydust. Setup builds a second
 * item one level higher just for the preview, sets both cards side by side in the forge and lets
 * Change draw a before and after for each stat. The dialog changes nothing itself: its button
 * calls the panel's CraftItem.
 */
namespace Vardholm.Client;

/// <summary>The next level of an item, when skydust has to stand in for copies that are missing.</summary>
public sealed class InventoryCraftPanel() : Overlay("VH_INV_FORGE", 1080, 830)
{
    /// <summary>
    /// CraftItem takes no item, so the panel must already hold the same item as the one passed
    /// here.
    /// </summary>
    public void Setup(InventoryPanelV2 panel, InventoryItemData item)
    {
        // Only id and level are set, which is what the preview card and the bonus are built from;
        // the player's own item stays as it is.
        var better = new InventoryItemData { id = item.id, level = item.level + 1 };
        // Looked up by the stats of the present level, so the next level must have each of them.
        var after = better.GetBonus();
        var result = new InventoryItemPrefab(280).Build(better, bar: false);
        result.Chosen = true;
        // Copies still missing: with 10 needed and 7 gathered the text says 3.
        int missing = InventoryItemData.GetNextLevelExperience(item.level) - item.experience;
        Open(
            new Column
            {
                Gap = 18,
                Children =
                [
                    new ForgeScene(380, new InventoryItemPrefab(220).Build(item, bar: false), new Icon("arrow-right", 110), result),
                    new Row { Gap = 16, Children = [.. item.GetBonus().Select(stat => Change(stat.Key, stat.Value, after[stat.Key]))] },
                    new Row
                    {
                        Gap = 20,
                        Children =
                        [
                            new Column
                            {
                                Grow = 1,
                                Align = .5f,
                                Children =
                                [
                                    new Label { Text = Utils.texts.Format("VH_INV_MISSING", missing), Style = Theme.Strong },
                                    new Label
                                    {
                                        Text = Utils.texts.Format("VH_INV_HAVE_DUST", NumberFormat.Skydust(me.skyDust)),
                                        Style = Theme.Small,
                                    },
                                ],
                            },
                            new YesButton
                            {
                                Name = "ConfirmCraft",
                                Text = Utils.texts.Format("VH_INV_FORGE_FOR", NumberFormat.Skydust(item.GetSkyDustToUpgrade())),
                                Size = ButtonSize.Large,
                                Width = 420,
                                Clicked = panel.CraftItem,
                            },
                        ],
                    },
                ],
            }
        );
    }

    /// <summary>
    /// The skill number picks the icon, so it must be a valid key of skillIcone.
    /// </summary>
    static Well Change(int skill, float before, float after) =>
        new()
        {
            Grow = 1,
            Height = 84,
            Children =
            [
                new Row
                {
                    Gap = 8,
                    Margin = 6,
                    Align = .5f,
                    Children =
                    [
                        new Icon(SkillDatabase.skillIcone[skill], 46),
                        new Label { Text = SkillDatabase.Percent(before), Style = Theme.Body },
                        new Icon("arrow-right", 24),
                        new Label { Text = SkillDatabase.Percent(after), Style = Theme.Strong.At(32).In(Theme.Gain) },
                    ],
                },
            ],
        };
}
