namespace Vardholm.Client;

/// <summary>
/// How the soldier in the player's profile looks: plain parts by target, and others for each skill. The servers may deliver new looks, with
/// the pictures that these name.
/// </summary>
public sealed class SkillsSoldierBundle : Component
{
    const int Default = 4;

    /// <summary>The looks that skills bring.</summary>
    public List<SoldierCustoScriptable> list { get; private set; } = [];

    /// <summary>The plain sprite of each target.</summary>
    public Dictionary<string, string> defaultDict { get; private set; } = [];

    protected override void OnSetUp() => Fill(Json.Read<SoldierCustoScriptable[]>(Assets.Bytes("SoldierLooks")));

    /// <summary>Delivered looks take the place of all that were known until now.</summary>
    public void LoadFromAssetBundle(AssetBundle bundle)
    {
        Fill([]);
        if (bundle.Sheet("Soldat") is not { } pictures)
        {
            Log.Error("Error : Soldat.atlas not found");
            return;
        }
        foreach (var (title, picture) in pictures)
            Icons.Deliver(title, picture);
        Fill(bundle.Files.Where(file => file.IsText).SelectMany(file => Json.Read<SoldierCustoScriptable[]>(file.Data)));
    }

    public void Fill(IEnumerable<SoldierCustoScriptable> data)
    {
        var looks = data.Where(look => look.skillType is >= 0 and <= Default).ToLookup(look => look.skillType == Default);
        list = [.. looks[false]];
        defaultDict = looks[true].DistinctBy(look => look.target).ToDictionary(look => look.target, look => look.sprite);
    }
}
