/*
 * Keeps the latest lines of the log in a queue and shows those that pass the filters in a window.
 * Init subscribes to the log, and each line then passes through Keep into the queue, under a lock
 * because writers may be on other threads. Whatever alters the view only sets isStale; OnUpdate
 * rebuilds the labels, at most once per call and only while the window is open.
 */
namespace Vardholm.Client;

/// <summary>
/// What the client said, asked and heard, coloured and filtered by kind. While it is closed it only keeps the latest lines.
/// </summary>
public sealed class DebugTool_Console : Component
{
    /// <summary>
    /// MostLines bounds what is kept. MostLetters bounds a line in the window only: Copy gives it
    /// whole.
    /// </summary>
    const int MostLines = 2000,
        MostLetters = 400;
    /// <summary>
    /// The first entry also lends its colour to types that are not in this table.
    /// </summary>
    static readonly (LogType1 Type, string Name, string Colour)[] kinds =
    [
        (LogType1.neutral, "Said", "#C5C5C5"),
        (LogType1.warning, "Warnings", "#D6A82B"),
        (LogType1.error, "Errors", "#CC4A4A"),
        (LogType1.socket, "Realtime", "#FF00FB"),
        (LogType1.request, "Requests", "#0068FA"),
    ];

    public static DebugTool_Console? instance { get; private set; }

    /// <summary>
    /// Touched only under a lock on itself, as lines may come from any thread.
    /// </summary>
    readonly Queue<ConsoleEntry> logs = [];
    readonly HashSet<LogType1> hidden = [];
    readonly Column lines = new() { Gap = 2 };
    readonly Scroll list = new() { Bar = Looks.ScrollBar, Grow = 1 };
    readonly Field search = new()
    {
        Name = "ConsoleSearch",
        Hint = "Find",
        Grow = 1,
    };
    readonly Window consolePanel;
    bool isStale;

    public DebugTool_Console()
    {
        search.Changed = _ => isStale = true;
        list.Add(lines);
        // The Close action reads the field when it is called, not here, where it is still
        // unassigned; hence the exclamation mark.
        consolePanel = new()
        {
            Name = "Console",
            Active = false,
            Dark = true,
            Title = "Console",
            Close = () => consolePanel!.Active = false,
            Page = new Column
            {
                Gap = 12,
                Children =
                [
                    new Row
                    {
                        Gap = 12,
                        Children =
                        [
                            .. kinds.Select(Filter),
                            search,
                            DevPanel.Act("Copy", Copy, "ConsoleCopy"),
                            DevPanel.Act("Clear", Clear, "ConsoleClear"),
                        ],
                    },
                    list,
                ],
            },
        };
    }

    public Widget Layout() => new Stack { Components = [this], Children = [consolePanel] };

    /// <summary>Before the first request.</summary>
    public void Init()
    {
        instance = this;
        Log.Written += Keep;
    }

    protected override void OnDestroy()
    {
        // The log would otherwise go on calling Keep and hold on to this component after its end.
        Log.Written -= Keep;
        if (instance == this)
            instance = null;
    }

    void Keep(string info, LogType1 type)
    {
        // Of gives null for a line without a known subject, and null passes this test. Only a
        // subject whose entry has doLog false is dropped.
        if (CustomDebugClass.Of(info) is not { doLog: false })
            LogMessageReceived1(info, "", type);
    }

    /// <summary>May be called from any thread that writes to the log.</summary>
    public void LogMessageReceived1(string info, string message, LogType1 type)
    {
        lock (logs)
        {
            logs.Enqueue(new(info, message, type, DateTime.Now));
            // One line comes in per call, so taking out one is enough to stay at 2000.
            if (logs.Count > MostLines)
                logs.Dequeue();
        }
        isStale = true;
    }

    public void Open()
    {
        consolePanel.Active = true;
        isStale = true;
    }

    /// <summary>All of it, in the long form.</summary>
    void Copy()
    {
        // Takes the whole queue, whatever the filters and the search hide.
        lock (logs)
            Scene.Device.Clipboard = string.Concat(logs.Select(log => GetStringLog(log, slack: true)));
    }

    public void Clear()
    {
        lock (logs)
            logs.Clear();
        isStale = true;
    }

    public void Toggle(LogType1 type)
    {
        // Remove is false when the type was not hidden, and then it is added: one call hides, the
        // next shows again.
        if (!hidden.Remove(type))
            hidden.Add(type);
        isStale = true;
    }

    protected override void OnUpdate()
    {
        if (!isStale || !consolePanel.Active)
            return;
        // Cleared before drawing, so that a line arriving meanwhile marks the list again for the
        // next update.
        isStale = false;
        DisplayLogs();
    }

    void DisplayLogs()
    {
        // Counted after filtering: with 500 matching lines the last 200 are shown, however many
        // others lie between them.
        const int Shown = 200;
        ConsoleEntry[] chosen;
        lock (logs)
            chosen = [.. logs.Where(log => !hidden.Contains(log.type) && log.info.Contains(search.Text, StringComparison.OrdinalIgnoreCase))];
        // Must be read before the old lines are destroyed. Only a list that stood at its end,
        // within 1, is sent to the end again.
        bool atEnd = list.Position >= list.End - 1;
        lines.DestroyChildren();
        foreach (var log in chosen.TakeLast(Shown))
            lines.Add(
                new Label
                {
                    Style = Theme.Light.At(24),
                    Text = GetStringLog(log, slack: false),
                    Lines = 0,
                }
            );
        if (atEnd)
            list.Position = float.MaxValue;
    }

    /// <param name="slack">The long form, for a report.</param>
    public static string GetStringLog(ConsoleEntry log, bool slack)
    {
        if (slack)
            return $"[{log.type}] [{log.time:HH:mm:ss}] {log.info}\n{log.message}\n";
        // Cut before CreateMessage adds its tags, so that no closing tag is lost. A line of 450
        // letters keeps 400 and gets an ellipsis.
        var text = log.info.Length > MostLetters ? log.info[..MostLetters] + "…" : log.info;
        return $"<color={Array.Find(kinds, kind => kind.Type == log.type).Colour ?? kinds[0].Colour}>■</color> {log.time:HH:mm:ss}  {CustomDebugClass.CreateMessage(text)}";
    }

    Widget Filter((LogType1 Type, string Name, string Colour) kind)
    {
        // The action below refers to the button it belongs to, so the variable must exist before
        // Act is called.
        PlainButton button = null!;
        button = DevPanel.Act(
            kind.Name,
            () =>
            {
                Toggle(kind.Type);
                button.Opacity = hidden.Contains(kind.Type) ? .5f : 1;
            },
            $"Console{kind.Type}"
        );
        return button;
    }
}
