namespace Vardholm.Client;

/// <summary>Says in passing why neutral cities are closed to the player.</summary>
public sealed class FloatingPopUp : Component
{
    readonly Label text = new()
    {
        Style = Theme.OnMap,
        Align = .5f,
        Lines = 0,
        Margin = 24,
    };

    public Widget Layout() =>
        new Panel
        {
            Name = "FloatingPopUp",
            Active = false,
            Width = 900,
            Anchor = Anchor.Centre,
            Look = Looks.Plate,
            Components = [this],
            Children = [text],
        };

    protected override void OnSetUp() => UIEventManager.StartListening(Events.PopUpNeutral, Show);

    protected override void OnDestroy() => UIEventManager.StopListening(Events.PopUpNeutral, Show);

    void Show(string _)
    {
        text.Text = Utils.texts.Format("VH_POPUPNEUTRAL", GameSettings.neutralCityNumber);
        ((Widget)Node).Toasts();
    }
}
