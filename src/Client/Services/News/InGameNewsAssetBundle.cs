using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Pictures that the servers deliver for their news, by the name that an item gives.</summary>
public sealed class InGameNewsAssetBundle() : ContentGroup("NewsImages", 7)
{
    readonly Dictionary<string, SKImage> imgNews = [];

    public override bool IsMandatory => false;

    protected override void Apply(IReadOnlyList<ContentFile> files)
    {
        foreach (var file in files)
            if (file.Image is { } picture)
                imgNews[file.Title] = picture;
    }

    public SKImage? GetSpriteFromName(string name) => imgNews.GetValueOrDefault(name);
}
