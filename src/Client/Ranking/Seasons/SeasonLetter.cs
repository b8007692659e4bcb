/*
 * Frames news about a season or league in a window whose fixed parts are built once, with empty
 * places for the badge, the words and the facts. Tell fills these places and may be called again
 * for other news. Celebrate then animates the badge that Tell has put there, so it comes second.
 * The window starts inactive, and its owner decides when it is seen.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Dawn over the castle, what is new below it, and one button: how a season and a new league are presented.</summary>
sealed class SeasonLetter : Window
{
    readonly Panel badge = new() { Anchor = Anchor.Right, Margin = 60 };
    readonly Sparks stars = RevealLight.Stars(Theme.Gold.Light, 420);
    readonly Column words = new() { Anchor = Anchor.BottomLeft, Margin = 30 };
    readonly Stack facts = new();

    /// <summary>
    /// The same action serves closing the window and clicking the button, so both ways out have the
    /// same effect.
    /// </summary>
    public SeasonLetter(string name, string buttonKey, Action leave)
    {
        (Name, Active, Width, Height, Close) = (name, false, 1440, 930, leave);
        Page = new Column
        {
            Gap = 22,
            Children =
            [
                new Stack
                {
                    Grow = 1,
                    Height = 100,
                    Children = [new Drawing(Dawn), badge, stars, words],
                },
                facts,
                new GoldButton
                {
                    Name = "ToArms",
                    Components = [new Shortcut(Key.Enter)],
                    Key = buttonKey,
                    Size = ButtonSize.Large,
                    Width = 420,
                    Anchor = Anchor.Top,
                    Clicked = leave,
                },
            ],
        };
    }

    public void Tell(string icon, string title, string text, Widget below)
    {
        // All three places are emptied first, otherwise a second call would add its news to the
        // old.
        badge.DestroyChildren();
        words.DestroyChildren();
        facts.DestroyChildren();
        badge.Add(new Icon(icon, 300));
        words.Add(new Label { Text = title, Style = Theme.Display.At(80) });
        words.Add(
            new Label
            {
                Text = text,
                Style = Theme.OnMap.At(34),
                Lines = 0,
                Width = 900, // up to the badge
            }
        );
        // The letter takes over this widget, and the next call destroys it, so pass a newly built
        // one each time.
        facts.Add(below);
    }

    /// <summary>The badge drops into the picture, and stars fly from it: somebody has risen. Call it once the letter is seen.</summary>
    public void Celebrate()
    {
        // The fall starts this many seconds before Effects.LastChord, so the badge lands exactly
        // on that moment of the sound. On the way it shrinks from 2.4 times its size to 1.
        const double falls = .3;
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.PlayerLevelUp);
        Mover
            .Of(badge)
            .Play(
                falls,
                Ease.InCubic,
                t => (badge.Opacity, badge.Scale) = (t, 2.4f - 1.4f * t),
                Effects.LastChord - falls,
                then: () =>
                {
                    // The centre of the badge: its margin of 60 plus half of the 300 wide icon is
                    // 210 from the right edge. The box is read only on landing, when the layout
                    // has given it a size.
                    stars.From = new(stars.Box.Width - 210, stars.Box.Height / 2);
                    stars.Burst(60);
                    badge.Shakes(8);
                }
            );
    }

    static void Dawn(SKCanvas c, Vector2 size)
    {
        using var edge = Brush.Box(SKRect.Create(size.X, size.Y), 14);
        c.Save();
        // The clip keeps the picture and its light inside the rounded corners. It is lifted before
        // the borders are drawn, since it would cut off the outer half of the outline.
        c.ClipPath(edge, SKClipOperation.Intersect, true);
        SplashPicture.Paint(c, size, State.Normal);
        Brush.Glow(c, new(size.X * .36f, size.Y * .62f), 420, new(255, 222, 140, 210));
        Glitter.Rays(c, size.X * .36f, size.Y * .62f, 760, new(255, 214, 130, 130), 22);
        c.Restore();
        Brush.Line(c, edge, 5, Theme.Outline);
        Brush.Line(c, SKRect.Create(size.X, size.Y).Grown(-4), 11, 3, Theme.Gold.Light, Theme.Gold.Dark);
    }
}
