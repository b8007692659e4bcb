namespace Vardholm.Client;

/// <summary>
/// Asks and tells, one dialog at a time: a question waits until the one before it is answered. Faults do not wait, they take the
/// place of what is shown.
/// </summary>
public sealed class Popup : Component
{
    readonly Queue<PopupInfo> stackList = [];
    readonly Panel backgroundButton = new()
    {
        Active = false,
        Look = Looks.Dim,
        Children = [new Button()],
    };
    PopupInfo? shown,
        outage;

    /// <summary>What a click beside the dialog does, and Escape where nobody can say no.</summary>
    Action? leave;

    public GUIPopup guiPopup { get; } = new();
    public GUIPopupShop guiPopupShop { get; } = new();

    public bool PopupIsActive => shown != null;

    /// <summary>Lies above all screens.</summary>
    public Widget Layout() =>
        new Stack
        {
            Name = "OverrideCanvas",
            Components = [this],
            Children = [backgroundButton, guiPopup.Layout(), guiPopupShop.Layout()],
        };

    public void Init() => Hide();

    /// <summary>Something to know.</summary>
    public void Tell(string msg, VHPopUpType visu, string title = "") => Set(msg, Utils.Text("VH_OK"), null, visu, title);

    /// <summary>Yes or no.</summary>
    public void Ask(string msg, Action yes, VHPopUpType visu, string title = "") =>
        Set(msg, Utils.Text("VH_YES"), Utils.Text("VH_NO"), yes, null, visu, title);

    /// <summary>With one button.</summary>
    public void Set(string msg, string btnYesText, Action? yesCallBack, VHPopUpType visu, string title = "", bool closeOnExitClick = false) =>
        Ask(
            new(msg, visu)
            {
                title = title,
                btnYesText = Or(btnYesText, "VH_YES"),
                yesCallBack = yesCallBack,
                closeOnExitClick = closeOnExitClick,
            }
        );

    /// <summary>With two.</summary>
    public void Set(
        string msg,
        string btnYesText,
        string btnNoText,
        Action? yesCallBack,
        Action? noCallBack,
        VHPopUpType visu,
        string title = "",
        bool closeOnExitClick = false
    ) =>
        Ask(
            new(msg, visu)
            {
                title = title,
                btnYesText = Or(btnYesText, "VH_YES"),
                btnNoText = Or(btnNoText, "VH_NO"),
                yesCallBack = yesCallBack,
                noCallBack = noCallBack,
                closeOnExitClick = closeOnExitClick,
            }
        );

    /// <summary>At once: what an answer of the server means.</summary>
    public void Set(int code, VHPopupAction action) => Set(GetErrorMessage(code), action);

    /// <summary>At once, in place of what is shown.</summary>
    public void Set(string msg, VHPopupAction action, VHPopUpType visu = VHPopUpType.ERROR, string title = "")
    {
        if (action == VHPopupAction.Link && hub.gameInfo.MarketURL == "")
            action = VHPopupAction.Quit; // there is no page to get the new version from
        Show(
            new(msg, visu)
            {
                title = title,
                btnYesText = Utils.Text(GetButtonText(action)),
                yesCallBack = GetAction(action),
                mustBeMeant = GetAction(action) != null,
            }
        );
    }

    /// <summary>The server is away. Said once, however often it is found out.</summary>
    public void ShowOutage(int code, VHPopupAction action) => ShowOutage(GetErrorMessage(code), action);

    public void ShowOutage(string msg, VHPopupAction action)
    {
        if (shown != null && shown == outage)
            return;
        Set(msg, action);
        outage = shown;
    }

    /// <summary>The server is back. True when the player was still being told that it is away.</summary>
    public bool EndOutage()
    {
        if (shown == null || shown != outage)
            return false;
        OnClosePopup();
        return true;
    }

    /// <summary>Closed by a tap anywhere.</summary>
    public void SetShopKeeper(string msg, Action? yesCallBack, string animation) =>
        Ask(new(msg, VHPopUpType.MONET) { yesCallBack = yesCallBack, animation = animation });

    /// <summary>For a question that is in no hurry. A dialog takes the caret, so it waits until the player has finished writing.</summary>
    public void WhenHandsAreFree(Action ask) =>
        Run(async () =>
        {
            while (((Widget)Node).Canvas?.Caret != null || Scene.Input.Down)
                await NextFrame();
            ask();
        });

    /// <summary>What waits goes on waiting.</summary>
    public void Close() => Hide();

    /// <summary>Brings up the next one.</summary>
    public void OnClosePopup()
    {
        Hide();
        if (stackList.TryDequeue(out var next))
            Show(next);
    }

    /// <summary>Escape: says no, or goes on where there is no choice.</summary>
    public void Back()
    {
        if (shown is { btnNoText: not "" })
            guiPopup.noBtn.Click();
        else
            leave?.Invoke();
    }

    /// <summary>Enter presses a button that stands alone. Where there is a choice, the hand has to make it.</summary>
    public void Confirm()
    {
        if (shown is { btnNoText: "", btnYesText: not "" })
            guiPopup.yesBtn.Click();
        else if (shown is { animation: not null })
            leave?.Invoke();
    }

    public static string GetErrorMessage(int code)
    {
        var key = $"VH_HTTP_ERROR_{code}";
        return Utils.texts.Has(key) ? Utils.Text(key) : $"{Utils.Text("VH_HTTP_ERROR_0")} {code}";
    }

    public static string GetButtonText(VHPopupAction action) =>
        action switch
        {
            VHPopupAction.Quit => "VH_QUIT",
            VHPopupAction.Restart => "VH_RESTART",
            VHPopupAction.Link => "VH_UPDATE",
            VHPopupAction.WaitForReco => "",
            _ => "VH_CLOSE",
        };

    static Action? GetAction(VHPopupAction action) =>
        action switch
        {
            VHPopupAction.Quit => () => hub.Scene.Device.Quit(),
            VHPopupAction.Restart => () => hub.RestartGame(),
            VHPopupAction.Link => Utils.OpenStore,
            _ => null,
        };

    static string Or(string text, string key) => text == "" ? Utils.Text(key) : text;

    public void Ask(PopupInfo info)
    {
        if (shown == null)
            Show(info);
        else
            stackList.Enqueue(info);
    }

    /// <summary>An answer counts once. What its action has put in the dialog's place stays.</summary>
    void Answer(PopupInfo info, Action? action)
    {
        if (shown != info)
            return;
        action?.Invoke();
        if (shown == info)
            OnClosePopup();
    }

    void Show(PopupInfo info)
    {
        Hide();
        shown = info;
        void Yes() => Answer(info, info.yesCallBack);
        void No() => Answer(info, info.noCallBack);
        leave =
            info.closeOnExitClick ? () => Answer(info, null)
            : info.IsPlain ? Yes
            : null;
        ((Button)backgroundButton.Children[0]).Clicked = leave;
        ((Widget)Node).Canvas?.Caret = null; // what is typed now is no longer meant for the screen below
        backgroundButton.Dims(info.showsMap ? .35f : 1);
        if (info.animation == null)
            guiPopup.Set(info, Yes, No);
        else
            guiPopupShop.Set(info.question, Yes, info.animation);
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.Popup);
    }

    void Hide()
    {
        backgroundButton.Active = guiPopup.Node.Active = guiPopupShop.Node.Active = false;
        shown = null;
    }
}
