/*
 * Paints the treasure list as a trail that runs to and fro across an old map. Draw works out which
 * stretch of the list to show, turns each place in it into a point with Step, lays the dots and
 * then sets a sign on every point with Find. Nothing is kept between calls: progress is read
 * afresh from the player's data, so a repaint is enough after a find.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>An old map on which a trail winds from treasure to treasure; a cross marks the next one.</summary>
static class TreasureTrail
{
    /// <summary>Treasures on a line of the map, the one at the turn included.</summary>
    const int Line = 8;

    /// <summary>
    /// X and Y are fractions of the drawing's size, while Size is absolute.
    /// </summary>
    static readonly (string Icon, float X, float Y, float Size)[] places =
    [
        ("place-city", .075f, .12f, 130),
        ("place-temple", .36f, .265f, 92),
        ("place-town", .7f, .5f, 92),
        ("place-camp", .55f, .735f, 92),
        ("compass-needle", .95f, .1f, 100),
    ];

    public static void Draw(SKCanvas c, Vector2 size)
    {
        var kinds = GameSettings.treasureSpawnList;
        int found = Math.Min(kinds.Length, GameManager.Data?.player.treasureIndex ?? 0); // painted ahead, before anybody plays
        var r = SKRect.Create(size.X, size.Y);
        using var edge = Brush.Box(r, 14);
        c.Save();
        c.ClipPath(edge, SKClipOperation.Intersect, true);
        Brush.Fill(c, r, 0, new(0xffe9d3a0), new(0xffd2ae70));
        Brush.Glow(c, new(r.MidX, r.MidY), size.X * .6f, new(255, 246, 214, 200));
        foreach (var (icon, x, y, wide) in places)
            Icons.Draw(c, icon, size.X * x, size.Y * y, wide, false, (byte)(icon == "place-city" ? 255 : 120));
        // The map holds four lines: of longer lists it shows the part on which the player is.
        int first = Math.Max(0, found / Line - 2) * Line,
            last = Math.Min(kinds.Length, first + 4 * Line - 2);
        // The stretch starts at a multiple of 8, so it begins at the left edge. With found = 30 it
        // starts at (30 / 8 - 2) * 8 = 8 and ends before 38 or the end of the list, which puts the
        // player on the third line.
        var steps = Enumerable.Range(0, last - first).Select(i => Step(i, size)).ToArray();
        // The dots that lead up to the cross count as walked too, hence <= and not <.
        for (int i = 1; i < steps.Length; i++)
            Dots(c, steps[i - 1], steps[i], i + first <= found);
        for (int i = 0; i < steps.Length; i++)
            Find(c, steps[i], kinds[i + first], i + first, found, i + first == kinds.Length - 1);
        c.Restore();
        Brush.Line(c, edge, 4, new(0xff8a6236));
    }

    static SKPoint Step(int i, Vector2 size)
    {
        int line = i / Line,
            place = i % Line;
        bool back = line % 2 == 1,
            turn = place == Line - 1;
        float x = turn ? .93f : .15f + .7f * place / (Line - 2),
            y = .15f + .235f * (line + (turn ? .5f : 0)) + .018f * MathF.Sin(place * 2.1f);
        return new(size.X * (back ? 1 - x : x), size.Y * y);
    }

    static void Dots(SKCanvas c, SKPoint a, SKPoint b, bool walked)
    {
        // Gives three dots, at .3, .5 and .7; the gaps at both ends keep clear of the signs.
        for (float t = .3f; t < .8f; t += .2f)
        {
            var dot = SKRect.Create(float.Lerp(a.X, b.X, t) - 5, float.Lerp(a.Y, b.Y, t) - 4, 10, 8);
            Brush.Fill(c, dot, 4, walked ? new(0xffa33a1c) : new(0x80845c34));
        }
    }

    static void Find(SKCanvas c, SKPoint at, int kind, int index, int found, bool last)
    {
        // Checked first, so the cross also replaces the big chest when only the last treasure is
        // left. Once everything is found, found equals the length of the list and no cross is
        // painted.
        if (index == found)
        {
            Cross(c, at);
            return;
        }
        if (last)
        {
            Goods.Draw(c, "chest-big", at.X, at.Y, 96);
            return;
        }
        var (icon, face) = TreasureScript.Sign(kind);
        bool done = index < found;
        Fittings.Disc(c, SKRect.Create(at.X - 33, at.Y - 33, 66, 66), done ? face : Theme.Grey, State.Normal, (byte)(done ? 255 : 90));
        Icons.Draw(c, icon, at.X, at.Y, 44, !done, (byte)(done ? 255 : 130));
    }

    static void Cross(SKCanvas c, SKPoint at)
    {
        Brush.Glow(c, at, 74, new(255, 214, 90, 255));
        // The wide outline comes first, so the narrower red strokes leave a dark rim.
        foreach (var (width, colour) in new[] { (20, Theme.Outline), (12, Theme.Red.Mid) })
        {
            Brush.Line(c, at.X - 24, at.Y - 24, at.X + 24, at.Y + 24, width, colour);
            Brush.Line(c, at.X + 24, at.Y - 24, at.X - 24, at.Y + 24, width, colour);
        }
    }
}
