/*
 * Keeps a flag for each lesson name and writes the whole set to the account's user data as a JSON
 * list, both after loading and after each Set. A name without an entry reads as not seen.
 */
namespace Vardholm.Client;

/// <summary>Which lessons the player has seen, kept with the account.</summary>
public sealed class TutorialPreferences
{
    Dictionary<string, bool> seen = [];

    /// <summary>
    /// The shape of one saved entry; its field names are part of the saved text.
    /// </summary>
    sealed class JSONPref
    {
        public string key = "";
        public bool value;
    }

    public bool this[string name] => seen.GetValueOrDefault(name);

    /// <param name="names">All there are; what was saved takes their place.</param>
    public void Load(IEnumerable<string> names, string saved)
    {
        seen = names.Distinct().ToDictionary(name => name, _ => false);
        // Saved entries replace the list completely. Of a repeated key the first counts, as
        // ToDictionary would throw on the second.
        if (saved != "")
            seen = Utils.DeserializeArray<JSONPref>(saved).DistinctBy(pref => pref.key).ToDictionary(pref => pref.key, pref => pref.value);
        Save();
    }

    public void Set(params string[] names)
    {
        foreach (var name in names)
            seen[name] = true;
        Save();
    }

    void Save() =>
        hub.playfabService.SetUserData(
            new() { [PFUserData.TUTORIAL_SAVE] = Json.Write(seen.Select(pref => new JSONPref { key = pref.Key, value = pref.Value })) }
        );
}
