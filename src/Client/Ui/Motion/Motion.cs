using System.Numerics;

namespace Vardholm.Client;

/// <summary>How things move, each in one line: <c>window.Opens()</c>, <c>badge.Pops()</c>, <c>row.ComesIn(i)</c>.
/// Moving a panel paints nothing; anything else is painted again in each frame, so keep it small.</summary>
public static class Motion
{
    const int RowsThatMove = 8;

    public static void Opens(this Widget window)
    {
        window.Active = true;
        Mover.Of(window).Play(.22, Ease.Linear, t => (window.Scale, window.Opacity) = (.92f + .08f * Ease.OutBack(t), Math.Min(1, t * 1.6f)));
    }

    /// <summary>What had to be asked for first joins an open window.</summary>
    public static void Unveils(this Panel part)
    {
        part.Active = true;
        Mover.Of(part).Play(.2, Ease.OutCubic, t => (part.Move, part.Opacity) = (new(0, (1 - t) * 24), t));
    }

    public static void Closes(this Widget window, Action? then = null) => Shrinks(window, .14, .08f, then);

    /// <summary>Gives way to what lies behind it.</summary>
    public static void Fades(this Widget screen) =>
        Mover.Of(screen).Play(.4, Ease.InOutSine, t => screen.Opacity = 1 - t, then: () => screen.Active = false);

    /// <summary>Is there at once, also when it was just fading.</summary>
    public static void Appears(this Widget screen)
    {
        screen.Active = true;
        Mover.Of(screen).Play(0, Ease.Linear, _ => screen.Opacity = 1);
    }

    /// <summary>The darkness behind a window.</summary>
    public static void Dims(this Widget backdrop, float strength = 1)
    {
        backdrop.Active = true;
        Mover.Of(backdrop).Play(.18, Ease.Linear, t => backdrop.Opacity = t * strength);
    }

    /// <summary>The ring round a city grows out of it.</summary>
    public static void RingOpens(this Widget ring)
    {
        ring.Active = true;
        Mover.Of(ring).Play(.2, Ease.Linear, t => (ring.Scale, ring.Opacity) = (.5f + .5f * Ease.OutBack(t), t));
    }

    public static void RingCloses(this Widget ring) => Shrinks(ring, .2, .5f);

    /// <param name="by">So much smaller it is when it goes.</param>
    static void Shrinks(Widget screen, double seconds, float by, Action? then = null) =>
        Mover
            .Of(screen)
            .Play(
                seconds,
                Ease.InCubic,
                t => (screen.Scale, screen.Opacity) = (1 - by * t, 1 - t),
                then: () =>
                {
                    screen.Active = false;
                    then?.Invoke();
                },
                leaves: true
            );

    /// <summary>It goes, or something around it does. A click there is the rest of a double one, which has done its work.</summary>
    public static bool IsLeaving(this Node widget)
    {
        for (var node = widget; node != null; node = node.Parent)
            if (node.Get<Mover>() is { IsLeaving: true })
                return true;
        return false;
    }

    /// <summary>A plate at the edge of the screen slides out from there; a negative distance comes from the left.</summary>
    public static void Unfolds(this Widget plate, float distance = -320)
    {
        plate.Active = true;
        // It went smaller.
        Mover.Of(plate).Play(.3, Ease.InOutSine, t => (plate.Move, plate.Opacity, plate.Scale) = (new((1 - t) * distance, 0), t, 1));
    }

    /// <summary>The page of another tab; 1 comes from the right, -1 from the left.</summary>
    public static void TurnsTo(this Widget page, int direction) =>
        Mover.Of(page).Play(.16, Ease.OutCubic, t => (page.Move, page.Opacity) = (new((1 - t) * 24 * direction, 0), t));

    /// <summary>A list moves to a place in it by itself.</summary>
    public static void GlidesTo(this Scroll list, float place)
    {
        float from = list.Position;
        Mover.Of(list).Play(.5, Ease.InOutSine, t => list.Position = from + (place - from) * t);
    }

    /// <summary>A row of a list, counted from 0: one after the other, the first eight only.</summary>
    public static void ComesIn(this Widget row, int index)
    {
        if (index < RowsThatMove)
            Mover.Of(row).Play(.2, Ease.OutCubic, t => (row.Move, row.Opacity) = (new(0, (1 - t) * 24), t), index * .05);
    }

    /// <summary>A word that was just said slides in by its own width; 1 comes from the right, -1 from the left.</summary>
    public static void ComesFromTheSide(this Widget row, int direction) =>
        Mover.Of(row).Play(.2, Ease.OutCubic, t => row.Move = new((1 - t) * Math.Max(400, row.Box.Width) * direction, 0));

    /// <summary>A letter opens from its upper fold.</summary>
    public static void SpreadsOut(this Panel letter) =>
        Mover.Of(letter).Play(.24, Ease.OutCubic, t => (letter.Move, letter.Opacity) = (new(0, (t - 1) * 60), .3f + .7f * t));

    /// <summary>A badge or a mark appears.</summary>
    public static void Pops(this Widget badge) => Mover.Of(badge).Play(.25, Ease.OutBack, t => badge.Scale = t);

    public static void Leaves(this Widget badge, Action then) => Mover.Of(badge).Play(.15, Ease.InCubic, t => badge.Scale = 1 - t, then: then);

    /// <summary>Something arrived: a coin at its chip.</summary>
    public static void Bumps(this Widget chip) =>
        Mover.Of(chip).Play(.15, Ease.Linear, t => chip.Scale = 1 + .12f * MathF.Sin(MathF.PI * Ease.OutSine(t)));

    /// <summary>Something is wrong here: a field that will not do, a price that is too high.</summary>
    public static void Shakes(this Widget widget, float strength = 8) =>
        Mover.Of(widget).Play(.35, Ease.Linear, t => widget.Move = new(MathF.Sin(t * MathF.PI * 6) * strength * (1 - t), 0));

    /// <summary>A message comes down from above, stays for three seconds and goes.</summary>
    public static void Toasts(this Widget toast, Action? then = null)
    {
        var away = new Vector2(0, -160);
        toast.Active = true;
        Mover.Of(toast).Play(.25, Ease.OutBack, t => toast.Move = away * (1 - t), then: Leave);

        void Leave() => Mover.Of(toast).Play(.25, Ease.InSine, t => toast.Move = away * t, 3, Hide);

        void Hide()
        {
            toast.Active = false;
            then?.Invoke();
        }
    }

    /// <summary>A whole number rolls to its new value; the text is the caller's.</summary>
    public static void Rolls(this Label label, double from, double to, Func<double, string> text) =>
        Mover.Of(label).Play(.6, Ease.OutCubic, t => label.Text = text(Math.Round(from + (to - from) * t)));
}
