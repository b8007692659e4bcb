using System.Diagnostics;
using System.Reflection;
using System.Runtime.Loader;
using Vardholm.Client;

namespace Vardholm.Game;

/// <summary>
/// One of several real clients in one process, played by hand and eye. The game keeps its hub in static fields, so each lord is made of
/// assemblies of his own: <see cref="Join"/>. What passes between him and the test are plain values.
/// </summary>
public sealed class Lord : IDisposable
{
    readonly DirectoryInfo folder;
    readonly Stopwatch watch = Stopwatch.StartNew();
    readonly Scene scene;
    readonly Desktop.Player player;
    readonly SynchronizationContext frame;
    readonly Func<DateTime> time;
    Task act = Task.CompletedTask;
    double last;

    public Lord(string address, Func<DateTime> time, string folder)
    {
        this.time = time;
        this.folder = new(folder);
        var before = SynchronizationContext.Current;
        scene = new(new Clock(time())) { Device = new TestDevice { Id = this.folder.Name } };
        frame = SynchronizationContext.Current!;
        player = new(scene, TimeSpan.FromSeconds(20));
        var files = new DataFolder(folder);
        GameScene.Build(scene, files, new Preferences(files));
        Hub.accounts = Task.FromResult(address);
        SkipLessons();
        scene.Renewed += SkipLessons;
        SynchronizationContext.SetSynchronizationContext(before);
    }

    static GameManager Hub => GameManager.instance!;

    static void SkipLessons() => UIEventManager.StartListening(nameof(FSMEvents.EventsName.LoadComplete), _ => Hub.tutorialController.SkipAllTuto());

    /// <summary>A new client of his own on a server.</summary>
    /// <param name="time">The time of day, unless it is that of the wall.</param>
    /// <param name="folder">That of a lord who has left: he starts his program anew.</param>
    public static dynamic Join(string address, Func<DateTime>? time = null, string? folder = null) =>
        Activator.CreateInstance(
            new Realm().LoadFromAssemblyName(typeof(Lord).Assembly.GetName()).GetType(typeof(Lord).FullName!)!,
            address,
            time ?? (() => DateTime.UtcNow),
            folder ?? Directory.CreateTempSubdirectory("vardholm-lord").FullName
        )!;

    public string Name => Hub.gameData.player.username;
    public int Cities => Hub.gameData.player.cities.Count;
    public string Id => Hub.gameData.player._id;

    /// <summary>What stands on his screen, for a test that fails.</summary>
    public string Screen => $"{Hub.fsmController.State}: {string.Join(" | ", Labels.Select(label => label.Shows).Where(text => text != ""))}";

    IEnumerable<Label> Labels => scene.First<Sharpness>()!.Node.Below().OfType<Label>();

    /// <summary>The last thing he was told to do is done.</summary>
    public bool IsIdle => act.IsFaulted ? throw new InvalidOperationException(Screen, act.Exception!.InnerException) : act.IsCompleted;

    public bool IsHome => Accepts() && Hub.gameInfo.GameIsLoaded && Hub.socket.isOpen && Hub.fsmController.IsInState("NeutralState");

    /// <summary>One frame.</summary>
    public void Step()
    {
        double now = watch.Elapsed.TotalSeconds;
        scene.Step(now - last, time());
        last = now;
    }

    public void Grow(int level) =>
        frame.Do(() =>
        {
            Hub.gameData.player.level = level;
            UIEventManager.TriggerEvent(Events.SetLevel, $"{level}");
        });

    public void Tap(string name) => Do(() => player.Tap(name));

    /// <summary>What stands in the same row as a text.</summary>
    public void TapBeside(string text, string name)
    {
        Node row = Labels.First(label => label.Shows.Contains(text));
        while (row.Below().All(node => node.Name != name))
            row = row.Parent!;
        frame.Do(row.Below().OfType<Button>().First(button => button.Name == name).Click);
    }

    public void Type(string text) => Do(() => player.Type(text));

    /// <summary>Marks his main city for the clan, and gives its name.</summary>
    public string ShareHome()
    {
        var home = Hub.gameData.GetCity(Hub.gameData.player.mainCityLoc)!;
        frame.Do(() => Hub.clanController.ShareBookmark(home, () => { }));
        return home.name;
    }

    /// <summary>A text stands somewhere on his screen.</summary>
    public bool Sees(string text) => Labels.Any(label => label.Shows.Contains(text));

    /// <summary>A field with this hint stands on his screen.</summary>
    public bool MayWrite(string hintKey) => scene.First<Sharpness>()!.Node.Below().OfType<Field>().Any(field => field.HintKey == hintKey);

    public bool Hears(string text) => Hub.clanController.Messages.Any(message => message.text == text);

    /// <summary>How he stands to another lord.</summary>
    public bool IsAlliedWith(string playerId) => Hub.gameData.IsInMyClan(playerId);

    /// <summary>All that his game knows.</summary>
    public Dictionary<string, string> Knowledge => Snapshot.Take(scene);

    /// <summary>Ends his program. What he has in his folder stays.</summary>
    public string Leave()
    {
        frame.Do(scene.Quit);
        return folder.FullName;
    }

    public void Dispose()
    {
        Leave();
        folder.Delete(recursive: true);
    }

    void Do(Func<Task> what) => frame.Do(() => act = what());

    /// <summary>A new player takes the name that is proposed.</summary>
    static bool Accepts()
    {
        var asking = Hub.mainScreen.createPlayerPanel;
        if (asking.IsAsking && asking.Node.Shown)
            asking.userNameInput.OnEndEdit();
        return true;
    }

    /// <summary>The game anew, on the libraries that all share.</summary>
    sealed class Realm : AssemblyLoadContext
    {
        static readonly string[] own = ["Client", "Engine", "Rules", "vardholm", "Game.Tests"];

        protected override Assembly? Load(AssemblyName name) =>
            own.Contains(name.Name) ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, name.Name + ".dll")) : null;
    }
}
