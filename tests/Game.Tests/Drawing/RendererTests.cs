/*
 * Draws small scenes with the real renderer and compares single pixels of the shot with the
 * colours asked for. A Painter node hands the test's drawing code to the renderer, Draw steps the
 * scene and takes the picture, and At finds the pixel for a point in the world. The tests share
 * one camera and one square, whose colours are plain so that pixels can be compared exactly.
 */
using System.Numerics;
using SkiaSharp;
using Vardholm.Desktop;

namespace Vardholm.Game;

/// <summary>The renderer on a real window: what is asked for must stand in the pixels.</summary>
public sealed class RendererTests : IDisposable
{
    /// <summary>
    /// From a distance of 10 the angle of 60 degrees shows 10 · tan 30°, about 5.77 units, above
    /// and below the middle. In a window 360 high one unit is therefore about 31 pixels at z = 0.
    /// </summary>
    static readonly Camera ahead = new(new(0, 0, -10), Vector3.UnitZ, MathF.PI / 3);
    static readonly Rgba white = SKColors.White;
    /// <summary>
    /// The order of the corners turns the front towards the camera at negative z. The first three
    /// indices make the upper left triangle, the last three the lower right one.
    /// </summary>
    readonly Mesh square = Mesh.Of<LitVertex>(
        [new(new(-1, -1, 0), white), new(new(-1, 1, 0), white), new(new(1, 1, 0), white), new(new(1, -1, 0), white)],
        [0, 1, 2, 0, 2, 3]
    );
    static readonly Vector2 window = new(640, 360);
    readonly WindowStage stage = new(640, 360);
    readonly Scene scene;

    public RendererTests() => scene = new(new Clock()) { Renderer = stage.Renderer };

    public void Dispose()
    {
        // The scene goes first because it still holds the stage's renderer.
        scene.Quit();
        stage.Dispose();
    }

    /// <summary>
    /// The node stays in the scene, so the same drawing code serves later shots of it too.
    /// </summary>
    SKBitmap Draw(Action<IRenderer> draw)
    {
        scene.Add(new Node { Components = [new Painter(draw)] });
        scene.Step(0);
        return SKBitmap.FromImage(stage.Shot(scene));
    }

    sealed class Painter(Action<IRenderer> draw) : Component
    {
        protected override void OnDraw() => draw(Scene.Renderer);
    }

    static Material Flat(SKColor color) => new("flat") { Values = { ["_MainColor"] = color }, Blended = true };

    /// <summary>
    /// Reckons with the fixed camera, even in a test that draws with a moved one, and expects a
    /// point inside the window.
    /// </summary>
    static SKColor At(SKBitmap picture, Vector3 point)
    {
        var pixel = ahead.ToScreen(point, window);
        return picture.GetPixel((int)pixel.X, (int)pixel.Y);
    }

    [WindowTheory]
    [InlineData(false)]
    [InlineData(true)]
    public void Meshes_stand_where_the_camera_says(bool soft)
    {
        var picture = Draw(r =>
        {
            r.SoftEdges = soft;
            r.Camera = ahead;
            // One call draws the square once for each matrix.
            r.Draw(square, Flat(SKColors.Red), [Matrix4x4.CreateTranslation(3, 0, 0), Matrix4x4.CreateTranslation(-3, 2, 0)]);
            r.Draw(square, Flat(SKColors.Blue), [Matrix4x4.CreateTranslation(0, -2, 0)]);
            r.Draw(square, Flat(SKColors.Lime), 0, 3);
        });

        Assert.Equal(SKColors.Red, At(picture, new(3, 0, 0)));
        Assert.Equal(SKColors.Red, At(picture, new(-3, 2, 0)));
        Assert.Equal(SKColors.Blue, At(picture, new(0, -2, 0)));
        Assert.Equal(SKColors.Lime, At(picture, new(-.5f, .5f, 0))); // the first of the two triangles only
        Assert.NotEqual(SKColors.Lime, At(picture, new(.5f, -.5f, 0)));
    }

