/*
 * Looks up the map's pictures and plant lists by name or enum, each through a function stored in a
 * table. Init fills both tables with the built-in art and sets currentBiomes. LoadEnvironment then
 * replaces entries with delivered art, name by name, and whatever the bundle lacks keeps its
 * former entry. UpdateDependance triggers the event for listeners and belongs after both.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The map's flat art: the game's own, or what a bundle delivers.</summary>
public sealed class BundleRef : Component
{
    public const string EventName = Events.BUNDLE_DEPENDANCE,
        CITY_HEXAGON = "City_Hexagon",
        CITY_ILOT_MIDDLE = "City_Ilot_Middle",
        CITY_ILOT_NORTH = "City_Ilot_North",
        CITY_ILOT_SOUTH = "City_Ilot_South",
        CITY_NEUTRAL = "City_Neutral",
        PROPS_MIDDLE_SPRITE_LIST = "MiddleSpriteList",
        PROPS_NORTH_SPRITE_LIST = "NorthSpriteList",
        PROPS_SOUTH_SPRITE_LIST = "SouthSpriteList";
    /// <summary>
    /// Side of one quarter of the tile sheet in pixels, which makes the whole sheet 512 by 512.
    /// </summary>
    const int Block = 256;

    /// <summary>In the order of <see cref="ISpriteBundle"/>.</summary>
    static readonly string[] spriteNames = [CITY_HEXAGON, CITY_ILOT_SOUTH, CITY_ILOT_NORTH, CITY_ILOT_MIDDLE, CITY_NEUTRAL];

    /// <summary>In the order of <see cref="ISpriteListBundle"/>.</summary>
    static readonly string[] listNames = [PROPS_MIDDLE_SPRITE_LIST, PROPS_NORTH_SPRITE_LIST, PROPS_SOUTH_SPRITE_LIST];

    // Functions, as the game's own pictures are made when they are first seen.
    readonly Dictionary<string, Func<SKImage>> sprites = [];
    readonly Dictionary<string, Func<SpriteListScriptableObject>> spriteLists = [];

    /// <summary>All leagues play in the same countries.</summary>
    public BiomeLeagueData? currentBiomes { get; private set; }

    /// <summary>The ground of the three countries and the water, a quarter each.</summary>
    public SKImage? tileSheet => currentBiomes == null ? null : field ??= CreateTileTexture(currentBiomes);

    public void Init()
    {
        var art = currentBiomes = new();
        spriteLists[PROPS_MIDDLE_SPRITE_LIST] = () => art.middleBiome.props;
        spriteLists[PROPS_NORTH_SPRITE_LIST] = () => art.northBiome.props;
        spriteLists[PROPS_SOUTH_SPRITE_LIST] = () => art.southBiome.props;
        sprites[CITY_HEXAGON] = () => Assets.Image("Icons/place-city");
        sprites[CITY_ILOT_MIDDLE] = () => art.middleBiome.ilot;
        sprites[CITY_ILOT_NORTH] = () => art.northBiome.ilot;
        sprites[CITY_ILOT_SOUTH] = () => art.southBiome.ilot;
        sprites[CITY_NEUTRAL] = () => Assets.Image("Icons/place-town");
    }

    public SKImage? GetSprite(string name) => sprites.GetValueOrDefault(name)?.Invoke();

    /// <summary>
    /// The enum's number is a position in spriteNames: CITY_ILOT_SOUTH is 1 and finds
    /// "City_Ilot_South". A number outside the array finds no entry and gives null.
    /// </summary>
    public SKImage? GetSprite(ISpriteBundle sprite) => GetSprite(spriteNames.ElementAtOrDefault((int)sprite) ?? "");

    public SpriteListScriptableObject? GetSpriteList(string name) => spriteLists.GetValueOrDefault(name)?.Invoke();

    public SpriteListScriptableObject? GetSpriteList(ISpriteListBundle list) => GetSpriteList(listNames.ElementAtOrDefault((int)list) ?? "");

    public SKImage? GetTempleSprite(Biomes biome) => currentBiomes?[biome]?.temple;

    /// <summary>
    /// Fully transparent white when there is no such biome, as for Biomes.none or before Init.
    /// </summary>
    public SKColor GetBiomeNoiseColor(Biomes biome) => currentBiomes?[biome]?.noiseColor ?? SKColors.White.WithAlpha(0);

    public void UpdateDependance() => UIEventManager.TriggerEvent(EventName);

    /// <param name="version">The first one kept what grows in all countries on one sheet.</param>
    public void LoadEnvironment(AssetBundle bundle, uint version)
    {
        // Null without a "Buildings" folder; then all five names are logged as missing and keep
        // their entries.
        var buildings = bundle.Sheet("Buildings");
        foreach (var name in spriteNames)
            if (buildings?.GetValueOrDefault(name) is { } sprite)
                Show(name, sprite);
            else
                Log.Error($"Missing {name} content");
        // Version 1 takes all three lists from "PropsAtlas"; any other, including 0 for a name
        // without a version, uses each country's own atlas. A list is replaced only if both its
        // sheet and its text are found, and otherwise stays as it was, without a log entry.
        foreach (
            var (name, atlas) in ((string, string)[])
                [(PROPS_MIDDLE_SPRITE_LIST, "MiddleAtlas"), (PROPS_SOUTH_SPRITE_LIST, "SouthAtlas"), (PROPS_NORTH_SPRITE_LIST, "NorthAtlas")]
        )
            if (bundle.Sheet(version == 1 ? "PropsAtlas" : atlas) is { } sheet && bundle.SpriteList(name, sheet) is { } list)
                spriteLists[name] = () => list;
    }

    /// <summary>A delivered city or town stands in all paintings.</summary>
    void Show(string name, SKImage sprite)
    {
        sprites[name] = () => sprite;
        // Icons gets these two as well, under the names that Init reads them from; the grounds of
        // the countries stay in this table only.
        if (name is CITY_HEXAGON or CITY_NEUTRAL)
            Icons.Deliver(name == CITY_HEXAGON ? "place-city" : "place-town", sprite);
    }

    static SKImage CreateTileTexture(BiomeLeagueData art)
    {
        using var surface = SKSurface.Create(new SKImageInfo(2 * Block, 2 * Block));
        Fill(0, 0, art.middleBiome.tileColor);
        Fill(1, 0, art.northBiome.tileColor);
        Fill(1, 1, art.southBiome.tileColor);
        Fill(0, 1, MapArt.Biomes.baseBiome.regionMatValues.waterColor);
        // The snapshot outlives the surface, which is disposed on return.
        return surface.Snapshot();

        // Columns and rows count quarters: Fill(1, 0) covers x 256 to 512 and y 0 to 256, the top
        // right one.
        void Fill(int x, int y, SKColor colour)
        {
            using var paint = new SKPaint { Color = colour };
            surface.Canvas.DrawRect(SKRect.Create(x * Block, y * Block, Block, Block), paint);
        }
    }
}

/// <summary>The single pictures of <see cref="BundleRef"/>.</summary>
public enum ISpriteBundle
{
    /// <summary>
    /// The order must match spriteNames, as GetSprite uses the number as an index.
    /// </summary>
    CITY_HEXAGON,
    CITY_ILOT_SOUTH,
    CITY_ILOT_NORTH,
    CITY_ILOT_MIDDLE,
    CITY_NEUTRAL,
}

/// <summary>What grows in each country, in <see cref="BundleRef"/>.</summary>
public enum ISpriteListBundle
{
    PROPS_MIDDLE_SPRITE_LIST,
    /// <summary>
    /// Found by its number, 1, in listNames, so its spelling need not match the constant's.
    /// </summary>
    PROPS_NORTH_SPRITE_LISTE,
    PROPS_SOUTH_SPRITE_LIST,
}
