namespace Vardholm.Client;

/// <summary>A label that shows what the preferences hold under a key.</summary>
public sealed class RefreshTextByPrefs : Component
{
    public string Key = "";
    public Label? text;

    // The hub comes last into the scene.
    protected override void OnEnable() => After(0, () => (text ?? (Label)Node).Text = GameManager.instance?.preferences.Text(Key) ?? "");
}
