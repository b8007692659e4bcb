/*
 * Builds the window of the player's screen and ties its pages together. Pages on the rail go into
 * tabs.panels, pages reached from another page into tabs.subPanels, and callbacks handed to the
 * pages switch between them through tabs.SelectPanel. Each selection calls Head, which sets the
 * window's title and its way back. Page names are the shared keys: tabs, callbacks and titles must
 * spell them alike.
 */
namespace Vardholm.Client;

partial class PlayerPanelScript
{
    /// <summary>
    /// Head looks names up by indexer, which throws for an unknown key, so a page added in Layout
    /// needs an entry here as well.
    /// </summary>
    static readonly Dictionary<string, string> titles = new()
    {
        [Profile] = "VH_HUD_PROFILE",
        [SkillTree] = "VH_SKILLS_TITLE",
        [WeaponMaster] = "VH_WM_TITLE",
        [Advisors] = "VH_ADVISORS_TITLE",
        ["Stats"] = "VH_SKILLS_ALL",
        [Inventory] = "VH_INV_TITLE",
        [Supplies] = "VH_CONSO_TITLE",
        [Seasons] = "VH_SEASON_HALL",
        [Portrait] = "VH_AVATAR",
        ["Banner"] = "VH_BANNER",
        [Reset] = "VH_RESET_TITLE",
        ["Prestige"] = "VH_PRESTIGE_TITLE",
    };

    readonly Window window = new();
    public readonly PanelSelectorController tabs = new() { defaultPanel = Profile };

    public Widget Layout()
    {
        var profile = new PlayerPanelManager
        {
            EditAvatar = () => tabs.SelectPanel(Portrait),
            EditBanner = () => tabs.SelectPanel("Banner"),
            StartAfresh = () => tabs.SelectPanel(Reset),
            ShowPrestige = () => tabs.SelectPanel("Prestige"),
        }.Layout();
        // The same instance is handed to SavingPanelScript below, which initializes this tree
        // again after it has sent the learned skills.
        var skills = new SkillTreePanel { ShowValues = () => tabs.SelectPanel("Stats") };
        var skillTab = new RailTab("skills") { Name = SkillTree };
        skillTab.Add(new NotificationSkillPoint(skillTab.Badge));
        var inventory = new InventoryPanelV2();
        var weaponMaster = new WeaponMasterMainPanel(task =>
        {
            // The task is set before the switch, so the inventory already has it when its page is
            // selected.
            inventory.SetContextAtOpen(task);
            tabs.SelectPanel(Inventory);
        });
        tabs.panels =
        [
            new(Profile, new RailTab("profile") { Name = Profile }, profile),
            new(SkillTree, skillTab, skills.Layout()),
            new(Inventory, new RailTab("inventory") { Name = Inventory }, inventory.Layout()),
            new(Supplies, new RailTab("supplies") { Name = Supplies }, new ConsoInventoryPanel().Layout()),
            new(WeaponMaster, new RailTab("weapon-master") { Name = WeaponMaster }, weaponMaster.Layout()),
            new(Advisors, new RailTab("commander") { Name = Advisors }, new AdvisorDisplay().Layout()),
            new(Seasons, new RailTab("season") { Name = Seasons }, new ProfilSeasonPanel().Layout()),
        ];
        // These have no tab on the rail. Head finds them in this list and gives them a way back to
        // tabs.currentPanel.
        tabs.subPanels =
        [
            new("Stats", new StatOverviewPanel().Layout()),
            new(Portrait, new AvatarCustomizator().Layout()),
            new("Banner", new EtendardCustomizator().Layout()),
            new(Reset, new PlayerProgressReset().Layout()),
            new("Prestige", new PrestigeCadrePanel().Layout()),
        ];
        tabs.onSelectPanel = Head;
        window.Close = Ways.Close;
        window.Page = tabs.Layout();
        window.Page.Add(new EventPanelController { panelsGroupName = Screen.Player });
        // Skip(1) spares the profile, which therefore has to stay first in tabs.panels and match
        // defaultPanel. The other six tabs and the five sub-pages start inactive.
        foreach (var page in tabs.panels.Skip(1).Select(tab => tab.panel).Concat(tabs.subPanels.Select(page => page.panel)))
            page!.Active = false;
        return new Stack
        {
            Name = "PlayerPanel",
            Active = false,
            Components = [this, new SavingPanelScript { skillTreePanel = skills }, new Door(Screen.Player)],
            Children = [window, .. inventory.Questions],
        };
    }
}
