using System.Globalization;

namespace Vardholm.Client;

/// <summary>The end of loading, the selected city, and the tips for new levels.</summary>
public sealed partial class UIManager
{
    public const string FirstLaunch = "FirstLaunch";
    const int unanswerable = 999;

    /// <summary>The selected city, in the player's list.</summary>
    int playerCitiesListIndex;

    /// <summary>The player's level when tips were last looked for.</summary>
    int testLevel;

    /// <summary>Nothing asks for the player's attention: neither a ring or a screen, nor a lesson.</summary>
    public static bool IsMapFree =>
        hub.gameInfo is { GameIsLoaded: true, IsInOnboardingTutorial: false }
        && hub.fsmController.IsInState(UIStateMachine.PlainMap)
        && hub.tutorialFSM.IsCurrentStateNull();

    void FinishLoading(string _)
    {
        MainPanel?.Active = true;
        CityPanel?.Active = true;
        if (gm.gameData.GetCity(me.mainCityLoc) is not { } mainCity)
        {
            const string error = "UIManager: FinishLoading error: La main city du joueur est null";
            gm.popup.Set(unanswerable, VHPopupAction.Restart);
            gm.httpService.SendSlackError(error);
            Log.Error(error);
            return;
        }
        gm.actionController.lastSelectedCity = mainCity;
        UIEventManager.TriggerEvent(Events.CityName, mainCity.name);
        for (int i = 0; i < me.cities.Count; i++)
            if (me.cities[i] == me.mainCityLoc)
                ChangeCity(i.ToString(CultureInfo.InvariantCulture));
        ShowPopupPromo();
    }

    /// <summary>One offer or piece of news after loading: never at the very first start, in the onboarding, or over tips that wait.</summary>
    void ShowPopupPromo()
    {
        if (gm.preferences.Int(FirstLaunch) == 0)
        {
            gm.preferences.Set(FirstLaunch, 1);
            return;
        }
        gm.tutorialController.CheckTutorial();
        if (!gm.gameInfo.IsInOnboardingTutorial && !notifTipsPanel.HasTips)
            popUpPromo.ShowPopUp();
    }

    void ChangeCity(string cityIndex)
    {
        playerCitiesListIndex = int.Parse(cityIndex, CultureInfo.InvariantCulture);
        UIEventManager.TriggerEvent(Events.CityName, gm.gameData.GetCity(me.cities[playerCitiesListIndex])?.name ?? "");
    }

    public void FocusOnCity()
    {
        if (
            playerCitiesListIndex >= 0
            && playerCitiesListIndex < me.cities.Count
            && gm.gameData.GetCity(me.cities[playerCitiesListIndex]) is { } city
        )
            gm.camController.GoToPosition(city.cubePosition);
    }

    /// <summary>Tips are for players of the first league.</summary>
    public void OnGameStart()
    {
        if (gm.mainScreen.hasThrownError || !gm.seasonController.IsBronze)
            return;
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.OpenLevelUpPanel), CheckLevelNotifTips, WhileShown);
        notifTipsPanel.lastTipsLevel = gm.preferences.Int(HeroTipsPanelScript.playerLastLevelPrefKey);
        FillTipsList(notifTipsPanel.lastTipsLevel);
    }

    void CheckLevelNotifTips(string _) => FillTipsList(testLevel);

    void FillTipsList(int pLastLevel)
    {
        if (GameManager.Data == null)
            return;
        var tips = new List<infoPanelScriptable>();
        for (int level = me.level; level > pLastLevel; level--)
            if (tipsDB.InfoSODic.GetValueOrDefault(level) is { } tip)
                tips.Add(tip);
        if (tips.Count > 0)
            notifTipsPanel.FillList(tips);
        testLevel = me.level;
    }

    /// <summary>For developers: the tips of chosen levels.</summary>
    public void TestTips(IEnumerable<int> levelTipsDebug)
    {
        var tips = levelTipsDebug.Select(level => tipsDB.InfoSODic.GetValueOrDefault(level)).OfType<infoPanelScriptable>().ToList();
        foreach (var tip in tips)
            Log.Error(tip.infoTitleKey);
        if (tips.Count > 0)
            notifTipsPanel.FillList(tips);
    }
}
