namespace Vardholm.Client;

/// <summary>Says in passing why something cannot be done, where a window would only be in the way.</summary>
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
            Width = 480,
            Anchor = new(.5f, .11f), // between the HUD and the head of a city's ring
            Look = Looks.Plate,
            Components = [this],
            Children = [text],
        };

    protected override void OnSetUp()
    {
        UIEventManager.StartListening(Events.FloatingLine, Show, Life);
        UIEventManager.StartListening(Events.PopUpNeutral, _ => Show(Utils.texts.Format("VH_POPUPNEUTRAL", GameSettings.neutralCityNumber)), Life);
    }

    void Show(string line)
    {
        text.Text = line;
        ((Widget)Node).Toasts();
    }
}
