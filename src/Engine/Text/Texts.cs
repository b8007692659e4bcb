using System.Globalization;
using System.Text.Json;

namespace Vardholm.Engine;

/// <summary>The player's texts by key, in the chosen language. They come from sheets: the first ships with the game, as flat JSON files in a
/// folder for each language; later ones may be set while it runs. A later sheet wins, and English fills the gaps. While no font has the letters of the language, all is English.</summary>
public sealed class Texts(string? folder = null)
{
    const string English = "English";

    readonly string folder = folder ?? Path.Combine(AppContext.BaseDirectory, "Data", "Texts");
    readonly SortedDictionary<int, Dictionary<string, Dictionary<string, string>>> later = [];
    readonly List<string> faults = [];
    Dictionary<string, string>? texts;

    /// <summary>Every text of the language has changed. Labels with a key follow by themselves.</summary>
    public event Action? Changed;

    /// <summary>A missing key gives the key.</summary>
    public string this[string key] => Known.GetValueOrDefault(key, key);

    /// <summary>Files that could not be read.</summary>
    public IReadOnlyList<string> Faults
    {
        get
        {
            _ = Known;
            return faults;
        }
    }

    public bool Has(string key) => Known.ContainsKey(key);

    /// <summary>"{0}" stands for the first of the arguments, "{0|city|cities}" for the word that fits its number.</summary>
    public string Format(string key, params object[] args)
    {
        try
        {
            return string.Format(Culture, Plurals.Choose(this[key], Language, args), args);
        }
        catch (FormatException)
        {
            return this[key]; // a slip in a translation
        }
    }

    /// <summary>The names of those that have texts.</summary>
    public IReadOnlyList<string> Languages =>
        [
            .. LanguageInfo
                .All.Select(l => l.Name)
                .Where(name => name == English || Directory.Exists(Path.Combine(folder, name)) || later.Values.Any(sheet => sheet.ContainsKey(name))),
        ];

    /// <summary>An unknown name gives English.</summary>
    public string Language
    {
        get;
        set
        {
            field = Languages.Contains(value) ? value : English;
            Fonts.Language = field;
            Renew();
        }
    } = English;

    /// <summary>For numbers, dates and times that the player sees.</summary>
    public CultureInfo Culture
    {
        get
        {
            try
            {
                return CultureInfo.GetCultureInfo(LanguageInfo.All.First(l => l.Name == Language).Culture);
            }
            catch (CultureNotFoundException)
            {
                return CultureInfo.InvariantCulture; // a machine without the data of cultures
            }
        }
    }

    /// <summary>Sets a sheet from 1 on: a JSON object of languages, each an object of keys and texts. False, and nothing changes, when it cannot be read.</summary>
    public bool SetSheet(int input, string sheet)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(input, 1);
        try
        {
            if (
                JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, string>>>(sheet) is not { Count: > 0 } read
                || read.ContainsValue(null!)
            )
                return false;
            later[input] = read;
        }
        catch (JsonException)
        {
            return false;
        }
        Renew();
        return true;
    }

    Dictionary<string, string> Known => texts ??= Load();

    void Renew()
    {
        texts = null;
        Changed?.Invoke();
    }

    Dictionary<string, string> Load()
    {
        faults.Clear();
        var all = new Dictionary<string, string>();
        foreach (var language in new[] { English, Fonts.Missing == null ? Language : English }.Distinct())
        foreach (var sheet in Shipped(language).Concat(later.Values.Select(s => s.GetValueOrDefault(language)).OfType<Dictionary<string, string>>()))
        foreach (var (key, text) in sheet)
            all[key] = text;
        return all;
    }

    IEnumerable<Dictionary<string, string>> Shipped(string language)
    {
        var path = Path.Combine(folder, language);
        foreach (var file in Directory.Exists(path) ? Directory.GetFiles(path, "*.json").Order() : Enumerable.Empty<string>())
            if (Read(file) is { } sheet)
                yield return sheet;
    }

    Dictionary<string, string>? Read(string file)
    {
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(file));
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            faults.Add($"{file}: {e.Message}");
            return null;
        }
    }
}
