/*
 * Puts single screens into a fixed state with made-up values, so that each can be shown without a
 * real start. Screens maps a name to a SampleGame, built from a game screen or an empty name and a
 * method that takes the GameManager and brings up the wanted state. Most of those methods go
 * through Splash or Settings, which fetch the object they act on.
 */
namespace Vardholm.Client;

/// <summary>The screens before the map, and those of the account.</summary>
static class SampleStart
{
    /// <summary>
    /// Account, Deletion and Language reach their panel through Settings, so their entries name
    /// Screen.Parameter. A new entry of that kind needs a ParameterPanelScript in the scene too.
    /// </summary>
    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["AccountPanel"] = _ => new SampleGame(Screen.Parameter, Account),
        ["AlertPush"] = _ => new SampleGame("", Slow),
        ["CreatePlayerPanel"] = _ => new SampleGame("", Name),
        ["DeleteAccountPanel"] = _ => new SampleGame(Screen.Parameter, Deletion),
        ["DownloadPopup"] = _ => new SampleGame("", Download),
        ["LanguagePanel"] = _ => new SampleGame(Screen.Parameter, Language),
        ["LinkAccountPanel"] = _ => new SampleGame("", TwoAccounts),
        ["LoadingErrorPopup"] = _ => new SampleGame("", Failed),
        ["LoadingScreen"] = _ => new SampleGame("", Wait),
        ["PlayerProgressReset"] = _ => new SampleGame(Screen.Player, Reset),
        ["SplashScreen"] = _ => new SampleGame("", Loading),
    };

    public static void Loading(GameManager hub) => Splash(hub).RefreshLoadingBar(.95f);

    public static void Slow(GameManager hub) => Splash(hub).TimeOut();

    public static void Name(GameManager hub) => Splash(hub).createPlayerPanel.Open("Ragnald");

    public static void Failed(GameManager hub) => Splash(hub).ThrowLoadingError("GD_1_01_D", "");

    /// <summary>
    /// The popup is shown first, then its parts are set by hand. The bar agrees with the text: 12.5
    /// of 40.2 is about .31, shown as .3.
    /// </summary>
    public static void Download(GameManager hub)
    {
        var splash = Splash(hub);
        splash.ShowAddressableDLPopup();
        splash.GetAddressableDlPopupProgressBar().Value = .3f;
        splash.GetAddressableDLPopupIndicator().Move = new(560, 0);
        splash.GetAddressableDLPopupText().Text = @"12.5 MB \ 40.2 MB";
    }

    public static void Account(GameManager hub) => Settings(hub).OpenLinkPanel();

    public static void Deletion(GameManager hub) => Settings(hub).OpenConfirmationDeletePanel();

    public static void Language(GameManager hub) => Settings(hub).OpenLanguagePanel();

    /// <summary>
    /// The two empty actions stand for the player's choices, so pressing a button there changes no
    /// account.
    /// </summary>
    public static void TwoAccounts(GameManager hub) => hub.uiManager.linkAccountpanel.Setup("Osmund", 1, () => { }, () => { });

    /// <summary>
    /// Calls the button's own handler as a click would. It fails if no widget is called
    /// StartAfresh, if that is not a PlainButton, or if it has no handler yet.
    /// </summary>
    public static void Reset(GameManager hub) => ((PlainButton)hub.Scene.Find("StartAfresh")!).Clicked!();

    /// <summary>
    /// Makes a LoadingScreen of its own instead of using Splash, and adds it beside the main screen
    /// under the same parent. Layout comes before Setup, so the widgets are in the tree when the
    /// values are set.
    /// </summary>
    public static void Wait(GameManager hub)
    {
        var screen = new LoadingScreen();
        hub.uiManager.Node.Active = false; // lies below it
        hub.mainScreen.Node.Parent!.Add(screen.Layout());
        screen.Setup();
        screen.SetVersionText("");
        screen.RefreshLoadingBar(.6f);
    }

    static ParameterPanelScript Settings(GameManager hub) => hub.Scene.First<ParameterPanelScript>()!;

    /// <summary>
    /// Brings the start screen back with sample version, id and step text. Callers add their own
    /// state afterwards, since Init runs in here.
    /// </summary>
    static SplashScreen Splash(GameManager hub)
    {
        var splash = hub.mainScreen;
        hub.uiManager.Node.Active = false; // lies below it
        ((Widget)splash.Node).Appears(); // it has gone with the end of loading
        splash.Init();
        splash.DisplayVersion("2.1.0 - EU 12");
        splash.DisplayPFID("7F3A90C2D1");
        UIEventManager.TriggerEvent(Events.LoadingStep, "Loading main map region...");
        return splash;
    }
}
