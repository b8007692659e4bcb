using SkiaSharp;

namespace Vardholm.Client;

/// <summary>
/// Plays named animations on what it sits on: <c>Clips = { ["idle"] = p => p.Animate(1, Ease.InOutSine, t => hero.Move = ...) }</c>.
/// </summary>
public class ClipPlayer : Component, ITinted
{
    readonly Queue<(string Name, bool Loops)> queue = [];
    int plays;

    public Dictionary<string, Func<ClipPlayer, Task>> Clips { get; init; } = [];

    /// <summary>The clip that runs; none between clips.</summary>
    public string Current { get; private set; } = "";

    /// <summary>A clip has ended, also because its object was hidden half-way. One that another takes the place of ends in silence.</summary>
    public event Action<string>? Completed;

    /// <summary>For the drawings of the clips to follow.</summary>
    public SKColor Tint { get; set; } = SKColors.White;

    /// <summary>Now, in place of what runs and waits.</summary>
    public void Play(string name, bool loop = false)
    {
        queue.Clear();
        StopRoutines();
        Start(name, loop);
    }

    /// <summary>When the clip that runs has ended.</summary>
    public void Queue(string name, bool loop = false)
    {
        if (Current == "")
            Start(name, loop);
        else
            queue.Enqueue((name, loop));
    }

    public new Task Animate(double seconds, Func<float, float> ease, Action<float> step) => base.Animate(seconds, ease, step);

    public new Task Seconds(double seconds) => base.Seconds(seconds);

    void Start(string name, bool loop)
    {
        int play = ++plays;
        Current = name;
        Run(() => Perform(name, loop, play));
    }

    async Task Perform(string name, bool loop, int play)
    {
        try
        {
            if (!Clips.TryGetValue(name, out var clip))
            {
                Log.Error($"No clip \"{name}\" on \"{Node.Name}\"");
                return;
            }
            await clip(this);
            while (loop && queue.Count == 0)
            {
                await NextFrame();
                await clip(this);
            }
        }
        finally
        {
            if (play == plays)
                End(name);
        }
    }

    void End(string name)
    {
        Current = "";
        Completed?.Invoke(name);
        if (Alive && Current == "" && queue.TryDequeue(out var next))
            Start(next.Name, next.Loops);
    }
}
