/*
 * Builds the widgets of the settings and ties each control to its handler. Layout creates the
 * volume rows, sets the callbacks of the toggles and returns an inactive root that carries this
 * component, with the language, account and deletion panels beside the window. Choices and Help
 * fill the two columns through the small builders Group, Line, Pair and Act. Layout has to run
 * before the root is enabled, because OnEnable uses the rows and widgets that are null until then.
 */
namespace Vardholm.Client;

partial class ParameterPanelScript
{
    /// <summary>
    /// Rises to 1 in the first tenth, holds until .6 and falls back to 0. Over the 1.5 seconds of a
    /// copied id that is full colour from .15 to .9 seconds.
    /// </summary>
    readonly Curve copyCurve = new(new Curve.Key(0, 0), new Curve.Key(.1f, 1), new Curve.Key(.6f, 1), new Curve.Key(1, 0));
    readonly Label languageTMP = new() { Name = "LanguageName", Style = Theme.Strong },
        playfabTMP = new() { Name = "PlayerId", Style = Theme.Small };
    readonly VHToggle fullScreen = new(),
        fpsToggle = new(),
        notificationToggle = new(),
        censureChat = new(),
        shareToggle = new();
    /// <summary>
    /// Made in Layout, since they take instance methods as handlers, which a field initialiser
    /// cannot refer to.
    /// </summary>
    VolumeRow music = null!,
        sound = null!;
    /// <summary>
    /// Kept apart from the tree because OnEnable shows or hides them. Choices and Help assign them
    /// in the middle of building their lists.
    /// </summary>
    Widget promoCodeBtn = null!,
        share = null!;
    readonly LanguagePanel languagePanel = new();
    readonly DeleteAccountPanelScript confirmationPanel = new();
    readonly Widget accountPanel = AccountPanel.Layout();

    public Widget Layout()
    {
        music = new("Music", "music", "VH_SET_MUSIC", ToggleMusicMute, ChangeMusicVolume);
        sound = new("Sound", "sound", "VH_SET_SOUND", ToggleSoundMute, ChangeSoundVolume);
        (fpsToggle.callback, censureChat.callback, notificationToggle.callback) = (OnToggleFPS, OnToggleCensure, OnToogleChange);
        // Goes straight to the device and stores no preference here; OnUpdate reads the device
        // back into the toggle.
        fullScreen.callback = on => Scene.Device.FullScreen = on;
        // Stored as 1 or 0, while OnEnable sets the toggle from the tracking manager's IsAllowed.
        shareToggle.callback = on => kept.Set(VHTrackingManager.Consent, on ? 1 : 0);
        var window = new Window
        {
            TitleKey = "VH_SETTINGS",
            Width = 1640,
            Height = 0,
            Close = Ways.Close,
            Page = new Row { Gap = 32, Children = [Choices(), Help()] },
        };
        // The three panels are children of the same root as the window, so they go when the
        // settings close, and OnEnable has to hide them before the next showing.
        return new Stack
        {
            Name = "ParameterPanel",
            Active = false,
            Components = [this, new Door(Screen.Parameter)],
            Children = [window, languagePanel.Layout(), accountPanel, confirmationPanel.Layout()],
        };
    }

    /// <summary>
    /// The language line takes languageTMP, which has no key: SetLanguage writes its text.
    /// </summary>
    Column Choices() =>
        new()
        {
            Grow = 1,
            Gap = 16,
            Children =
            [
                Group("VH_SET_AUDIO", music, sound),
                Group(
                    "VH_SET_GAME",
                    Line("screen", Text("VH_SET_FULLSCREEN"), fullScreen.Layout()),
                    Line("clock", Text("VH_SET_30FPS"), fpsToggle.Layout()),
                    Line("chat", Text("VH_SET_CENSOR"), censureChat.Layout()),
                    Line("bell", Text("VH_SET_NOTICES"), notificationToggle.Layout()),
                    share = Line("eye", Text("VH_SET_SHARE"), shareToggle.Layout()),
                    Line("language", languageTMP, Act("Language", "VH_SET_CHANGE", "", OpenLanguagePanel))
                ),
            ],
        };

    /// <summary>
    /// The credits button is given no action, because its CreditButtonScript sets the click when it
    /// starts. The player's id is written by SetLanguage.
    /// </summary>
    Column Help() =>
        new()
        {
            Grow = 1,
            Gap = 16,
            Children =
            [
                Group(
                    "VH_SET_ACCOUNT",
                    Line("profile", playfabTMP, Act("CopyId", "VH_LOADING_COPY", "", OnClickCopy)),
                    Pair(
                        Act("LinkAccount", "VH_LINK", "key", OpenLinkPanel),
                        Act("DeleteAccount", "VH_SET_DELETE", "bin", OpenConfirmationDeletePanel)
                    )
                ),
                Group(
                    "VH_SET_HELP",
                    Pair(
                        Act("GameGuide", "VH_HUD_GUIDE", "guide", () => hub.fsmController.SetTrigger(Screen.GameGuide)),
                        Act("OpenNews", "VH_HUD_NEWS", "news", OnClickNewsButton)
                    ),
                    Pair(Act("Report", "VH_SET_REPORT", "quill", OpenZendesk), Act("Community", "VH_SET_COMMUNITY", "share", OpenDiscord)),
                    Pair(
                        Act("Replay", "VH_SET_REPLAY", "refresh", ReplayTutorial),
                        Act("Credits", "VH_SET_CREDITS", "scroll", null, new CreditButtonScript())
                    ),
                    promoCodeBtn = Act("PromoCode", "VH_SET_PROMO", "gift", OpenPromoCode)
                ),
            ],
        };

    static Card Group(string title, params Widget[] lines) =>
        new()
        {
            Children =
            [
                new Column
                {
                    Margin = 24,
                    Gap = 16,
                    Children = [new Label { Key = title, Style = Theme.Heading.At(30) }, .. lines],
                },
            ],
        };

    static Label Text(string key) => new() { Key = key, Style = Theme.Body };

    /// <summary>
    /// Changes the label it is given: growing, it takes the free width and pushes the control to
    /// the far end of the line.
    /// </summary>
    static Row Line(string icon, Label text, Widget control)
    {
        text.Grow = 1;
        return new() { Gap = 20, Children = [new Icon(icon, 52), text, control] };
    }

    static Row Pair(Widget first, Widget second) => new() { Gap = 16, Children = [first, second] };

    /// <summary>
    /// A button without an icon keeps its own width, as "CopyId" does at the end of its line. One
    /// with an icon grows, so the two of a Pair fill their row.
    /// </summary>
    static PlainButton Act(string name, string key, string icon, Action? act, params Component[] components) =>
        new()
        {
            Name = name,
            Key = key,
            Icon = icon,
            Size = ButtonSize.Small,
            Grow = icon == "" ? 0 : 1,
            Clicked = act,
            Components = components,
        };
}
