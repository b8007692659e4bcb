using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The painted face of a player, kept for each size.</summary>
public static class Portrait
{
    const int Most = 400; // the longest list of players shows fewer
    static readonly Dictionary<(Person, int), SKImage> cache = [];
    static readonly Dictionary<string, SKPath> paths = [];

    const string head = "M56 76 C54 44 74 28 100 28 C126 28 146 44 144 76 C143 104 128 138 100 140 C72 138 57 104 56 76 Z";
    static readonly Ramp steel = new(new(0xfff4f8fc), new(0xffa3b3c4), new(0xff56677a), Theme.Outline);
    static readonly string[] ears =
    [
        "M60 76 C46 70 44 98 60 102 Z M140 76 C154 70 156 98 140 102 Z",
        "M60 78 L26 56 C30 84 42 100 60 102 Z M140 78 L174 56 C170 84 158 100 140 102 Z",
    ];
    static readonly string[] hair =
    [
        "M52 84 C44 44 66 14 102 14 C138 14 156 44 148 84 C142 70 138 60 132 54 C112 62 84 60 72 50 C62 58 58 70 52 84 Z", // short
        "M46 150 C34 96 42 16 100 14 C158 16 166 96 154 150 C142 140 142 84 130 52 C112 60 86 58 72 48 C60 76 58 140 46 150 Z", // long
        "M50 82 C48 60 52 46 60 40 C58 56 56 68 58 80 Z M150 82 C152 60 148 46 140 40 C142 56 144 68 142 80 Z", // bald with sides
        "M54 80 C50 54 64 26 88 24 C92 6 124 2 128 22 C146 32 152 56 146 80 C140 62 132 50 122 46 C104 52 84 52 74 46 C62 54 58 66 54 80 Z", // knot
    ];
    static readonly string[] beards =
    [
        "",
        "M56 86 C60 104 72 108 84 104 C92 100 108 100 116 104 C128 108 140 104 144 86 C146 124 130 158 100 166 C70 158 54 124 56 86 Z", // full
        "M78 112 C88 102 96 106 100 108 C104 106 112 102 122 112 C114 118 108 116 100 114 C92 116 86 118 78 112 Z M90 128 H110 C110 146 104 152 100 154 C96 152 90 146 90 128 Z", // moustache and goatee
        "M54 80 C60 104 74 110 86 104 C94 100 106 100 114 104 C126 110 140 104 146 80 C156 130 136 176 118 196 H82 C64 176 44 130 54 80 Z", // long
    ];

    public static void Clear()
    {
        foreach (var i in cache.Values)
            i.Dispose();
        cache.Clear();
    }

    /// <summary>Fills a square; clip to the frame's shape first.</summary>
    public static void Draw(SKCanvas c, SKRect r, Person who)
    {
        int pixels = Math.Max(8, (int)MathF.Ceiling(r.Width * Theme.PixelScale));
        if (!cache.TryGetValue((who, pixels), out var image))
        {
            if (cache.Count >= Most)
                Clear();
            using var s = SKSurface.Create(new SKImageInfo(pixels, pixels));
            Paint(s.Canvas, pixels, who);
            cache[(who, pixels)] = image = s.Snapshot();
        }
        c.DrawImage(image, r, new SKSamplingOptions(SKFilterMode.Linear));
    }

    static SKPath P(string d) => paths.TryGetValue(d, out var p) ? p : paths[d] = Brush.Svg(d);

