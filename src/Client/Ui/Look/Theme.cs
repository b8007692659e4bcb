using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Colours, type and measures by role. Every size is in units of the canvas.</summary>
public static class Theme
{
    /// <summary>Pixels a unit of the canvas. What was painted for another density is dropped.</summary>
    public static float PixelScale
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Sliced.Clear();
            Icons.Clear();
            Portrait.Clear();
        }
    } = 1;

    /// <summary>Whoever writes in a style of the theme gets its icons within the text.</summary>
    static Theme() => Fonts.Sprite = (c, name, x, y, size) => Icons.Draw(c, name, x, y, size);

    static SKColor C(uint rgb, byte a = 255) => new SKColor(0xff000000 | rgb).WithAlpha(a);

    // text
    public static readonly SKColor Ink = C(0x3a2212),
        InkSoft = C(0x765230); // on parchment
    public static readonly SKColor Cream = C(0xfff4dc),
        CreamSoft = C(0xdcc6a2); // on wood, lacquer and the map
    public static readonly SKColor Gain = C(0x3b7417),
        Loss = C(0xb02318); // on parchment
    public static readonly SKColor[] Toll = [C(0x6f6a1c), C(0x955f00), C(0xb4470c), Loss]; // what a battle cost, from a little to all
    public static readonly SKColor GainLight = C(0xaee86f),
        LossLight = C(0xff9a80); // on dark
    public static readonly SKColor Edge = C(0x1d0f07, 235); // rim of text on colour

    // surfaces
    public static readonly SKColor Parchment = C(0xecd9b2),
        Card = C(0xfbf0d6),
        CardLow = C(0xf0ddb5),
        CardLine = C(0xb98f58);
    public static readonly SKColor Outline = C(0x1f1008),
        Dim = C(0x0c0603, 184);
    public static readonly Ramp Gold = new(C(0xfff0b4), C(0xe9ac3a), C(0x93581a), C(0x3b1f0a));
    public static readonly Ramp Walnut = new(C(0x8d5b37), C(0x5d3820), C(0x371e10), C(0x1f1008));
    public static readonly Ramp Lacquer = new(C(0x35507f), C(0x1f3258), C(0x121d38), C(0x0a1122));
    public static readonly Ramp Smoke = new(C(0x453021), C(0x2b1c13), C(0x1c110b), C(0x120a06));

    // buttons
    public static readonly Ramp Yellow = new(C(0xffe27a), C(0xf6b026), C(0xa8620f), C(0x4a2506)); // the one main action: attack, level up
    public static readonly Ramp Blue = new(C(0x6fc0ff), C(0x2478dd), C(0x123f8f), C(0x0a2048)); // anything with a price
    public static readonly Ramp Green = new(C(0xb7e75c), C(0x5fa528), C(0x2f6413), C(0x16330a)); // confirm, claim, go on
    public static readonly Ramp Red = new(C(0xff8d6a), C(0xcf3526), C(0x7c1512), C(0x3c0807)); // destroy, leave, close
    public static readonly Ramp Grey = new(C(0xb9ada0), C(0x83776b), C(0x514840), C(0x2b2520)); // blocked
    public static readonly Ramp Plain = new(C(0xa8764c), C(0x74482a), C(0x452614), C(0x241208)); // second choice: cancel, back, details

    // whose is it
    public static readonly SKColor Mine = C(0x2f7fe0),
        Ally = C(0x1f8a76),
        WeakEnemy = C(0xd98a3a),
        Enemy = C(0xd23b2c),
        StrongEnemy = C(0x8e1626),
        Neutral = C(0x8d8172),
        Marauder = C(0x7b3fb0);

    // rarity: common, rare, epic, mythical, legendary
    public static readonly Ramp[] Rarity =
    [
        new(C(0xd9d2c4), C(0x978c7b), C(0x5a5145), C(0x2c2620)),
        new(C(0x8ed0ff), C(0x2f7fd6), C(0x174684), C(0x0b2345)),
        new(C(0xdcaaff), C(0x8d42d2), C(0x4b1c7e), C(0x260c42)),
        new(C(0xff9d93), C(0xd22f45), C(0x771125), C(0x3d0612)),
        new(C(0xfff0a0), C(0xf0a31e), C(0x965208), C(0x4a2604)),
    ];

    // type scale
    static readonly SKColor goldTop = C(0xfff3c4),
        goldLow = C(0xe9a93a);
    public static readonly TextStyle Display = new(Face.Title, 64, goldTop, goldLow, Edge, 10);
    public static readonly TextStyle Title = new(Face.Title, 42, goldTop, goldLow, Edge, 7); // plaque of a screen
    public static readonly TextStyle Heading = new(Face.Title, 34, Ink); // section on parchment
    public static readonly TextStyle HeadingLight = new(Face.Title, 32, goldTop, goldLow, Edge, 6); // the same on dark
    public static readonly TextStyle Figure = new(Face.Strong, 40, Ink); // the number that matters
    public static readonly TextStyle Strong = new(Face.Strong, 30, Ink);
    public static readonly TextStyle Body = new(Face.Body, 28, Ink);
    public static readonly TextStyle Small = new(Face.Body, 26, InkSoft); // never smaller than this
    public static readonly TextStyle Label = new(Face.Strong, 34, Cream, null, Edge, 6); // on buttons
    public static readonly TextStyle OnMap = new(Face.Strong, 30, Cream, null, Edge, 7); // on the map and on pictures
    public static readonly TextStyle OnBadge = new(Face.Strong, 27, SKColors.White, null, Red.Rim, 3);
    public static readonly TextStyle Light = new(Face.Body, 28, Cream);
    public static readonly TextStyle LightStrong = new(Face.Strong, 30, Cream);

    // measures: steps of 8
    public const float GapSmall = 8,
        Margin = 28,
        RadiusLarge = 24;
    public const float ButtonSmall = 60,
        Button = 76,
        ButtonLarge = 96,
        Round = 96;
}
