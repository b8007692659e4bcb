using System.Diagnostics;
using Vardholm.Client;
using Vardholm.Desktop;
using Vardholm.LocalServer;

namespace Vardholm.Game;

/// <summary>The real client against a real local server of its own, without a window.</summary>
public sealed class LiveGame : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("vardholm-game");
    readonly Stopwatch watch = Stopwatch.StartNew();
    readonly ServerOptions options;
    readonly WorldClock clock = new();
    double last;

    public LiveGame(HttpMessageHandler? wire = null, IRenderer? renderer = null, bool onboarding = false, DateTime? date = null, int seed = 1)
    {
        clock.Skip((date ?? clock.Now) - clock.Now);
        var before = SynchronizationContext.Current;
        Scene = new(new Clock(clock.Now)) { Renderer = renderer ?? new PictureRenderer(1280, 720) };
        Log.Written += Note;
        (options, Server) = StartSomewhere(
            new()
            {
                DataFolder = Path.Combine(folder.FullName, "world"),
                Seed = seed,
                DeveloperMode = true,
                Onboarding = onboarding,
                Clock = clock,
            }
        );
        Files = new(folder.FullName);
        GameScene.Build(Scene, Files, new Preferences(Files), wire);
        Hub.accounts = Task.FromResult(Server.Address);
        SynchronizationContext.SetSynchronizationContext(before);
    }

    public Scene Scene { get; }

    /// <summary>For another world that lives by the same clock.</summary>
    public ServerOptions Options => options;
    public GameServer Server { get; private set; }
    public DataFolder Files { get; }
    public List<string> Logged { get; } = [];
    public GameManager Hub => GameManager.instance!;

    /// <summary>Frames until something has come about.</summary>
    /// <param name="speed">How much faster time runs than on the wall, for client and server alike.</param>
    public void Until(Func<bool> done, double seconds = 60, double speed = 1) => Until(done, seconds, speed, () => 0);

    void Until(Func<bool> done, double seconds, double speed, Func<double> leap)
    {
        clock.Speed = speed;
        for (double end = watch.Elapsed.TotalSeconds + seconds; !done(); )
        {
            Assert.True(watch.Elapsed.TotalSeconds < end, "It never came.\n" + string.Join('\n', Logged.TakeLast(40)));
            Thread.Sleep(2);
            double now = watch.Elapsed.TotalSeconds,
                ahead = leap();
            clock.Skip(TimeSpan.FromSeconds(ahead));
            Step((now - last) * speed + ahead);
            last = now;
        }
        clock.Speed = 1;
    }

    /// <summary>Until a new game has taken the place of this one.</summary>
    public void UntilRestart()
    {
        var old = Hub;
        Until(() => Hub != old);
    }

    /// <summary>For <see cref="Until"/>: so much of the game's time has passed from now on.</summary>
    public Func<bool> After(double seconds)
    {
        double end = Scene.Clock.Now + seconds;
        return () => Scene.Clock.Now >= end;
    }

    /// <summary>Waits for what takes the game long, such as a march. Time flies, but not while the game waits for an answer, which a busy server
    /// gives late; and by so much a frame, that a busy machine sees as many frames as any.</summary>
    public void Pass(Func<bool> done, double frame = .1) => Until(done, 120, 1, () => Hub.httpService.IsWaiting ? 0 : frame);

    /// <summary>As if the machine slept for so long: no frame runs meanwhile, and the world goes on.</summary>
    public void Sleep(TimeSpan time) => clock.Skip(time);

    /// <summary>A sleep in which the realtime channel breaks off, so that nothing is heard of what happens meanwhile.</summary>
    /// <param name="meanwhile">Changes the world, at the beginning.</param>
    public void Sleep(TimeSpan time, Action meanwhile)
    {
        Do(Hub.socket.Disconnect);
        Server.Game.Run(meanwhile);
        Sleep(time);
    }

    /// <summary>The server is away for so many seconds of the game. Ends when the client has found it again.</summary>
    /// <param name="meanwhile">Changes the world before that. The server is a new one by then: nothing of the old one is to be held on to.</param>
    public void Outage(double seconds, Action meanwhile)
    {
        StopServer();
        Until(After(seconds), speed: 40);
        StartServer();
        Server.Game.Run(meanwhile);
        Until(() => Hub.socket.isOpen && !Hub.uiManager.connectionLost.Active && !Hub.httpService.IsWaiting, speed: 4);
    }

    /// <summary>One frame that lasts as long as the test wants.</summary>
    public void Step(double seconds) => Do(() => Scene.Step(seconds, clock.Now));

    /// <summary>As the frame does it. What sends a request elsewhere gets its answer while a frame runs.</summary>
    public void Do(Action action) => Scene.Frames.Do(action);

    /// <summary>A new player takes the name that is proposed. Time runs slowly meanwhile, or a busy machine would look like a dead server.</summary>
    public void Load()
    {
        Until(() => AcceptName() && Hub.gameInfo.GameIsLoaded && !Hub.gameRestarting, 120, .2);
        if (!options.Onboarding)
            Do(Hub.tutorialController.SkipAllTuto);
    }

    /// <summary>Does what the lesson asks for, up to a step or to its end.</summary>
    public void Learn(string goal = "")
    {
        Task learning = null!;
        Do(() => learning = new Desktop.Player(Scene, TimeSpan.FromSeconds(60)).Learn(goal));
        Pass(() => learning.IsCompleted);
        learning.GetAwaiter().GetResult();
    }

    bool AcceptName()
    {
        var asking = Hub.mainScreen.createPlayerPanel;
        if (asking.IsAsking && asking.Node.Shown)
            Do(asking.userNameInput.OnEndEdit);
        return true;
    }

    public void StopServer() => Task.Run(async () => await Server.DisposeAsync()).Wait();

    public void StartServer() => Server = Start(options);

    public void Dispose()
    {
        Do(Scene.Quit);
        StopServer();
        Log.Written -= Note;
        folder.Delete(recursive: true);
    }

    static GameServer Start(ServerOptions options) => Task.Run(() => GameServer.Start(options)).Result;

    /// <summary>
    /// A restarted server has to come back at the same place. From 32768 on, the system gives ports to whoever asks for any; below, another
    /// program may have taken one.
    /// </summary>
    static (ServerOptions, GameServer) StartSomewhere(ServerOptions options)
    {
        for (int tries = 1; ; tries++)
            try
            {
                options = options with { Port = Random.Shared.Next(2500, 8000) * 4 };
                return (options, Start(options));
            }
            catch (AggregateException e) when (e.InnerException is IOException && tries < 20) { }
    }

    void Note(string text, LogType1 type) => Logged.Add($"{type}: {text}");
}
