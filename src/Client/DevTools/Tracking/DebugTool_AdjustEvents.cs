/*
 * Shows a window with one row for each distinct key found in the TrackingEvents table. Enabling
 * the component sets the notice and reads the table; LoadEvents then parses it with Keys and
 * builds a DebugTool_AdjustEvents_Item for each pair. The rows send on their own, and nothing
 * comes back from them to this list.
 */
using System.Text;

namespace Vardholm.Client;

/// <summary>Lists every event that the attribution service has a key for, and sends any of them by hand.</summary>
public sealed class DebugTool_AdjustEvents : Component, IBack
{
    const string Header = "AdjustKey";
    /// <summary>
    /// One further than the enum value, because the first column holds the event's name.
    /// </summary>
    const int Column = (int)TrackerEnum.ADJUST + 1;
    readonly Column content = new() { Gap = 8 };
    readonly Label eventCountTxt = new() { Name = "EventCount", Style = Theme.Strong },
        errorTxt =
            new()
            {
                Name = "AdjustNotice",
                Text = "!! WORK ONLY ON IOS & ANDROID !!",
                Style = Theme.Strong,
            };

    /// <summary>Somebody takes the events: in a developer's game it is the console.</summary>
    static bool _isInitialized => GameManager.instance?.vhTracking.analytics != null;

    public Widget Layout()
    {
        var list = new Scroll { Bar = Looks.ScrollBar, Grow = 1 };
        list.Add(content);
        return new Stack
        {
            Name = "AdjustEvents",
            Components = [this],
            Children =
            [
                new Window
                {
                    Title = "Tracking events",
                    Close = Back,
                    Page = new Column { Gap = 14, Children = [eventCountTxt, errorTxt, list] },
                },
            ],
        };
    }

    /// <summary>
    /// Runs at each enabling, so the rows are built anew and their status icons start again at
    /// waiting. The list is filled even when nobody takes the events.
    /// </summary>
    protected override void OnEnable()
    {
        errorTxt.Active = !_isInitialized;
        if (!_isInitialized)
            Log.Info("Adjust is NULL");
        LoadEvents(Encoding.UTF8.GetString(Assets.Bytes("TrackingEvents")));
    }

    public void LoadEvents(string table)
    {
        // Clears the old rows first, or a second load would show them twice.
        content.DestroyChildren();
        var keys = Keys(table);
        foreach (var (key, name) in keys)
            content.Add(new DebugTool_AdjustEvents_Item(key, name).Layout());
        eventCountTxt.Text = $"Event Count : {keys.Count}";
        if (keys.Count == 0)
            content.Add(new Label { Text = $"No event has a key yet. Keys stand in the column {Header} of TrackingEvents.csv.", Style = Theme.Body });
    }

    /// <summary>The names of the events by their keys. Of two with the same key the first one counts.</summary>
    public static SortedDictionary<string, string> Keys(string table)
    {
        var keys = new SortedDictionary<string, string>();
        // Trimming the lines also removes the carriage return of Windows line ends, which would
        // otherwise cling to the last cell. Lines too short to reach the key column, empty keys
        // and the heading are passed over.
        foreach (var line in table.Split('\n', StringSplitOptions.TrimEntries))
            if (line.Split(',') is { Length: > Column } columns && columns[Column] is not ("" or Header) and var key)
                keys.TryAdd(key, columns[0]);
        return keys;
    }

    /// <summary>
    /// Only hides the window; the node stays and can be enabled again.
    /// </summary>
    public void Back() => Node.Active = false;
}
