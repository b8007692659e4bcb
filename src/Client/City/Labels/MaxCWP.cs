/*
 * Adds the army on a plate below the name bar. UpdateLastKnowArmy decides whether the plate is
 * there, and Content and Draw follow army.Active.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The crest, the name, and on a small plate below it the army.</summary>
public sealed class MaxCWP : MediumCWP
{
    const float ArmyHeight = 40;
    readonly Label army = new()
    {
        Style = Theme.LightStrong.At(26),
        Align = .5f,
        Sprites = ["army"],
        Active = false,
    };

    public MaxCWP() => Add(army);

    float ArmyWidth => army.TextWidth + 32;

    /// <summary>Empty while nobody knows it.</summary>
    public override void UpdateLastKnowArmy(string value)
    {
        army.Text = value;
        army.Active = value != "";
    }

    protected override Vector2 Content(float room)
    {
        var named = base.Content(room);
        // With an army the height is 46 + 4 + 40 = 90, and the wider of name and plate sets the
        // width.
        return army.Active ? new(Math.Max(named.X, CrestSize + ArmyWidth), BarHeight + 4 + ArmyHeight) : named;
    }

    protected override void Place(Vector2 size)
    {
        base.Place(size);
        army.Arrange(SKRect.Create(CrestSize - 8, BarHeight + 8, ArmyWidth, ArmyHeight));
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        // The plate is drawn first, so the name bar lies over it where they meet: the army starts
        // at 54, the bar ends at 55.
        if (army.Active)
            Frames.Plate(c, army.Box, 14);
        base.Draw(c, size);
    }
}
