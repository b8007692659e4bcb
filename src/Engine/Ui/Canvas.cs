using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>The whole interface on a window of any size. At least 1920 x 1080 units are seen; the longer direction shows more.</summary>
public sealed class Canvas : Panel
{
    public static readonly Vector2 Reference = new(1920, 1080);
    readonly Hand hand;
    Vector2 window;

    public Canvas()
    {
        hand = new(this);
        Add(new Driver());
    }

    /// <summary>Pixels a unit.</summary>
    public float Density { get; private set; } = 1;

    /// <summary>The density is another one: pictures made for the old one are of no use any more.</summary>
    public event Action<float>? Rescaled;

    /// <summary>Asked before a touch counts: may this widget be used now?</summary>
    public Func<Widget, bool> Allows { get; set; } = _ => true;

    public override Matrix3x2 Pose => Matrix3x2.CreateScale(Density);

    /// <summary>The field that gets what is typed.</summary>
    public TextField? Caret
    {
        get;
        set
        {
            if (field == value)
                return;
            var before = field;
            field = value;
            before?.CaretWent();
            value?.CaretCame();
        }
    }

    /// <summary>The last press belonged to a control that is gone. What lies behind the canvas leaves it alone.</summary>
    public bool HasSparedPress => hand.HasSparedPress;

    /// <summary>Places everything now instead of at the end of the frame.</summary>
    public void Layout()
    {
        var size = Scene!.Renderer.Size;
        if (size is not { X: > 0, Y: > 0 } || Placed && window == size)
            return;
        if (window != size)
        {
            window = size;
            float density = Math.Min(size.X / Reference.X, size.Y / Reference.Y);
            if (density != Density)
            {
                Density = density;
                Rescaled?.Invoke(density);
            }
        }
        Arrange(SKRect.Create(size.X / Density, size.Y / Density));
    }

    sealed class Driver : Component
    {
        PanelPainter painter = null!;

        Canvas Canvas => (Canvas)Node;

        protected override void OnSetUp()
        {
            painter = new(Canvas);
            Scene.Texts.Changed += TellLabels;
        }

        void TellLabels()
        {
            foreach (var widget in Canvas.Below(inactive: true).OfType<Widget>())
                widget.TextsChanged();
        }

        protected override void OnUpdate()
        {
            Canvas.Layout();
            Canvas.hand.Step(Scene.Input, Scene.Clock.Now);
            Write();
        }

        void Write()
        {
            if (Canvas.Caret is not { } field)
                return;
            if (!field.Shown || !field.Answers)
                Canvas.Caret = null;
            else if (Scene.Input.Keys.Contains(Key.Tab))
                Canvas.Caret = Next(field);
            else
                field.Step(Scene.Input, Scene.Clock.Now);
        }

        TextField Next(TextField field)
        {
            var all = Canvas.Below().OfType<TextField>().Where(f => f.Answers).ToList();
            return all[(all.IndexOf(field) + 1) % all.Count];
        }

        protected override void OnLateUpdate()
        {
            Canvas.Layout();
            painter.GiveBackHidden(Scene.Clock.Now);
        }

        protected override void OnDraw()
        {
            Canvas.Layout(); // a picture may be taken in the middle of a frame
            painter.Draw(Scene);
        }

        protected override void OnDestroy()
        {
            Scene.Texts.Changed -= TellLabels;
            painter.GiveBackAll();
        }
    }
}
