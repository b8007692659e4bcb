using System.Diagnostics;

namespace Vardholm.Desktop;

/// <summary>Steps the scene by the time that has passed, and draws it only when something to be seen has changed.</summary>
sealed class GameLoop(Scene scene, IStage stage, Device device, WorldClock world)
{
    const double LongestStep = .25, // after a pause the game goes on where it was
        MinimisedRate = 5,
        IdleRate = 30,
        IdleAfter = .5;
    readonly Stopwatch clock = Stopwatch.StartNew();
    double last,
        next,
        active;
    bool minimised;

    /// <summary>Seconds in the world for each real one.</summary>
    public double Speed
    {
        get => world.Speed;
        set => world.Speed = value;
    }

    /// <summary>As if the machine slept for so long.</summary>
    public void Sleep(TimeSpan time) => world.Skip(time);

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
        if (scene.Input.Keys.Contains(Key.FullScreen))
            device.FullScreen = !device.FullScreen;
        if (minimised != stage.Minimised)
            scene.Focus(!(minimised = stage.Minimised));
        scene.Step(passed * Speed, world.Now);
        if (scene.Input.LastUse == scene.Clock.Now || scene.Stale)
            active = now;
        Stepped?.Invoke();
        if (minimised || !scene.Stale && !stage.Worn)
            return;
        stage.Draw(scene);
        Drawn?.Invoke(clock.Elapsed.TotalSeconds - now);
    }

    double Rate =>
        minimised ? MinimisedRate
        : last - active > IdleAfter ? IdleRate
        : device.FrameRate;

    /// <summary>Until the next frame is due. A late frame does not make the following ones hurry.</summary>
    void Wait()
    {
        double now = clock.Elapsed.TotalSeconds;
        next = Math.Max(next + 1 / Rate, now);
        if (next > now)
            Thread.Sleep(TimeSpan.FromSeconds(next - now));
    }
}
