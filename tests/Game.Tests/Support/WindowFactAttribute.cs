using Vardholm.Desktop;

namespace Vardholm.Game;

/// <summary>A test that opens a window. ./test always has a screen for it.</summary>
public sealed class WindowFactAttribute : FactAttribute
{
    internal const string NoDisplay = "There is no display";

    public WindowFactAttribute() => Skip = Display.Exists ? null : NoDisplay;
}

/// <inheritdoc cref="WindowFactAttribute"/>
public sealed class WindowTheoryAttribute : TheoryAttribute
{
    public WindowTheoryAttribute() => Skip = Display.Exists ? null : WindowFactAttribute.NoDisplay;
}
