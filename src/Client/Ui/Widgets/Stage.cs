using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A picture before light rays in the colour of its worth, for what is offered or won.</summary>
public sealed class Stage : Stack
{
    public Stage(string icon = "", float size = 158) => (Icon, Size) = (icon, size);

    public string Icon
    {
        get;
        set => Set(ref field, value);
    }

    public float Size
    {
        get;
        set => Set(ref field, value);
    }

    public Ramp Light
    {
        get;
        set => Set(ref field, value);
    } = Theme.Lacquer with { Light = new(0xff9fb8e8) };

    protected override Vector2 Content(float room) => new(Size * 1.3f);

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        Scenery.Rays(c, SKRect.Create(size.X, size.Y), Light);
        if (Icon != "")
            Icons.Draw(c, Icon, size.X / 2, size.Y * .55f, Math.Min(Size, size.Y * .96f));
    }
}
