/*
 * Runs a cover over the screen as one timeline from 0 (parted) to 1 (covered). Show and Close only
 * set the state and keep the callback; OnUpdate advances the timer, has Step pose the clouds, sky
 * and logo, and calls back at the end. Closing plays the same poses backwards. At most one of the
 * two transitions runs at a time, and isOpen changes only when one ends, so it stays true while
 * the clouds part.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Clouds that gather until they cover the screen, and part again: behind them the scene may change.</summary>
public sealed partial class CloudsTransition : Component
{
    public static CloudsTransition? instance;

    public float duration = 1;
    public SKColor fullWhite = SKColors.White,
        transparency = SKColors.White.WithAlpha(0);
    public Func<Cloud> cloudPrefab = () => new Cloud();
    public Curve curve = Curve.EaseInOut;
    public Widget blocker = null!,
        blockerImg = null!,
        vh_Logo = null!;
    /// <summary>
    /// Shares its indexes with clouds, which OnCreate makes from it; Step pairs the two by
    /// position.
    /// </summary>
    public CloudTransitionInfo[] cloudsInfo = [];
    public Cloud[] clouds = [];
    public bool isOpen,
        open,
        close;
    bool showLogo,
        isInShowingTransition,
        isInClosingTransition;
    float timer;
    Action? onTransitionFinished;

    bool Runs => isInShowingTransition || isInClosingTransition;

    protected override void OnCreate()
    {
        // Within one scene the first living instance stays and a later one destroys its own node.
        // An instance of another scene is replaced.
        if (instance is { Alive: true } first && first != this && first.Node.Scene == Scene)
        {
            Node.Destroy();
            return;
        }
        instance = this;
        clouds = [.. cloudsInfo.Select(Make)];
        ActiveClouds(false);
        blocker.Active = vh_Logo.Active = false;
        blockerImg.Opacity = vh_Logo.Opacity = Share(transparency);
    }

    protected override void OnDestroy()
    {
        // A rejected duplicate must not clear the reference to the one in use.
        if (instance == this)
            instance = null;
    }

    Cloud Make(CloudTransitionInfo info)
    {
        var cloud = cloudPrefab();
        cloud.Mirrored = info.scale.X <= 0;
        cloud.Move = At(info.basePosition);
        cloud.Scale = Math.Abs(info.scale.X);
        // Takes the sign of the final scale, so that shrinking never passes through zero: a
        // mirrored cloud goes from -2 to -1.3, with 1.65 as its size halfway.
        info.bigScale = new(cloud.Mirrored ? -2 : 2, 2, 2);
        if (info.useColorAnim)
            cloud.Opacity = Share(transparency);
        blocker.Add(cloud);
        return cloud;
    }

    public void ActiveClouds(bool active)
    {
        foreach (var cloud in clouds)
            cloud.Active = active;
    }

    /// <summary>Covers the screen. At once over when it is covered already, or about to change.</summary>
    public void Show(Action? onTransitionFinished = null, bool showLogo = false)
    {
        if (Runs || isOpen)
        {
            onTransitionFinished?.Invoke();
            return;
        }
        (timer, this.showLogo, this.onTransitionFinished, isInShowingTransition) = (0, showLogo, onTransitionFinished, true);
        ActiveClouds(true);
        blocker.Active = true;
        vh_Logo.Active = showLogo;
        Step(0);
    }

    public void Close(Action? onTransitionFinished = null)
    {
        // While a transition runs this only calls back: a Close during Show does not queue, and
        // the screen ends up covered.
        if (Runs || !isOpen)
        {
            onTransitionFinished?.Invoke();
            return;
        }
        (timer, this.onTransitionFinished, isInClosingTransition) = (0, onTransitionFinished, true);
    }

    protected override void OnUpdate()
    {
        Switches();
        if (!Runs)
            return;
        timer += Scene.Clock.Delta;
        float passed = Math.Min(timer / duration, 1);
        Step(isInShowingTransition ? passed : 1 - passed);
        if (timer < duration)
            return;
        // State is settled before the callback, so that a Close called from it finds the screen
        // open and nothing running.
        isOpen = isInShowingTransition;
        isInShowingTransition = isInClosingTransition = false;
        if (!isOpen)
        {
            ActiveClouds(false);
            vh_Logo.Active = false;
        }
        // Taken out and cleared first, because the callback may start the next transition and
        // store its own.
        var finished = onTransitionFinished;
        onTransitionFinished = null;
        finished?.Invoke();
        if (!isOpen && !Runs) // the callback may have covered the screen again
            blocker.Active = false;
    }

    /// <summary>For trying it out while the game runs.</summary>
    void Switches()
    {
        if (Runs)
            return;
        // With both switches set, open goes first and close waits until that transition is over.
        if (open)
        {
            open = false;
            Show();
        }
        else if (close)
        {
            close = false;
            Close();
        }
    }

    void Step(float p)
    {
        for (int i = 0; i < clouds.Length; i++)
        {
            var (info, cloud) = (cloudsInfo[i], clouds[i]);
            // Used unclamped for the position, so a curve may overshoot the goal; only the scale
            // is held between its two ends.
            float way = info.curves[p];
            cloud.Move = At(info.basePosition + (info.finalPosition - info.basePosition) * way);
            cloud.Scale = Math.Abs(Vector3.Lerp(info.bigScale, info.scale, Math.Clamp(way, 0, 1)).X);
            if (info.useColorAnim)
                cloud.Opacity = Cover(info.colorCurves[p]);
        }
        blockerImg.Opacity = Cover(curve[p]);
        if (showLogo)
            vh_Logo.Opacity = Cover(curve[p]);
    }

    static Vector2 At(Vector3 position) => new(position.X, position.Y);

    static float Share(SKColor colour) => colour.Alpha / 255f;

    float Cover(float value) => Share(transparency) + (Share(fullWhite) - Share(transparency)) * Math.Clamp(value, 0, 1);
}
