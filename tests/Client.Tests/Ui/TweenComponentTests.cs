/*
 * Checks the components that animate a widget: fading, scaling, moving, blinking and the combined
 * opening and closing of a panel. The constructor puts a VHTweenManager into the scene before a
 * test creates a tween. Show then hangs the component on one shared panel and adds that to the
 * scene. Tests start the animation by an event or a direct call, step the clock by hand and
 * compare the panel's values with those of a linear curve where one is set.
 */
using System.Numerics;
using SkiaSharp;
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class TweenComponentTests : IDisposable
{
    readonly TestScene test = new();
    /// <summary>
    /// Starts hidden, so components have to hear their opening event on an inactive panel.
    /// </summary>
    readonly Panel panel = new() { Active = false };

    public TweenComponentTests() => test.scene.Add(new Node { Name = "VHTweenManager", Components = [new VHTweenManager()] });

    public void Dispose() => test.Dispose();

    T Show<T>(T component)
        where T : Component
    {
        panel.Add(component);
        test.scene.Add(panel);
        return component;
    }

    [Fact]
    public void A_hidden_panel_fades_in_on_its_event_and_hides_itself_on_the_next()
    {
        var fade = Show(
            new VHTweenCanvasGroupAlpha
            {
                eventName = "Open",
                duration = .25f,
                curve = Curve.Linear,
                activateAtStart = true,
            }
        );
        // The event's argument plays no part in the fade.
        UIEventManager.TriggerEvent("Open", "whatever");
        Assert.True(panel.Active);
        Assert.Equal(0, panel.Opacity);
        test.scene.Step(.1);
        // .1 of .25 seconds is 40 percent of the way from 0 to 1.
        Assert.Equal(.4f, panel.Opacity, 3);
        test.scene.Step(.2);
        Assert.Equal(1, panel.Opacity);

        (fade.startAlpha, fade.finalAlpha, fade.desactivateAtFinished) = (1, .2f, true);
        // The same component serves for the way back, since CreateTween uses the values its fields
        // have now. The fade ends at .2 and then hides the panel.
        fade.CreateTween();
        test.scene.Step(.3);
        Assert.Equal((.2f, false), (panel.Opacity, panel.Active));
    }

    [Fact]
    public void A_scaler_grows_to_its_size_and_snaps_to_the_final_one()
    {
        int ends = 0;
        Show(
                new VHTweenScaler
                {
                    duration = .2f,
                    curve = Curve.Linear,
                    baseScale = new(2),
                    finalScale = new(.5f),
                    endCurveCallback = () => ends++,
                }
            )
            .CreateTween();
        Assert.Equal(0, panel.Scale);
        test.scene.Step(.1);
        // Halfway through .2 seconds the scale is half of baseScale, 2 * .5 = 1. Only at the end
        // does it jump to finalScale, and the end callback runs once.
        Assert.Equal(1, panel.Scale, 3);
        test.scene.Step(.2);
        Assert.Equal((.5f, 1), (panel.Scale, ends));
    }

    [Fact]
    public void A_panel_closed_while_it_opens_ends_closed()
    {
        Show(
            new VHPanelAnimation
            {
                openEvent = "Open",
                closeEvent = "Close",
                OpenAlphaTween = new() { duration = .3f, activateAtStart = true },
                OpenPostitionTween = new() { duration = .3f, basePosition = new(0, 50, 0) },
                CloseAlphaTween = new()
                {
                    duration = .2f,
                    startAlpha = 1,
                    finalAlpha = 0,
                    desactivateAtFinished = true,
                },
            }
        );
        UIEventManager.TriggerEvent("Open");
        Assert.Equal(new Vector2(0, 50), panel.Move);
        test.scene.Step(.1);
        // The opening has .2 seconds left at this point. Closing starts from its own startAlpha of
        // 1, not from the opacity reached so far.
        UIEventManager.TriggerEvent("Close");
        Assert.Equal(1, panel.Opacity);
        test.scene.Step(.25);
        // By now .6 seconds have passed, well beyond the .3 of the opening. Had its tween survived
        // the close event, it could have made the panel visible again.
        test.scene.Step(.25);
        Assert.Equal((0f, false), (panel.Opacity, panel.Active));
    }

    [Fact]
    public void A_blink_runs_once_at_a_time_and_returns_to_the_usual_colour()
    {
        var picture = new Picture();
        var blink = Show(new VHTweenColorBlink { blinkColor = SKColors.Red, imageToColorise = picture });
        blink.LaunchAnim();
        test.scene.Step(.2);
        Assert.Equal(SKColors.Red, picture.Tint);
        // A second launch during the blink must not start another one, so the tint is back to
        // white and isRunning is false at .7 seconds.
        blink.LaunchAnim();
        test.scene.Step(.25);
        test.scene.Step(.25);
        Assert.Equal((SKColors.White, false), (picture.Tint, blink.isRunning));
    }

    [Fact]
    public void The_tween_of_a_destroyed_widget_does_nothing()
    {
        var move = Show(
            new VHTweenTranslate
            {
                eventName = "Go",
                basePosition = new(10, 0, 0),
                duration = .2f,
            }
        );
        // Puts the panel at basePosition at once. After Destroy, neither the running tween nor the
        // event may move it from there.
        move.CreateTween();
        panel.Destroy();
        UIEventManager.TriggerEvent("Go");
        test.scene.Step(.3);
        Assert.Equal(new Vector2(10, 0), panel.Move);
    }
}
