namespace Vardholm.Client;

/// <summary>A label with the own name or that of the own clan.</summary>
public sealed class MyPlayerInfoText : Component
{
    public enum INFOS
    {
        USERNAME,
        CLANNAME,
    }

    public INFOS info;
    public Label? text;

    protected override void OnSetUp()
    {
        text ??= Node as Label;
        UIEventManager.StartListening(Events.RefreshUIG, RefreshUI, Life);
    }

    public void RefreshUI(string payload)
    {
        if (GameManager.Data?.player is { } player)
            text?.Text = Markup.Plain(info == INFOS.USERNAME ? player.username : player.clanName);
    }
}
