/*
 * Paints rays in the light of the gem's own colour first, then the gem over them, placed at 42% of
 * the height.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A gem before light in its own colour.</summary>
sealed class GemStage(GemData gem) : Widget
{
    protected override void Draw(SKCanvas c, System.Numerics.Vector2 size)
    {
        string stone = gem.gemSO?.image ?? "";
        Scenery.Rays(c, SKRect.Create(size.X, size.Y), Theme.Lacquer with { Light = GemArt.Colour(stone).Light });
        GemArt.Draw(c, size.X / 2, size.Y * .42f, size.Y * .63f, stone, gem.id % 100);
    }
}
