/*
 * Plays the scene that follows the founding of a clan, over a view that Layout builds once and
 * leaves hidden. Open resets the hall, lets the banner unroll and hands over to Light, which
 * lights the torches and brings in the words with the button to leave. A click on the scene calls
 * Light early, and hall.Lit keeps it from running twice. Close only hides the view, so Open has to
 * put back all that an earlier showing changed.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A clan is born: its banner comes down in the dark hall, and the torches catch fire. A click does not wait for them.</summary>
public sealed class ClanFounded : Component, IBack
{
    /// <summary>
    /// The banner waits .3 and falls for .7, so the torches catch fire about one second after Open
    /// unless a click comes first.
    /// </summary>
    const double Dark = .3,
        Falling = .7;
    const float Shade = .6f;

    readonly ClanHall hall = new(Standard.Of([])) { Hangs = .66f };
    readonly Backdrop night = new();
    readonly Sparks embers = new()
    {
        Life = 1.5f,
        Speed = 420,
        Size = 18,
        Spark = (c, size) => Brush.Glow(c, new(0, 0), size, new SKColor(0xffffbe50)),
    };
    readonly Label clanName = new() { Style = Theme.Display.At(84), Align = .5f };
    readonly Panel words = new() { Anchor = Anchor.Bottom, Width = 1100 };
    Stack view = null!;

    public Widget Layout()
    {
        var plate = new Plate
        {
            Radius = 24,
            Children =
            [
                new Column
                {
                    Margin = 24,
                    Children =
                    [
                        new Label
                        {
                            Key = "VH_CLAN_BORN",
                            Style = Theme.Light.At(34).In(Theme.CreamSoft),
                            Align = .5f,
                        },
                        clanName,
                    ],
                },
            ],
        };
        var enter = new GoldButton
        {
            Name = "EnterHall",
            Key = "VH_CLAN_ENTERHALL",
            Icon = "door",
            Size = ButtonSize.Large,
            Width = 520,
            Anchor = Anchor.Centre,
            Clicked = Close,
        };
        words.Add(new Column { Gap = 22, Children = [plate, enter] });
        // The button that calls Light covers the hall but comes before the words, so that
        // EnterHall lies above it and can be clicked.
        return view = new Panel
        {
            Name = "ClanFounded",
            Active = false,
            Components = [this],
            Children = [new Backdrop(), new Panel { Children = [hall] }, night, embers, new Button { Clicked = Light }, words],
        };
    }

    public void Open(string name, Standard banner)
    {
        (clanName.Text, hall.Banner) = (name, banner);
        (hall.Unrolled, hall.Lit, night.Opacity, words.Active) = (0, false, Shade, false);
        view.Appears();
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.OpenLeaderboard);
        Mover.Of(hall).Play(Falling, Ease.OutCubic, t => hall.Unrolled = t, Dark, Light);
    }

    public void Back() => Close();

    /// <summary>
    /// Reached by the click and by the end of the fall, whichever is first; the later call finds
    /// the hall lit and does nothing.
    /// </summary>
    void Light()
    {
        if (hall.Lit)
            return;
        (hall.Lit, words.Active) = (true, true);
        // Unrolled is set to 1 at each step because a click may come while the banner is still
        // half way down; the shade fades from .6 to 0.
        Mover.Of(hall).Play(.18, Ease.Linear, t => (hall.Unrolled, night.Opacity) = (1, Shade * (1 - t)));
        // The words rise into place: their offset goes from 20 at t = 0 to -40 at t = 1 while they
        // fade in.
        Mover.Of(words).Play(.3, Ease.OutCubic, t => (words.Move, words.Opacity) = (new(0, -40 + 60 * (1 - t)), t));
        embers.Burst(90);
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.Victory);
    }

    void Close() => view.Active = false;
}
