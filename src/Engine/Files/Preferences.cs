using System.Text.Json;

namespace Vardholm.Engine;

/// <summary>The player's choices and small notes, by key, in preferences.json.</summary>
public sealed class Preferences
{
    public const string Name = "preferences.json";

    /// <summary>Milliseconds until a full disk is asked again.</summary>
    const int Patience = 1000;
    readonly DataFolder folder;
    readonly Dictionary<string, JsonElement> values;
    bool changed;
    long nextTry;

    /// <summary>The file could neither be read nor set aside. It is left alone, and changes last until the end of the program.</summary>
    bool isLocked;

    public Preferences(DataFolder folder)
    {
        this.folder = folder;
        values = Load() ?? [];
    }

    Dictionary<string, JsonElement>? Load()
    {
        if (!folder.Has(Name))
            return null;
        try
        {
            if (folder.Read(Name) is { } data && JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(data) is { } read)
                return read;
        }
        catch (JsonException) { }
        // Nothing of the player's is written over.
        isLocked = !folder.SetAside(Name);
        return null;
    }

    public int Int(string key, int or = 0) =>
        values.TryGetValue(key, out var v) && v.ValueKind == JsonValueKind.Number && v.TryGetInt32(out int n) ? n : or;

    public string Text(string key, string or = "") => values.TryGetValue(key, out var v) && v.ValueKind == JsonValueKind.String ? v.GetString()! : or;

    public bool Has(string key) => values.ContainsKey(key);

    public void Set(string key, int value) => Put(key, JsonSerializer.SerializeToElement(value));

    public void Set(string key, string value) => Put(key, JsonSerializer.SerializeToElement(value));

    public void Delete(string key)
    {
        if (values.Remove(key))
            Change();
    }

    public void Clear()
    {
        if (values.Count == 0)
            return;
        values.Clear();
        Change();
    }

    /// <summary>Writes what has changed; called at the end of the frame and at the end of the program. When that fails, it is tried until it succeeds.</summary>
    public void Save()
    {
        if (!changed || isLocked || Environment.TickCount64 < nextTry)
            return;
        changed = !folder.Write(Name, JsonSerializer.SerializeToUtf8Bytes(values));
        nextTry = Environment.TickCount64 + Patience;
    }

    void Put(string key, JsonElement value)
    {
        if (values.TryGetValue(key, out var old) && JsonElement.DeepEquals(old, value))
            return;
        values[key] = value;
        Change();
    }

    void Change() => (changed, nextTry) = (true, 0);
}
