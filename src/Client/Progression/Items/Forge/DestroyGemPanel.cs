/*
 * Asks for confirmation before a gem is turned into skydust. Setup draws the gem among the dust,
 * names its skill and the skydust it yields, and opens the dialog. The destruction itself is left
 * to the panel's DestroyGem, called on the click.
 */
namespace Vardholm.Client;

/// <summary>One gem crumbles to skydust.</summary>
public sealed class DestroyGemPanel() : Overlay("VH_INV_DISENCHANT", 1080, 800)
{
    /// <summary>
    /// Needs a gem with a known gemSO. The yield doubles with each level: a base of 10 gives 40 at
    /// level 3.
    /// </summary>
    public void Setup(InventoryPanelV2 panel, GemData gem) =>
        Open(
            new Column
            {
                Gap = 18,
                Children =
                [
                    new DustScene(InventoryGemPrefab.Build(gem, size: 240), 1),
                    new Label
                    {
                        Text = Utils.texts.Format("VH_INV_GEM_DUST", SkillDatabase.GetName(gem.gemSO!.skill)),
                        Style = Theme.Body.At(30),
                        Align = .5f,
                        Lines = 0,
                    },
                    new DangerButton
                    {
                        Name = "ConfirmDestroyGem",
                        Text = Utils.texts.Format("VH_INV_DISENCHANT_FOR", NumberFormat.Skydust(gem.skydustOnDisenchant)),
                        Size = ButtonSize.Large,
                        Width = 520,
                        Anchor = Anchor.Top,
                        Clicked = () => panel.DestroyGem(gem),
                    },
                ],
            }
        );
}
