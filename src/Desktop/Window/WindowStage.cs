using Raylib_cs;
using SkiaSharp;
using static Raylib_cs.Raylib;

namespace Vardholm.Desktop;

/// <summary>The window of the game.</summary>
sealed class WindowStage : IStage
{
    readonly WindowInput input;
    readonly Renderer renderer;
    readonly System.Diagnostics.Stopwatch sinceDrawn = new();
    bool focused;

    public WindowStage(int width, int height, bool hidden = false)
    {
        KeepMemory.On();
        SetTraceLogLevel(TraceLogLevel.Error);
        SetConfigFlags(ConfigFlags.ResizableWindow | (hidden ? ConfigFlags.HiddenWindow : 0));
        InitWindow(width, height, "Vardholm");
        if (!IsWindowReady())
            throw new NoWindowException("The window could not be opened: this machine offers no OpenGL 3.3.");
        SetWindowMinSize(640, 360);
        SetExitKey(KeyboardKey.Null);
        renderer = new();
        input = new();
    }

    public IRenderer Renderer => renderer;
    public bool Closed => WindowShouldClose();
    public bool Minimised => IsWindowMinimized();

    /// <summary>Another window may have lain over this one, and nobody tells when it has gone.</summary>
    public bool Worn => IsWindowResized() || IsWindowFocused() != focused || sinceDrawn.Elapsed.TotalSeconds > 1;
    public int Painted => renderer.Painted;

    public void Read(Input input)
    {
        PollInputEvents();
        this.input.Read(input);
    }

    public void Draw(Scene scene)
    {
        focused = IsWindowFocused();
        sinceDrawn.Restart();
        renderer.Begin();
        scene.Draw();
        renderer.End();
    }

    /// <summary>Panels are painted a few at a time: the picture is finished when none asks for another one.</summary>
    public SKImage Shot(Scene scene)
    {
        for (int left = 100; ; left--)
        {
            renderer.Begin();
            scene.Draw();
            var picture = renderer.Finish();
            if (!scene.Stale || left == 0)
                return picture;
            picture.Dispose();
        }
    }

    public void Dispose()
    {
        input.Dispose();
        CloseWindow();
    }
}

/// <summary>The message is for the player.</summary>
sealed class NoWindowException(string message) : Exception(message);
