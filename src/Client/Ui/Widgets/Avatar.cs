using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A portrait in the frame of the player's prestige, with the level at its corner.</summary>
public sealed class Avatar : Square
{
    public Avatar(Person who, float size = 94) => (Who, Size) = (who, size);

    public Person Who
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>0 shows none.</summary>
    public int Level
    {
        get;
        set => Set(ref field, value);
    }

    public Ramp Frame
    {
        get;
        set => Set(ref field, value);
    } = Theme.Gold;

    /// <summary>Gives it the frame that goes with it.</summary>
    public int Prestige
    {
        set => Frame = PrestigeArt.Metal(hub.seasonController.GetFrameFromPrestige(value));
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        var r = SKRect.Create((size.X - Size) / 2, (size.Y - Size) / 2, Size, Size);
        Frames.Portrait(c, r, Frame);
        var inside = r.Grown(-Size * .07f);
        using var edge = Brush.Box(inside, Size * .19f);
        c.Save();
        c.ClipPath(edge, SKClipOperation.Intersect, true);
        Portrait.Draw(c, inside, Who);
        c.Restore();
        Brush.Line(c, edge, 3, Theme.Outline);
        if (Level > 0)
            LevelShield.Draw(c, r.Left + Size * .12f, r.Bottom - Size * .08f, Math.Max(44, Size * .38f), Level, Theme.Lacquer);
    }
}
