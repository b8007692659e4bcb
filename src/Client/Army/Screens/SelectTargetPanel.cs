/*
 * Shows a message and a cancel button at the top of the screen while an order is prepared. Layout
 * builds the panel hidden, with a Door tied to the events that show and hide it. OnSetUp moves it
 * into the HUD and starts listening for the two events that choose the message.
 */
namespace Vardholm.Client;

/// <summary>Tells what to tap while an order is being prepared: the target, or the city to leave from.</summary>
public sealed class SelectTargetPanel : Component
{
    /// <summary>Below what the player has.</summary>
    const float Top = 170;

    readonly Label msgTMP = new()
    {
        Name = "TargetMessage",
        Style = Theme.HeadingLight,
        Key = "VH_GAME_SELECTTARGETCITY",
    };

    /// <summary>
    /// The empty stack of height Top pushes the plate down, as the panel itself is anchored to the
    /// top edge.
    /// </summary>
    public Widget Layout() =>
        new Panel
        {
            Name = "SelectTargetPanel",
            Anchor = Anchor.Top,
            Active = false,
            Components = [this, new Door(FSMEvents.EventsName.ShowTargetCityMessage, FSMEvents.EventsName.HideTargetCityMessage)],
            Children = [new Column { Children = [new Stack { Height = Top }, new Plate { Children = [Message()] }] }],
        };

    Row Message() =>
        new()
        {
            Margin = 20,
            Gap = 20,
            Children =
            [
                new Icon("target", 64),
                msgTMP,
                new Medallion("cross", 64)
                {
                    Name = "CancelOrder",
                    Face = Theme.Walnut,
                    Clicked = Ways.Close,
                },
            ],
        };

    protected override void OnSetUp()
    {
        // If the scene has no HudRoom, the panel stays where it was laid out.
        Scene.First<HudRoom>(true)?.Add((Widget)Node);
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.SetTargetCityMsg), SetTargetCityMessage, Life);
        UIEventManager.StartListening(nameof(FSMEvents.EventsName.SetFromCityMsg), SetFromCityMessage, Life);
    }

    /// <summary>
    /// The event's argument is not used, its name alone picks the text. The last key stays when the
    /// panel is hidden, so the next order has to send its own event to change it.
    /// </summary>
    void SetTargetCityMessage(string _) => msgTMP.Key = "VH_GAME_SELECTTARGETCITY";

    void SetFromCityMessage(string _) => msgTMP.Key = "VH_CITYDEPART";
}
