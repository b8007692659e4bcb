using System.Text;

namespace Vardholm.Engine;

/// <summary>Which font writes which letter. Fonts are opened when first needed; a missing one is passed over.</summary>
sealed class FontSet
{
    static readonly string[] systemFolders =
    [
        "/usr/share/fonts",
        "/System/Library/Fonts",
        Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
    ];

    readonly string folder = Path.Combine(AppContext.BaseDirectory, "fonts");
    readonly Dictionary<string, FontFile?> opened = [];
    readonly Dictionary<(Face, int), FontFile?> writers = [];
    List<string>? system;
    string language = "English";

    /// <summary>The signs that Japanese, Chinese and Korean share have another shape in each.</summary>
    public string Language
    {
        set
        {
            language = value;
            writers.Clear();
        }
    }

    public IReadOnlyList<string> Fallbacks { private get; set; } = [];

    /// <summary>Looks again for files that were missing.</summary>
    public void Refresh()
    {
        foreach (var (path, _) in opened.Where(o => o.Value == null).ToList())
            opened.Remove(path);
        system = null;
        writers.Clear();
    }

    /// <summary>The font for a letter; none when no font has it.</summary>
    public FontFile? Writer(Face face, Rune letter)
    {
        if (writers.TryGetValue((face, letter.Value), out var known))
            return known;
        return writers[(face, letter.Value)] = Candidates(face).FirstOrDefault(f => f.Has(letter.Value)) ?? Own(face);
    }

    /// <summary>The font that gives a face its measures.</summary>
    public FontFile? Own(Face face) => Candidates(face).FirstOrDefault();

    IEnumerable<FontFile> Candidates(Face face) =>
        Shipped(face).Select(name => Path.Combine(folder, name + ".ttf")).Concat(Fallbacks).Concat(System()).Select(Open).OfType<FontFile>();

    IEnumerable<string> Shipped(Face face)
    {
        string[] own = face switch
        {
            Face.Title => ["Cinzel_800ExtraBold", "Alegreya_800ExtraBold"],
            Face.Strong => ["AlegreyaSans_800ExtraBold"],
            _ => ["AlegreyaSans_500Medium"],
        };
        string[] far = ["NotoSansSC_500Medium", "NotoSansTC_500Medium", "NotoSansJP_500Medium", "NotoSansKR_500Medium"];
        var first = language switch
        {
            "Japanese" => "NotoSansJP",
            "Korean" => "NotoSansKR",
            "Traditional_Chinese" => "NotoSansTC",
            _ => "NotoSansSC",
        };
        return [.. own, .. far.OrderBy(name => !name.StartsWith(first))];
    }

    /// <summary>What the machine has, those for many scripts first.</summary>
    IEnumerable<string> System() =>
        system ??= [
            .. systemFolders
                .Where(Directory.Exists)
                .SelectMany(f => Directory.EnumerateFiles(f, "*.tt?", new EnumerationOptions { RecurseSubdirectories = true }))
                .Where(f =>
                    new[] { "CJK", "DejaVuSans.", "DejaVuSans-Bold.", "NotoSans-", "msgothic", "msyh", "malgun", "PingFang", "arial" }.Any(f.Contains)
                ),
        ];

    FontFile? Open(string path) => opened.TryGetValue(path, out var file) ? file : opened[path] = FontFile.Open(path);
}
