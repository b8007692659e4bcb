namespace Vardholm.Client;

/// <summary>All trials. A new one is a line in the table of its subject, or a table of its own here.</summary>
static class Trials
{
    const string Stage = "OnTrial";

    public static readonly IReadOnlyList<Trial> All = [.. ToldTrials.All, .. DiaryTrials.All, .. SeenTrials.All, .. ScreenTrials.All];

    /// <summary>Puts something into the world, until the next trial.</summary>
    public static void OnMap(Component piece) => hub.Scene.Find("Map", true)!.Add(new Node { Name = Stage, Components = [piece] });

    /// <summary>Puts something over the map, until the next trial.</summary>
    public static void OnScreen(Widget piece) => hub.Scene.Find("DevTools", true)!.Add(new Stack { Name = Stage, Children = [piece] });

    /// <summary>The last trial is seen no more.</summary>
    public static void Clear()
    {
        while (hub.Scene.Find(Stage, true) is { } last)
            last.Destroy();
    }
}
