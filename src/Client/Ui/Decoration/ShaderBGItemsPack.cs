/*
 * Sets size, tint and material values of a RayLight from a table keyed by rarity. The rarity may
 * be chosen before the component is first enabled: it is remembered then and applied in OnEnable.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The glow behind a thing in a pack: the rarer, the larger and brighter, and the rarest shine in rays.</summary>
public sealed class ShaderBGItemsPack : Component
{
    readonly record struct Glow(float Size, float Spot, float Inner, float Outer, float Intensity);

    static readonly Dictionary<IRarity, Glow> glows = new()
    {
        [IRarity.Rare] = new(68, 0, -.5f, .7f, 1),
        [IRarity.Epic] = new(80, 0, -1.5f, 1, 1.4f),
        [IRarity.Mythical] = new(85, 1, -.5f, .45f, 2),
        [IRarity.Legendary] = new(100, 1, -.5f, .4f, 2),
    };

    public RayLight? img;
    public IRarity rarity;

    protected override void OnEnable()
    {
        img ??= (RayLight)Node;
        ChangeRarityType(rarity);
    }

    public void ChangeRarityType(IRarity rarity)
    {
        // Stored before the check for a missing light, so that OnEnable can still apply it.
        this.rarity = rarity;
        if (img == null)
            return;
        // A rarity outside the table gets a transparent tint, at which RayLight stops before
        // painting; size and material values stay as they were.
        if (!glows.TryGetValue(rarity, out var glow))
        {
            img.Tint = SKColors.Transparent;
            return;
        }
        (img.Width, img.Height, img.Tint) = (glow.Size, glow.Size, Theme.Rarity[(int)rarity].Mid);
        img.Set("_SpotEnable", glow.Spot);
        img.Set("_CenterSMin", glow.Inner);
        img.Set("_CenterSMax", glow.Outer);
        img.Set("_Intensity", glow.Intensity);
    }
}
