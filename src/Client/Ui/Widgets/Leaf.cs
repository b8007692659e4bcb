using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The page of a <see cref="Book"/> that is being turned: it narrows to the spine and opens on the other side.</summary>
sealed class Leaf : Panel
{
    const double Seconds = .28;

    /// <summary>From 1, flat on the right, to -1, flat on the left.</summary>
    float lean;

    public Leaf() => Active = false;

    public void TurnOver(int direction)
    {
        Active = true;
        Mover.Of(this).Play(Seconds, Ease.InOutSine, t => Lean(direction * (1 - 2 * t)), then: () => Active = false);
    }

    void Lean(float to)
    {
        lean = to;
        Repaint();
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        float middle = size.X / 2,
            outer = middle + lean * (middle - Book.Edge);
        Book.Page(c, new(Math.Min(middle, outer), Book.Edge, Math.Max(middle, outer), size.Y - Book.Edge), Math.Sign(lean));
    }
}
