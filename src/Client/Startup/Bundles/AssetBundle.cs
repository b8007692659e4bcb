using System.IO.Compression;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>
/// An opened archive of art and sounds. Pictures in a folder are a sheet; a list is a text that gives the names of pictures a number each.
/// </summary>
public sealed partial class AssetBundle(IReadOnlyList<ContentFile> files)
{
    /// <summary>Bytes, unpacked: a small archive may hold more than a machine can keep.</summary>
    public const long Most = 64 << 20;

    readonly Dictionary<string, Dictionary<string, SKImage>> sheets = [];

    public IReadOnlyList<ContentFile> Files => files;

    /// <exception cref="InvalidDataException">It is no archive, unpacks to too much, or has a name that leads out of it.</exception>
    public static AssetBundle Open(byte[] archive)
    {
        using var zip = new ZipArchive(new MemoryStream(archive));
        long room = Most;
        return new([.. zip.Entries.Where(entry => entry.Name != "").Select(Read)]);

        ContentFile Read(ZipArchiveEntry entry)
        {
            if (!Inside().IsMatch(entry.FullName))
                throw new InvalidDataException($"\"{entry.FullName}\" is no name for a file in it");
            if ((room -= entry.Length) < 0)
                throw new InvalidDataException($"it unpacks to more than {Most} bytes");
            var data = new byte[entry.Length]; // whatever an entry hides beyond its own word is not read
            using var source = entry.Open();
            source.ReadExactly(data);
            return new(entry.FullName, Path.GetExtension(entry.Name).TrimStart('.'), data, "");
        }
    }

    /// <summary>None when it has no such sheet.</summary>
    public IReadOnlyDictionary<string, SKImage>? Sheet(string name)
    {
        if (!sheets.TryGetValue(name, out var sheet))
            sheets[name] = sheet = Pictures(files.Where(file => Path.GetDirectoryName(file.Name) == name));
        return sheet.Count > 0 ? sheet : null;
    }

    /// <param name="sheet">Where the pictures are taken from; without one, from wherever they lie.</param>
    public SpriteListScriptableObject? SpriteList(string name, IReadOnlyDictionary<string, SKImage>? sheet)
    {
        if (files.FirstOrDefault(file => file.IsText && file.Title == name) is not { } text)
            return null;
        var pictures = sheet ?? Pictures(files);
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

    [GeneratedRegex(@"^(?!\.)[\w .-]+(/(?!\.)[\w .-]+)*\z")]
    private static partial Regex Inside();
}
