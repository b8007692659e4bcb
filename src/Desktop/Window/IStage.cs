using SkiaSharp;

namespace Vardholm.Desktop;

/// <summary>Where the game takes place: a window, or nowhere to be seen.</summary>
interface IStage : IDisposable
{
    IRenderer Renderer { get; }

    /// <summary>The player wants to leave.</summary>
    bool Closed { get; }

    /// <summary>Nobody can see it now.</summary>
    bool Minimised { get; }

    /// <summary>It must be drawn again though nothing has changed.</summary>
    bool Worn { get; }

    /// <summary>How many panels were painted since the start.</summary>
    int Painted { get; }

    void Read(Input input);

    /// <summary>The player asked for the game again.</summary>
    void ComeToFront();

    /// <summary>The game has ended for the player.</summary>
    void Hide();

    void Draw(Scene scene);

    /// <summary>A picture of what <see cref="Draw"/> shows.</summary>
    SKImage Shot(Scene scene);
}