    /// <summary>From back to front, in units of 200.</summary>
    static void Paint(SKCanvas c, float size, Person who)
    {
        var skin = Ramp.Of(who.Skin);
        var hairs = Ramp.Of(who.Hair);
        var coat = Ramp.Of(who.Coat);
        var back = who.Back ?? new(0xff47628f);
        c.Scale(size / 200);
        Brush.Fill(c, SKRect.Create(200, 200), 0, Brush.Mix(back, SKColors.White, .25f), Brush.Mix(back, SKColors.Black, .45f));
        Brush.Glow(c, new(70, 50), 110, SKColors.White.WithAlpha(60));
        if (who.HairStyle == 1)
            Brush.Solid(c, P("M40 168 C30 90 44 18 100 18 C156 18 170 90 160 168 Z"), hairs with { Light = hairs.Mid, Mid = hairs.Dark }, 3, 3.5f);
        Body(c, skin, coat);
        Brush.Solid(c, P(ears[who.Ears]), skin, 3, 3.5f);
        Face(c, skin, hairs);
        if (who.Beard is not (1 or 3))
            Brush.Line(c, P("M88 120 Q100 127 113 118"), 4, new(0xff8c3527));
        if (who.Beard > 0)
            Brush.Solid(c, P(beards[who.Beard]), hairs, 3, 3.5f);
        if (who.Beard is 1 or 3)
            Brush.Line(c, P("M90 117 Q100 123 110 117"), 5, new(0xff6d2219));
        if (who.Head != 2 && who.HairStyle >= 0)
            Brush.Solid(c, P(hair[who.HairStyle]), hairs, 3, 3.5f);
        Headgear(c, who.Head, coat);
    }

    static void Body(SKCanvas c, Ramp skin, Ramp coat)
    {
        const string Shoulders = "M8 214 C10 176 30 160 62 152 C60 176 52 196 50 214 Z M192 214 C190 176 170 160 138 152 C140 176 148 196 150 214 Z";
        Brush.Solid(c, P("M4 214 C6 172 44 152 76 148 L100 160 L124 148 C156 152 194 172 196 214 Z"), coat, 4, 4);
        Brush.Solid(c, P("M78 126 H122 V150 C114 164 86 164 78 150 Z"), skin with { Light = skin.Mid, Mid = skin.Dark }, 2, 3.5f);
        Brush.Solid(c, P(Shoulders), Theme.Gold with { Light = coat.Light });
    }

    static void Face(SKCanvas c, Ramp skin, Ramp hairs)
    {
        Brush.Solid(c, P(head), skin, 4, 4);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Brush.Glow(c, new(100 + side * 26, 100), 16, new(230, 80, 60, 70));
            float x = 100 + side * 20;
            Brush.Fill(c, SKRect.Create(x - 10, 76, 20, 14), 7, SKColors.White);
            Brush.Fill(c, SKRect.Create(x - 5 + side, 76, 11, 14), 5.5f, new(0xff3a2412));
            Brush.Fill(c, SKRect.Create(x - 3 + side, 78, 4, 4), 2, SKColors.White);
            Brush.Line(c, x - 11, 77, x + 11, 77, 3.5f, Theme.Outline);
            Brush.Line(c, x - side * 10, 69, x + side * 13, 65, 6, hairs.Dark);
        }
        Brush.Line(c, P("M100 84 C97 94 94 100 97 104 C100 106 103 106 105 103"), 3.5f, skin.Dark);
    }

    static void Headgear(SKCanvas c, int kind, Ramp coat)
    {
        switch (kind)
        {
            case 1: // crown
                Brush.Solid(c, P("M54 50 L50 14 L74 32 L100 6 L126 32 L150 14 L146 50 C120 58 80 58 54 50 Z"), Theme.Gold, 3, 3.5f);
                Brush.Gem(c, 100, 40, 8, Theme.Red);
                break;
            case 2: // helmet
                Brush.Solid(c, P("M50 96 C42 40 64 10 100 10 C136 10 158 40 150 96 L134 84 V62 H66 V84 Z"), steel, 4, 4);
                Brush.Solid(c, P("M94 12 H106 V92 L100 98 L94 92 Z M50 54 H150 V66 H50 Z"), Theme.Gold, 2, 2.5f);
                break;
            case 3: // hood
                const string Hood = "M100 4 C154 4 170 60 160 150 L146 160 C150 110 150 50 100 44 C50 50 50 110 54 160 L40 150 C30 60 46 4 100 4 Z";
                Brush.Solid(c, P(Hood), coat, 4, 4);
                break;
            case 4: // circlet
                Brush.Solid(c, P("M52 56 C80 46 120 46 148 56 V66 C120 56 80 56 52 66 Z"), Theme.Gold, 2);
                Brush.Gem(c, 100, 54, 7, Theme.Blue);
                break;
        }
    }
}
