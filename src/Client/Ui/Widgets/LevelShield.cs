/*
 * Paints a shield with a number on it, either as a widget or, through the static Draw, centred on
 * any point of another drawing. The widget only supplies its own middle, Size, Level and Face.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A level: lacquer for the player, blue for own cities, red for enemies, purple for marauders.</summary>
public sealed class LevelShield : Square
{
    public LevelShield(int level = 0, float size = 74) => (Level, Size) = (level, size);

    public int Level
    {
        get;
        set => Set(ref field, value);
    }

    public Ramp Face
    {
        get;
        set => Set(ref field, value);
    } = Theme.Lacquer;

    protected override void Draw(SKCanvas c, Vector2 size) => Draw(c, size.X / 2, size.Y / 2, Size, Level, Face);

    public static void Draw(SKCanvas c, float x, float y, float size, int level, Ramp face)
    {
        Fittings.Shield(c, SKRect.Create(x - size / 2, y - size / 2, size, size), face);
        // Three digits get smaller text to fit: at size 74 level 99 is written at 37 and level 100
        // at 29.6. Small shields keep 26, as at size 40, where half would be 20.
        float text = Math.Max(26, size * (level > 99 ? .40f : .50f));
        Fonts.Draw(c, level.ToString(), x, y, Theme.OnBadge.At(text) with { Edge = face.Rim, EdgeWidth = 4 }, .5f);
    }
}
