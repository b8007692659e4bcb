/*
 * Collects the pictures of delivered "art" bundles by title, which GetSprite prefers to the game's
 * own icons of the same name, and triggers the reload event on creation and after each bundle.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Pictures by name: delivered ones, else the game's own.</summary>
public sealed class ArtworkBundle : Component
{
    public const string EventName = Events.RELOAD_ART;
    readonly Dictionary<string, SKImage> artDict = [];

    protected override void OnCreate() => UIEventManager.TriggerEvent(EventName);

    public void LoadFromAssetBundle(AssetBundle bundle)
    {
        foreach (var file in bundle.Files)
            LoadSingleSprite(bundle, file.Title);
        UIEventManager.TriggerEvent(EventName);
    }

    /// <summary>Takes one picture out of a delivered bundle.</summary>
    public SKImage? LoadSingleSprite(AssetBundle bundle, string name)
    {
        // The first file with the title decides: if it holds no picture, the error is logged and
        // nothing is stored.
        if (bundle.Files.FirstOrDefault(file => file.Title == name)?.Image is { } picture)
            return artDict[name] = picture;
        Log.Error($"Artwork {name}Not Found Exception");
        return null;
    }

    public SKImage? GetSprite(string name) => artDict.GetValueOrDefault(name) ?? (Icons.Names.Contains(name) ? Assets.Image("Icons/" + name) : null);
}
