using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Pictures of the news by the name that an item gives.</summary>
public sealed class InGameNewsAssetBundle : Component
{
    /// <summary>The delivered ones.</summary>
    public Dictionary<string, SKImage> imgNews { get; } = [];

    public void LoadFromAssetBundle(AssetBundle bundle)
    {
        imgNews.Clear();
        foreach (var file in bundle.Files)
            if (file.Image is { } picture)
                imgNews[file.Title] = picture;
    }

    /// <summary>Never none: the game's own pictures serve too, and the usual one for an unknown name.</summary>
    public SKImage GetSpriteFromName(string name) => imgNews.GetValueOrDefault(name) ?? hub.artRef.GetSprite(name) ?? Assets.Image("Icons/news");
}
