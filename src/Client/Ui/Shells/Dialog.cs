using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>One question of at most three lines and its answers: no on the left, yes on the right with the price on it.</summary>
public sealed class Dialog : Window
{
    const float Least = 500;
    readonly Stack picture = new() { Active = false };
    readonly Row buttons = new() { Gap = 24, Align = .5f };

    public Dialog()
    {
        (Width, Height) = (860, 0);
        Page = new Column { Gap = 16, Children = [new Stack { Height = 58 }, Heading, new Rule(), picture, Text, new Stack { Height = 4 }, buttons] };
        Add(Kind);
    }

    /// <summary>Sapphire for a price, warning, error, news.</summary>
    public Seal Kind { get; } = new("info", 168);

    public Label Heading { get; } = new() { Style = Theme.Heading.At(42), Align = .5f };

    public Label Text { get; } =
        new()
        {
            Name = "DialogText",
            Style = Theme.Body.At(34),
            Align = .5f,
            Lines = 0,
            Grow = 1,
            Strong = Theme.Ink,
        };

    /// <summary>Above the text, for whoever must see what is asked.</summary>
    public Widget? Picture
    {
        set
        {
            picture.DestroyChildren();
            picture.Active = value != null;
            if (value != null)
                picture.Add(value);
        }
    }

    public IEnumerable<ActionButton> Buttons
    {
        get => buttons.Children.OfType<ActionButton>();
        set
        {
            buttons.DestroyChildren();
            foreach (var button in value)
            {
                button.Size = ButtonSize.Large;
                buttons.Add(button);
            }
            bool alone = buttons.Children.Count == 1;
            foreach (var button in Buttons)
                (button.Grow, button.Width) = alone ? (0, 420) : (1, 0);
        }
    }

    /// <summary>Says no, or what alone can be said.</summary>
    public override Action? Leave => Buttons.FirstOrDefault() is { } no ? no.Click : null;

    protected override Vector2 Content(float room) => Vector2.Max(new(0, Least), base.Content(room));

    protected override void Place(Vector2 size)
    {
        base.Place(size);
        Kind.Arrange(SKRect.Create(size.X / 2 - 84, -54, 168, 168));
    }
}
