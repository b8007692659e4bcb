using System.Diagnostics;

namespace Vardholm.Desktop;

/// <summary>Steps the scene by the time that has passed, and draws it only when something to be seen has changed.</summary>
sealed class GameLoop(Scene scene, IStage stage, Device device)
{
    const double LongestStep = .25, // after a pause the game goes on where it was
        MinimisedRate = 5;
    readonly Stopwatch clock = Stopwatch.StartNew();
    double last,
        next;
    bool minimised;

    /// <summary>Game seconds for each real one.</summary>
    public double Speed { get; set; } = 1;

    /// <summary>Told the seconds that each drawn frame took, waiting left out.</summary>
    public Action<double>? Drawn { get; set; }

    /// <summary>Called after each step.</summary>
    public Action? Stepped { get; set; }

    public void Run(Func<bool> ended)
    {
        while (!stage.Closed && !device.HasQuit && !ended())
            Frame();
    }

    void Frame()
    {
        Wait();
        double now = clock.Elapsed.TotalSeconds;
        double passed = Math.Min(now - last, LongestStep);
        last = now;
        stage.Read(scene.Input);
        if (minimised != stage.Minimised)
            scene.Focus(!(minimised = stage.Minimised));
        scene.Step(passed * Speed, DateTime.UtcNow);
        Stepped?.Invoke();
        if (minimised || !scene.Stale && !stage.Worn)
            return;
        stage.Draw(scene);
        Drawn?.Invoke(clock.Elapsed.TotalSeconds - now);
    }

    /// <summary>Until the next frame is due. A late frame does not make the following ones hurry.</summary>
    void Wait()
    {
        double now = clock.Elapsed.TotalSeconds;
        next = Math.Max(next + 1 / (minimised ? MinimisedRate : device.FrameRate), now);
        if (next > now)
            Thread.Sleep(TimeSpan.FromSeconds(next - now));
    }
}
