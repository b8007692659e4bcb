using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Stands in for the world below the screens of the gallery: hexagons in a few greens, lit from above.</summary>
sealed class SampleMap : Panel
{
    const float Tile = 74;

    /// <summary>The map, the darkness before it, and a window.</summary>
    public static Stack Under(Widget window) => new() { Children = [new SampleMap(), new Panel { Look = Looks.Dim }, window] };

    /// <summary>For a screen that darkens the world itself.</summary>
    public static Stack Before(Widget screen) => new() { Children = [new SampleMap(), screen] };

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        c.Save();
        c.ClipRect(SKRect.Create(size.X, size.Y));
        c.Clear(new(0xff5d9440));
        var random = new Random(7);
        float across = Tile * 1.732f,
            down = Tile * 1.5f;
        using var tile = Hexagon(Tile - 1.5f);
        for (int row = 0; row <= size.Y / down + 1; row++)
        for (int column = 0; column <= size.X / across + 1; column++)
        {
            c.Save();
            c.Translate(column * across - (row & 1) * across / 2, row * down);
            Brush.Fill(c, tile, Brush.Mix(new(0xff6aa447), new(0xff5b933c), random.NextSingle()));
            c.Restore();
        }
        Brush.Fill(c, SKRect.Create(size.X, size.Y), 0, SKColors.Transparent, new(20, 40, 10, 90));
        c.Restore();
    }

    static SKPath Hexagon(float radius)
    {
        using var b = new SKPathBuilder();
        for (int i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI / 3 * i + MathF.PI / 6);
            if (i == 0)
                b.MoveTo(cos * radius, sin * radius);
            else
                b.LineTo(cos * radius, sin * radius);
        }
        b.Close();
        return b.Detach();
    }
}