    /// <summary>
    /// Red lies at distance 10. Blue is drawn later but lies at 15, so only the depth can keep it
    /// hidden. Lime is nearest at 8 but turned by half a circle, so it would cover red if backs
    /// were drawn.
    /// </summary>
    [WindowFact]
    public void Near_things_hide_far_ones_and_backs_are_not_seen()
    {
        var picture = Draw(r =>
        {
            r.Camera = ahead;
            r.Draw(square, Flat(SKColors.Red), [Matrix4x4.Identity]);
            r.Draw(square, Flat(SKColors.Blue), [Matrix4x4.CreateTranslation(0, 0, 5)]);
            r.Draw(square, Flat(SKColors.Lime), [Matrix4x4.CreateRotationY(MathF.PI) * Matrix4x4.CreateTranslation(0, 0, -2)]);
        });

        Assert.Equal(SKColors.Red, At(picture, Vector3.Zero));
    }

    [WindowFact]
    public void A_still_world_keeps_its_picture_until_the_camera_moves()
    {
        var color = SKColors.Red;
        var eye = ahead;
        Draw(r =>
        {
            r.Still = true;
            r.Camera = eye;
            r.Draw(square, Flat(color), [Matrix4x4.Identity]);
        });
        // The drawing code reads color and eye anew whenever it runs. With the camera unmoved the
        // new blue must not show, as the still picture is kept.
        color = SKColors.Blue;
        Assert.Equal(SKColors.Red, At(SKBitmap.FromImage(stage.Shot(scene)), Vector3.Zero));

        // A step of .1 is enough to renew the picture. It shifts the square by about 3 pixels, so
        // the middle still lies on it.
        eye = ahead with { Place = new(.1f, 0, -10) };
        Assert.Equal(SKColors.Blue, At(SKBitmap.FromImage(stage.Shot(scene)), Vector3.Zero));
    }

    [WindowFact]
    public void A_picture_drawn_aside_has_clear_ground_and_leaves_the_world_alone()
    {
        SKImage? aside = null;
        var picture = Draw(r =>
        {
            r.Camera = ahead;
            r.Draw(square, Flat(SKColors.Red), [Matrix4x4.Identity]);
            // Called between two draws of the world, to show that both the red square before it
            // and the blue one after it still reach the window.
            aside = r.Picture(64, 64, ahead, () => r.Draw(square, Flat(SKColors.Lime), [Matrix4x4.CreateTranslation(0, 2, 0)]));
            r.Draw(square, Flat(SKColors.Blue), [Matrix4x4.CreateTranslation(3, 0, 0)]);
        });

        var small = SKBitmap.FromImage(aside);
        // In a picture 64 high, the square from y = 1 to 3 covers about rows 15 to 26, so row 20
        // is inside. Row 44 is the same place mirrored below the middle, where nothing was drawn.
        Assert.Equal(SKColors.Lime, small.GetPixel(32, 20));
        Assert.Equal(0, small.GetPixel(32, 44).Alpha);
        Assert.Equal(SKColors.Red, At(picture, Vector3.Zero));
        Assert.Equal(SKColors.Blue, At(picture, new(3, 0, 0)));
    }

    [WindowFact]
    public void Panels_lie_over_the_world_small_or_large()
    {
        scene.Add(
            new Node
            {
                Components =
                [
                    new Painter(r =>
                    {
                        r.Camera = ahead;
                        r.Draw(square, Flat(SKColors.Red), [Matrix4x4.Identity]);
                    }),
                ],
            }
        );
        scene.Add(
            new Canvas
            {
                Children =
                [
                    new Panel
                    {
                        // Panel sizes are not window pixels: 1000 units must end left of pixel 340
                        // for the last check to see the world.
                        Width = 1000,
                        Height = 900,
                        Anchor = Anchor.TopLeft,
                        Look = (c, s, _) => c.DrawRect(0, 0, s.X, s.Y, new() { Color = SKColors.Yellow }),
                    },
                    new Panel
                    {
                        Width = 90,
                        Height = 60,
                        Anchor = Anchor.TopRight,
                        Look = (c, s, _) => c.DrawRect(0, 0, s.X, s.Y, new() { Color = SKColors.Lime }),
                    },
                ],
            }
        );
        scene.Step(0);
        var picture = SKBitmap.FromImage(stage.Shot(scene));

        Assert.Equal(SKColors.Yellow, picture.GetPixel(100, 100));
        Assert.Equal(SKColors.Lime, picture.GetPixel(630, 10));
        // The red square reaches about 31 pixels from the middle at 320, to about 351, so this
        // pixel lies on it and just beyond the yellow panel.
        Assert.Equal(SKColors.Red, picture.GetPixel(340, 180));
    }
}
