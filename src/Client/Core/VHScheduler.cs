namespace Vardholm.Client;

/// <summary>Calls back at moments of server time. Owns the server clock's frame: see <see cref="Utils.dateNow"/>.</summary>
public sealed class VHScheduler : Component
{
    public const string noTag = "NoTag";
    static VHScheduler? _instance;

    /// <summary>The server time has been read in this frame.</summary>
    public static bool IsDateUpdated;

    /// <summary>By date; equal dates in the order in which they were scheduled.</summary>
    readonly List<SlotPlanning> allSlots = [];

    /// <summary>Seconds by which the device's clock and the frames may come apart at once.</summary>
    const double Drift = 30;

    static readonly TimeSpan LongestSleep = TimeSpan.FromDays(100);

    /// <summary>The device's time when the frames began to count.</summary>
    DateTime beginning;

    DateTime Beginning => Scene.Clock.Utc.AddSeconds(-Scene.Clock.Now);

    public static VHScheduler? GetInstance() => _instance;

    public SlotPlanning ScheduleIn(Action? callback, DateTime endDate, string tagEvent = noTag, float intervalTime = 0, int nbToRepeat = 0)
    {
        var slot = new SlotPlanning(callback, endDate, tagEvent, intervalTime, nbToRepeat);
        int later = allSlots.FindIndex(s => s.endDateTime > endDate);
        allSlots.Insert(later < 0 ? allSlots.Count : later, slot);
        return slot;
    }

    /// <summary>In the place of what was planned under the tag before.</summary>
    public void Replan(string tag, Action callback, params IEnumerable<DateTime> dates)
    {
        DeleteAllEventFromTag(tag);
        foreach (var date in dates)
            ScheduleIn(callback, date, tag);
    }

    public void ScheduleOut(SlotPlanning slot) => allSlots.Remove(slot);

    /// <summary>Makes a new slot; the old one can no longer remove it.</summary>
    public void Reschedule(SlotPlanning slot, DateTime dateTime)
    {
        if (allSlots.Remove(slot))
            ScheduleIn(slot.eventCallBack, dateTime, slot.tag, slot.intervalTime, slot.nbCallbackToRepeat);
    }

    public void DeleteAllEventFromTag(string targetTag) => allSlots.RemoveAll(s => s.tag == targetTag);

    public void ClearAllSchedule() => allSlots.Clear();

    protected override void OnSetUp()
    {
        _instance ??= this;
        (Utils.clock, Utils.texts) = (Scene.Clock, Scene.Texts);
        IsDateUpdated = false;
        beginning = Beginning;
    }

    protected override void OnUpdate()
    {
        IsDateUpdated = false; // what was read before the machine slept is no measure of how long
        FollowDevice();
        var now = Utils.dateNow;
        if (allSlots.Count == 0 || allSlots[0].endDateTime > now)
            return;
        foreach (var slot in allSlots.TakeWhile(s => s.endDateTime <= now).ToArray())
            if (allSlots.Contains(slot))
                Fire(slot);
    }

    /// <summary>
    /// A clock set back does not turn the server's time back. One that leaps ahead tells that the machine has slept; whether for months,
    /// the server knows better.
    /// </summary>
    void FollowDevice()
    {
        var leap = Beginning - beginning;
        beginning += leap;
        if (Math.Abs(leap.TotalSeconds) < Drift)
            return;
        if (leap < TimeSpan.Zero || leap > LongestSleep)
            (Utils.spanDiff, leap) = (Utils.spanDiff - leap, TimeSpan.Zero);
        UIEventManager.TriggerEvent(Events.ClockLeapt, $"{leap}");
    }

    void Fire(SlotPlanning slot)
    {
        try
        {
            slot.eventCallBack?.Invoke();
        }
        catch (Exception e)
        {
            Scene.Failed(slot.eventCallBack?.Target ?? slot, e);
        }
        if (slot.nbCallbackToRepeat-- > 0)
            Reschedule(slot, slot.endDateTime.AddSeconds(slot.intervalTime));
        else
            ScheduleOut(slot);
    }

    protected override void OnLateUpdate() => IsDateUpdated = false;

    protected override void OnDestroy()
    {
        ClearAllSchedule();
        if (_instance == this)
            _instance = null;
    }
}
