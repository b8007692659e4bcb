/*
 * Checks decorative effects: the light behind bundles, the glow of rewards, the help frame, a
 * border switched by events and the loading ring. Each test puts its component into a canvas,
 * drives it by a direct call, an event or plain time, and reads the colour, size or visibility of
 * the nodes. The scene is stepped by hand, so values that depend on time come out exact.
 */
using SkiaSharp;
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class DecorationTests : IDisposable
{
    readonly TestScene test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void The_light_of_a_bundle_takes_the_colour_of_its_step_and_ignores_steps_that_are_none()
    {
        var (ground, spots) = (new RayLight(), new RayLight());
        var pack = new ShaderBGBundlePack
        {
            image = ground,
            spotlights = spots,
            colScriptable = new() { colPackArray = [SKColors.Red, SKColors.Blue] },
        };
        test.scene.Add(new Canvas { Components = [pack], Children = [ground, spots] });
        // Step 3 takes the first colour and leaves the spotlights off; step 6 takes the second and
        // turns them on.
        pack.ChangeCol(3);
        Assert.Equal((SKColors.Red, false), (ground.Tint, spots.Active));
        pack.ChangeCol(6);
        Assert.Equal((SKColors.Blue, true, .5f), (spots.Tint, spots.Active, (float)spots.Material.Values["_RotationMul"]));
        // Neither 16 nor 0 has a colour, so the blue of step 6 has to stay.
        pack.ChangeCol(16);
        pack.ChangeCol(0);
        Assert.Equal(SKColors.Blue, ground.Tint);
    }

    [Fact]
    public void The_rarer_a_thing_the_larger_its_glow_and_common_ones_have_none()
    {
        using var game = TestScene.WithHub();
        var tiles = new AutoRewardGenerator(glows: true);
        game.scene.Add(new Canvas { Children = [tiles] });
        tiles.Setup(new() { chest = 1 });
        tiles.Setup(new() { gold = 5, bigChest = 1 });
        // Setup replaces the earlier tiles, so two lights are left and not three. Sorted by alpha,
        // the clear one of the gold comes first and that of the big chest second.
        var lights = tiles.Below().OfType<RayLight>().OrderBy(light => light.Tint.Alpha).ToArray();
        Assert.Equal([0, 255], lights.Select(light => light.Tint.Alpha));
        tiles.Setup(new() { chest = 1 });
        // The light of the plain chest must be visible in size yet narrower than that of the big
        // chest.
        Assert.InRange(Assert.Single(tiles.Below().OfType<RayLight>()).Width, 1, lights[1].Width - 1);
    }

    [Fact]
    public void The_help_frame_breathes_and_returns_to_its_size()
    {
        var frame = new Panel
        {
            Width = 200,
            Height = 100,
            Components = [new HelpFocusScript()],
        };
        test.scene.Add(new Canvas { Children = [frame] });
        // The frame needs a step in the scene before the event, so that its component is already
        // listening.
        test.scene.Step(.1);
        UIEventManager.TriggerEvent(Events.ActivateHelpFocus);
        test.scene.Step(.5);
        // The width may grow from 200 to 215 at most, and one step after the end event the scale
        // is exactly 1 again.
        Assert.InRange(200 * frame.Scale, 200.1f, 215);
        UIEventManager.TriggerEvent(Events.DesactivateHelpFocus);
        test.scene.Step(.1);
        Assert.Equal(1, frame.Scale);
    }

    [Fact]
    public void A_border_is_hidden_until_its_event()
    {
        var border = new Panel();
        test.scene.Add(
            new Canvas
            {
                Components =
                [
                    new Bordure
                    {
                        borderList = [border],
                        activateEvent = "On",
                        deactivateEvent = "Off",
                    },
                ],
                Children = [border],
            }
        );
        // The component hides the border in its first step; after that the events act at once,
        // without a further step.
        test.scene.Step(.1);
        Assert.False(border.Active);
        UIEventManager.TriggerEvent("On");
        Assert.True(border.Active);
        UIEventManager.TriggerEvent("Off");
        Assert.False(border.Active);
    }

    [Fact]
    public void A_loading_ring_fills_and_empties()
    {
        var ring = new Picture { Components = [new RadialLoadingEffect()] };
        test.scene.Add(new Canvas { Children = [ring] });
        var seen = new List<float>();
        // The ring fills in one second and empties in the next. At 1.2 seconds it stands at 1, and
        // the surplus .2 is dropped, so the next steps give .6 and .2.
        for (int i = 0; i < 5; i++)
        {
            test.scene.Step(.4);
            seen.Add(MathF.Round(ring.Fill, 1));
        }
        Assert.Equal([.4f, .8f, 1, .6f, .2f], seen);
    }
}
