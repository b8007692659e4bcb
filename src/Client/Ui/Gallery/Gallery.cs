/*
 * Builds a named screen of the client on sample data and can save a picture of it. Screens maps
 * each name to a function, so nothing is built until Open asks for it. Open makes a new Scene with
 * a clock of its own, lets the function build the screen, places it and runs the scene for a
 * while; Render then draws and saves the result. A SampleGame places itself in the scene, while
 * other widgets are wrapped in a Canvas. Either way a Sharpness component must end up in the
 * scene, because Open finds the root through it.
 */
namespace Vardholm.Client;

/// <summary>Every screen with sample data, to look at within seconds and to test: no window, no server.</summary>
public static class Gallery
{
    /// <summary>Screens by name. Each is built from nothing, so that a screen with a fault spoils no other.</summary>
    public static readonly SortedDictionary<string, Func<Filling, Widget>> Screens = new(StringComparer.Ordinal)
    {
        ["CloudsTransition"] = _ => new Stack { Children = [new SampleMap(), new CloudsTransition { open = true, duration = 3 }.Layout()] },
        ["AvatarCustomizator"] = _ => Editor(new AvatarCustomizator { Player = SamplePlayer }, "VH_AVATAR"),
        ["EtendardCustomizator"] = _ => Editor(new EtendardCustomizator { Player = SamplePlayer }, "VH_BANNER"),
        ["Popup"] = _ =>
            Asking(p =>
                p.Set(
                    "Send one scout to each of the <b>6 cities</b> around Highwatch?",
                    "Scout",
                    "Not now",
                    null,
                    null,
                    VHPopUpType.PLAYER,
                    "Scout all"
                )
            ),
        ["PopupError"] = _ => Asking(p => p.Set(998, VHPopupAction.Restart)),
        ["PopupShopKeeper"] = _ =>
            Asking(p => p.SetShopKeeper("A fine choice, my lord! Your new blade already waits in the armoury.", null, "hard_selling")),
        ["AchievementToast"] = _ => new SampleGame("", SampleToasts.Achievement),
        ["BattleToast"] = _ => new SampleGame("", SampleToasts.Battle),
        ["ConnectionLost"] = _ => new SampleGame("", hub => hub.uiManager.DisplayCoLostPopup()),
        ["CityCard"] = _ => new SampleGame("", SampleCities.Card),
        ["CityInformations"] = _ => new SampleGame("", SampleCities.Own),
        ["CityInformationsForeign"] = _ => new SampleGame("", SampleCities.Foreign),
        ["CityInformationsTemple"] = _ => new SampleGame("", SampleCities.Temple),
        ["CityList"] = _ => new SampleGame(Triggers.OpenCityList),
        ["CityMove"] = _ => new SampleGame("", SampleCities.Move),
        ["CityRename"] = _ => new SampleGame("", SampleCities.Rename),
        ["CityRing"] = _ => new SampleGame("", SampleCities.Ring),
        ["CustoCityPanel"] = _ => new SampleGame("", SampleCities.Skins),
        ["TemplierPanel"] = _ => new SampleGame("", SampleCities.Templars),
        ["CreditsScript"] = _ => new SampleGame(Triggers.OpenCredits),
        ["AccountPanel"] = _ => new SampleGame(Triggers.OpenParameter, SampleStart.Account),
        ["AlertPush"] = _ => new SampleGame("", SampleStart.Slow),
        ["CreatePlayerPanel"] = _ => new SampleGame("", SampleStart.Name),
        ["DeleteAccountPanel"] = _ => new SampleGame(Triggers.OpenParameter, SampleStart.Deletion),
        ["DownloadPopup"] = _ => new SampleGame("", SampleStart.Download),
        ["LanguagePanel"] = _ => new SampleGame(Triggers.OpenParameter, SampleStart.Language),
        ["LinkAccountPanel"] = _ => new SampleGame("", SampleStart.TwoAccounts),
        ["LoadingErrorPopup"] = _ => new SampleGame("", SampleStart.Failed),
        ["LoadingScreen"] = _ => new SampleGame("", SampleStart.Wait),
        ["PlayerProgressReset"] = _ => new SampleGame(Triggers.OpenPlayerPanel, SampleStart.Reset),
        ["SplashScreen"] = _ => new SampleGame("", SampleStart.Loading),
        ["ExitPanel"] = _ => new SampleGame(Triggers.OpenExitPopUp),
        ["Hud"] = _ => new SampleGame(),
        ["KingdomOverview"] = _ => new SampleGame("", hub => hub.uiManager.SetUIVisibility(150)),
        ["ParameterPanel"] = _ => new SampleGame(Triggers.OpenParameter),
        ["PlayerPanel"] = _ => new SampleGame(Triggers.OpenPlayerPanel),
        ["MovementPanel"] = _ => new SampleGame("", SampleArmies.Own),
        ["MovementPanelEnemies"] = _ => new SampleGame("", SampleArmies.Enemies),
        ["SpeedUpDialog"] = _ => new SampleGame("", SampleArmies.Hurry),
        ["ConfirmAttackPanel"] = _ => new SampleGame("", SampleBattles.Attack),
        ["ConfirmAttackPanelCommander"] = _ => new SampleGame("", SampleBattles.CommandedAttack),
        ["ConfirmAttackMarauderPanel"] = _ => new SampleGame("", SampleBattles.Raid),
        ["PveMaraudersInfoPanel"] = _ => new SampleGame("", hub => hub.Scene.First<PveMaraudersInfoPanel>(true)!.Setup(SampleBattles.Camp)),
        ["ConfirmAttackPanelMove"] = _ => new SampleGame("", SampleBattles.Move),
        ["ConfirmAttackPanelRefused"] = _ => new SampleGame("", SampleBattles.Refused),
        ["BatailleRapportPanel"] = _ => new SampleGame("", SampleBattles.Reports),
        ["CompleteBattleReport"] = _ => new SampleGame("", hub => SampleBattles.Detail(hub, 0)),
        ["CompleteBattleReportDefence"] = _ => new SampleGame("", hub => SampleBattles.Detail(hub, 1)),
        ["CompleteBattleReportScout"] = _ => new SampleGame("", hub => SampleBattles.Detail(hub, 2)),
        ["CompleteBattleReportCamp"] = _ => new SampleGame("", hub => SampleBattles.Detail(hub, 3)),
        ["SelectTargetPanel"] = _ => new SampleGame(Triggers.QuickAttack),
        ["LocalSignIn"] = _ =>
        {
            // Needs a block instead of an expression, because the layout has to be held in a
            // variable to set Active before it goes over the map.
            var screen = new LocalSignIn().Layout();
            screen.Active = true;
            return new Stack { Children = [new SampleMap(), screen] };
        },
        ["MockClan"] = MockClan.Build,
        ["IconSheet1"] = _ => IconSheet.Build(0),
        ["IconSheet2"] = _ => IconSheet.Build(1),
        ["MockInventory"] = _ => MockInventory.Build(),
        ["LightSheet"] = _ => LightSheet.Build(),
        ["MockShop"] = _ => MockShop.Build(),
        ["WidgetSheet"] = _ => WidgetSheet.Build(),
    };

