using System.Globalization;
using System.Text;

namespace Vardholm.Client;

/// <summary>Brings any state of the game within seconds. It exists only where the game talks to a developers' server.</summary>
public sealed partial class DevPanel : Component
{
    /// <summary>Seconds between two rings of new regions.</summary>
    const double generationCooldown = 20;

    const int SystemLetter = 1,
        GameplayLetter = 2;

    /// <summary>The city shown, of those that were clicked on the map.</summary>
    CityData? currentCitySelected;
    double nextUpdateCity,
        nextGenerationTime;
    bool isOpen;

    /// <summary>Players have this build: the panel is not there.</summary>
    public static bool isProd => hub.NetworkSettings.env is Environnement.prod or Environnement.beta;

    public void Init()
    {
        Node.Active = !isProd;
        if (isProd)
            return;
        Scene.First<DebugTool_Console>(true)!.Init();
        form.Changed = some => giveButton.Active = some;
        form.Clear();
        author.Add(new AuthorPage(OpenClose).Layout());
        languageDropDown.Options = [.. Scene.Texts.Languages.Select(name => LanguageInfo.All.First(language => language.Name == name).Shown)];
        languageDropDown.Changed = Scene.First<LanguagePanel>(true)!.SelectLanguage;
        SetCityInfo(null, labelsOnly: false);
    }

    public void DisplayVersion(string version) => serverInfoTMP.Text = version;

    public void OpenClose()
    {
        if (isProd)
            return;
        isOpen = !isOpen;
        devPanel.Active = isOpen;
        languageDropDown.Index = Scene.Texts.Languages.TakeWhile(name => name != Scene.Texts.Language).Count();
        if (!isOpen || !hub.gameInfo.GameIsLoaded)
            return;
        tutoDropDown.Options = hub.tutorialFSM.FirstSteps;
        achDropDown.Options = [.. hub.achievementManager.GetAllTags()];
        form.SetSkins(hub.citySkinDataBase.skins.Select(skin => skin?.skinName ?? "-"));
    }

    protected override void OnUpdate()
    {
        devPanel.Withheld = hub.popup.PopupIsActive; // questions lie below
        verboseToggle.isOn = hub.verbose;
        fastSkipTutoBtn.Active = hub.gameInfo.IsInOnboardingTutorial;
        if (!isOpen || !hub.gameInfo.GameIsLoaded)
            return;
        var clicked = hub.actionController.clickedCity;
        if (clicked != null && clicked._id != currentCitySelected?._id && Utils.isMe(clicked.player_id))
            SetCityInfo(clicked, labelsOnly: false);
        if (currentCitySelected != null && Scene.Clock.Now > nextUpdateCity)
        {
            SetCityInfo(currentCitySelected, labelsOnly: true);
            nextUpdateCity = Scene.Clock.Now + 1;
        }
        double wait = nextGenerationTime - Scene.Clock.Now;
        generateTimer.Text = wait > 0 ? $"{(int)wait} s" : "";
    }

    /// <summary>Lays the tiles of the region in view beside the log, as text.</summary>
    static void DescribeRegion()
    {
        const string name = "region.txt";
        var region = RegionGrid.CentreOf(Hex.At(hub.camController.focus));
        if (hub.files.Read(Regions.GetFilePathFromRegion(region)) is { } file)
            hub.files.Write(name, Encoding.UTF8.GetBytes(TilesSerializer.Describe(file)));
        Log.Info($"{region} is described in {name}");
    }

    void SetCityInfo(CityData? city, bool labelsOnly)
    {
        (selectACity.Active, cityFields.Active) = (city == null, city != null);
        if (city == null)
            return;
        currentCitySelected = city;
        cityNameTMP.Text = $"{Markup.Plain(city.name)}, level {city.level}";
        if (!labelsOnly)
            (levelCityIF.Text, armyCityIF.Text) = ($"{city.level}", $"{(long)city.armyAmount}");
    }

    async Task AddReward()
    {
        if (form.Read() is not { } reward)
            return;
        var given = Cheats.Give(reward);
        if (hideOnGive.isOn)
            OpenClose();
        if (await given)
            form.Clear();
    }

