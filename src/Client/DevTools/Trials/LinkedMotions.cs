/*
 * Runs a chain of three tweens on one label. OnCreate builds them from last to first, because each
 * Link needs the tween that follows it. Only the first goes to VHTweenManager, and OnDestroy hands
 * that same one back. The callbacks turn the progress t into the label's scale, offset and colour.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A word that comes, crosses the screen while it turns red, and goes: three motions, each started by the last.</summary>
public sealed class LinkedMotions : Component
{
    const float way = 600;
    static readonly Curve spawnCurve = new(new(0, 0, 0, 4), new(.7f, 1.2f), new(1, 1)),
        moveCurve = Curve.EaseInOut;
    static readonly TextStyle look = Theme.OnMap.At(90);
    readonly Label sprite = new()
    {
        Text = "Vardholm",
        Style = look,
        Anchor = new(.3f, .5f),
        Scale = 0,
    };
    VHTween? first;

    public Widget Layout() => new Stack { Components = [this], Children = [sprite] };

    protected override void OnCreate()
    {
        var shrink = new VHTween(0, Curve.EaseInOut, 0, .4f, null, t => sprite.Scale = 1 - t, null);
        var move = new VHTween(0, moveCurve, .5f, 3, null, Cross, null).Link(shrink);
        first = VHTweenManager.AddTween(spawnCurve, 2, .4f, null, t => sprite.Scale = t, null).Link(move);
    }

    protected override void OnDestroy() => VHTweenManager.DestroyTween(first);

    /// <summary>
    /// At t = .5 the word stands 300 to the right of its place.
    /// </summary>
    void Cross(float t)
    {
        sprite.Move = new(way * t, 0);
        sprite.Style = look.In(VHTweenColor.Between(SKColors.White, SKColors.Red, t));
    }
}
