namespace Vardholm.Client;

/// <summary>The weekly quest of the clan: on some days all members push it on together, and each takes his share of every stop.</summary>
public sealed class QuestManager : Component
{
    /// <summary>The clock that the days of the quest follow.</summary>
    static DateTime Clock => Utils.dateNow.AddHours(GameSettings.utcOffset);

    static int[] Days => GameSettings.battleClanActiveDay ?? [];

    /// <summary>False while a claim is under way.</summary>
    bool canClaim = true;

    /// <summary>The quest runs for the player's clan, and the badge has said so.</summary>
    bool announced;

    /// <summary>At the start, with each reading of the record, and when the player joins or leaves a clan. A quest is news only once.</summary>
    public void Init()
    {
        bool runs = IsClanQuestActive() && me.IsInClan;
        if (runs == announced)
            return;
        announced = runs;
        hub.notifUI.SetNotification(Badges.ClanQuestActive, runs ? 1 : 0);
        UIEventManager.TriggerEvent(Events.RefreshQuestValue);
    }

    public void Refresh()
    {
        hub.notifUI.SetNotification(Badges.ClanQuest, CanTake(me.wQ) ? 1 : 0);
        UIEventManager.TriggerEvent(Events.RefreshQuestValue);
    }

    public bool IsClanQuestActive() => Days.Contains((int)Clock.DayOfWeek);

    /// <summary>The next stop of the player is reached, and nobody has taken his share of it yet.</summary>
    public bool CanTake(int step) =>
        step == me.wQ
        && IsClanQuestActive()
        && GameSettings.weeklyClanQuest.ElementAtOrDefault(step) is { } next
        && hub.gameData.MyClan?.quest >= next.goal;

    /// <summary>Until the quest ends, or until the next one begins.</summary>
    public TimeSpan TimerClanQuest(bool active)
    {
        if (Days.Length == 0)
            return default;
        return active ? Day(Days[^1]).AddDays(1).AddSeconds(-1) - Clock : Day(Days[0]) - Clock;
    }

    /// <summary>At 00:00 of the next such day of the week, today included.</summary>
    static DateTime Day(int day) => Clock.Date.AddDays((day - (int)Clock.DayOfWeek + 7) % 7);

    public async void ClaimReward()
    {
        if (!canClaim)
            return;
        canClaim = false;
        try
        {
            if (await Orders.Give(VHApi.ClaimClanQuest(), Codes.AlreadyTaken, Codes.NotReached) is { } answer)
                OnGetClanReward(answer);
        }
        finally
        {
            canClaim = true;
            Refresh();
        }
    }

    static void OnGetClanReward(VHResponseInfo answer)
    {
        if (!answer.Granted || answer.Read<RewardData>() is not { } reward)
        {
            Log.Error(answer.vhCode.code == Codes.AlreadyTaken ? "Already rewarded" : "Unfinished");
            return;
        }
        hub.vhTracking.SendQuestClan(me.wQ);
        hub.vhTracking.RecordSoftTransaction($"ClanQuest_{me.wQ}", reward);
        me.wQ++;
        hub.rewardList.SetupReward(reward);
    }
}
