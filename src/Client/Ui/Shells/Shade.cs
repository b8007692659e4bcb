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

    /// <summary>A window over the screen that it belongs to, with the components that lead it; hidden at first.</summary>
    public static Stack Over(Window window, params Component[] components) =>
        new()
        {
            Active = false,
            Components = components,
            Children = [With(() => window.Close?.Invoke()), window],
        };

    public static Panel With(Action beside) => new() { Look = Looks.Dim, Children = [new Button { Clicked = beside }] };

    protected override void OnEnable()
    {
        beside.Clicked = ((Window)Node).Leave;
        dark.Dims();
    }

    protected override void OnDisable() => dark.Active = false;
}
