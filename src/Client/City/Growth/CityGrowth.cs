using System.Globalization;

namespace Vardholm.Client;

/// <summary>
/// Growing cities. Each tap raises the level and takes the gold at once; taps in quick succession travel as one order, and what the server
/// does not grant is given back.
/// </summary>
public sealed class CityGrowth : Component
{
    /// <summary>Seconds in which a further tap joins the order.</summary>
    public const float ComboDuration = .8f;

    /// <summary>The season is about to end: what is still being collected then does not count.</summary>
    static bool IsLastCall => (GameSettings.dateFinSaison - Utils.dateNow).TotalSeconds is > 0 and < 2;

    /// <summary>The levels being collected; none while nobody taps.</summary>
    LevelUpOrder? open;
    double comboEnd;

    /// <summary>Cities whose order is with the server.</summary>
    readonly HashSet<CityData> ordered = [];

    public GrowthEffects Effects { get; } = new();

    /// <summary>The next level has to wait: should the server refuse these, it would be counted from a wrong one.</summary>
    public bool IsOrdered(CityData city) => ordered.Contains(city);

    /// <summary>The city is ahead of what the server says of it.</summary>
    public bool IsGrowing(CityData city) => open?.City == city || IsOrdered(city);

    /// <summary>An army on its way could not be held by the wall.</summary>
    static bool IsLocked(CityData city) => GameSettings.lockLevelUpOnAttack && hub.gameData.GetEnemyMovementCountToCity(city._id) > 0;

    public static bool IsPossible(CityData city) => Utils.isMe(city.player_id) && !city.isTemple && me.gold >= city.LevelUpCost && !IsLocked(city);

    /// <summary>What the level-up buttons do: one level more, or the reason why there is none.</summary>
    public void Click(CityData city)
    {
        if (IsPossible(city))
            Raise(city);
        else if (IsLocked(city))
            Explain(Utils.Text("VH_LOCKLEVELUP"), VHPopUpType.ERROR);
        else
            UIEventManager.TriggerEvent(
                Events.FloatingLine,
                Utils.texts.Format("VH_RING_POOR", NumberFormat.Format(Math.Ceiling(city.LevelUpCost - me.gold)))
            );
    }

    /// <summary>While the button is held: one level more as long as there can be one.</summary>
    public bool GoOn(CityData city)
    {
        bool can = IsPossible(city);
        if (can && !IsOrdered(city))
            Raise(city);
        return can;
    }

    /// <summary>One level more.</summary>
    public void Raise(CityData city)
    {
        if (open?.City != city)
            Send();
        UIEventManager.TriggerEvent(Events.AddLevelUp, city._id);
        comboEnd = Scene.Clock.Now + ComboDuration;
        if (open == null)
        {
            open = new(city);
            Effects.Show(city);
        }
        UIEventManager.TriggerEvent(Events.PopUpLevelUp, city._id);
        open.Add();
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.Growth(open.Levels));
    }

    protected override void OnUpdate()
    {
        if (open == null || Scene.Clock.Now < comboEnd && !IsLastCall)
            return;
        if (hub.verbose)
            Log.Info($"Start levelup combo with {open.Levels}");
        UIEventManager.TriggerEvent(Events.BlockUpgrade);
        Send();
    }

    /// <summary>At once: the player turns to something else.</summary>
    public void Send()
    {
        if (open is not { } order)
            return;
        open = null;
        Run(() => Send(order));
    }

    async Task Send(LevelUpOrder order)
    {
        var city = order.City;
        ordered.Add(city);
        try
        {
            if (hub.gameInfo.IsInOnboardingTutorial)
                await Pretend(city);
            else if (await IsGranted(order))
                Count(order);
            else
                UIEventManager.TriggerEvent(Events.DontExecuteLevelUp, city._id);
        }
        finally
        {
            ordered.Remove(city);
            UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
            UIEventManager.TriggerEvent(Events.Gold, $"{me.gold}");
            UIEventManager.TriggerEvent(Events.AllowUpgrade);
        }
    }

    /// <summary>Lacking gold, the player gets one level less, if that can be paid.</summary>
    async Task<bool> IsGranted(LevelUpOrder order)
    {
        for (bool isRetry = false; ; isRetry = true)
        {
            var answer = await Orders.GiveAside(VHApi.LevelUpCity(order.ToWire()), Codes.TooLittleGold, Codes.UnderAttack, Codes.NoLevelUp);
            if (answer is { Granted: true })
            {
                if (double.TryParse(answer.dataAsText, CultureInfo.InvariantCulture, out double gold))
                    SetGold(Math.Floor(gold));
                Show(order.City);
                return true;
            }
            order.TakeBack();
            int code = answer?.vhCode.code ?? 0;
            if (code == Codes.TooLittleGold && answer!.Read<LevelUpError>() is { } error)
                SetGold(error.obj);
            if (code != Codes.TooLittleGold || isRetry || !order.CanDoWithLess(me.gold))
            {
                Explain(code);
                return false;
            }
            Log.Info("Trying to reUpdate ");
            await Seconds(1);
            order.Repeat();
            hub.vhTracking.Track(Tracker.All, "ERR650");
        }
    }

    /// <summary>As the server tells it, which does not know yet of what is being collected meanwhile.</summary>
    public void SetGold(double gold) => (me.gold, me.goldTold) = (gold - (open?.Cost ?? 0), Utils.dateNow);

    static void Explain(int code)
    {
        if (code == Codes.UnderAttack)
            Explain(Utils.Text("VH_LOCKLEVELUP"), VHPopUpType.ERROR);
        else if (code == Codes.TooLittleGold)
            Explain(Utils.Text("VH_LEVELUP_GOLD"), VHPopUpType.ERROR);
        else if (code == Codes.NoLevelUp)
            Explain(Utils.Text("VH_HTTP_ERROR_646"), VHPopUpType.ERROR, Utils.Text("VH_INFORMATION"));
    }

    static void Explain(string why, VHPopUpType kind, string title = "") => hub.popup.Tell(why, kind, title);

    static void Show(CityData city)
    {
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.CityUpgradeDone);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        UIEventManager.TriggerEvent(Events.ExecuteLevelUp, city._id);
    }

    static void Count(LevelUpOrder order)
    {
        hub.achievementManager.AddAchievement("CLV", order.Levels);
        hub.dailyQuestManager.AddQuest("q1", order.Levels);
        hub.gamePlayEventLiveOpsManager.AddValue("architect", order.Levels);
        hub.vhTracking.SendDDNATracking("levelUpCity");
        hub.achievementManager.AddAchievement("GOLD", (long)order.Cost);
    }

    /// <summary>In the onboarding the server is not asked.</summary>
    async Task Pretend(CityData city)
    {
        await Seconds(1.5);
        Show(city);
        hub.gameData.UpdateCity(city, false);
        UIEventManager.TriggerEvent(Events.RefreshTerritories);
        Ways.Close();
    }
}
