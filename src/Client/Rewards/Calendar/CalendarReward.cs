/*
 * Decides when the daily gift can be taken, from the last claim date plus a claim time in
 * milliseconds, and shows it on the calendar's button and badge. Init has to run again after a
 * claim: it updates both and, while the wait lasts, plans another update for its end. A new level
 * updates them too.
 */
namespace Vardholm.Client;

/// <summary>On the calendar's button: shown while a gift can be taken. Knows the rules of the calendar.</summary>
public sealed class CalendarReward : Component
{
    public static TimeSpan TimeToNextClaim => me.lastDailyRewardDate + TimeSpan.FromMilliseconds(GameSettings.dailyRewardClaimTime) - Utils.dateNow;

    public static bool canClaim => GameManager.Data != null && TimeToNextClaim < TimeSpan.Zero;

    /// <summary>The calendar may offer itself.</summary>
    public bool CanCalendarAppear => canClaim && IsOpen && hub.preferences.Int(TutorialController.Done) == 1;

    static bool IsOpen => me.CheckNewPlayerAndLevel(GameSettings.calendarRewardLevel);

    protected override void OnSetUp()
    {
        ((Button)Node).Clicked = OpenCalendar;
        UIEventManager.StartListening(Events.SetLevel, _ => UpdateBtn(), Life);
    }

    public void Init()
    {
        UpdateBtn();
        // The extra second matters because canClaim wants a time below zero; at exactly zero the
        // gift is still closed.
        if (!canClaim)
            VHScheduler.GetInstance()?.Replan("Calendar", UpdateBtn, Utils.dateNow + TimeToNextClaim + TimeSpan.FromSeconds(1));
    }

    void UpdateBtn()
    {
        // The planned update is not bound to Life as the listener is, so it checks for itself that
        // there is still a button to change.
        if (!Alive || GameManager.Data == null)
            return;
        Node.Active = canClaim && IsOpen;
        hub.notifUI.SetNotification(Badges.Calendar, canClaim ? 1 : 0);
    }

    public static void OpenCalendar()
    {
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.EachTap);
        FeatsAndGifts.Open(FeatsAndGifts.Calendar);
    }
}
