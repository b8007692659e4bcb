/*
 * Builds the widgets and the cloud paths that the other half of the class animates. Layout has to
 * fill these fields before OnCreate runs, since that reads cloudsInfo and hides the blocker and
 * the logo. The clouds themselves are added to the blocker there, after its sky; the logo is a
 * sibling and is switched separately.
 */
using SkiaSharp;

namespace Vardholm.Client;

partial class CloudsTransition
{
    static readonly Painter sky = (c, size, _) => Brush.Fill(c, SKRect.Create(size.X, size.Y), 0, new(0xfff2f8ff), new(0xffb9d3ee));

    /// <summary>Put it above all screens.</summary>
    public Widget Layout()
    {
        blockerImg = new Panel { Look = sky };
        vh_Logo = new Panel { Anchor = Anchor.Centre, Children = [new Icon("shield", 260)] };
        blocker = new Stack { Children = [blockerImg] };
        cloudsInfo =
        [
            From(-1600, -300, -560, -300, 1.2f),
            From(1600, -380, 520, -340, -1.3f),
            From(-1700, 260, -620, 220, -1.3f),
            From(1700, 200, 600, 160, 1.2f),
            From(-300, 1100, -180, 420, 1.1f),
            From(420, -1100, 60, -60, 1.4f),
        ];
        return new Stack
        {
            Name = "Clouds",
            Components = [this],
            Children = [blocker, vh_Logo],
        };
    }

    /// <summary>
    /// A negative size mirrors the cloud: -1.3 gives a scale of -1.3 across and 1.3 down. The
    /// opacity curve reaches full at a quarter of the way, so clouds are solid well before they
    /// meet.
    /// </summary>
    static CloudTransitionInfo From(float x, float y, float toX, float toY, float size) =>
        new()
        {
            basePosition = new(x, y, 0),
            finalPosition = new(toX, toY, 0),
            scale = new(size, Math.Abs(size), 1),
            useColorAnim = true,
            colorCurves = new(new Curve.Key(0, 0), new Curve.Key(.25f, 1)),
        };
}
