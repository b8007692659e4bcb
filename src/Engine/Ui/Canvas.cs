using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>The whole interface: reference units on a window of any size, laid out, touched and composed by one component.</summary>
public sealed class Canvas : Stack
{
    public static readonly Vector2 Reference = new(1920, 1080);
    Vector2 window;
    public float Density => Math.Min(window.X / Reference.X, window.Y / Reference.Y); // pixels a unit

    public Canvas() => Add(new Driver());

    protected internal override Matrix3x2 Pose => Matrix3x2.CreateScale(Density);

    public void Layout()
    {
        if (Measured && window == Scene!.Renderer.Size)
            return;
        window = Scene!.Renderer.Size;
        Measure();
        Arrange(SKRect.Create(window.X / Density, window.Y / Density));
    }

    sealed class Driver : Component
    {
        Canvas Canvas => (Canvas)Node;
        Widget? pressed;

        protected override void OnUpdate()
        {
            var input = Scene.Input;
            if (input.Pressed)
                pressed = Canvas.Hit(input.Pointer);
            if (input.Released && pressed is Button { Interactable: true } b && Canvas.Hit(input.Pointer) == b)
                b.Clicked?.Invoke();
        }

        protected override void OnLateUpdate() => Canvas.Layout();

        protected override void OnDraw()
        {
            foreach (var p in Canvas.Items.OfType<Panel>())
                p.Compose(Scene.Renderer, Canvas.Pose, 1, Canvas.Density);
        }
    }
}
