/*
 * Paints a round glow in the tint, with twelve rays over it when the material's "_SpotEnable" is
 * above zero. Callers steer it through Set, which writes to the material and asks for a repaint,
 * while Draw reads the values back by name. Rotation takes another path: the Turning component
 * added in the constructor changes only the panel's Turn on each update, so a spinning light needs
 * no new painting.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>
/// Light behind what is worth looking at: a glow, and rays when its material asks for them. A panel of its own, so that it turns
/// without being painted.
/// </summary>
public sealed class RayLight : Panel, ITinted
{
    const float Degrees = 40; // a second at full speed

    public RayLight()
    {
        Anchor = Anchor.Centre;
        Add(new Turning());
    }

    public Material Material { get; } =
        new("rays")
        {
            Values =
            {
                ["_Size"] = 1f,
                ["_RotationMul"] = 0f,
                ["_SpotEnable"] = 1f,
                ["_CenterSMin"] = -.5f,
                ["_CenterSMax"] = 1f,
                ["_Intensity"] = 1f,
            },
        };

    public SKColor Tint
    {
        get;
        set => Set(ref field, value);
    } = SKColors.White;

    public void Set(string name, float value)
    {
        // Repaints only when the write moved the version, as ShaderBGAch calls this on every
        // update.
        int version = Material.Values.Version;
        Material.Values[name] = value;
        if (Material.Values.Version != version)
            Repaint();
    }

    float Value(string name) => (float)Material.Values[name];

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        // Half the shorter side, scaled: a panel of 170 by 160 with "_Size" 1 gives 80. With
        // "_Size" 0 nothing is painted.
        float radius = Math.Min(size.X, size.Y) / 2 * Value("_Size");
        if (radius <= 0 || Tint.Alpha == 0)
            return;
        c.Save();
        c.Translate(size.X / 2, size.Y / 2);
        Glow(c, radius);
        if (Value("_SpotEnable") > 0)
            Rays(c, radius);
        c.Restore();
    }

    /// <summary>Nearly white in the middle; the smaller the outer edge, the steeper it falls off.</summary>
    void Glow(SKCanvas c, float radius)
    {
        // Intensity 1 gives .8 and 2 gives the full 1; the cap keeps the alphas below within a
        // byte.
        float strength = Math.Min(1, .6f + .2f * Value("_Intensity")) * Tint.Alpha / 255,
            steep = Math.Clamp(Value("_CenterSMax"), .2f, 1);
        var heart = Brush.Mix(Tint, SKColors.White, .55f);
        // The middle stop moves outward as the outer edge shrinks: at 1 it lies at .35 of the
        // radius, at .4 at .5, which leaves less room for the fade to nothing.
        using var fade = SKShader.CreateRadialGradient(
            default,
            radius,
            [heart.WithAlpha((byte)(230 * strength)), Tint.WithAlpha((byte)(140 * strength)), Tint.WithAlpha(0)],
            [0, .35f + .25f * (1 - steep), 1],
            SKShaderTileMode.Clamp
        );
        using var p = new SKPaint { Shader = fade };
        c.DrawCircle(0, 0, radius, p);
    }

    void Rays(SKCanvas c, float radius)
    {
        const int Count = 12;
        using var fade = SKShader.CreateRadialGradient(
            default,
            radius,
            [Brush.Mix(Tint, SKColors.White, .6f).WithAlpha(Tint.Alpha), Tint.WithAlpha(0)],
            SKShaderTileMode.Clamp
        );
        using var p = new SKPaint { Shader = fade, IsAntialias = true };
        // A triangle with its tip in the centre. Invariant formatting keeps the decimal point that
        // path data needs, whatever the player's language.
        using var ray = Brush.Svg(FormattableString.Invariant($"M0 0 L{radius} {-radius * .13f} L{radius} {radius * .13f} Z"));
        // Each pass turns the canvas by 30 degrees, so the twelve rays make a full circle.
        for (int i = 0; i < Count; i++, c.RotateDegrees(360f / Count))
            c.DrawPath(ray, p);
    }

    sealed class Turning : Component
    {
        protected override void OnUpdate()
        {
            var light = (RayLight)Node;
            // The angle comes from the clock, not from a running sum: at speed .5 it is 20 degrees
            // a second, a full turn in 18. At speed 0 the last angle stays.
            if (light.Value("_RotationMul") is var speed and > 0)
                light.Turn = (float)(Scene.Clock.Game * Degrees * speed % 360);
        }
    }
}
