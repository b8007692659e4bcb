using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

public class Button : Stack
{
    public Painter? Look
    {
        get;
        set => Set(ref field, value);
    }
    public bool Interactable
    {
        get;
        set => Set(ref field, value);
    } = true;
    public Action? Clicked { get; set; }

    protected override bool Solid => true;

    protected override void Draw(SKCanvas c, Vector2 size) => Look?.Invoke(c, size, Interactable ? State.Normal : State.Disabled);
}
