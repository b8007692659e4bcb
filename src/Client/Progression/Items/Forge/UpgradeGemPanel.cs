/*
 * Shows two equal gems merging into one of the next level and how much the skill gains. Setup
 * builds that better gem only for the preview, sets the percents of both side by side and opens
 * the dialog. The click passes the present gem, not the preview, to the panel's UpgradeGem.
 */
namespace Vardholm.Client;

/// <summary>Two equal gems become one of the next level.</summary>
public sealed class UpgradeGemPanel() : Overlay("VH_INV_MERGE", 1080, 800)
{
    /// <summary>
    /// Needs a gem with a known gemSO, as the skill icon is read from it. Whether there are enough
    /// gems is not asked here but by the merge button in DetailCard.
    /// </summary>
    public void Setup(InventoryPanelV2 panel, GemData gem)
    {
        // A new object, because the level of a gem is read-only. With 5 skill points per level, a
        // level 2 gem goes from 10 points to 15, and percent is derived from these.
        var next = new GemData(gem.id, gem.level + 1);
        var result = InventoryGemPrefab.Build(next, size: 228);
        result.Chosen = true;
        Open(
            new Column
            {
                Gap = 18,
                Children =
                [
                    new ForgeScene(
                        330,
                        InventoryGemPrefab.Build(gem, size: 172),
                        new Icon("plus", 76),
                        InventoryGemPrefab.Build(gem, size: 172),
                        new Icon("arrow-right", 80),
                        result
                    ),
                    new Row
                    {
                        Gap = 18,
                        Align = .5f,
                        Height = 90,
                        Children =
                        [
                            new Icon(SkillDatabase.skillIcone[gem.gemSO!.skill], 70),
                            new Label { Text = SkillDatabase.Percent(gem.percent), Style = Theme.Figure.At(52).In(Theme.InkSoft) },
                            new Icon("arrow-right", 44),
                            new Label { Text = SkillDatabase.Percent(next.percent), Style = Theme.Figure.At(64).In(Theme.Gain) },
                        ],
                    },
                    new YesButton
                    {
                        Name = "ConfirmMerge",
                        Key = "VH_INV_MERGE",
                        Size = ButtonSize.Large,
                        Width = 440,
                        Anchor = Anchor.Top,
                        Clicked = () => panel.UpgradeGem(gem),
                    },
                ],
            }
        );
    }
}
