using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The pictures of the news by the name that an item gives: delivered ones, or the game's own.</summary>
public sealed class InGameNewsAssetBundle : Component
{
    readonly Dictionary<string, SKImage> imgNews = [];

    public void Init() => imgNews.Clear();

    public void LoadFromAssetBundle(IEnumerable<ContentFile>? bundle)
    {
        Init();
        foreach (var file in bundle ?? [])
            if (file.Image is { } picture)
                imgNews[file.Title] = picture;
    }

    public SKImage GetSpriteFromName(string name) => imgNews.GetValueOrDefault(name) ?? hub.artRef.GetSprite(name) ?? Assets.Image("Icons/news");
}
