namespace Vardholm.Client;

/// <summary>How the soldier in the player's profile looks: plain parts by target, and others for each skill.</summary>
public sealed class SkillsSoldierBundle : Component
{
    const int Default = 4;

    /// <summary>The looks that skills bring.</summary>
    public List<SoldierCustoScriptable> list { get; private set; } = [];

    /// <summary>The plain sprite of each target.</summary>
    public Dictionary<string, string> defaultDict { get; private set; } = [];

    public void Fill(IEnumerable<SoldierCustoScriptable> data)
    {
        var looks = data.ToLookup(look => look.skillType == Default);
        list = [.. looks[false]];
        defaultDict = looks[true].ToDictionary(look => look.target, look => look.sprite);
    }
}
