using System.Text.Json;

namespace Vardholm.Engine;

/// <summary>The player's texts by key, in the chosen language: flat JSON files in a folder for each language.</summary>
public sealed class Texts(string? folder = null)
{
    const string English = "English";
    readonly string folder = folder ?? Path.Combine(AppContext.BaseDirectory, "Data", "Texts");
    Dictionary<string, string>? texts;

    /// <summary>A missing key gives the key.</summary>
    public string this[string key] => Sheet.GetValueOrDefault(key, key);

    public bool Has(string key) => Sheet.ContainsKey(key);

    /// <summary>"{0}" stands for the first of the arguments.</summary>
    public string Format(string key, params object[] args) => string.Format(this[key], args);

    public IReadOnlyList<string> Languages =>
        Directory.Exists(folder) ? [.. Directory.GetDirectories(folder).Select(Path.GetFileName).Order()!] : [English];

    /// <summary>An unknown name gives English.</summary>
    public string Language
    {
        get;
        set
        {
            field = Languages.Contains(value) ? value : English;
            texts = null;
            Changed?.Invoke();
        }
    } = English;

    public event Action? Changed;

    Dictionary<string, string> Sheet => texts ??= Load();

    Dictionary<string, string> Load()
    {
        var all = new Dictionary<string, string>();
        foreach (var language in new[] { English, Language }.Distinct())
        {
            var path = Path.Combine(folder, language);
            if (!Directory.Exists(path))
                continue;
            foreach (var file in Directory.GetFiles(path, "*.json"))
            foreach (var (key, text) in JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(file))!)
                all[key] = text;
        }
        return all;
    }
}
