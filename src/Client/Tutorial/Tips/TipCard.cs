/*
 * Draws the card on which a level tip is read, and the blank ones beneath it. Of makes a card with
 * a page of picture, title, text and closing button; a card made without it has only its back.
 * Whether Page is set decides both the colour of the cloth and whether parchment is laid on.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A large card in a golden edge. Without a page it is one of those that wait below.</summary>
sealed class TipCard : Panel
{
    /// <summary>
    /// The deck of new tips and the panel for a single tip take their width and height from here.
    /// </summary>
    public static readonly Vector2 Size = new(700, 930);

    /// <summary>
    /// Setting it also adds the widget as a child, so it is given once, while the card is made.
    /// </summary>
    public Widget? Page
    {
        get;
        init
        {
            field = value;
            Add(value!);
        }
    }

    public static TipCard Of(infoPanelScriptable tip, Action close) => new() { Page = PageOf(tip, close) };

    static Column PageOf(infoPanelScriptable tip, Action close)
    {
        var picture = tip.infoImage.Paint();
        // The picture takes the height that the title, text and button leave over.
        picture.Grow = 1;
        picture.Add(new LevelShield(tip.level, 120) { Anchor = Anchor.TopLeft, Move = new(14, 14) });
        return new()
        {
            Gap = 18,
            Margin = 46,
            Children =
            [
                picture,
                new Label
                {
                    Key = tip.infoTitleKey,
                    Style = Theme.Heading.At(40),
                    Align = .5f,
                    Lines = 2,
                },
                new Rule(),
                new Label
                {
                    Key = tip.infoTextKey,
                    Style = Theme.Body.At(32),
                    Align = .5f,
                    Lines = 0,
                },
                new YesButton
                {
                    Name = "CloseTip",
                    Components = [new Shortcut(Key.Enter)],
                    Key = "VH_TIPCARD_CLOSE",
                    Icon = "check",
                    Size = ButtonSize.Large,
                    Clicked = close,
                },
            ],
        };
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        var all = SKRect.Create(size.X, size.Y);
        // The name comes out as tipTrue or tipFalse, one for each of the two looks that Back
        // paints.
        Sliced.Draw(c, $"tip{Page != null}", all, 60, 30, false, Back);
        if (Page != null)
            Grain.Parchment(c, all.Grown(-26), 14);
    }

    /// <summary>
    /// Paints from the outside in: golden box, cloth 10 further in, thin golden line at 19. The
    /// parchment begins at 26 and so leaves all three visible as a border.
    /// </summary>
    void Back(SKCanvas g, SKRect b)
    {
        using var box = Brush.Box(b, 34);
        Brush.Shadow(g, box, 12, 10, 170);
        Brush.Solid(g, box, Theme.Gold, 4, 4);
        using var cloth = Brush.Box(b.Grown(-10), 26);
        Brush.Solid(g, cloth, Page != null ? Theme.Lacquer : Theme.Walnut, 3, 3);
        Brush.Line(g, b.Grown(-19), 19, 2.5f, Theme.Gold.Light, Theme.Gold.Dark);
    }
}
