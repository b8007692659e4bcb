/*
 * Turns the window library's polled state and queues into one frame of scene input. The left
 * button is merged from the library's state and the click counter, and keys pass through two
 * tables into editing keys and commands. Fields carry the button, the modifiers and the clicks
 * already told from one frame to the next, so Read belongs exactly once in each frame.
 */
using System.Text;
using Raylib_cs;
using static Raylib_cs.Raylib;

namespace Vardholm.Desktop;

/// <summary>Pointer, wheel and keys of the window, brought into the scene's input once a frame.</summary>
sealed class WindowInput : IDisposable
{
    static readonly (KeyboardKey From, Key To)[] editing =
    [
        (KeyboardKey.Enter, Key.Enter),
        (KeyboardKey.KpEnter, Key.Enter),
        (KeyboardKey.Tab, Key.Tab),
        (KeyboardKey.Space, Key.Space),
        (KeyboardKey.Backspace, Key.Backspace),
        (KeyboardKey.Delete, Key.Delete),
        (KeyboardKey.Left, Key.Left),
        (KeyboardKey.Right, Key.Right),
        (KeyboardKey.Up, Key.Up),
        (KeyboardKey.Down, Key.Down),
        (KeyboardKey.Home, Key.Home),
        (KeyboardKey.End, Key.End),
    ];

    static readonly Dictionary<KeyboardKey, Key> commands = new()
    {
        [KeyboardKey.A] = Key.SelectAll,
        [KeyboardKey.C] = Key.Copy,
        [KeyboardKey.X] = Key.Cut,
        [KeyboardKey.V] = Key.Paste,
        [KeyboardKey.Z] = Key.Undo,
        [KeyboardKey.Y] = Key.Redo,
        [KeyboardKey.S] = Key.Save,
        [KeyboardKey.L] = Key.Load,
        [KeyboardKey.N] = Key.New,
    };
    readonly ClickWatch watch = new();
    readonly StringBuilder typed = new();
    /// <summary>
    /// Presses already told to the scene, or passed over because the pointer was elsewhere;
    /// compared with the watch's total.
    /// </summary>
    int presses;
    bool down,
        whole,
        controlBefore,
        altBefore;

    public void Read(Input input)
    {
        input.Pointer = GetMousePosition();
        input.Wheel = GetMouseWheelMove();
        input.RightDown = IsMouseButtonDown(MouseButton.Right);
        ReadButton(input);
        ReadKeys(input);
    }

    /// <summary>A whole click may fall between two frames. It is told as a press now and a release in the next frame.</summary>
    void ReadButton(Input input)
    {
        watch.Read();
        bool held = IsMouseButtonDown(MouseButton.Left),
            before = down;
        // A press still held is left to the library, which will report it itself.
        bool missed = watch.Presses > presses && !watch.IsHeld && IsCursorOnScreen();
        // A made-up press ends in the next frame even if the button is down again; that new press
        // is then told one frame later. Two clicks within one frame come out as press, release,
        // press, release over four frames.
        down = before ? held && !whole : held || missed;
        input.Down = down;
        input.Pressed = down && !before;
        input.Released = before && !down;
        whole = input.Pressed && !held;
        // Off the window the count catches up with the watch, so clicks made elsewhere are not
        // told when the pointer returns.
        presses = IsCursorOnScreen() ? presses + (input.Pressed ? 1 : 0) : watch.Presses;
    }

    void ReadKeys(Input input)
    {
        input.Shift = Held(KeyboardKey.LeftShift, KeyboardKey.RightShift);
        // Pressed keys are queued by the library, so that none is missed; held ones repeat.
        // A quick hand lets go of it before the frame looks: held a frame ago or pressed since counts too.
        bool held = Held(KeyboardKey.LeftControl, KeyboardKey.RightControl, KeyboardKey.LeftSuper),
            heldAlt = Held(KeyboardKey.LeftAlt, KeyboardKey.RightAlt),
            control = held || controlBefore,
            alt = heldAlt || altBefore;
        (controlBefore, altBefore) = (held, heldAlt);
        for (int key = GetKeyPressed(); key != 0; key = GetKeyPressed())
        {
            int before = input.Keys.Count;
            // A modifier found in the queue counts for the keys after it, even if it is already up
            // again.
            control |= (KeyboardKey)key is KeyboardKey.LeftControl or KeyboardKey.RightControl or KeyboardKey.LeftSuper;
            alt |= (KeyboardKey)key is KeyboardKey.LeftAlt or KeyboardKey.RightAlt;
            if ((KeyboardKey)key == KeyboardKey.F11 || alt && (KeyboardKey)key == KeyboardKey.Enter)
                input.Keys.Add(Key.FullScreen);
            else
                Press((KeyboardKey)key, control, input);
            // Counts the printing keys since the last key that was added and prints nothing: a,
            // Enter, b leaves 1, so only b was typed after Enter.
            if (!control && Prints((KeyboardKey)key))
                input.TypedLate++;
            else if (input.Keys.Count > before)
                input.TypedLate = 0;
        }
        // Only editing keys repeat; commands and Escape act once for each press.
        foreach (var (from, to) in editing)
            if (IsKeyPressedRepeat(from))
                input.Keys.Add(to);
        typed.Clear();
        // Invalid code points are dropped, because the Rune constructor would throw on them.
        for (int sign = GetCharPressed(); sign != 0; sign = GetCharPressed())
            if (Rune.IsValid(sign))
                typed.Append(new Rune(sign).ToString());
        input.Typed = typed.ToString();
    }

    static bool Held(params ReadOnlySpan<KeyboardKey> keys)
    {
        foreach (var key in keys)
            if (IsKeyDown(key))
                return true;
        return false;
    }

    /// <summary>
    /// The keypad's Enter lies inside the second range, so it has to be taken out.
    /// </summary>
    static bool Prints(KeyboardKey key) =>
        key is >= KeyboardKey.Space and <= KeyboardKey.Grave or >= KeyboardKey.Kp0 and <= KeyboardKey.KpEqual and not KeyboardKey.KpEnter;

    static void Press(KeyboardKey key, bool control, Input input)
    {
        input.Back |= key == KeyboardKey.Escape;
        // No return is needed after a command, as the two tables share no key.
        if (control && commands.TryGetValue(key, out var command))
            input.Keys.Add(command);
        foreach (var (from, to) in editing)
            if (from == key)
                input.Keys.Add(to);
    }

    public void Dispose() => watch.Dispose();
}
