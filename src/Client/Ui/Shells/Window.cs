using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A window: frame, name plate, close and back medallions. What it holds is its page.</summary>
public class Window : Panel
{
    /// <summary>The size of a screen of its own; a task takes about 1540 x 930, a question 860 x 500.</summary>
    public static readonly Vector2 Full = new(1848, 990);

    const float Side = 56,
        Top = 80,
        Bottom = 56,
        Round = 76;
    readonly Label title = new()
    {
        Name = "Title",
        Style = Theme.Title,
        Align = .5f,
    };
    readonly Medallion close = new("cross", Round)
    {
        Name = "ExitClick",
        Face = Theme.Walnut,
        Active = false,
    };
    readonly Medallion back = new("back", Round)
    {
        Name = "BackClick",
        Face = Theme.Walnut,
        Active = false,
    };

    string painted = "";

    public Window()
    {
        Anchor = Anchor.Centre;
        (Width, Height) = (Full.X, Full.Y);
        Add(title);
        Add(close);
        Add(back);
    }

    public string Title
    {
        get => title.Text;
        set => title.Text = value;
    }

    public string TitleKey
    {
        get => title.Key;
        set => title.Key = value;
    }

    /// <summary>What stands on the page, with room to the frame.</summary>
    public Widget? Page
    {
        get;
        set
        {
            field?.Destroy();
            field = value;
            if (value != null)
                Add(value);
        }
    }

    /// <summary>What the cross does; none hides it.</summary>
    public Action? Close
    {
        get => close.Clicked;
        set => Offer(close, value);
    }

    /// <summary>The way back to the screen that this one was reached from; none hides it.</summary>
    public Action? Back
    {
        get => back.Clicked;
        set => Offer(back, value);
    }

    /// <summary>What Escape does here; none leaves it to the screen around.</summary>
    public virtual Action? Leave => Back ?? Close;

    /// <summary>Dark wood instead of parchment: for the shop and its chests.</summary>
    public bool Dark
    {
        get;
        set => Set(ref field, value);
    }

    bool Named => title.Shows != "";

    static void Offer(Medallion way, Action? action)
    {
        way.Clicked = action;
        way.Active = action != null;
    }

    protected override bool Solid => true;

    protected override Vector2 Content(float room)
    {
        var page = Page?.Measure(room - 2 * Side) ?? default;
        return page + new Vector2(2 * Side, (Named ? Top : Side) + Bottom);
    }

    protected override void Place(Vector2 size)
    {
        if (title.Shows != painted)
            Repaint(); // the plaque reaches farther than the words
        painted = title.Shows;
        float plaque = Math.Min(size.X - 2 * Round, Math.Max(360, title.TextWidth + 190));
        title.Arrange(SKRect.Create((size.X - plaque) / 2 + 70, 12 - WindowFrame.PlaqueHeight / 2, plaque - 140, WindowFrame.PlaqueHeight));
        close.Arrange(SKRect.Create(size.X - 14 - Round / 2, 14 - Round / 2, Round, Round));
        back.Arrange(SKRect.Create(14 - Round / 2, 14 - Round / 2, Round, Round));
        Page?.Arrange(new(Side, Named ? Top : Side, size.X - Side, size.Y - Bottom));
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        WindowFrame.Draw(c, SKRect.Create(size.X, size.Y), Dark);
        if (Named)
            WindowFrame.Plaque(c, new(title.Box.Left - 70, title.Box.Top, title.Box.Right + 70, title.Box.Bottom));
    }
}
