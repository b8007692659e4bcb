/*
 * Paints the forge as a background and sets the given widgets over it in a row, in the order they
 * are passed.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The smithy, with what is worked on before the fire.</summary>
sealed class ForgeScene : Stack
{
    public ForgeScene(float height, params IEnumerable<Widget> actors)
    {
        (Grow, Height) = (1, height);
        Add(new Drawing((c, size) => Forge.Draw(c, SKRect.Create(size.X, size.Y))));
        Add(
            new Row
            {
                Gap = 36,
                Align = .5f,
                Children = [.. actors.Select(Middle)],
            }
        );
    }

    /// <summary>
    /// Each actor gets a stack of its own to be centred in; the anchor it came with is overwritten.
    /// </summary>
    static Stack Middle(Widget actor)
    {
        actor.Anchor = Anchor.Centre;
        return new() { Children = [actor] };
    }
}
