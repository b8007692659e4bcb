using System.Globalization;

namespace Vardholm.Client;

/// <summary>
/// Growing cities. Each tap raises the level and takes the gold at once; taps in quick succession travel as one order, and what the server
/// does not grant is given back.
/// </summary>
public sealed partial class ActionController
{
    /// <summary>Seconds in which a further tap joins the order.</summary>
    public float levelUpComboDuration = .8f;

    /// <summary>Levels are being collected for an order.</summary>
    public bool isLevelingUp;

    /// <summary>Gold taken for the collected levels.</summary>
    public double levelUpCost;
    int levelToUpgrade,
        startLevel;
    double levelUpComboEnd;

    /// <summary>Cities whose order is with the server.</summary>
    readonly HashSet<CityData> growing = [];

    /// <summary>The next level has to wait: should the server refuse these, it would be counted from a wrong one.</summary>
    public bool IsOrdered(CityData city) => growing.Contains(city);

    /// <summary>The city is ahead of what the server says of it.</summary>
    public bool IsGrowing(CityData city) => isLevelingUp && city == currentCity || IsOrdered(city);

    /// <summary>One level more for the acting city.</summary>
    public void OnClickLevelUpButton()
    {
        if (currentCity is not { } city)
            return;
        UIEventManager.TriggerEvent(Events.AddLevelUp, city._id);
        levelUpComboEnd = Scene.Clock.Now + levelUpComboDuration;
        if (!isLevelingUp)
        {
            (isLevelingUp, levelToUpgrade, startLevel, levelUpCost) = (true, 0, city.level, 0);
            if (GetFree() is { } effect)
            {
                effect.Node.Active = true;
                effect.Setup(city);
            }
        }
        levelToUpgrade++;
        UIEventManager.TriggerEvent(Events.PopUpLevelUp, city._id);
        double price = city.LevelUpCost;
        levelUpCost += price;
        gameData.player.gold -= price;
        city.level = startLevel + levelToUpgrade;
    }

    void CheckComboEnd()
    {
        if (!isLevelingUp || Scene.Clock.Now < levelUpComboEnd)
            return;
        if (gm.verbose)
            Log.Info($"Start levelup combo with {levelToUpgrade}");
        UIEventManager.TriggerEvent(Events.BlockUpgrade);
        SendCombo();
    }

    /// <summary>At once: the selection changes.</summary>
    void SendCombo()
    {
        if (!isLevelingUp)
            return;
        isLevelingUp = false;
        if (currentCity is { } city)
            Run(() => LevelUpCity(city, levelToUpgrade, startLevel, levelUpCost));
    }

    async Task LevelUpCity(CityData city, int levels, int start, double cost)
    {
        growing.Add(city);
        try
        {
            if (gm.gameInfo.IsInOnboardingTutorial)
                await PretendLevelUp(city);
            else if (await Order(city, levels, start, cost) is var granted && granted > 0)
                CountLevelUp(granted, start);
            else
                UIEventManager.TriggerEvent(Events.DontExecuteLevelUp, city._id);
        }
        finally
        {
            growing.Remove(city);
            UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
            UIEventManager.TriggerEvent(Events.Gold, $"{gameData.player.gold}");
            UIEventManager.TriggerEvent(Events.AllowUpgrade);
        }
    }

    /// <summary>The number of levels that the server grants. Lacking gold, the player gets one level less, if that can be paid.</summary>
    async Task<int> Order(CityData city, int levels, int start, double cost)
    {
        var player = gameData.player;
        for (bool isRetry = false; ; isRetry = true)
        {
            var order = new LevelUpData { idCity = city._id, l = $"{start + levels}" };
            var answer = await gm.httpService.ISendRequest(VHApi.LevelUpCity(order), VHService.Base);
            int code = answer?.vhCode.code ?? 0;
            if (code is 201 or 202)
            {
                if (double.TryParse(answer!.dataAsText, CultureInfo.InvariantCulture, out double gold))
                    SetGold(player, Math.Floor(gold));
                ShowLevelUp(city);
                return levels;
            }
            city.level -= levels;
            player.gold += cost;
            if (code == 650 && answer!.Read<LevelUpError>() is { } error)
                SetGold(player, error.obj);
            cost = GetPrice(start, --levels);
            if (code != 650 || isRetry || levels == 0 || cost >= player.gold)
            {
                ExplainLevel(code);
                return 0;
            }
            Log.Info("Trying to reUpdate ");
            await Seconds(1);
            city.level += levels;
            player.gold -= cost;
            gm.vhTracking.Track(VHTrackingManager.Tracker.All, "ERR650");
        }
    }

    /// <summary>The server does not know yet of what is being collected meanwhile.</summary>
    void SetGold(MyPlayerData player, double gold) => player.gold = gold - (isLevelingUp ? levelUpCost : 0);

    /// <summary>Nothing for 0: a call that was never answered has been reported already.</summary>
    static void ExplainLevel(int code)
    {
        if (code == 687)
            Explain(VHPopUpType.ERROR, "VH_LOCKLEVELUP");
        else if (code == 650)
            Explain(VHPopUpType.ERROR, "VH_LEVELUP_GOLD");
        else if (code != 0)
            Explain(VHPopUpType.ERROR, "VH_HTTP_ERROR_646", "VH_INFORMATION");
    }

    /// <summary>Gold for so many levels from a level on.</summary>
    public static double GetPrice(int level, int levels) =>
        Enumerable.Range(level, levels).Sum(l => CityRules.LevelUpCost(GameSettings.levelUpBaseCost, GameSettings.levelUpMultiplicator, l));

    static void ShowLevelUp(CityData city)
    {
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.CityUpgradeDone);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        UIEventManager.TriggerEvent(Events.ExecuteLevelUp, city._id);
    }

    static void CountLevelUp(int levels, int start)
    {
        gm.achievementManager.AddAchievement("CLV", levels);
        gm.dailyQuestManager.AddQuest("q1", levels);
        gm.gamePlayEventLiveOpsManager.AddValue("architect", levels);
        gm.vhTracking.SendDDNATracking("levelUpCity");
        gm.achievementManager.AddAchievement("GOLD", (long)GetPrice(start, levels));
    }

    /// <summary>In the onboarding the server is not asked.</summary>
    async Task PretendLevelUp(CityData city)
    {
        await Seconds(1.5);
        ShowLevelUp(city);
        gameData.UpdateCity(city, false);
        UIEventManager.TriggerEvent(Events.RefreshTerritories);
        Exit();
    }
}
