using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Toasts that are seen together, in the order in which they came. Where one goes, the others move up.</summary>
public sealed class VDNotifiationVerticalLayout : Widget
{
    const float Left = 140;

    public float verticalSpace { get; init; } = 150;

    protected override void Place(Vector2 size)
    {
        for (int i = 0; i < Items.Length; i++)
        {
            var own = Items[i].Measure();
            Items[i].Arrange(SKRect.Create(Left, verticalSpace * i, own.X, own.Y));
        }
    }
}