    /// <summary>
    /// Shows a popup over the sample map and has it ask its question. The layout must exist before
    /// the question is set, so ask is not called here but handed to a Start component, which calls
    /// it once the scene starts that component.
    /// </summary>
    static Widget Asking(Action<Popup> ask)
    {
        var popup = new Popup();
        var layout = SampleMap.Before(popup.Layout());
        // The lambda keeps hold of the same popup whose layout was just built; a second Popup here
        // would be filled without being seen.
        layout.Add(new Start(() => ask(popup)));
        return layout;
    }

    /// <summary>Does something as soon as the screen stands.</summary>
    sealed class Start(Action act) : Component
    {
        protected override void OnStart() => act();
    }

    /// <summary>
    /// A new player at each access, with the parts of Rolf copied into a new collection, so an
    /// editor that swaps parts leaves the shared sample as it was.
    /// </summary>
    static MyPlayerData SamplePlayer => new() { _id = "sample", avatar = [.. Sample.Rolf.Parts] };

    /// <summary>
    /// Frames the page of a part editor in a window over the map. The title is a text key, not the
    /// text itself, so it follows the language that Open sets. Close does nothing, since there is
    /// no game here to return to.
    /// </summary>
    static Widget Editor(PartEditor editor, string title) =>
        SampleMap.Under(
            new Window
            {
                TitleKey = title,
                Close = () => { },
                Page = editor.Layout(),
            }
        );

