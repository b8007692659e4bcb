namespace Vardholm.Client;

/// <summary>Says what loading is busy with. The steps name themselves in English; the texts may know better words, in any language.</summary>
public sealed class DisplayLoadingStep : Component
{
    readonly Label text = new() { Style = Theme.OnMap.At(26), Align = .5f };

    public Widget Layout()
    {
        text.Add(this);
        text.Add(
            new UIFeedBackText
            {
                eventListen = Events.LoadingStep,
                size = 1.15f,
                target = text,
            }
        );
        return text;
    }

    protected override void OnEnable() => UIEventManager.StartListening(Events.LoadingStep, Show, WhileShown);

    void Show(string step) => (text.Text, text.Key) = ("", step);
}
