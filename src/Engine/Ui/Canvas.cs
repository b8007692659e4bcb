using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>The whole interface on a window of any size. At least 1920 x 1080 units are seen; the longer direction shows more.</summary>
public sealed class Canvas : Panel
{
    public static readonly Vector2 Reference = new(1920, 1080);
    Vector2 window;

    public Canvas() => Add(new Driver());

    /// <summary>Pixels a unit.</summary>
    public float Density => Scene is { } s ? Math.Max(.1f, Math.Min(s.Renderer.Size.X / Reference.X, s.Renderer.Size.Y / Reference.Y)) : 1;

    /// <summary>Asked before a touch counts: the control may be used now.</summary>
    public Func<Widget, bool> Allows { get; set; } = _ => true;

    public override Matrix3x2 Pose => Matrix3x2.CreateScale(Density);

    /// <summary>Places everything now instead of at the end of the frame.</summary>
    public void Layout()
    {
        if (Placed && window == Scene!.Renderer.Size)
            return;
        window = Scene!.Renderer.Size;
        Arrange(SKRect.Create(window.X / Density, window.Y / Density));
    }

    sealed class Driver : Component
    {
        Canvas Canvas => (Canvas)Node;
        Control? pressed,
            hovered;

        protected override void OnUpdate()
        {
            var input = Scene.Input;
            Canvas.Layout();
            var under = Canvas.Hit(input.Pointer) as Control;
            if (hovered != under)
            {
                hovered?.Hover(false);
                hovered = under;
                hovered?.Hover(true);
            }
            if (input.Pressed && under != null && Canvas.Allows(under))
                pressed = under;
            if (pressed == null || !Matrix3x2.Invert(pressed.OnWindow, out var back))
                return;
            var at = Vector2.Transform(input.Pointer, back);
            if (!input.Released)
            {
                pressed.Touch(true, at, under == pressed);
                return;
            }
            var released = pressed;
            pressed = null;
            released.Touch(true, at, under == released);
            released.Touch(false, at, under == released);
        }

        protected override void OnLateUpdate() => Canvas.Layout();

        protected override void OnDraw() => Canvas.Compose(Scene.Renderer, Matrix3x2.Identity, 1, Canvas.Density);
    }
}
