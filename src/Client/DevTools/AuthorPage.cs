/*
 * Lays out buttons of two kinds. A tool button goes through Open, which builds the tool's widget
 * on the first press, hangs it under the scene's DevTools node and afterwards only shows it again.
 * A trial button goes through Run, which clears the trial before it and logs the lines that the
 * new one returns. Both close the panel through the same callback.
 */
namespace Vardholm.Client;

/// <summary>The developer panel's page for designers. A tool is built when it is first opened and keeps its work until the game ends.</summary>
/// <param name="leave">Closes the developer panel.</param>
public sealed class AuthorPage(Action leave)
{
    const int TrialsInRow = 3;
    const float TrialWidth = 540;
    /// <summary>
    /// Keyed by the button's name, so two tools of one name would share whichever widget was built
    /// first.
    /// </summary>
    readonly Dictionary<string, Widget> tools = [];

    public Widget Layout() =>
        DevPanel.Page(
            DevPanel.Group(
                "Tools",
                DevPanel.Line(
                    Tool("Tile props", () => new TileMakerManager().Layout()),
                    Tool("Region border", () => new RegionBorderMaker().Layout()),
                    Tool("Pack card", () => new PackCreationScript().Layout()),
                    Tool("Tracking events", () => new DebugTool_AdjustEvents().Layout()),
                    Tool("Portraits", Portraits),
                    Tool("Flat art", () => new FlatArt().Layout())
                ),
                new DebugTool_PurchasesToSlack().Layout()
            ),
            new Row
            {
                Gap = 14,
                Children = [Half("Wind as a texture", new WindBaker().Layout()), Half("Accepted versions", new VersionTester().Layout())],
            },
            OfferTrials.Layout(),
            DevPanel.Group(
                "Trials, seen or told in the console",
                [
                    .. Trials.All.Select(Try).Chunk(TrialsInRow).Select(DevPanel.Line),
                    DevPanel.Line(DevPanel.Act("Clear the last one away", Trials.Clear, "ClearTrial")),
                ]
            )
        );

    static Window Portraits()
    {
        var editor = new AvatarCustomizator();
        var page = editor.Layout();
        page.Grow = 1;
        var window = new Window { Title = "Portraits" };
        // Hides the window without removing it, so the editor keeps its state and Open can show
        // the same window again.
        window.Close = () => window.Active = false;
        window.Page = new Column
        {
            Gap = 14,
            Children = [page, DevPanel.Act("Paint 40 of them into the data folder", editor.Generate, "PaintPortraits")],
        };
        return window;
    }

    static Card Half(string title, Widget line)
    {
        var card = DevPanel.Group(title, line);
        card.Grow = 1;
        return card;
    }

    PlainButton Tool(string name, Func<Widget> build) => DevPanel.Act(name, () => Open(name, build), $"Open {name}");

    void Open(string name, Func<Widget> build)
    {
        if (!tools.TryGetValue(name, out var tool))
            hub.Scene.Find("DevTools")!.Add(tools[name] = tool = build());
        // Needed for a tool opened before, since closing may only have made it inactive.
        tool.Active = true;
        leave();
    }

    PlainButton Try(Trial trial)
    {
        var button = DevPanel.Act(trial.Name, () => Run(trial), $"Try {trial.Name}");
        button.Width = TrialWidth;
        return button;
    }

    void Run(Trial trial)
    {
        Trials.Clear();
        leave();
        // The list takes the lines just once, so a trial that yields them lazily runs to its end
        // here, and not again for the count below.
        var lines = trial.Run().ToList();
        lines.ForEach(Log.Info);
        if (lines.Count > 0)
            DebugTool_Console.instance?.Open();
    }
}
