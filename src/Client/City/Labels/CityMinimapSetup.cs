using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A court on the small map: the lord's banner in a soft light, edged in the colour of what he is to the player.</summary>
public sealed class CityMinimapSetup : Stack
{
    const float Tall = 72,
        Reach = 44;
    readonly Banner etendardSpriteSetup = new(Standard.Of([]), Tall);

    public CityMinimapSetup() => Add(etendardSpriteSetup);

    /// <summary>Only main cities shine; of others there is nothing to be seen.</summary>
    public void SetGlowUpCity(bool isMainCity) => Active = isMainCity;

    public void setEtendard(Standard etendard) => etendardSpriteSetup.Standard = etendard;

    public void setContourColor(SKColor color) => etendardSpriteSetup.Standard = etendardSpriteSetup.Standard with { Rim = color };

    protected override void Draw(SKCanvas c, Vector2 size) => Brush.Glow(c, new(size.X / 2, size.Y / 2), Reach, new(0xd2ffffff));
}
