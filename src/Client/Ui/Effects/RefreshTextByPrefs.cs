namespace Vardholm.Client;

/// <summary>A label that shows what the preferences hold under a key.</summary>
public sealed class RefreshTextByPrefs : Component
{
    public string Key = "";
    public Label? text;

    protected override void OnEnable() => (text ?? (Label)Node).Text = GameManager.instance?.preferences.Text(Key) ?? "";
}
