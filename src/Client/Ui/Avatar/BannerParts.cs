/*
 * Builds the game's own banner parts from three tables. All crosses the colours with the three
 * layers and adds patterns and icons, through Colour and Picture, giving 17 × 3 + 16 + 24 = 91
 * parts. AvatarEtendardCreator puts them into its catalogue and calls the same two factories for
 * the neutral banner. Random banners pick by position, so adding, removing or moving an entry can
 * change what a seed gives.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Every part of a banner. The ids are kept by servers: rename none, and add new ones at the end of their list.</summary>
static class BannerParts
{
    /// <summary>
    /// These numbers go into colour ids, such as banner0-red, and AvatarMaterials.MakeEtendard
    /// matches them as plain 0, 1 and 2, so they cannot be renumbered here alone.
    /// </summary>
    public const int Ground = 0,
        Pattern = 1,
        Icon = 2;

    static readonly (string Name, uint Colour)[] colours =
    [
        ("red", 0xb5281f),
        ("crimson", 0x7a1424),
        ("orange", 0xd9701e),
        ("gold", 0xe0a030),
        ("cream", 0xf2e2b8),
        ("white", 0xf4f6f8),
        ("grey", 0x8a929c),
        ("black", 0x2a2730),
        ("brown", 0x6b4226),
        ("green", 0x3f7a3a),
        ("lime", 0x8ab83a),
        ("teal", 0x1f8a86),
        ("sky", 0x5aaee8),
        ("blue", 0x2f6fd0),
        ("navy", 0x274a86),
        ("purple", 0x6b3a9a),
        ("pink", 0xd8688c),
    ];

    static readonly string[] patterns =
    [
        "halves",
        "band",
        "quarters",
        "bend",
        "pale",
        "cross",
        "saltire",
        "chevron",
        "bars",
        "checks",
        "lozenges",
        "border",
        "sunrays",
        "waves",
        "point",
        "wedges",
    ];

    static readonly string[] icons =
    [
        "main-city",
        "attack",
        "shield",
        "helmet",
        "champion",
        "axe",
        "bow",
        "staff",
        "tower",
        "valour",
        "star",
        "temple",
        "key",
        "gauntlet",
        "boots",
        "ring",
        "amulet",
        "sapphire",
        "eye",
        "bell",
        "quill",
        "cavalry",
        "harvester",
        "skill-fearless",
    ];

    public static IEnumerable<AvatarCustoScriptable> All =>
        [
            .. new[] { Ground, Pattern, Icon }.SelectMany(layer => colours.Select(colour => Colour(layer, colour.Name, colour.Colour))),
            .. patterns.Select(name => Picture(Pattern, "pattern", name)),
            .. icons.Select(name => Picture(Icon, "icon", name)),
        ];

    /// <summary>
    /// The layer is in the id but not in the text key, so red is VH_COLOUR_RED on all three layers.
    /// Full alpha is added to whatever is given, so 0 would be black here, unlike in
    /// AvatarParts.Part.
    /// </summary>
    public static AvatarCustoScriptable Colour(int layer, string name, uint colour) =>
        new()
        {
            _id = $"banner{layer}-{name}",
            custoNameKey = "VH_COLOUR_" + name.ToUpperInvariant(),
            type = CustoType.COLOR,
            targetLayerImage0 = layer,
            color = new(0xff000000 | colour),
            isEtendard = true,
        };

    /// <summary>
    /// One name serves three ends: main-city gives the id icon-main-city, the key VH_ICON_MAIN_CITY
    /// and the motif main-city. The picture is named by motif, and image0 is not set.
    /// </summary>
    public static AvatarCustoScriptable Picture(int layer, string category, string name) =>
        new()
        {
            _id = $"{category}-{name}",
            custoNameKey = $"VH_{category}_{name.Replace('-', '_')}".ToUpperInvariant(),
            type = CustoType.IMAGE,
            targetLayerImage0 = layer,
            motif = name,
            isEtendard = true,
        };
}
