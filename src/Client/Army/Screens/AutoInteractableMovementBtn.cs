/*
 * Drives the button that opens the movements screen. It keeps a copy of two badge counts, one for
 * each direction of movement, reads both at the start and then follows onNotifChange. Show turns
 * the pair into the button's number, look and whether it can be pressed.
 */
namespace Vardholm.Client;

/// <summary>The way to the armies on the move, while there are any. An enemy on his way shows at once.</summary>
public sealed class AutoInteractableMovementBtn : Component
{
    int _valueNotifFrom,
        _valueNotifTo;

    Medallion Button => (Medallion)Node;

    static VHNotifUI Counters => hub.notifUI;

    protected override void OnStart()
    {
        Counters.SetNotification(Badges.BattleReport, 0);
        Button.Clicked = OpenMvtPanel;
        Counters.onNotifChange += onNotifChange;
        (_valueNotifFrom, _valueNotifTo) = (Counters.GetNotification(Badges.MovementFrom), Counters.GetNotification(Badges.MovementTo));
        Show();
    }

    protected override void OnDestroy()
    {
        // The game manager may already be gone when the scene is torn down. While it exists, the
        // handler must be taken off, or the counters would go on calling a destroyed button.
        if (GameManager.instance is { } hub)
            hub.notifUI.onNotifChange -= onNotifChange;
    }

    void onNotifChange(string notifName, int value)
    {
        if (notifName == Badges.MovementFrom)
            _valueNotifFrom = value;
        else if (notifName == Badges.MovementTo)
            _valueNotifTo = value;
        else
            return;
        Show();
    }

    void Show()
    {
        // The badge adds both directions, but a single enemy decides the look: 2 and 0 give a
        // walnut "armies" button with 2, while 2 and 1 give a red "defend" button with 3.
        Button.Interactable = _valueNotifFrom + _valueNotifTo > 0;
        Button.Badge.Count = _valueNotifFrom + _valueNotifTo;
        (Button.Icon, Button.Face) = _valueNotifTo > 0 ? ("defend", Theme.Red) : ("armies", Theme.Walnut);
    }

    void OpenMvtPanel()
    {
        Ways.Open(Screen.Movements);
        UIEventManager.TriggerEvent(Events.desactivateBordure);
    }
}
