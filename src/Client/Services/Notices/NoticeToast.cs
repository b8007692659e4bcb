/*
 * Shows a notice as a toast, with a red attack seal if it has a place and a blue bell if not, and
 * passes a touch to the notification service.
 */
namespace Vardholm.Client;

/// <summary>A notice at the upper edge. A touch leads to what it speaks of.</summary>
public sealed class NoticeToast : Component
{
    readonly Toast toast = new();

    public NoticeToast() => toast.Add(this);

    public Widget Layout() => toast;

    public void Setup(LocalNotice notice)
    {
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.Achievement);
        (toast.Seal.Icon, toast.Seal.Face) = notice.place == null ? ("bell", Theme.Blue) : ("attack", Theme.Red);
        toast.Heading.Text = Utils.Text(notice.title);
        toast.Heading.Style = Theme.HeadingLight.At(36);
        toast.Text.Text = Utils.Text(notice.text);
        // The service is looked up at the touch; without one, the touch does nothing.
        toast.Button.Clicked = () => hub.notificationService?.OnNotificationClicked(notice);
        toast.Toasts(toast.Destroy);
    }
}
