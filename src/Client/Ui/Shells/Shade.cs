namespace Vardholm.Client;

/// <summary>Darkens the map behind a window that opens by itself. A click beside it closes it.</summary>
public sealed class Shade : Component
{
    readonly Button beside = new();
    readonly Panel dark;

    Shade() =>
        dark = new()
        {
            Look = Looks.Dim,
            Active = false,
            Children = [beside],
        };

    public static Stack Behind(Widget window)
    {
        var shade = new Shade();
        window.Add(shade);
        return new() { Children = [shade.dark, window] };
    }

    protected override void OnEnable()
    {
        beside.Clicked = ((Window)Node).Leave;
        dark.Dims();
    }

    protected override void OnDisable() => dark.Active = false;
}
