/*
 * Builds its whole widget tree in the constructor and holds no logic: UIManager keeps an instance
 * that starts inactive, and shows or hides it through Active alone.
 */
namespace Vardholm.Client;

/// <summary>Tells that the server does not answer and that the game tries on. Nothing can be done meanwhile.</summary>
public sealed class ConnectionLost : Stack
{
    public ConnectionLost()
    {
        Name = "ConnectionLost";
        // Added before the panel, so it lies beneath it, and at .6 what is behind still shows
        // through.
        Add(new Backdrop { Opacity = .6f });
        Add(
            new Panel
            {
                Anchor = Anchor.Centre,
                Look = Looks.Plate,
                Width = 760,
                Children =
                [
                    new Row
                    {
                        // Only the column has Grow, so the texts take the width that the spinner
                        // and the gap leave within the 760 of the panel.
                        Margin = 36,
                        Gap = 32,
                        Children =
                        [
                            new Spinner(),
                            new Column
                            {
                                Grow = 1,
                                Align = .5f,
                                Gap = 8,
                                Children =
                                [
                                    new Label { Key = "VH_CONNECTION_LOST", Style = Theme.HeadingLight },
                                    new Label
                                    {
                                        Key = "VH_CONNECTION_LOST_TEXT",
                                        Style = Theme.Light,
                                        Lines = 0,
                                    },
                                ],
                            },
                        ],
                    },
                ],
            }
        );
    }
}
