using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A purple shield with the camp's level, and its army beside it where there is room.</summary>
public sealed class CampLabel : Panel
{
    const float Shield = 54,
        BarHeight = 40;
    readonly LevelShield level = new(0, Shield) { Face = Theme.Rarity[2] };
    readonly Label army = new() { Style = Theme.LightStrong.At(26), Sprites = ["marauder"] };

    public CampLabel()
    {
        Anchor = Anchor.TopLeft;
        Add(army);
        Add(level);
    }

    /// <param name="power">0 tells the level only.</param>
    public void Fill(int campLevel, double power)
    {
        level.Level = campLevel;
        army.Text = power > 0 ? NumberFormat.Format(power) + " <sprite=0>" : "";
        army.Active = power > 0;
        Repaint();
    }

    /// <summary>There is room for it.</summary>
    public bool TellsArmy
    {
        set => army.Active = value && army.Text != "";
    }

    protected override Vector2 Content(float room) => SizeOf(army.Active);

    /// <summary>The size it would have.</summary>
    public Vector2 SizeOf(bool tellsArmy) => new(tellsArmy && army.Text != "" ? Shield + army.TextWidth + 24 : Shield, Shield);

    protected override void Place(Vector2 size)
    {
        level.Arrange(SKRect.Create(Shield, Shield));
        army.Arrange(new(Shield + 6, 7, size.X, 7 + BarHeight));
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        if (army.Active)
            Frames.Plate(c, new(Shield / 2, 7, size.X, 7 + BarHeight), 12);
    }
}
