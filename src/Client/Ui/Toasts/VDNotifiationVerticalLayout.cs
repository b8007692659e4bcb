using System.Numerics;

namespace Vardholm.Client;

/// <summary>Keeps toasts that lie on one node in a pile.</summary>
public sealed class VDNotifiationVerticalLayout : Component
{
    const float left = 140;
    public float verticalSpace = 150;
    readonly List<Widget> notificationList = [];

    protected override void OnStart() => UpdateChildrenList();

    /// <summary>After one was added or has gone.</summary>
    public void UpdateChildrenList()
    {
        notificationList.RemoveAll(toast => toast.Scene == null);
        notificationList.AddRange(Node.Children.OfType<Widget>().Where(toast => toast.Active).Except(notificationList));
    }

    protected override void OnUpdate()
    {
        for (int i = 0; i < notificationList.Count; i++)
            notificationList[i].Move = new Vector2(left, verticalSpace * i);
    }
}