    async Task SetArmyOnCity()
    {
        if (Read(armyCityIF) is { } army && hub.actionController.clickedCity is { } city)
            await Cheats.SetArmy(city, army);
    }

    async Task SetLevelOnCity()
    {
        if (Read(levelCityIF) is not { } level || hub.actionController.clickedCity is not { } city)
            return;
        if (city.isTemple)
            levelCityIF.Text = "1";
        else
            await Cheats.RaiseCity(city, level);
    }

    async Task SetPlayerLevel()
    {
        if (Read(levelInput) is { } level)
            await Cheats.RaisePlayer(level);
    }

    async Task GenerateRegion()
    {
        bool isReady = nextGenerationTime < Scene.Clock.Now;
        nextGenerationTime = Scene.Clock.Now + generationCooldown;
        if (isReady)
            await Orders.Give(VHApi.CheatAddRegion());
    }

    void AddAchievement()
    {
        if (Read(achInput) is { } value && achDropDown.Options.Count > 0)
            hub.achievementManager.AddAchievement(achDropDown.Options[achDropDown.Index], value);
    }

    void SetAchievement()
    {
        if (Read(achInput) is { } value && achDropDown.Options.Count > 0)
            hub.achievementManager.SetAchievement(achDropDown.Options[achDropDown.Index], value);
    }

    async Task SendMessageIntern()
    {
        if (Read(messageCountIF) is not { } count || form.Read() is not { } reward)
            return;
        int type = messageTypeDropDown.Index == 1 ? GameplayLetter : SystemLetter;
        if (await Cheats.SendLetters(type, Math.Max(1, count), Cheats.Text(reward)))
            form.Clear();
    }

    /// <summary>One common and two rare pieces of gear.</summary>
    static Task SendMessageInternGear()
    {
        int[] gear = [(int)IType.Boots, (int)IType.Gauntlet, (int)IType.Helmet];
        ItemRand Draw(int count, IRarity rarity) =>
            new()
            {
                n = count,
                r = [(int)rarity],
                s = gear,
            };
        var reward = new RewardData { itemRand = [Draw(1, IRarity.Common), Draw(2, IRarity.Rare)] };
        return Cheats.SendLetters(GameplayLetter, 1, Cheats.Text(reward));
    }

    static void DiscoSocket()
    {
        hub.socket.Disconnect();
        Log.Error("Dev Panel: Disconnected socket");
    }

    async Task UnlinkAndRestart()
    {
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "lock");
        LocalDataHelper.ResetAllPreferences();
        await UnlinkAccountCheat();
    }

    static async Task UnlinkAccountCheat()
    {
        var answer = await hub.playfabService.UnlinkCustomId();
        if (!answer.Failed)
        {
            hub.RestartGameAndUnlinkAndCleanCache();
            return;
        }
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "unlock");
        hub.popup.Set(answer.Message, VHPopupAction.Close);
    }

    void OpenPrompt()
    {
        OpenClose();
        if (Scene.First<RatingController>()!.CanShowRatingPrompt())
            hub.fsmController.SetTrigger(Triggers.OpenRatingPanel);
        else
            hub.popup.Set("Rating Prompt non disponible !\nVoir les logs pour le détail.\n(verbose requis)", VHPopupAction.Close);
    }

    static void OnClickLocalNotif() => hub.notificationManager.Schedule("Notification Test", "Body test notification", TimeSpan.FromSeconds(20));

    void HidePanel()
    {
        if (!double.TryParse(hideTime.Text, CultureInfo.InvariantCulture, out double seconds) || seconds < 0 || !double.IsFinite(seconds))
            return;
        OpenClose();
        devPanelBtn.Active = false;
        After(seconds, () => devPanelBtn.Active = true);
    }

    void OpenConsole()
    {
        OpenClose();
        DebugTool_Console.instance?.Open();
    }

    /// <summary>None when the field holds no number: then nothing may happen.</summary>
    internal static int? Read(Field field) => int.TryParse(field.Text, CultureInfo.InvariantCulture, out int number) ? number : null;
}
