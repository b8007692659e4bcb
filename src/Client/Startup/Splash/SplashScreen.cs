using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// What the player sees until the map is ready: the picture, how far loading has come, and whatever has to be said or asked on the way.
/// </summary>
public sealed partial class SplashScreen : Component
{
    /// <summary>Loading has failed and the player has been told: nothing more of the game starts.</summary>
    public bool hasThrownError { get; private set; }

    protected override void OnSetUp() => UIEventManager.StartListening(Events.CloseSplashScreen, Close, Life);

    /// <summary>Before the first step of loading.</summary>
    public void Init()
    {
        splashScreen = hub.liveOpsContentServices.GetSplashScreenScriptable();
        SetSplashScreen();
        loadingBar.SetTips();
        InitAlertTimer();
    }

    /// <summary>Lays out the picture and the title.</summary>
    public void SetSplashScreen()
    {
        splashScreenImage.Look = splashScreen.SplashImag;
        splashScreenLogo.Look = splashScreen.SplashLogo;
        ownTitle.Active = splashScreen.SplashLogo == null;
        title.Move = splashScreen.positionLogo * new Vector2(1, -1);
        title.Scale = splashScreen.tailleLogo.X;
        if (splashScreen.ancrageLogo is >= 0 and <= 8)
            title.Anchor = new(splashScreen.ancrageLogo % 3 * .5f, splashScreen.ancrageLogo / 3 * .5f);
        var window = Scene.Renderer.Size;
        float k = MathF.Abs(1 - window.X / window.Y),
            most = k * Canvas.Reference.Y / 2,
            shift = Math.Clamp(k * splashScreen.yOffsetAspect, -most, most);
        splashScreenImage.Move = new(0, -shift);
        splashScreenImage.Scale = 1 + 2 * MathF.Abs(shift) / Canvas.Reference.Y; // no edge may show
    }

    public void DisplayVersion(string version) => versionTxt.Text = version;

    public void DisplayPFID(string pId) => pID.Text = $"PF_ID: {pId}";

    public void RefreshLoadingBar(float value) => loadingBar.Refresh(value);

    /// <summary>The account has no player yet.</summary>
    /// <param name="chosen">The name that the player has chosen before.</param>
    public void DisplayPlayerCreationPanel(string chosen = "")
    {
        StopAlertTimer();
        createPlayerPanel.Display(chosen);
    }

    public bool IsAskingForName => createPlayerPanel.IsAsking;

    public void OpenWebview() => hub.webViewPanel.Open();

    public void InitAlertTimer() => alert.InitAlertTimer();

    public void StopAlertTimer() => alert.StopAlertTimer();

    public void TimeOut() => alert.TimeOut();

    // The bar hurries to its end while the picture fades.
    void Close(string _) => ((Widget)Node).Fades();

    // ---- content that has to be downloaded ----

    public void ShowAddressableDLPopup()
    {
        StopAlertTimer();
        download.Show();
    }

    public void GameIsReadyToLaunch() => download.Offer(LaunchGame);

    public void LaunchGame()
    {
        if (!IsAskingForName) // who thinks about his name has no slow line
            InitAlertTimer();
        download.Withdraw();
        UIEventManager.TriggerEvent(Events.LocalizationLoaded);
    }

    public ProgressBar GetAddressableDlPopupProgressBar() => download.ProgressBar;

    public Widget GetAddressableDLPopupIndicator() => download.Indicator;

    public Label GetAddressableDLPopupText() => download.Text;

    // ---- errors ----

    /// <summary>Under which code a failure of the step now beginning is known.</summary>
    public void SetLoadingErrorCode(string s) => loadingError.SetCode(s);

    public void ThrowLoadingError(string errorCode, string errorMsg)
    {
        SetLoadingErrorCode(errorCode);
        ThrowLoadingError(errorMsg);
    }

    /// <summary>Ends loading. The player sees the code; the message goes to the operators.</summary>
    public void ThrowLoadingError(string errorMsg)
    {
        VHTask.CancelAllTasks();
        hasThrownError = true;
        StopAlertTimer();
        Log.Error($"Error Thrown ! Code: {loadingError.CodeLabel} {errorMsg}");
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "unlock");
        loadingError.Show();
        hub.httpService.SendSlackLoadingIssueReport(loadingError.CodeLabel, errorMsg);
    }

    /// <summary>For a part of a step with a code of its own: its failure ends loading under that.</summary>
    public void Guard(string errorCode, Action act)
    {
        try
        {
            act();
        }
        catch (Exception e)
        {
            ThrowLoadingError(errorCode, e.Message);
            throw new OperationCanceledException(e.Message, e);
        }
    }

    public void ThrowLoadingErrorTimeOut() =>
        ThrowLoadingError(
            loadingError.Code == "PA_2_03_S"
                ? "The geo-IP service does not answer."
                : "The account service does not answer. Its public status page may say why."
        );

    public void CopyErrorInfoInClipBoard() =>
        Scene.Device.Clipboard =
            $"PF_ID: {hub.gameInfo.PlayfabId}\rRegion: {hub.gameInfo.ServLoc}\rLeague: {hub.seasonController.myLeagueId}\r"
            + $"{loadingError.CodeLabel}\rTime UTC: {Utils.dateNow}";

    public void OpenZendesk() => hub.bugReport.Open();
}
