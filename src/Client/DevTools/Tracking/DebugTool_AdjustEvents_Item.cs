/*
 * Builds the row for one tracking event and sends that event when its button is pressed. Layout
 * places the same icon that Send later changes, from the clock to a check or a warning, so the row
 * shows its last result without being rebuilt.
 */
namespace Vardholm.Client;

/// <summary>An event to send by hand, and whether it went out.</summary>
public sealed class DebugTool_AdjustEvents_Item(string aKey, string name)
{
    const string waitSpr = "clock",
        valideSpr = "check",
        errorSpr = "warning";
    readonly Icon statusImg = new(waitSpr, 44);

    public Widget Layout() =>
        new Row
        {
            Name = $"Adjust {aKey}",
            Gap = 20,
            Children =
            [
                statusImg,
                new Label
                {
                    Text = aKey,
                    Style = Theme.Strong,
                    Grow = 1,
                },
                new Label
                {
                    Text = name,
                    Style = Theme.Body,
                    Grow = 1,
                },
                DevPanel.Act("Send", Send, $"Send {aKey}"),
            ],
        };

    public void Send()
    {
        // The revenue key alone carries an amount, .01 EUR; other events go out with an empty
        // list.
        bool isRevenue = aKey == VHTrackingManager.Revenue;
        Log.Info($"Sending Adjust {(isRevenue ? "IAP" : "event")} : {aKey} : {name}");
        if (hub.vhTracking.analytics is not { } analytics)
        {
            statusImg.Name = errorSpr;
            return;
        }
        analytics.Event(VHTrackingManager.Adjust, aKey, isRevenue ? [("EUR", .01)] : []);
        // Means that the event was handed over, not that the service has accepted it.
        statusImg.Name = valideSpr;
    }
}
