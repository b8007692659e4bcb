/*
 * Lays out one row of icon, caption, figure and gain, built once in the constructor and refilled
 * through Show.
 */
namespace Vardholm.Client;

/// <summary>One figure of a city, with what the next level adds to it.</summary>
public sealed class CityFact : Card
{
    readonly Label value =
            new()
            {
                Style = Theme.Figure.At(34),
                Align = 1,
                Grow = 2,
            },
        gain =
            new()
            {
                Style = Theme.Strong.In(Theme.Gain),
                Align = 1,
                Width = 130,
            };
    readonly Icon arrow = new("gain", 30);

    /// <summary>
    /// The caption is given as a text key, while Show takes finished text, so callers format and
    /// translate the figures first.
    /// </summary>
    public CityFact(string icon, string key)
    {
        Height = 58;
        Add(
            new Row
            {
                Margin = 6,
                Gap = 14,
                Children =
                [
                    new Icon(icon, 46),
                    new Label
                    {
                        Key = key,
                        Style = Theme.Body,
                        Grow = 1,
                    },
                    value,
                    gain,
                    arrow,
                    new Stack { Width = 2 },
                ],
            }
        );
    }

    /// <param name="more">What the next level adds; none for cities of others.</param>
    public void Show(string text, string more = "")
    {
        (value.Text, gain.Text) = (text, more);
        // An empty gain hides both the text and its arrow. Only emptiness is tested, so "+0" still
        // shows with the arrow.
        gain.Active = arrow.Active = more != "";
    }
}
