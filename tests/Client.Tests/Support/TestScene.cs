namespace Vardholm.Client.Tests;

/// <summary>
/// A scene with a stepped clock, the bus, the scheduler and the tasks. Add what is tested, or call <see cref="WithHub"/>
/// for the whole game scene. Disposing puts every process-wide value back.
/// </summary>
public sealed class TestScene : IDisposable
{
    public static readonly DateTime Start = new(2024, 3, 5, 12, 0, 0, DateTimeKind.Utc);

    public readonly Scene scene = new(new Clock(Start));

    /// <summary>What the client logged, in order.</summary>
    public readonly List<string> log = [];

    /// <summary>Of its own, deleted at the end.</summary>
    public readonly DataFolder files;
    public readonly Preferences preferences;

    /// <summary>Answers the hub's requests.</summary>
    public readonly FakeServer server = new();
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("vardholm");

    public TestScene(bool hub = false)
    {
        Log.Written += Note;
        files = new(folder.FullName);
        preferences = new(files);
        if (hub)
            GameScene.Build(scene, files, preferences, server);
        else
            Add(new UIEventManager(), new VHScheduler(), new VHTask());
    }

    /// <summary>The whole game scene with its hub.</summary>
    public static TestScene WithHub() => new(hub: true);

    public GameManager hub => GameManager.instance!;

    /// <summary>What the client last saved with the account; set <see cref="GameManager.accounts"/> before.</summary>
    public string? Saved(string key)
    {
        const string Save = "POST /Client/UpdateUserData ";
        var body = server.Asked.FindLast(call => call.StartsWith(Save, StringComparison.Ordinal))?[Save.Length..];
        return body == null ? null : Json.Read<Dictionary<string, Dictionary<string, string?>>>(body)["Data"][key];
    }

    public Node Add(params Component[] components)
    {
        var node = new Node { Components = components };
        scene.Add(node);
        return node;
    }

    public void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
            scene.Step(1 / 60.0);
    }

    /// <summary>Within a frame, as all of the game's code runs. Otherwise the test waits for what the action has begun.</summary>
    public void Do(Action act)
    {
        scene.Updated += Once;
        Step();

        void Once()
        {
            scene.Updated -= Once;
            act();
        }
    }

    /// <summary>Lets that much time pass, ten frames a second.</summary>
    public void Wait(double seconds)
    {
        for (double left = seconds; left > 1e-9; left -= .1)
            scene.Step(Math.Min(.1, left));
    }

    /// <summary>The values with which an event is raised from now on.</summary>
    public List<string> Hear(string eventName)
    {
        var heard = new List<string>();
        UIEventManager.StartListening(eventName, heard.Add);
        return heard;
    }

    public void Dispose()
    {
        scene.Quit();
        Log.Written -= Note;
        Utils.spanDiff = default;
        GameSettings.Restore();
        folder.Delete(recursive: true);
    }

    void Note(string text, LogType1 type) => log.Add(text);
}
