using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The glow behind a pack of items: the rarer, the larger and brighter, with an effect of its own.</summary>
public sealed class ShaderBGItemsPack : Component
{
    readonly record struct Glow(float Size, SKColor Colour, float Spot, float Inner, float Outer, float Intensity);

    static readonly Dictionary<IRarity, Glow> glows = new()
    {
        [IRarity.Rare] = new(68, new(38, 255, 0), 0, -.5f, .7f, 1),
        [IRarity.Epic] = new(80, new(0, 102, 255), 0, -1.5f, 1, 1.4f),
        [IRarity.Mythical] = new(85, new(153, 51, 255), 1, -.5f, .45f, 2),
        [IRarity.Legendary] = new(100, new(255, 89, 0), 1, -.5f, .4f, 2),
    };

    public RayLight? img;
    public IRarity rarity;
    public Node? _legendaryVFX,
        _MythicVFX,
        _EpicVFX,
        _RareVFX;

    protected override void OnEnable()
    {
        img ??= Node as RayLight;
        ChangeRarityType(rarity);
    }

    public void ActiveVFX(IRarity rarity)
    {
        _RareVFX?.Active = rarity == IRarity.Rare;
        _EpicVFX?.Active = rarity == IRarity.Epic;
        _MythicVFX?.Active = rarity == IRarity.Mythical;
        _legendaryVFX?.Active = rarity == IRarity.Legendary;
    }

    public void ChangeRarityType(IRarity rarity)
    {
        ActiveVFX(rarity);
        if (img == null)
            return;
        if (rarity == IRarity.Common)
            img.Tint = SKColors.White.WithAlpha(0);
        if (!glows.TryGetValue(rarity, out var glow))
            return;
        (img.Width, img.Height, img.Tint) = (glow.Size, glow.Size, glow.Colour);
        img.Set("_SpotEnable", glow.Spot);
        img.Set("_CenterSMin", glow.Inner);
        img.Set("_CenterSMax", glow.Outer);
        img.Set("_Intensity", glow.Intensity);
    }
}
