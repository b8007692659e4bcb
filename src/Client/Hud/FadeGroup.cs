using System.Numerics;

namespace Vardholm.Client;

/// <summary>A part of the HUD that comes and goes as a whole. While it is away, touches reach the map.</summary>
public sealed class FadeGroup : Stack
{
    const double seconds = .25;

    public bool Here { get; private set; } = true;

    public void Show(bool here)
    {
        if (here == Here)
            return;
        Here = here;
        float from = Opacity,
            goal = here ? 1 : 0;
        Mover.Of(this).Play(seconds, Ease.Linear, t => Opacity = from + (goal - from) * t);
    }

    public override Widget? Hit(Vector2 at) => Here ? base.Hit(at) : null;
}
