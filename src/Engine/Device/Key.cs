namespace Vardholm.Engine;

/// <summary>Editing and shortcut keys, as they go down or repeat.</summary>
public enum Key
{
    Enter,
    Space,
    Tab,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    SelectAll,
    Copy,
    Cut,
    Paste,
    Undo,
    Redo,
    Save,
    Load,
    New,
    FullScreen,
}
