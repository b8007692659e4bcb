namespace Vardholm.Client;

// What the rest of the client needs of start-up and accounts until src/Client/Startup has them.

public sealed class VHSocialsService;

public sealed class VHAccount;

/// <summary>The choice between two accounts that one sign-in could lead to.</summary>
public sealed class LinkAccountPanel : Component
{
    public void Setup(string oldName, int oldLeague, Action restore, Action link) { }
}

public sealed class VHLanguage : Component
{
    public void Setup() { }
}

public sealed class VHSignInWithApple : Component;

public sealed class InGameNewsAssetBundle : Component
{
    public void Init() { }
}

/// <summary>Everything ships with the client, so there is nothing to download.</summary>
public sealed class AddressableManager : Component
{
    public void Init() => UIEventManager.TriggerEvent(Events.LocalizationLoaded);
}

public sealed class SplashScreen : Component
{
    readonly LoadingBar bar = new() { Anchor = new(.5f, .9f), Width = 1260 };
    string errorCode = "";

    public Widget Layout() =>
        new Panel
        {
            Name = "SplashScreen",
            Look = SplashPicture.Paint,
            Components = [this],
            Children = [bar],
        };

    protected override void OnSetUp() => UIEventManager.StartListening(Events.CloseSplashScreen, Close);

    protected override void OnDestroy() => UIEventManager.StopListening(Events.CloseSplashScreen, Close);

    void Close(string _) => Node.Active = false;

    /// <summary>Loading has failed and the player has been told: nothing more of the game starts.</summary>
    public bool hasThrownError { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; private set; }

    public void Init() => hasThrownError = false;

    public void RefreshLoadingBar(float fraction) => Progress = bar.Value = fraction;

    public void SetLoadingErrorCode(string code) => errorCode = code;

    public void ThrowLoadingError(string code, string errorMsg)
    {
        errorCode = code;
        VHTask.CancelAllTasks();
        hasThrownError = true;
        Log.Error($"Error Thrown ! Code: {errorCode} {errorMsg}");
    }

    public void ThrowLoadingErrorTimeOut() => ThrowLoadingError(errorCode, "The server does not answer.");

    public void StopAlertTimer() { }

    public void DisplayPlayerCreationPanel() { }

    public void BackToUserNamePanel() { }
}
