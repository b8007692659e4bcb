/*
 * Builds the credits screen, inactive at first, and scrolls it on every update. Layout puts this
 * component on the root, so each time the root is enabled the text starts again from the top. When
 * the position passes the end of the scroll, or the cross is clicked, OnClickBack stops the motion
 * and closes the screen.
 */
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
    readonly Stack above = new(),
        below = new();
    readonly Scroll content = new() { Width = Wide, Anchor = Anchor.Centre };
    /// <summary>
    /// Counted here and written over content.Position at each step, so a scroll by hand does not
    /// last while the text slides.
    /// </summary>
    float position;

    public Widget Layout()
    {
        content.Add(new Column { Gap = 60, Children = [above, new RTTBaseSetter().Layout(), creditsTMP, below] });
        return new Stack
        {
            Name = "Credits",
            Active = false,
            Components = [this, new Door(Screen.Credits) { AtOnce = true }],
            Children =
            [
                new Backdrop { Opacity = .6f },
                content,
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
    }

    protected override void OnEnable() => (isSliding, position) = (true, 0);

    protected override void OnUpdate()
    {
        // The text comes from below the window and leaves above it.
        above.Height = below.Height = Math.Max(1, content.Box.Height);
        // While End is still 0, the first step would already lie beyond it and close the credits
        // at once.
        if (!isSliding || content.End <= 0)
            return;
        position += slideSpeed * Scene.Clock.Delta;
        content.Position = position;
        if (mustClosePanelAfterCreditEnd && position > content.End)
            OnClickBack();
    }

    public void OnClickBack()
    {
        // Stops the motion first, so that a later update cannot close a second time. OnEnable
        // starts it again.
        isSliding = false;
        Ways.Close();
    }
}
