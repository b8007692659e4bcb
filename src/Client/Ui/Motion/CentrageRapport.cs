namespace Vardholm.Client;

/// <summary>Moves the list until the entry that carries this is the first in view. Whoever moves the list himself is left alone.</summary>
public sealed class CentrageRapport : Component
{
    /// <summary>The share of the way that is left after a frame of 1/60 s.</summary>
    const float rest = .85f;
    const float near = .5f;

    Scroll list = null!;
    float at;

    protected override void OnStart()
    {
        list = (Scroll)Node.Parent!.Parent!;
        at = list.Position;
    }

    protected override void OnLateUpdate()
    {
        var entry = ((Widget)Node).Box;
        if (entry.Width == 0)
            return; // it has no place yet
        float place = Math.Min(entry.Top, list.End);
        if (list.Position != at || MathF.Abs(place - at) < near)
            Enabled = false;
        else
            list.Position = at = float.Lerp(place, at, MathF.Pow(rest, Scene.Clock.Delta * 60));
    }
}
