/*
 * Writes a level as a centred row of icons: one big star from level 5 on, its kind rising with
 * every five levels, then a small star for each level of the remainder. Length gives both the
 * wanted width and the start of the row, so its factors must match the steps in the static Draw.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The level of an item or a gem: one big star for five levels, small ones for the rest.</summary>
public sealed class Stars : Widget
{
    static readonly string[] big = ["star-bronze", "star-silver", "star"];

    public Stars(int level = 0, float size = 26) => (Level, Size) = (level, size);

    public int Level
    {
        get;
        set => Set(ref field, value);
    }

    public float Size
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>
    /// Level 7 at size 26: 32.5 for the big star and 2 * 22.36 for the small ones, 77.22 in all.
    /// </summary>
    static float Length(int level, float size) => (level >= 5 ? size * 1.25f : 0) + level % 5 * size * .86f;

    protected override Vector2 Content(float room) => new(Length(Level, Size), Size * 1.4f);

    protected override void Draw(SKCanvas c, Vector2 size) => Draw(c, size.X / 2, size.Y / 2, Level, Size);

    public static void Draw(SKCanvas c, float x, float y, int level, float size)
    {
        x -= Length(level, size) / 2;
        if (level >= 5)
        {
            // Levels 5 to 9 take index 0, 10 to 14 index 1, and from 15 on Min holds it at the
            // last.
            Icons.Draw(c, big[Math.Min(level / 5, big.Length) - 1], x + size * .62f, y, size * 1.4f);
            x += size * 1.25f;
        }
        for (int i = 0; i < level % 5; i++, x += size * .86f)
            Icons.Draw(c, "star", x + size * .43f, y, size);
    }
}
