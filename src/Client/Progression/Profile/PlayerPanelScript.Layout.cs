namespace Vardholm.Client;

partial class PlayerPanelScript
{
    static readonly Dictionary<string, string> titles = new()
    {
        [Profile] = "VH_HUD_PROFILE",
        ["Avatar"] = "VH_AVATAR",
        ["Banner"] = "VH_BANNER",
        ["Reset"] = "VH_RESET_TITLE",
    };

    readonly Window window = new() { Name = "PlayerPanel", Active = false };
    public readonly PanelSelectorController tabs = new() { defaultPanel = Profile };

    public Widget Layout()
    {
        var profile = new PlayerPanelManager
        {
            EditAvatar = () => tabs.SelectPanel("Avatar"),
            EditBanner = () => tabs.SelectPanel("Banner"),
            StartAfresh = () => tabs.SelectPanel("Reset"),
        }.Layout();
        tabs.panels = [new(Profile, new RailTab("profile") { Name = Profile }, profile)];
        tabs.subPanels =
        [
            new("Avatar", new AvatarCustomizator().Layout()),
            new("Banner", new EtendardCustomizator().Layout()),
            new("Reset", new PlayerProgressReset().Layout()),
        ];
        tabs.onSelectPanel = Head;
        window.Close = Leave;
        window.Page = tabs.Layout();
        foreach (var page in tabs.subPanels)
            page.panel.Active = false;
        window.Add(this);
        window.Add(new SavingPanelScript());
        window.Add(new Door(FSMEvents.EventsName.OpenPlayerPanel, FSMEvents.EventsName.ClosePlayerPanel));
        return window;
    }
}
