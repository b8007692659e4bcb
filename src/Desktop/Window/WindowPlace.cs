using System.Numerics;
using Raylib_cs;
using Vardholm.Client;
using static Raylib_cs.Raylib;

namespace Vardholm.Desktop;

/// <summary>The window comes back as the player left it.</summary>
sealed class WindowPlace(Preferences kept)
{
    const string Width = "WindowWidth",
        Height = "WindowHeight",
        Shape = "WindowShape";

    /// <summary>Pixels above the picture by which the player moves the window.</summary>
    const int Title = 40;

    enum Shapes
    {
        Free,
        Maximised,
        FullScreen,
    }

    public void Restore()
    {
        int at = GetCurrentMonitor();
        var screen = new Vector2(GetMonitorWidth(at), GetMonitorHeight(at));
        var size = new Vector2(kept.Int(Width), kept.Int(Height));
        bool fits = size.X <= screen.X && size.Y + Title <= screen.Y; // it may come from a larger screen
        if (fits && size is { X: > 0, Y: > 0 })
            Resize(at, screen, size);
        else if (screen.Y > 1080)
            Resize(at, screen, new Vector2(Math.Min(screen.X, screen.Y * 16 / 9), screen.Y) * 2 / 3); // 1280x720 would be a stamp on a fine one
        var shape = (Shapes)kept.Int(Shape, (int)(screen.Y < 900 ? Shapes.Maximised : Shapes.Free));
        if (shape == Shapes.Maximised || shape == Shapes.Free && !fits)
            MaximizeWindow();
        else if (shape == Shapes.FullScreen)
            ToggleBorderlessWindowed();
    }

    static void Resize(int monitor, Vector2 screen, Vector2 size)
    {
        var corner = GetMonitorPosition(monitor) + Vector2.Max((screen - size) / 2, new(0, Title));
        SetWindowSize((int)size.X, (int)size.Y);
        SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    /// <summary>A window that fills the screen keeps the size that it had before.</summary>
    public void Keep()
    {
        var shape =
            IsWindowState(ConfigFlags.BorderlessWindowMode) ? Shapes.FullScreen
            : IsWindowMaximized() ? Shapes.Maximised
            : Shapes.Free;
        kept.Set(Shape, (int)shape);
        if (shape != Shapes.Free)
            return;
        kept.Set(Width, GetScreenWidth());
        kept.Set(Height, GetScreenHeight());
    }
}
