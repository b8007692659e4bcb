namespace Vardholm.Client;

/// <summary>The live event that runs now: what the player has done for it, and which steps wait to be taken.</summary>
public sealed class GamePlayEventLiveOpsManager : Component
{
    const string GPEPlayerPrefNotifKey = "NotifGPE";

    (DateTime Start, DateTime End) window;

    /// <summary>Numbers from 1: the last step taken, and the first that is reached and not taken; -1 for none.</summary>
    public int lastIndexChecked { get; private set; } = -1;
    public int indexComplete { get; private set; } = -1;

    /// <summary>None runs.</summary>
    public GamePlayEvent? currentEvent { get; private set; }
    public GPEvent? currentEventScriptable { get; private set; }

    public DateTime getCurrentEndDate => currentEvent == null ? Utils.dateNow : window.End;

    /// <summary>What the player has done for the event.</summary>
    public long Counter => currentEvent == null ? 0 : me.eventCounter.GetValueOrDefault(currentEvent.field);

    public void Init()
    {
        hub.notifUI.SetNotification(Badges.GamePlayEvent, 0);
        (currentEvent, currentEventScriptable) = (null, null);
        foreach (var (running, dates) in GameSettings.gamePlayEvents.Zip(GameSettings.gamePlayDate))
            if (Window(dates) is { } open && open.Start <= Utils.dateNow && Utils.dateNow <= open.End)
                (currentEvent, window) = (running, open);
        CheckDay();
        if (currentEvent != null)
        {
            currentEventScriptable = Array.FindLast(GPEvent.All, look => look.eventKey == currentEvent.name);
            lastIndexChecked = me.eventLastIndex;
            VHScheduler.GetInstance()?.Replan("EndOfEvent", EndEvent, window.End.AddSeconds(1));
            CheckSteps();
        }
        UIEventManager.TriggerEvent(Events.RefreshGamePlayEvent);
    }

    /// <summary>None when the dates cannot be read.</summary>
    static (DateTime Start, DateTime End)? Window(string[] dates) =>
        dates is [var from, var to, ..] && WireDate.TryRead(from, out var start) && WireDate.TryRead(to, out var end) ? (start, end) : null;

    /// <summary>The player has just done something that an event may count.</summary>
    public void AddValue(string eventName, long value)
    {
        if (Array.Find(GameSettings.gamePlayEvents, one => one.name == eventName) is not { } counting)
            return;
        if (me.eventCounter.ContainsKey(counting.field))
            me.eventCounter[counting.field] += value; // the server counts on all days, too
        if (counting.name != currentEvent?.name)
            return;
        CheckSteps();
        UIEventManager.TriggerEvent(Events.RefreshGamePlayEvent);
    }

    void CheckSteps()
    {
        var waiting = currentEvent!
            .steps.Select((step, index) => (step.goal, Number: index + 1))
            .Where(step => step.goal <= Counter && step.Number > lastIndexChecked)
            .ToList();
        indexComplete = waiting.Count == 0 ? -1 : waiting[0].Number;
        hub.notifUI.SetNotification(Badges.GamePlayEvent, waiting.Count);
    }

    public async Task Claim()
    {
        var (running, step) = (currentEvent, indexComplete);
        if (running != null && await Orders.Give(VHApi.CheckGamePlayEvent()) is { } answer && answer.Read<RewardData>() is { } reward)
            Take(running, step, reward);
        UIEventManager.TriggerEvent(Events.RefreshGamePlayEvent);
    }

    void Take(GamePlayEvent running, int step, RewardData reward)
    {
        if (running == currentEvent)
        {
            me.eventLastIndex = lastIndexChecked = step;
            CheckSteps();
        }
        hub.vhTracking.SendDDNAGPE("gpeClaim_" + running.name, step);
        hub.vhTracking.RecordSoftTransaction($"{running.name}_{step}", reward);
        hub.rewardList.SetupReward(reward);
    }

    /// <summary>Makes room for the next one. What was reached and not taken comes by mail.</summary>
    void EndEvent()
    {
        if (!Alive || GameManager.Data == null || currentEvent == null || Utils.dateNow <= window.End)
            return;
        me.ResetGPEventCounter();
        me.eventLastIndex = -1;
        Init();
    }

    /// <summary>Once a day the packs of the event are news. Without an event there is no page on which to see them.</summary>
    void CheckDay()
    {
        bool seen = hub.preferences.Int(GPEPlayerPrefNotifKey) == Utils.dateNow.DayOfYear;
        hub.notifUI.SetNotification(Badges.PricingChanged, currentEvent != null && !seen ? 1 : 0);
    }

    /// <summary>The player has seen them today.</summary>
    public static void NotePacksSeen()
    {
        hub.notifUI.SetNotification(Badges.PricingChanged, 0);
        hub.preferences.Set(GPEPlayerPrefNotifKey, Utils.dateNow.DayOfYear);
    }
}
