/*
 * Fills its lists and pictures from a delivered asset bundle when LoadFromAssetBundle is called;
 * until then they are null. Single takes a picture out of the buildings sheet, List pairs a sprite
 * list with its atlas, and both hand what is absent to Missing, which logs the name and returns
 * null. One missing piece therefore does not stop the rest, and readers have to expect null.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Delivered flat art of cities and of what grows around them.</summary>
public sealed class EnvironmentBundle : Component
{
    const string Buildings = "Buildings",
        Asset = "VH_asset-";

    public SpriteListScriptableObject? citiesScriptable { get; private set; }
    public SpriteListScriptableObject? grassPropScriptable { get; private set; }
    public SpriteListScriptableObject? snowPropScriptable { get; private set; }
    public SpriteListScriptableObject? desertPropScriptable { get; private set; }
    public SKImage? hexagonBorder { get; private set; }
    public SKImage? ilotGraas { get; private set; }
    public SKImage? ilotDesert { get; private set; }
    public SKImage? ilotSnow { get; private set; }
    public SKImage? neutralCity { get; private set; }

    public void LoadFromAssetBundle(AssetBundle bundle)
    {
        var buildings = bundle.Sheet(Buildings);
        citiesScriptable = List("CitySpriteList", Buildings);
        hexagonBorder = Single(Asset + "contour_hexa");
        ilotGraas = Single(Asset + "ilots-vil-princ");
        ilotDesert = Single(Asset + "ilots-desert");
        ilotSnow = Single(Asset + "ilots-glace");
        neutralCity = Single(Asset + "city_neutral_plaine");
        // Only a delivered picture goes out under this icon name; without one Icons is left as it
        // was.
        if (neutralCity != null)
            Icons.Deliver("place-town", neutralCity);
        grassPropScriptable = List("PropsSpriteList", "PlaineAtlas");
        desertPropScriptable = List("DesertSpriteList", "DesertAtlas");
        snowPropScriptable = List("SnowSpriteList", "GlaceAtlas");

        SKImage? Single(string name) => buildings?.GetValueOrDefault(name) ?? Missing<SKImage>(name);

        SpriteListScriptableObject? List(string name, string atlas)
        {
            var sheet = bundle.Sheet(atlas);
            if (bundle.SpriteList(name, sheet) is not { } list)
                return Missing<SpriteListScriptableObject>(name);
            // The list was found without its atlas: this is logged, but the list is still
            // returned, whereas a missing list gives null.
            if (sheet == null)
                Log.Error("L'atlas n'est pas present");
            return list;
        }
    }

    static T? Missing<T>(string name)
        where T : class
    {
        Log.Error($"Missing {name} content");
        return null;
    }
}
