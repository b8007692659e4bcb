namespace Vardholm.Client;

/// <summary>The first thing that a new player decides: the own name. Or he already has a realm and brings it back.</summary>
public sealed class CreatePlayerPanel : Component
{
    public readonly UserNameInputField userNameInput = new();
    readonly VHTweenCanvasGroupAlpha tweenOpen = new() { duration = .25f, activateAtStart = true },
        tweenClose =
            new()
            {
                duration = .25f,
                startAlpha = 1,
                finalAlpha = 0,
                desactivateAtFinished = true,
            };

    /// <summary>Until a name has been accepted.</summary>
    public bool IsAsking { get; private set; }

    string givenName = "";
    bool _isReady;

    public Widget Layout() =>
        new Stack
        {
            Name = "CreatePlayerPanel",
            Active = false,
            Components = [this, tweenOpen, tweenClose],
            Children = [new Panel { Look = Looks.Dim }, userNameInput.Layout()],
        };

    protected override void OnSetUp() => UIEventManager.StartListening(Events.LocalizationLoaded, LocalizationLoaded, Life);

    void LocalizationLoaded(string _) => _isReady = true;

    /// <summary>Proposes a name: the one that was chosen before, else one of the server's. Without one the player writes his own.</summary>
    public void Display(string chosen = "")
    {
        IsAsking = true;
        if (chosen != "")
        {
            Open(chosen);
            return;
        }
        hub.httpService.SendRequest(
            VHApi.GetPlayerNameTemplate(),
            answer => Propose(answer.Read<UserNameTemplate>()?.n ?? ""),
            VHService.Base,
            () => Propose(givenName)
        );
    }

    void Propose(string name)
    {
        if (IsAsking)
            Open(name);
    }

    public void Open(string proposed)
    {
        givenName = proposed;
        userNameInput.Init(proposed, OnUserNameIsValidate);
        Node.Active = true;
        ((Widget)Node).Opacity = 0;
        Run(async () =>
        {
            await Until(() => _isReady);
            tweenOpen.CreateTween();
            userNameInput.Focus();
        });
    }

    public void OnUserNameIsValidate(string name)
    {
        IsAsking = false;
        hub.preferences.Set(UserNameInputField.USER_NAME, name);
        UIEventManager.TriggerEvent(Events.BLOCK_SCREEN, "lock");
        hub.mainScreen.InitAlertTimer();
        hub.startUpService.CreateNewPlayer(name);
        tweenClose.CreateTween();
        if (name != givenName)
            hub.vhTracking.Track(Tracker.All, "CHANGENAME");
    }
}
