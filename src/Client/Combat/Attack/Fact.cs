/*
 * Shows one figure under its name and beside its icon; the constructor fixes icon and name, and
 * Show replaces the figure as often as the panel recalculates.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>One number that matters for a decision, with its icon and name.</summary>
public sealed class Fact : Card
{
    readonly Label value = new() { Style = Theme.Figure };

    public Fact(string icon, string key)
    {
        Grow = 1;
        Add(
            new Row
            {
                Margin = 16,
                Gap = 14,
                Children =
                [
                    new Icon(icon, 72),
                    new Column
                    {
                        Grow = 1,
                        Align = .5f,
                        Children = [new Label { Key = key, Style = Theme.Small }, value],
                    },
                ],
            }
        );
    }

    /// <summary>
    /// Text and colour are set together, so a call without a colour returns to the plain ink and no
    /// earlier verdict stays behind.
    /// </summary>
    public void Show(string text, SKColor? colour = null) => (value.Text, value.Style) = (text, Theme.Figure.In(colour ?? Theme.Ink));
}
