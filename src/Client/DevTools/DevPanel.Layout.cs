/*
 * Builds the developers' window, its opening button and the small helpers that other tools also
 * lay out their controls with. Layout makes four pages and puts them in one stack, where the tabs
 * switch a single page on at a time. Buttons lead to the orders in the rest of the class, some
 * through Run, and those that lose local data pass through Forget, which asks first. The input
 * fields are shared state: orders find there what was typed. Layout must run before anything
 * touches the widgets it assigns.
 */
namespace Vardholm.Client;

partial class DevPanel
{
    readonly RewardForm form = new();
    /// <summary>
    /// Starts on, while the others keep their default. Those three get their callbacks in Layout,
    /// so a change made before that reaches nothing.
    /// </summary>
    readonly VHToggle hideOnGive = new() { isOn = true },
        displayFPSToggle = new(),
        verboseToggle = new(),
        gizmosToggle = new();
    readonly Label serverInfoTMP = new() { Name = "ServerInfo", Style = Theme.Small },
        cityNameTMP = new() { Name = "DevCity", Style = Theme.Strong },
        selectACity = new() { Text = "Click one of your cities on the map", Style = Theme.Body },
        generateTimer = new() { Style = Theme.Small, Width = 70 };
    readonly Field levelCityIF = Number("levelCityIF", "1"),
        armyCityIF = Number("armyCityIF", "0"),
        levelInput = Number("levelInput", "0"),
        achInput = Number("achInput", "0"),
        messageCountIF = Number("messageCountIF", "1"),
        hideTime = Number("hideTime", "10");
    /// <summary>
    /// The first two have no options yet at this point; only the type of message has its fixed
    /// pair.
    /// </summary>
    readonly Choice achDropDown = new() { Name = "achDropDown", Grow = 1 },
        languageDropDown = new() { Name = "languageDropDown", Grow = 1 },
        messageTypeDropDown =
            new()
            {
                Name = "messageTypeDropDown",
                Options = ["System", "Gameplay"],
                Grow = 1,
            };
    /// <summary>
    /// An empty stack that takes the place of the fourth page, so its contents can be added without
    /// touching the tabs.
    /// </summary>
    readonly Stack author = new();
    readonly AccountController accountSwitch = new();
    readonly RestorePlayerPref account = new();
    readonly FPSDisplay fpsDisplayTool = new();
    readonly PopUpScript questions = new();
    /// <summary>
    /// Null until Layout has run. The last two are assigned while their pages are being built.
    /// </summary>
    Widget devPanel = null!,
        devPanelBtn = null!,
        giveButton = null!,
        cityFields = null!;

    public Widget Layout()
    {
        (verboseToggle.callback, displayFPSToggle.callback) = (on => hub.verbose = on, on => fpsDisplayTool.Node.Active = on);
        // Writes straight to the map drawer, so the setting takes effect without a button to
        // confirm it.
        gizmosToggle.callback = on => hub.mapDrawer.drawGizmos = on;
        devPanelBtn = new Panel { Anchor = Anchor.Top, Children = [Act("Dev", OpenClose, "DevPanelButton")] }; // over the lessons too
        // The order must match that of the tabs below, as Show compares positions: tab 2,
        // "Client", opens pages[2]. A page added here needs its tab at the same place.
        Widget[] pages = [Gifts(), Realm(), Client(), author];
        var tabs = new Tabs(new Tab("gift", "Gifts"), new Tab("city", "Realm"), new Tab("settings", "Client"), new Tab("quill", "Author"));
        tabs.Changed = Show;
        // The pages lie in one stack and would otherwise all be active until the first click on a
        // tab.
        Show(0);
        devPanel = new Window
        {
            Name = "DevPanel",
            Active = false,
            Title = "Developer",
            Close = OpenClose,
            Page = new Column
            {
                Gap = 14,
                Children =
                [
                    tabs,
                    new Scroll
                    {
                        Bar = Looks.ScrollBar,
                        Grow = 1,
                        Children = [new Stack { Children = pages }],
                    },
                ],
            },
        };
        // The account object is attached as a component here and is the same one whose RestoreAll
        // the Client page calls.
        return new Stack
        {
            Name = "DevTools",
            Components = [this, new RequestEventCatcher(), account],
            Children = [devPanelBtn, fpsDisplayTool.Layout(), devPanel, questions.Layout()],
        };

        void Show(int chosen)
        {
            // Goes through all pages, not just the old and the new one, so no record of the last
            // choice is needed.
            for (int i = 0; i < pages.Length; i++)
                pages[i].Active = i == chosen;
        }
    }

    /// <summary>
    /// The button for giving is stored while it is laid out, so the rest of the class can reach it
    /// later. The count and the type of message belong to the letters, not to the gift.
    /// </summary>
    Column Gifts() =>
        Page(
            form.Layout(),
            Line(
                new Label { Text = "Then close", Style = Theme.Small },
                hideOnGive.Layout(),
                giveButton = Act("Give", () => Run(AddReward), "DevGive"),
                messageCountIF,
                messageTypeDropDown,
                Act("Send as letters", () => Run(SendMessageIntern)),
                Act("Send gear", () => Run(SendMessageInternGear))
            )
        );

