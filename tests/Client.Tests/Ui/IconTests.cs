/*
 * Draws the icons at two sizes onto a cleared surface and checks that something was painted.
 */
using SkiaSharp;

namespace Vardholm.Client.Tests;

public class IconTests
{
    [Fact]
    public void Every_icon_can_be_drawn_small_and_large()
    {
        Icons.Restore(); // another test may have delivered empty ones
        using var surface = SKSurface.Create(new SKImageInfo(200, 200));
        foreach (var name in Icons.Names)
        foreach (float size in (float[])[32, 160])
        {
            surface.Canvas.Clear();
            Icons.Draw(surface.Canvas, name, 100, 100, size);
            using var pixels = surface.PeekPixels();
            // Clear leaves transparent pixels, whose bytes are all zero, so one other byte proves
            // that the icon left a mark.
            Assert.True(pixels.GetPixelSpan().ContainsAnyExcept((byte)0), name);
        }
    }
}
