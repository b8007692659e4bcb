namespace Vardholm.Client;

partial class PlayerPanelScript
{
    readonly Window window = new() { Name = "PlayerPanel", Active = false };
    Widget profile = null!,
        avatarCustoPanel = null!,
        etendardCustoPanel = null!,
        reset = null!;

    public Widget Layout()
    {
        profile = new PlayerPanelManager
        {
            EditAvatar = () => Show(avatarCustoPanel, "VH_AVATAR"),
            EditBanner = () => Show(etendardCustoPanel, "VH_BANNER"),
            StartAfresh = () => Show(reset, "VH_RESET_TITLE"),
        }.Layout();
        avatarCustoPanel = new AvatarCustomizator().Layout();
        etendardCustoPanel = new EtendardCustomizator().Layout();
        reset = new PlayerProgressReset().Layout();
        (avatarCustoPanel.Active, etendardCustoPanel.Active) = (false, false);
        window.Close = Leave;
        window.Page = new Stack { Children = [profile, avatarCustoPanel, etendardCustoPanel, reset] };
        window.Add(this);
        window.Add(new SavingPanelScript());
        window.Add(new Door(FSMEvents.EventsName.OpenPlayerPanel, FSMEvents.EventsName.ClosePlayerPanel));
        return window;
    }
}
