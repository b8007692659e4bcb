namespace Vardholm.Client;

/// <summary>The darkness behind an open screen. A tap on it closes the screen; whether it takes taps is also whether it is open.</summary>
public sealed class ExitClickPanelScript : Component
{
    const float fade = .2f,
        black = .75f;

    /// <summary>Keeps taps from the map until the fade has ended.</summary>
    public Widget backGroundPanel = null!,
        bgPanel = null!;
    public Button button = null!;
    bool open;

    (string, Action<string>)[] Listeners =>
        [
            (nameof(FSMEvents.EventsName.OpenExitPanel), OpenExitPanel),
            (Events.ExitClick, CloseExitPanel),
            (nameof(FSMEvents.EventsName.CloseBlackPanel), CloseExitPanel),
            (Events.BlockExitPanel, BlockExitPanel),
        ];

    public Widget Layout() =>
        new Stack
        {
            Name = "ExitClickPanel",
            Components = [this],
            Children =
            [
                backGroundPanel = new Stack
                {
                    Active = false,
                    Children = [bgPanel = new Backdrop { Opacity = 0 }, button = new Button { Name = "Backdrop", Clicked = Ways.Close }],
                },
            ],
        };

    public void Init()
    {
        (open, button.Interactable) = (false, false);
        backGroundPanel.Active = false;
        UIEventManager.StartListening(Listeners, Life);
    }

    void OpenExitPanel(string _)
    {
        if (open)
            return;
        (open, button.Interactable) = (true, true);
        backGroundPanel.Active = true;
        Fade(black);
    }

    /// <summary>For an open screen beside which the map is to be seen.</summary>
    public void Darken(float share)
    {
        if (open)
            Fade(share);
    }

    void CloseExitPanel(string _)
    {
        if (!open)
            return;
        (open, button.Interactable) = (false, false);
        Fade(0, () => backGroundPanel.Active = false);
    }

    void BlockExitPanel(string payload) => button.Interactable = payload == "false";

    /// <summary>From where it is.</summary>
    void Fade(float goal, Action? then = null)
    {
        float from = bgPanel.Opacity;
        Mover.Of(bgPanel).Play(fade, Ease.InOut, t => bgPanel.Opacity = from + (goal - from) * t, then: then);
    }
}
