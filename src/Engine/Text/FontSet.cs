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

    /// <summary>Scripts that come as a download, by the language that is written in them.</summary>
    static readonly Dictionary<string, string> far = new()
    {
        ["Simplified_Chinese"] = "SC",
        ["Traditional_Chinese"] = "TC",
        ["Japanese"] = "JP",
        ["Korean"] = "KR",
    };

    public static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "fonts");

    readonly HashSet<string> lacking = [];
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
            Culture = LanguageInfo.All.First(l => l.Name == value).Culture;
            writers.Clear();
        }
    }

    public string Culture { get; private set; } = "en-GB";

    public IReadOnlyList<string> Fallbacks { private get; set; } = [];

    /// <summary>The far script of the language, where neither the game nor the machine has letters for it.</summary>
    public string? Missing =>
        far.TryGetValue(language, out var script)
        && !File.Exists(Shipped(Far(script)))
        && !CanWrite(LanguageInfo.All.First(l => l.Name == language).OwnName, Fallbacks.Concat(System()))
            ? script
            : null;

    /// <summary>Somebody else writes in a far script whose letters are not here. Each is told once.</summary>
    public Action<string> Lacks { private get; set; } = _ => { };

    public bool CanWrite(string text) => CanWrite(text, Files(Face.Body));

    bool CanWrite(string text, IEnumerable<string> files) =>
        text.EnumerateRunes().All(letter => files.Select(Open).OfType<FontFile>().Any(font => font.Has(letter.Value)));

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
        var font = Candidates(face).FirstOrDefault(f => f.Has(letter.Value));
        if (font == null && ScriptOf(letter.Value) is { } script && !File.Exists(Shipped(Far(script))) && lacking.Add(script))
            Lacks(script);
        return writers[(face, letter.Value)] = font;
    }

    /// <summary>The far script that a letter belongs to; none for all others.</summary>
    string? ScriptOf(int letter) =>
        letter switch
        {
            (>= 0x1100 and < 0x1200) or (>= 0x3130 and < 0x3190) or (>= 0xAC00 and < 0xD7B0) => "KR",
            >= 0x3040 and < 0x3100 => "JP",
            (>= 0x2E80 and < 0xA000) or (>= 0xF900 and < 0xFB00) or (>= 0xFF00 and < 0xFFF0) or (>= 0x20000 and < 0x40000) => FirstFar,
            _ => null,
        };

    string FirstFar => far.GetValueOrDefault(language, "SC");

    /// <summary>The font that gives a face its measures.</summary>
    public FontFile? Own(Face face) => Candidates(face).FirstOrDefault();

    IEnumerable<FontFile> Candidates(Face face) => Files(face).Select(Open).OfType<FontFile>();

    IEnumerable<string> Files(Face face)
    {
        string[] own = face switch
        {
            Face.Title => ["Cinzel_800ExtraBold", "Alegreya_800ExtraBold"],
            Face.Strong => ["AlegreyaSans_800ExtraBold"],
            _ => ["AlegreyaSans_500Medium"],
        };
        var others = far.Values.OrderBy(script => script != FirstFar).Select(Far).Append("NotoEmoji_500Medium");
        return [.. own.Concat(others).Select(Shipped), .. Fallbacks, .. System()];
    }

    static string Far(string script) => $"NotoSans{script}_500Medium";

    static string Shipped(string name) => Path.Combine(Folder, name + ".ttf");

    /// <summary>What the machine has, those for many scripts first.</summary>
    IEnumerable<string> System() =>
        system ??= [
            .. systemFolders
                .Where(Directory.Exists)
                .SelectMany(f => Directory.EnumerateFiles(f, "*.tt?", new EnumerationOptions { RecurseSubdirectories = true }))
                .Where(f =>
                    new[]
                    {
                        "CJK",
                        "DejaVuSans.",
                        "DejaVuSans-Bold.",
                        "NotoSans-",
                        "msgothic",
                        "msyh",
                        "msjh",
                        "malgun",
                        "PingFang",
                        "AppleSDGothicNeo",
                        "Hiragino Sans GB",
                        "Arial Unicode",
                        "arial",
                        "tahoma.",
                        "Nirmala",
                    }.Any(f.Contains)
                    || f.Contains("NotoSans") && f.EndsWith("-Regular.ttf") // one for each script
                ),
        ];

    FontFile? Open(string path) => opened.TryGetValue(path, out var file) ? file : opened[path] = FontFile.Open(path);
}
