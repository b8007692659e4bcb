using System.Numerics;

namespace Vardholm.Client;

/// <summary>A panel at the right edge that slides in, with a way to a fixed place on the map.</summary>
public sealed class FocusPanel : Component
{
    /// <summary>From out of sight to its place.</summary>
    public const float Way = 500;
    const float slide = .4f;
    public Loc focus;
    bool isPanelOpen,
        isInit;
    Vector2 basePosition;

    public void TogglePanel()
    {
        var panel = (Widget)Node;
        if (!isInit)
            (isInit, basePosition) = (true, panel.Move);
        isPanelOpen = !isPanelOpen;
        bool opens = isPanelOpen;
        Mover.Of(panel).Play(slide, Ease.InOut, t => panel.Move = basePosition + new Vector2(-Way * (opens ? t : 1 - t), 0));
    }

    public void SetFocus() => hub.camController.TravelTo(focus);
}
