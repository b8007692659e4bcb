namespace Vardholm.Client;

/// <summary>A label that shows the payload of a bus event, and the event's name until the first one comes.</summary>
public class UITextEventScript : Component
{
    public string Event = "";
    public Label? TextComponent;

    protected override void OnCreate()
    {
        TextComponent ??= Node as Label;
        TextComponent?.Text = Event;
        UIEventManager.StartListening(Event, UpdateValue, Life);
    }

    public void UpdateValue(string value) => TextComponent?.Text = value;
}
