namespace Vardholm.Client;

/// <summary>One thing in the reveal of a reward.</summary>
public interface IRevealed
{
    Widget Layout();

    /// <summary>Shows at once what it would show in the end.</summary>
    void SkipAnimation();
}
