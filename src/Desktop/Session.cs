using System.Diagnostics;
using System.Runtime.InteropServices;
using Vardholm.Client;

namespace Vardholm.Desktop;

/// <summary>One run of the game on a stage: the player's files, the scene and its loop.</summary>
sealed class Session : IDisposable
{
    /// <summary>Seconds after the end in which the last words may still reach the server.</summary>
    const double Patience = 2;

    readonly Journal journal;
    readonly PlayerFiles player;
    readonly IStage stage;
    readonly Scene scene;
    readonly GameLoop loop;
    readonly WorldClock clock;
    readonly PosixSignalRegistration[] signals;

    public Session(
        PlayerFiles player,
        Task<string> accounts,
        Notices notices,
        Journal journal,
        IStage stage,
        IAudio audio,
        WorldClock clock,
        Environnement? environment
    )
    {
        this.player = player;
        this.journal = journal;
        this.stage = stage;
        this.clock = clock;
        Log.Written += Write;
        var device = new Device(player.Id, () => stage.Shot(scene!), stage is WindowStage) { NotOpened = () => notices.Tell(Notices.PageNotOpened) };
        scene = new(new Clock(clock.Now))
        {
            Renderer = stage.Renderer,
            Audio = audio,
            Device = device,
            PaintingTime = stage is WindowStage ? .010 : double.PositiveInfinity,
            Failed = journal.Fault,
        };
        void End(PosixSignalContext signal)
        {
            signal.Cancel = true; // it ends by itself, and saves
            device.Quit();
        }
        // The last one comes when the terminal that started the game is closed.
        signals = [.. new[] { PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP }.Select(s => PosixSignalRegistration.Create(s, End))];
        var farFonts = new FarFonts(scene.Texts, notices);
        scene.Texts.Changed += farFonts.FetchOwn;
        Fonts.Lacks = farFonts.Fetch;
        GameScene.Build(scene, player.Folder, player.Choices, environment: environment);
        (GameManager.instance!.accounts, GameManager.instance.notices) = (accounts, notices);
        loop = new(scene, stage, device, clock) { Stepped = player.Choices.Save };
    }

    /// <summary>Until the player leaves.</summary>
    public int Play()
    {
        loop.Run(() => false);
        return 0;
    }

    /// <summary>Until the script ends. Gives the exit code.</summary>
    /// <param name="lessons">Shown as to any player; else the script has its hands free.</param>
    public int Follow(string file, bool lessons)
    {
        if (!lessons)
        {
            SkipLessons();
            scene.Renewed += SkipLessons;
        }
        var script = new Script(scene, loop, stage).Play(file);
        loop.Run(() => script.IsCompleted);
        var failure = script.IsCompleted ? script.GetAwaiter().GetResult() : $"{file}: the game ended before the script did";
        if (failure == null)
            return 0;
        Console.Error.WriteLine(failure);
        return 1;
    }

    static void SkipLessons() =>
        UIEventManager.StartListening(Events.RefreshIconsOnInitGame, _ => GameManager.instance!.tutorialController.SkipAllTuto());

    public void Dispose()
    {
        foreach (var signal in signals)
            signal.Dispose();
        var left = GameManager.instance!.Leave();
        for (var watch = Stopwatch.StartNew(); !left.IsCompleted && watch.Elapsed.TotalSeconds < Patience; Thread.Sleep(5))
            scene.Step(.005, clock.Now);
        scene.Quit();
        player.Choices.Save();
        Log.Written -= Write;
    }

    void Write(string text, LogType1 type)
    {
        if (CustomDebugClass.Of(text) is not { saveInFile: false })
            journal.Write(type == LogType1.neutral ? text : $"{type}: {text}");
    }
}
