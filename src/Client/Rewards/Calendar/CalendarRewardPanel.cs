/*
 * Runs the calendar of daily gifts: draws it when shown and when the claim test changes, and
 * carries out the claim. When the server has answered ClaimReward, OnClaimedReward moves the
 * player's date and indexes on, hands over the reward, updates the button, redraws and plans a
 * reminder. The date has to move first, because the button, the panel and the reminder all work
 * from the time to the next claim.
 */
namespace Vardholm.Client;

/// <summary>Four weeks of gifts, one a day. Every seventh is a great one.</summary>
public sealed partial class CalendarRewardPanel : Component
{
    const int Week = 7;

    /// <summary>Hours of the day in which a reminder may come.</summary>
    const int minHourNotif = 9,
        maxHourNotif = 20;

    /// <summary>
    /// The claim test as last drawn. OnUpdate redraws only when it differs from the present one.
    /// </summary>
    bool shownAsClaimable;

    /// <summary>
    /// An index beyond the last calendar stays on the last one.
    /// </summary>
    static RewardData[] Days => GameSettings.dailyMultiCalendar[Math.Clamp(me.calendarRewardIndex, 0, GameSettings.dailyMultiCalendar.Length - 1)];

    /// <summary>The day that is taken next, from 0.</summary>
    static int Next => (me.dailyRewardIndex + 1) % Days.Length;

    protected override void OnEnable() => Setup();

    /// <summary>The day may turn while the calendar is open.</summary>
    protected override void OnUpdate()
    {
        if (shownAsClaimable != CalendarReward.canClaim)
            Setup();
    }

    void Setup()
    {
        shownAsClaimable = CalendarReward.canClaim;
        ShowGift();
        ShowDays();
    }

    async void ClaimReward()
    {
        if ((await Orders.Give(VHApi.ClaimDailyReward()))?.Read<RewardData>() is { } reward)
            OnClaimedReward(reward);
    }

    public void OnClaimedReward(RewardData reward)
    {
        var days = Days.Length;
        // The time of day is dropped, so the wait runs from midnight and not from the moment of
        // the claim.
        me.lastDailyRewardDate = Utils.dateNow.Date;
        me.dailyRewardIndex++;
        if (me.dailyRewardIndex > 2)
            hub.vhTracking.Track(Tracker.All, "CALENDAR3");
        if (me.dailyRewardIndex > 6)
            hub.vhTracking.Track(Tracker.All, "CALENDAR7");
        // Taking the last day moves on to the next calendar, or begins the last one again. The
        // index becomes -1 and not 0 because Next adds one. With 28 days this happens when the
        // index reaches 27.
        if (me.dailyRewardIndex >= days - 1)
            (me.dailyRewardIndex, me.calendarRewardIndex) = (
                -1,
                Math.Clamp(me.calendarRewardIndex + 1, 0, GameSettings.dailyMultiCalendar.Length - 1)
            );
        hub.vhTracking.RecordSoftTransaction("calendar", reward);
        hub.rewardList.SetupReward(reward);
        hub.calendarReward.Init();
        if (Alive && Node.Shown)
            Setup();
        Remind();
    }

    /// <summary>By day only.</summary>
    static void Remind()
    {
        if (hub.notificationService is not { IsSubscribe: true })
            return;
        var wait = CalendarReward.TimeToNextClaim;
        var local = Utils.dateNow.ToLocalTime() + wait;
        // Hours 9 to 20 pass, so 20:59 is still allowed. A gift that opens at 22:00 has its
        // reminder put off by 11 hours, to 09:00 the next day.
        if (local.Hour is < minHourNotif or > maxHourNotif)
            wait += local.Date.AddDays(1).AddHours(minHourNotif) - local;
        hub.notificationManager.Schedule(NotificationManager.Gift, "VH_DAILY_NOTIF_TITLE", "VH_DAILY_NOTIF_CONTENT", wait);
    }
}
