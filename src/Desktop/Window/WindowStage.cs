using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;
using Vardholm.Client;
using static Raylib_cs.Raylib;

namespace Vardholm.Desktop;

/// <summary>The window of the game.</summary>
sealed class WindowStage : IStage
{
    const double LongFrame = .020;

    /// <summary>The window library's numbers: no OpenGL, not this version, no fitting pixels.</summary>
    static readonly string[] noContext = ["GLFW: Error: 65542", "GLFW: Error: 65543", "GLFW: Error: 65545"];
    readonly WindowInput input;
    readonly Renderer renderer;
    readonly System.Diagnostics.Stopwatch sinceDrawn = new();
    double usual; // seconds that a frame with a moving world takes
    int worlds;
    bool focused;

    public unsafe WindowStage(int width, int height, bool hidden = false)
    {
        KeepMemory.On();
        SetTraceLogCallback(&Hear);
        // Without "always run" the library would stop the whole game while the window is minimised.
        SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | (hidden ? ConfigFlags.HiddenWindow : 0));
        InitWindow(width, height, "Vardholm");
        SetTraceLogCallback(null);
        SetTraceLogLevel(TraceLogLevel.Error);
        SetWindowMinSize(640, 360);
        SetExitKey(KeyboardKey.Null);
        ShowIcon();
        renderer = new();
        input = new();
    }

    /// <summary>The library would go on without a context, and crash: this is the last moment to tell the player.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static unsafe void Hear(int level, sbyte* format, sbyte* words)
    {
        var said = level >= (int)TraceLogLevel.Warning ? Logging.GetLogMessage((nint)format, (nint)words) : "";
        if (!noContext.Any(said.Contains))
            return;
        Terminal.Say($"The window could not be opened: this machine offers no OpenGL 3.3. A newer driver of the graphics card may help.\n({said})");
        Environment.Exit(Program.NoDisplay);
    }

    public IRenderer Renderer => renderer;
    public bool Closed => WindowShouldClose();
    public bool Minimised => IsWindowMinimized();

    /// <summary>Another window may have lain over this one, and nobody tells when it has gone.</summary>
    public bool Worn => IsWindowResized() || IsWindowFocused() != focused || sinceDrawn.Elapsed.TotalSeconds > 1;
    public int Painted => renderer.Painted;

    /// <summary>In the task bar.</summary>
    static unsafe void ShowIcon()
    {
        const int size = 64;
        using var picture = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using (var canvas = new SKCanvas(picture))
            Icons.Draw(canvas, "shield", size / 2, size / 2, size);
        SetWindowIcon(
            new()
            {
                Data = (void*)picture.GetPixels(),
                Width = size,
                Height = size,
                Mipmaps = 1,
                Format = PixelFormat.UncompressedR8G8B8A8,
            }
        );
    }

    public void Read(Input input)
    {
        PollInputEvents();
        this.input.Read(input);
    }

    public void ComeToFront()
    {
        if (Minimised)
            RestoreWindow();
        SetWindowFocused();
    }

    public void Hide() => SetWindowState(ConfigFlags.HiddenWindow);

    public void Draw(Scene scene)
    {
        focused = IsWindowFocused();
        sinceDrawn.Restart();
        renderer.Begin();
        scene.Draw();
        renderer.End();
        if (renderer.DrewWorld)
            Hurry(sinceDrawn.Elapsed.TotalSeconds);
    }

    /// <summary>On a slow machine a smooth movement is worth more than smooth edges. The first frames are slow everywhere.</summary>
    void Hurry(double took)
    {
        const int settled = 120;
        usual += (took - usual) / Math.Min(++worlds, settled);
        renderer.Hurried |= worlds > 4 * settled && usual > LongFrame;
    }

    /// <summary>Panels are painted a few at a time: the picture is finished when none asks for another one.</summary>
    public SKImage Shot(Scene scene)
    {
        bool hurried = renderer.Hurried;
        renderer.Hurried = false;
        SKImage? picture = null;
        for (int left = 100; picture == null || scene.Stale && left > 0; left--)
        {
            picture?.Dispose();
            renderer.Begin();
            scene.Draw();
            picture = renderer.Finish();
        }
        renderer.Hurried = hurried;
        return picture;
    }

    public void Dispose()
    {
        input.Dispose();
        CloseWindow();
    }
}