    /// <summary>Saves a picture of a screen. Wrong names and faults of the screen are the caller's to catch.</summary>
    public static void Render(string name, string path, int width = 1920, int height = 1080, Filling filling = Filling.Loaded)
    {
        // The renderer goes into the scene before the screen is built and is the same one that is
        // saved at the end. Draw has to come between Open and Save, as Save writes what was drawn
        // last.
        var renderer = new PictureRenderer(width, height);
        Open(name, filling, renderer).Draw();
        renderer.Save(path);
    }

    /// <summary>The screen as it stands once its animations have ended.</summary>
    public static Scene Open(string name, Filling filling, IRenderer renderer, string language = "English")
    {
        // Names are compared ordinally, so "hud" does not find "Hud". The message lists the known
        // names in sorted order, which is the order of the dictionary.
        if (!Screens.TryGetValue(name, out var build))
            throw new KeyNotFoundException($"No screen \"{name}\". There are: {string.Join(", ", Screens.Keys)}");
        // The clock starts at a fixed moment, not at the present one, so that times and countdowns
        // reckoned from it come out alike on each run.
        var scene = new Scene(new Clock(new DateTime(2025, 6, 1, 12, 0, 0, DateTimeKind.Utc))) { Renderer = renderer };
        // Set before the screen is built, so that texts looked up during the building are already
        // in the right language.
        scene.Texts.Language = language;
        var screen = build(filling);
        // A SampleGame also gets the filling here, although its entry in Screens ignores it. The
        // other entries receive it through build alone, and those that take it as _ look the same
        // for each filling, apart from the longer texts below.
        if (screen is SampleGame game)
            game.Open(scene, filling);
        else
            scene.Add(new Canvas { Children = [screen], Components = [new Sharpness()] });
        // The node that carries Sharpness is the root of the screen. For a plain widget it is the
        // Canvas added just above; for a SampleGame its Open must have added one, else this line
        // throws.
        var canvas = scene.First<Sharpness>()!.Node;
        // Long is applied to the finished tree, before the frames run, so that the steps work with
        // the longer texts. The tuple reads Shows before it changes Text or Key. Key is emptied so
        // that the label keeps the literal text.
        if (filling == Filling.Long)
            foreach (var label in Labels(canvas))
                (label.Text, label.Key) = (Longer(label.Shows), "");
        // Sixty steps of a thirtieth of a second are two seconds of scene time, run without
        // waiting. An animation that takes longer is caught on its way.
        for (int frame = 0; frame < 60; frame++)
            scene.Step(1 / 30.0);
        return scene;
    }

    /// <summary>
    /// Walks the tree depth first, parents before later siblings. The walk stops at a label, so a
    /// label nested in another is not reported.
    /// </summary>
    public static IEnumerable<Label> Labels(Node node) => node is Label label ? [label] : node.Children.SelectMany(Labels);

    /// <summary>What a wordy language makes of a text: a third more letters. Numbers and icons stay as they are.</summary>
    static string Longer(string text)
    {
        // Letters are counted up to the first tag, so the names of sprites do not count. A text
        // that starts with a tag has none and stays unchanged.
        int letters = text.Split('<')[0].Count(char.IsLetter);
        // Puts the first third of the letters, rounded up, in front of the text. "Attack" has 6
        // letters, (6 + 2) / 3 gives 2, and the result is "AtAttack". With fewer than 3 letters,
        // as in "8.42k", the text is left alone.
        return letters < 3 ? text : string.Concat(text.Split('<')[0].Where(char.IsLetter).Take((letters + 2) / 3)) + text;
    }
}
