using System.Runtime.CompilerServices;

namespace Vardholm.Client;

/// <summary>
/// A screen over the map: one row makes it known to the state machine of the interface. <c>Ways.Open(Screen.Shop)</c> closes what is open
/// and shows it; in its layout stands <c>new Door(Screen.Shop)</c>.
/// </summary>
/// <param name="layout">Built once, with the game.</param>
/// <param name="panel">In the names of the events that open and close it.</param>
/// <param name="trigger">What the state machine is told to open it.</param>
public sealed class Screen(Func<Widget> layout, string? panel = null, string? trigger = null, [CallerMemberName] string name = "")
{
    public static readonly Screen Achievement = new(() => new FeatsAndGifts().Layout());
    public static readonly Screen Bookmark = new(() => new BookmarkPanel().Layout(), trigger: "OpenBookmark");
    public static readonly Screen Chat = new(() => new ChatPanel().Layout());
    public static readonly Screen CityList = new(() => new CityListPanelScript().Layout(), "CityList");
    public static readonly Screen Clan = new(() => new ClanPanelSelectorScript().Layout()) { HidesMap = true };
    public static readonly Screen ClanSheet = new(() => new ClanSheetPanelScript().Layout());
    public static readonly Screen Credits = new(() => new CreditsScript().Layout(), "CredtisPanel", "OpenCredits");
    public static readonly Screen Custo = new(() => new CustoCityPanel().Layout(), trigger: "OpenCusto") { HidesMap = true };
    public static readonly Screen Expedition = new(() => new ExpeditionPanelScript().Layout()) { HidesMap = true };
    public static readonly Screen GameGuide = new(() => new QuestionListPanel().Layout());
    public static readonly Screen GamePlayEvent = new(() => new EventPanelSelector().Layout(), trigger: "OpenGamePlayEvent");
    public static readonly Screen IdleRecruiter = new(() => new IdleRecruiterPanel().Layout(), "IRPanel", "OpenIdleRecruiter");
    public static readonly Screen InternalMessage = new(() => new MessagerieInternePanelScript().Layout(), "MessagePanel", "OpenInternalMessage");
    public static readonly Screen LeaderBoard = new(() => new LeaderBoardOpenPanel().Layout(), trigger: "OpenLeaderBoard") { HidesMap = true };
    public static readonly Screen LootBox = new(() => new LootBoxPanelV2().Layout()) { HidesMap = true };
    public static readonly Screen Movements = new(() => new MovementPanel().Layout(), "MvtAttPanel", "OpenMvtAtt");
    public static readonly Screen News = new(() => new NewsPanelScript().Layout());
    public static readonly Screen Parameter = new(() => new ParameterPanelScript().Layout(), trigger: "OpenParameter");
    public static readonly Screen Player = new(() => new PlayerPanelScript().Layout()) { HidesMap = true };
    public static readonly Screen PlayerSheet = new(() => new PlayerSheetPanelScript().Layout());
    public static readonly Screen Recolter = new(() => new HarvesterPanel().Layout());
    public static readonly Screen Reports = new(() => new BatailleRapportPanel().Layout(), trigger: "OpenRapportCombat");
    public static readonly Screen Shop = new(() => new ShopPanel().Layout()) { HidesMap = true };
    public static readonly Screen Templier = new(() => new TemplierPanelScript().Layout());
    public static readonly Screen SeasonInfo = new(() => new SeasonInfoPanelScript().Layout()) { Waits = true };
    public static readonly Screen Watcher = new(() => new WatcherPanelScript().Layout()) { Waits = true };
    public static readonly Screen EventBundle = new(BundlesPanel.OnMap) { Waits = true };

    public static IEnumerable<Screen> All => typeof(Screen).GetFields().Select(row => row.GetValue(null)).OfType<Screen>();

    public string State { get; } = "Open" + name;
    public string Opens { get; } = "Open" + (panel ?? name + "Panel");
    public string Closes { get; } = "Close" + (panel ?? name + "Panel");
    public string Trigger => trigger ?? Opens;

    /// <summary>It fills the whole window.</summary>
    public bool HidesMap { get; init; }

    /// <summary>The game opens it of itself: it waits for the plain map, and for the end of a lesson or a reward.</summary>
    public bool Waits { get; init; }

    public Widget Layout() => layout();

    /// <summary>The name is as good as the screen wherever a trigger is asked for.</summary>
    public static implicit operator string(Screen screen) => screen.Trigger;
}
