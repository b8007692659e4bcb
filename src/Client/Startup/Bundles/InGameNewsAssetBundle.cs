using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The pictures of the news by the name that an item gives: delivered ones, or the game's own.</summary>
public sealed class InGameNewsAssetBundle : Component
{
    const string Default = "News_KittenPlaying";
    readonly Dictionary<string, SKImage> imgNews = [];

    static GameManager Hub => GameManager.instance!;

    public void Init() => imgNews[Default] = Assets.Image("Icons/news");

    /// <summary>Adds the pictures of a delivered bundle to the usual one.</summary>
    public void LoadFromAssetBundle(IEnumerable<ContentFile>? bundle)
    {
        imgNews.Clear();
        Init();
        foreach (var file in bundle ?? [])
            if (file.Image is { } picture)
                imgNews[file.Title] = picture;
    }

    public SKImage GetSpriteFromName(string name) => imgNews.GetValueOrDefault(name) ?? Hub.artRef.GetSprite(name) ?? imgNews[Default];
}
