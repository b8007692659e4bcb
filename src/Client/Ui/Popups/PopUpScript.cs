namespace Vardholm.Client;

/// <summary>
/// A dialog that belongs to one screen and lies above it, with questions of its own waiting. Whoever leaves without an answer says no.
/// </summary>
public sealed class PopUpScript : Component, IBack
{
    readonly Queue<PopupInfo> waitList = [];
    readonly GUIPopup view = new();

    /// <summary>What a no to the open question does.</summary>
    Action? noCallBack;

    public Widget Layout() =>
        new Stack
        {
            Active = false,
            Components = [this],
            Children = [Shade.With(Back), view.Layout()],
        };

    /// <summary>Waits while another question is open.</summary>
    public void Setup(PopupInfo info)
    {
        if (Node.Active)
            waitList.Enqueue(info);
        else
            Show(info);
    }

    /// <summary>At once: the shop keeper says something.</summary>
    public void SetupAnim(string question, string btnYesText, Action? yesCallBack, string animation)
    {
        var shopKeeper = new ShopKeeper();
        Show(
            new(question, VHPopUpType.MONET)
            {
                title = Utils.Text("VH_SHOPKEEPER"),
                btnYesText = btnYesText,
                yesCallBack = yesCallBack,
                picture = shopKeeper,
            }
        );
        shopKeeper.Play(animation);
    }

    public void Back() => Answer(noCallBack);

    void Show(PopupInfo info)
    {
        noCallBack = info.noCallBack;
        Node.Active = true;
        view.Set(info, () => Answer(info.yesCallBack), () => Answer(info.noCallBack));
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.Popup);
    }

    /// <summary>The answer may open the next question itself.</summary>
    void Answer(Action? answer)
    {
        Node.Active = false;
        answer?.Invoke();
        if (!Node.Active && waitList.TryDequeue(out var next))
            Show(next);
    }
}
