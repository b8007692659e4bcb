/*
 * Draws a sample question with two answers over the map and the HUD, one of them with its price.
 */
namespace Vardholm.Client;

/// <summary>One question, one clear answer.</summary>
static class MockDialog
{
    /// <summary>
    /// Kind, Heading and Text are filled in place, as the dialog brings them along.
    /// </summary>
    public static Widget Build() =>
        SampleMap.Under(
            new Dialog
            {
                Kind = { Icon = "sapphire", Face = Theme.Blue },
                Heading = { Text = "Scout all" },
                Text = { Text = "Send one scout to each of the <b>6 cities</b> around Highwatch?" },
                Buttons = [new PlainButton { Text = "Not now" }, new PriceButton { Text = "Scout  5 <sprite=sapphire>" }],
            },
            MockHud.Parts()
        );
}
