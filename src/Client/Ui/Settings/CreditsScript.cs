/*
 * Scrolls one long label upwards by lowering a height each frame and writing it to the content's
 * Move. OnEnable only resets the state; the first update that finds a screen with a height sets
 * the starting point. The cross and the end of the text both leave through OnClickBack, which
 * fires the ExitClick trigger.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>The credits, scrolling upwards over the map.</summary>
public sealed class CreditsScript : Component
{
    const float Wide = 1100;

    /// <summary>Units a second.</summary>
    public float slideSpeed = 70;
    public bool isSliding = true,
        mustClosePanelAfterCreditEnd = true;
    readonly Label creditsTMP = new()
    {
        Key = "VH_CREDITS",
        Style = Theme.Light.At(34),
        Align = .5f,
        Lines = 0,
        Strong = Theme.Gold.Light,
    };
    Panel content = null!;
    /// <summary>
    /// How far the text lies below its place at the top; negative once it has moved past it.
    /// </summary>
    float height;

    public Widget Layout() =>
        new Stack
        {
            Name = "Credits",
            Active = false,
            Components = [this, new Door(FSMEvents.EventsName.OpenCredtisPanel, FSMEvents.EventsName.CloseCredtisPanel) { AtOnce = true }],
            Children =
            [
                content = new Panel
                {
                    Width = Wide,
                    Anchor = Anchor.Top,
                    Children = [creditsTMP],
                },
                new Panel
                {
                    Anchor = Anchor.TopRight,
                    Margin = 36,
                    Children =
                    [
                        new Medallion("cross", 76)
                        {
                            Name = "CloseCredits",
                            Face = Theme.Walnut,
                            Clicked = OnClickBack,
                        },
                    ],
                },
            ],
        };

    /// <summary>The text begins below the window.</summary>
    protected override void OnEnable()
    {
        isSliding = true;
        height = 0;
        // Opacity 0 also marks that the starting height is still to be set.
        content.Opacity = 0;
    }

    protected override void OnUpdate()
    {
        var screen = ((Widget)Node).Box;
        if (!isSliding || screen.Height <= 0)
            return;
        // Starts one second's travel below the edge: on a screen 1080 high at speed 70 that is
        // 1150, so the first line appears after about a second.
        if (content.Opacity == 0)
            (content.Opacity, height) = (1, screen.Height + slideSpeed);
        height -= slideSpeed * Scene.Clock.Delta;
        content.Move = new Vector2(0, height);
        // The text has left the screen when it has risen by its own height: one of 3000 closes
        // below -3000.
        if (mustClosePanelAfterCreditEnd && height < -content.Box.Height)
            OnClickBack();
    }

    public void OnClickBack()
    {
        // Stops the updates from scrolling on and calling this again while the panel is still
        // enabled.
        isSliding = false;
        GameManager.instance!.fsmController.SetTrigger(Triggers.ExitClick);
    }
}
