using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Finds art in a delivered bundle. Pictures in a folder are a sheet; a list is a text that gives their names a number each.</summary>
static class BundleArt
{
    /// <summary>None when the bundle has no such sheet.</summary>
    public static Dictionary<string, SKImage>? Sheet(this IEnumerable<ContentFile> bundle, string name)
    {
        var sheet = Pictures(bundle.Where(file => Path.GetDirectoryName(file.Name) == name));
        return sheet.Count > 0 ? sheet : null;
    }

    /// <param name="sheet">Where the pictures are taken from; without one, from wherever they lie in the bundle.</param>
    public static SpriteListScriptableObject? SpriteList(
        this IReadOnlyCollection<ContentFile> bundle,
        string name,
        IReadOnlyDictionary<string, SKImage>? sheet
    )
    {
        if (bundle.FirstOrDefault(file => file.IsText && file.Title == name) is not { } text)
            return null;
        var pictures = sheet ?? Pictures(bundle);
        return new(
            Json.Read<Dictionary<string, int>>(text.Data)
                .Select(entry => new SpriteListScriptableObject.SpriteAndValue(entry.Value, pictures.GetValueOrDefault(entry.Key)))
        );
    }

    static Dictionary<string, SKImage> Pictures(IEnumerable<ContentFile> files)
    {
        var found = new Dictionary<string, SKImage>();
        foreach (var file in files)
            if (file.Image is { } picture)
                found[file.Title] = picture;
        return found;
    }
}
