/*
 * Edits the look of the banner on top of PartEditor, which drives it: its Offer and Find fill the
 * categories, and each Show refreshes the big preview and builds new tiles through the overrides
 * here. Both turn a list of parts into a Standard before they draw. The avatar's parts are not
 * changed here but go along as Rest, so the saved list holds both.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Chooses the own banner.</summary>
public sealed class EtendardCustomizator : PartEditor
{
    readonly Banner preview = new(Standard.Of([]), 520) { Anchor = Anchor.Centre };

    protected override int Across => 5;
    protected override string SaveEvent => Events.SaveCustoEtendard;
    protected override AvatarCustoScriptable[] Edited => Me.GetEtendard();
    protected override AvatarCustoScriptable[] Rest => Me.GetAvatar();

    protected override IReadOnlyList<PartCategory> Categories { get; } =
    [
        Of("BGColor", "VH_CUSTO_GROUND_COLOUR", BannerParts.Ground, CustoType.COLOR),
        Of("FGColor", "VH_CUSTO_PATTERN_COLOUR", BannerParts.Pattern, CustoType.COLOR),
        Of("FGImage", "VH_CUSTO_PATTERN", BannerParts.Pattern, CustoType.IMAGE),
        Of("IconColor", "VH_CUSTO_ICON_COLOUR", BannerParts.Icon, CustoType.COLOR),
        Of("IconImage", "VH_CUSTO_ICON", BannerParts.Icon, CustoType.IMAGE),
    ];

    protected override IEnumerable<Widget> Preview() => [new Stage { Grow = 1, Children = [preview] }];

    protected override void ShowPreview() => preview.Standard = Standard.Of(Chosen);

    protected override PartTile Tile(string name, AvatarCustoScriptable[] look, Action choose)
    {
        // Built once for each tile and captured by Paint, so a repaint does not build it again.
        var banner = Standard.Of(look);
        return new(name, 138, Paint) { Grow = 1, Clicked = choose };

        void Paint(SKCanvas c, SKRect inside)
        {
            Brush.Fill(c, inside, 0, Theme.Card, Theme.CardLow);
            BannerArt.Draw(c, inside.MidX - 43, inside.Top + 1, .74f, banner);
        }
    }

    /// <summary>
    /// The race is ignored, so the list depends on layer and type alone.
    /// </summary>
    static PartCategory Of(string name, string key, int layer, CustoType type) =>
        new(name, key, _ => AvatarEtendardCreator.GetEtendardCustoList(layer, type));
}
