/*
 * Puts a loading bar, a tip, a version line and the slow-loading alert over the splash picture,
 * and passes calls on to the bar and the alert. Setup starts a wait: it runs the alert timer,
 * picks a tip and listens for the version event. RefreshLoadingBar then moves the bar until a
 * value of 1 or more ends the timer.
 */
namespace Vardholm.Client;

/// <summary>A plain loading screen for waits within the game: bar, tip, version, and the word of comfort after a minute.</summary>
public sealed class LoadingScreen : Component
{
    readonly LoadingBar loadingBar = new();
    readonly LoadingAlert alert = new();
    readonly Label label = new()
    {
        Style = Theme.OnMap.At(32) with { Face = Face.Body },
        Align = .5f,
        Anchor = new(.5f, .97f),
        Width = 1260,
        Height = 88,
        Lines = 2,
    };
    readonly Label version = new()
    {
        Style = Theme.Light,
        Anchor = Anchor.BottomLeft,
        Margin = 16,
    };

    public Widget Layout() =>
        new Stack
        {
            Name = "LoadingScreen",
            Components = [this],
            Children =
            [
                new Panel { Look = SplashPicture.Paint, Children = [label, version] },
                loadingBar.Layout(new DisplayLoadingStep().Layout()),
                alert.Layout(),
            ],
        };

    public void Setup()
    {
        InitAlertTimer();
        SetActiveLabel(true);
        label.Text = GetTipsByPlayerPref();
        version.Text = "";
        // Dropped before it is added, so that a repeated Setup does not listen twice.
        UIEventManager.StopListening(Events.SetTextVersion, SetVersionText);
        UIEventManager.StartListening(Events.SetTextVersion, SetVersionText, Life);
    }

    public void RefreshLoadingBar(float value)
    {
        // A full bar means the wait is over; without this the alert could still come up after the
        // minute.
        if (value >= 1)
            StopAlertTimer();
        loadingBar.Refresh(value);
    }

    /// <summary>Once for each set-up.</summary>
    public void SetVersionText(string payload)
    {
        var network = hub.NetworkSettings;
        var program = typeof(LoadingScreen).Assembly.GetName().Version!.ToString(3);
        version.Text = $"Version:{program}-{network.versionNumber}-{network.Loc}";
        UIEventManager.StopListening(Events.SetTextVersion, SetVersionText);
    }

    public void SetActiveLabel(bool active) => label.Active = active;

    /// <summary>
    /// Shares its stored counter with the loading bar's longer list: Short has 17 tips, so a stored
    /// 16 or more begins again at 0.
    /// </summary>
    public string GetTipsByPlayerPref() => LoadingBar.Write(LoadingTips.Next(hub.preferences, LoadingTips.Short));

    public void InitAlertTimer() => alert.InitAlertTimer();

    public void StopAlertTimer() => alert.StopAlertTimer();

    public void TimeOut() => alert.TimeOut();
}
