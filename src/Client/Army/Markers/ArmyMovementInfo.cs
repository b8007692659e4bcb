/*
 * Lays out and paints an army's map label. SetInfo stores the size and relation, which WriteSize
 * later reads again to renew the text alone. Near decides the layout: Content, Place and Draw all
 * follow it, so their measures must change together.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>What floats over an army: the banner of whoever sent it, its size, and when it arrives. From far away only the size.</summary>
public sealed class ArmyMovementInfo : Panel
{
    const float flag = 64;
    readonly Banner banner = new(new(Theme.Neutral, Theme.Neutral, ""), flag);
    readonly Label durationTMPUI =
            new()
            {
                Style = Theme.LightStrong.At(26),
                Align = .5f,
                Sprites = ["clock"],
            },
        armyTMPUI = new() { Style = Theme.OnMap.At(28), Sprites = ["soldier"] };
    Ramp armyCadre;
    bool isKnown;
    double count;

    public ArmyMovementInfo()
    {
        Anchor = Anchor.TopLeft;
        // Hidden until its army shows it; ArmyMovementMono also reads the opacity to tell whether
        // it is labelled.
        Opacity = 0;
        Add(armyTMPUI);
        Add(durationTMPUI);
        Add(banner);
    }

    /// <summary>
    /// The initial true goes straight to the field without running the setter.
    /// </summary>
    public bool Near
    {
        get;
        set
        {
            Set(ref field, value);
            banner.Active = durationTMPUI.Active = value;
        }
    } = true;

    public string Timer
    {
        set => durationTMPUI.Text = value;
    }

    /// <summary>Of foreign armies only the magnitude is known.</summary>
    public void SetInfo(bool IsMyAttack, double armyCount, PlayerData? sender)
    {
        (armyCadre, isKnown, count) = (Ramp.Of(IsMyAttack ? Theme.Mine : Theme.StrongEnemy), IsMyAttack, armyCount);
        // Must follow the assignment above, since it reads isKnown and count.
        WriteSize();
        banner.Standard = sender?.GetStandard() ?? Standard.Of([]);
        Repaint();
    }

    /// <summary>Also once the player has chosen another language.</summary>
    public void WriteSize() =>
        armyTMPUI.Text = $"{(isKnown ? NumberFormat.Format(count) : NumberFormat.ScalerToString(Math.Ceiling(count)))} <sprite=0>";

    /// <summary>
    /// Room for the banner, 64 * .725 = 46.4 wide.
    /// </summary>
    float Left => Near ? 48 : 0;

    /// <summary>
    /// With a text 60 wide: 140 by 88 near, 92 by 46 from afar.
    /// </summary>
    protected override Vector2 Content(float room) => new(Left + armyTMPUI.TextWidth + 32, Near ? 88 : 46);

    protected override void Place(Vector2 size)
    {
        banner.Arrange(SKRect.Create(0, -8, flag * .725f, flag));
        armyTMPUI.Arrange(new(Left + 12, 2, size.X, 44));
        // Centres the time on what is right of the banner: at a width of 140, (48 + 140) / 2 = 94.
        float half = durationTMPUI.TextWidth / 2 + 16,
            middle = (Left + size.X) / 2;
        durationTMPUI.Arrange(new(middle - half, 46, middle + half, 82));
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        if (Near)
            Frames.Plate(c, durationTMPUI.Box, 13);
        Fittings.Name(c, new(Left / 2, 0, size.X, 46), armyCadre);
    }
}