    /// <summary>
    /// The fields of the city are kept as one widget beside the hint to click a city, so they can
    /// be handled together. The tips and lessons are built from members declared elsewhere in the
    /// class.
    /// </summary>
    Column Realm() =>
        Page(
            Group("City", selectACity, cityFields = CityFields()),
            Group(
                "Player",
                Line(
                    Named("Level", levelInput),
                    Act("Rise to it", () => Run(SetPlayerLevel), "DevPlayerLevel"),
                    Named("Levels with tips", tipLevels),
                    Act("Show the tips", ShowTips, "DevTips")
                ),
                Line(Named("Feat", achDropDown), Named("Counter", achInput), Act("Add", AddAchievement), Act("Set", SetAchievement)),
                Lessons()
            ),
            Group(
                "World",
                Line(
                    Act("New regions", () => Run(GenerateRegion)),
                    generateTimer,
                    Act("New marauder camps", () => UIEventManager.TriggerEvent(Events.StartMarauder)),
                    Act("A notice in 20 s", OnClickLocalNotif),
                    Act("Region in words", DescribeRegion, "DescribeRegion")
                )
            )
        );

    /// <summary>
    /// Act runs its order at the first click, Forget only after a yes. Restarting and cleaning the
    /// caches are of the first kind; anything that drops preferences or the account belongs to the
    /// second. New buttons should be sorted by the same rule.
    /// </summary>
    Column Client() =>
        Page(
            Group(
                "What it does",
                new VerboseButton().Layout(serverInfoTMP),
                Line(
                    new Label { Text = "Frame times", Style = Theme.Small },
                    displayFPSToggle.Layout(),
                    new Label { Text = "Verbose", Style = Theme.Small },
                    verboseToggle.Layout(),
                    new Label { Text = "Areas of the map", Style = Theme.Small },
                    gizmosToggle.Layout(),
                    Act("Console", OpenConsole, "OpenConsole")
                ),
                Line(
                    Named("Seconds", hideTime),
                    Act("Hide the button", HidePanel),
                    Named("Language", languageDropDown),
                    Act("Ask for a rating", OpenPrompt, "DevRating")
                )
            ),
            Group(
                "Start anew",
                Line(
                    Act("Cut the realtime channel", DiscoSocket),
                    Act("Restart", () => hub.RestartGame()),
                    Act("Clean the caches", () => hub.CleanCache())
                ),
                Line(
                    Forget("Forget preferences", LocalDataHelper.ResetAllPreferences),
                    Forget("Forget them and the caches", LocalDataHelper.CleanPrefsAndLocalData),
                    Forget("As for a new season", () => LocalDataHelper.CleanLocalDataToANewSeason(false))
                ),
                Line(
                    Forget("Forget who plays", account.RestoreAll),
                    Forget("Unlink", () => Run(UnlinkAccountCheat)),
                    Forget("Forget all and unlink", () => Run(UnlinkAndRestart))
                )
            ),
            Group("Accounts", accountSwitch.Layout())
        );

    internal static Column Page(params Widget[] parts) => new() { Gap = 14, Children = parts };

    /// <summary>
    /// Built once and used for whichever city is chosen, so the name and both numbers have to be
    /// filled anew when the choice changes.
    /// </summary>
    Column CityFields() =>
        new()
        {
            Gap = 14,
            Children =
            [
                cityNameTMP,
                Line(
                    Named("Level", levelCityIF),
                    Act("Raise", () => Run(SetLevelOnCity), "DevCityLevel"),
                    Named("Soldiers", armyCityIF),
                    Act("Set", () => Run(SetArmyOnCity), "DevCityArmy")
                ),
            ],
        };

    /// <summary>
    /// The title becomes the first child of the column and the given lines follow in their order,
    /// so callers pass contents only.
    /// </summary>
    internal static Card Group(string title, params Widget[] lines) =>
        new()
        {
            Children =
            [
                new Column
                {
                    Margin = 24,
                    Gap = 14,
                    Children = [new Label { Text = title, Style = Theme.Heading.At(30) }, .. lines],
                },
            ],
        };

    /// <summary>
    /// Leaves the Grow of its parts as it is. Parts made by Named ask for a share of the free
    /// width, while buttons from Act do not set one.
    /// </summary>
    internal static Row Line(params Widget[] parts) => new() { Gap = 14, Children = parts };

    /// <summary>A control below its name.</summary>
    internal static Column Named(string name, Widget control) =>
        new() { Grow = 1, Children = [new Label { Text = name, Style = Theme.Small }, control] };

    /// <summary>
    /// The name identifies the widget and is not shown. It may be left out, and then it is empty.
    /// </summary>
    internal static PlainButton Act(string text, Action act, string name = "") =>
        new()
        {
            Name = name,
            Text = text,
            Size = ButtonSize.Small,
            Clicked = act,
        };

    /// <summary>Asks first: what is forgotten does not come back.</summary>
    PlainButton Forget(string text, Action act) =>
        Act(
            text,
            () =>
                questions.Setup(
                    new("What this machine knows will be lost.", VHPopUpType.WARNING)
                    {
                        title = $"{text}?",
                        btnYesText = Utils.Text("VH_YES"),
                        btnNoText = Utils.Text("VH_NO"),
                        yesCallBack = act,
                        mustBeMeant = true,
                    }
                )
        );

    /// <summary>
    /// The limit is a length: hideTime starts with "10", which is more than 9. Nine digits reach
    /// 999,999,999 at most, which still fits an int. The text given here is what an order reads if
    /// nobody types anything.
    /// </summary>
    static Field Number(string name, string text) =>
        new()
        {
            Name = name,
            Text = text,
            Limit = 9,
            Grow = 1,
        };
}
