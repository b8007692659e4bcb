using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A medallion that tells something and is no button: the outcome of a battle, the kind of a question.</summary>
public sealed class Seal : Square
{
    public Seal(string icon = "", float size = 92) => (Icon, Size) = (icon, size);

    public string Icon
    {
        get;
        set => Set(ref field, value);
    }

    public Ramp Face
    {
        get;
        set => Set(ref field, value);
    } = Theme.Walnut;

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        Fittings.Disc(c, SKRect.Create((size.X - Size) / 2, (size.Y - Size) / 2, Size, Size), Face, State.Normal);
        if (Icon != "")
            Icons.Draw(c, Icon, size.X / 2, size.Y / 2, Size * .66f);
    }
}
