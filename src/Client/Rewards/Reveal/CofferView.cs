using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A box that can be opened. A panel of its own, so that it falls, shakes and breathes without being painted.</summary>
public sealed class CofferView : Panel
{
    /// <summary>Where it stands within the panel, as a share of the height.</summary>
    public const float Floor = .92f;
    readonly float breadth;

    /// <param name="breadth">Of its walls.</param>
    public CofferView(Coffer box, float breadth)
    {
        (Kind, this.breadth) = (box, breadth);
        (Width, Height) = (breadth * 1.3f, breadth * 1.45f);
    }

    public Coffer Kind
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>0 closed to 1 wide open.</summary>
    public float Open
    {
        get;
        set => Set(ref field, value);
    }

    public SKColor Light
    {
        get;
        set => Set(ref field, value);
    } = new(0xffffa63c);

    protected override void Draw(SKCanvas c, Vector2 size) => CofferArt.Draw(c, Kind, size.X / 2, size.Y * Floor, breadth, Open, Light);
}
