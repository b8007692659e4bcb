/*
 * Holds fixed persons and standards in static fields, made once and shared by whoever reads them.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Made-up players that the screens of the gallery share.</summary>
static class Sample
{
    /// <summary>
    /// Only Aldwin goes without the last number and the last colour, which may be left out.
    /// </summary>
    public static readonly Person Aldwin = new(H(0xf2bb8c), H(0x6b3a1c), H(0x2f6fd0), 0, 1, 1);
    public static readonly Person Isaura = new(H(0xf6cba4), H(0xd98a2b), H(0xa8322c), 1, 0, 4, 1, H(0x7c4a4a));
    public static readonly Person Toren = new(H(0xc98a5a), H(0x2b1c14), H(0x3f7a3a), 3, 2, 0, 0, H(0x5a7a4a));
    public static readonly Person Osmund = new(H(0xf2bb8c), H(0xd2ccc0), H(0x6b4a8c), 2, 3, 0, 0, H(0x6a5486));
    public static readonly Person Gruk = new(H(0x8fae5a), H(0x2b1c14), H(0x6b3a1c), 0, 0, 2, 0, H(0x8a5a3a));
    public static readonly Person Maren = new(H(0xe6a878), H(0x3a2418), H(0x2d6a58), 1, 0, 3, 0, H(0x3f6f78));
    public static readonly Person Sabeth = new(H(0x9c6238), H(0x20130c), H(0xc98a20), 1, 0, 4, 0, H(0x84683a));
    public static readonly Person Rolf = new(H(0xf6cba4), H(0xc0561f), H(0x4a5a78), 3, 1, 0, 0, H(0x56707f));

    /// <summary>
    /// Takes its first colour from the theme and follows a change there; the other two carry their
    /// own.
    /// </summary>
    public static readonly Standard Ours = new(Theme.Mine, H(0xf2e2b8), 0, 0, "valour"),
        Theirs = new(H(0xb5281f), H(0x4d0f12), 1, 1, "attack"),
        Clan = new(H(0x274a86), H(0xe0a030), 4, 2, "main-city");

    /// <summary>
    /// SKColor reads the top byte as alpha. In 0x2f6fd0 that is 0, which would be invisible, so it
    /// is set to ff.
    /// </summary>
    static SKColor H(uint rgb) => new(0xff000000 | rgb);
}
