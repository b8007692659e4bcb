namespace Vardholm.Client;

/// <summary>How the soldier in the player's profile looks: plain parts by target, and others for each skill.</summary>
public sealed class SkillsSoldierBundle : Component
{
    const int Default = 4;

    /// <summary>The looks that skills bring.</summary>
    public List<SoldierCustoScriptable> list { get; private set; } = [];

    /// <summary>The plain sprite of each target.</summary>
    public Dictionary<string, string> defaultDict { get; private set; } = [];

    protected override void OnSetUp() => Fill(Json.Read<SoldierCustoScriptable[]>(Assets.Bytes("SoldierLooks")));

    /// <summary>Takes the looks of a delivered bundle, and its pictures as sprites, in place of those known until now.</summary>
    public void LoadFromAssetBundle(IReadOnlyCollection<ContentFile> bundle)
    {
        Fill([]);
        var pictures = bundle.Select(file => (file.Title, file.Image)).Where(file => file.Image != null).ToList();
        if (pictures.Count == 0)
        {
            Log.Error("Error : Soldat.atlas not found");
            return;
        }
        foreach (var (title, picture) in pictures)
            Icons.Deliver(title, picture!);
        Fill(bundle.Where(file => file.IsText).SelectMany(file => Json.Read<SoldierCustoScriptable[]>(file.Data)));
    }

    public void Fill(IEnumerable<SoldierCustoScriptable> data)
    {
        var looks = data.ToLookup(look => look.skillType == Default);
        list = [.. looks[false]];
        defaultDict = looks[true].ToDictionary(look => look.target, look => look.sprite);
    }
}
