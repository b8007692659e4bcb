/*
 * Stands in for screen and hand in tests of widgets: the constructor puts them on a canvas in a
 * scene, and the other methods set the input and then let frames pass, so that the scene reacts
 * before they return.
 */
using System.Numerics;

namespace Vardholm.Engine.Tests;

/// <summary>A canvas on a screen of 1920 x 1080, with a hand that touches it.</summary>
sealed class TestCanvas
{
    public PictureRenderer Renderer { get; } = new(1920, 1080);
    public Scene Scene { get; }
    public Canvas Canvas { get; } = new();
    public Input Input => Scene.Input;

    public TestCanvas(params Widget[] widgets)
    {
        Scene = new(new Clock()) { Renderer = Renderer };
        foreach (var widget in widgets)
            Canvas.Add(widget);
        Scene.Add(Canvas);
        // The first frame lays the widgets out, so tests can ask for their boxes and centres at
        // once.
        Step();
    }

    public void Step(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
            Scene.Step(1 / 60.0);
    }

    public void Press(Vector2 at)
    {
        (Input.Pointer, Input.Pressed) = (at, true);
        Step();
    }

    /// <summary>
    /// Starts where the pointer is, so Press comes first. A way of 200 in 5 frames goes in steps of
    /// 40.
    /// </summary>
    public void Drag(Vector2 to, int frames = 5)
    {
        var from = Input.Pointer;
        for (int i = 1; i <= frames; i++)
        {
            Input.Pointer = Vector2.Lerp(from, to, (float)i / frames);
            Step();
        }
    }

    public void Release()
    {
        Input.Released = true;
        Step();
    }

    public void Click(Vector2 at)
    {
        Press(at);
        Release();
    }

    public void Type(string text)
    {
        Input.Typed = text;
        Step();
    }

    /// <summary>
    /// Each key gets a frame of its own, so they arrive in the given order.
    /// </summary>
    public void Type(params Key[] keys)
    {
        foreach (var key in keys)
        {
            Input.Keys.Add(key);
            Step();
        }
    }
}
