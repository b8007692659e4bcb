namespace Vardholm.Client;

/// <summary>
/// How the soldier in the player's profile looks: plain parts by target, and others for each skill. The servers may deliver new looks, with
/// the pictures that these name.
/// </summary>
public sealed class SkillsSoldierBundle() : ContentGroup("SoldierLooks", 8)
{
    const int Default = 4;

    /// <summary>The looks that skills bring.</summary>
    public List<SoldierCustoScriptable> list { get; private set; } = [];

    /// <summary>The plain sprite of each target.</summary>
    public Dictionary<string, string> defaultDict { get; private set; } = [];

    public override bool IsMandatory => false;

    protected override void OnSetUp() => Fill(Json.Read<SoldierCustoScriptable[]>(Assets.Bytes("SoldierLooks")));

    protected override void Apply(IReadOnlyList<ContentFile> files)
    {
        foreach (var file in files)
            if (file.Image is { } picture)
                Icons.Deliver(file.Title, picture);
        if (files.FirstOrDefault(file => file.IsText) is { } looks)
            Fill(Json.Read<SoldierCustoScriptable[]>(looks.Data));
    }

    public void Fill(IEnumerable<SoldierCustoScriptable> data)
    {
        var looks = data.ToLookup(look => look.skillType == Default);
        list = [.. looks[false]];
        defaultDict = looks[true].ToDictionary(look => look.target, look => look.sprite);
    }
}
