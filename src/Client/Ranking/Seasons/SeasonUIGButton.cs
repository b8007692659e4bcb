/*
 * Keeps the caption of the button at the time left of the season. Closing the splash screen starts
 * a chain in which each planned date plans the next, until the season is over. A change of
 * language rewrites the caption without touching that chain.
 */
namespace Vardholm.Client;

/// <summary>The way to the leaderboards, with the time that is left of the season.</summary>
public sealed class SeasonUIGButton : Component
{
    TimeSpan ts;

    Medallion Button => (Medallion)Node;

    protected override void OnSetUp()
    {
        Button.Clicked = () => Ways.Open(Screen.LeaderBoard);
        UIEventManager.StartListening(Events.CloseSplashScreen, SetupScheduler, Life);
        UIEventManager.StartListening(Events.NotAutoLanguageChangeTrigger, UpdateLanguage, Life);
    }

    /// <summary>
    /// Starts from the current minute without its seconds: 12:34:56 becomes 12:34:00.
    /// </summary>
    void SetupScheduler(string _) => Plan(Utils.dateNow.AddSeconds(-Utils.dateNow.Second));

    void ScheduleNextDate(DateTime precEndDate)
    {
        // The planned call can arrive after the button has gone, and the chain then ends here.
        if (Alive)
            Plan(precEndDate);
    }

    void Plan(DateTime precEndDate)
    {
        ts = GameSettings.dateFinSaison - Utils.dateNow;
        if (ts <= TimeSpan.Zero)
            return;
        Utils.CalculNextShedule(ts, precEndDate, ScheduleNextDate);
        UpdateLanguage("");
    }

    void UpdateLanguage(string _) => (Button.CaptionKey, Button.Caption) = ("", hub.seasonController.TimeLeftBeforeEndSeason);
}
