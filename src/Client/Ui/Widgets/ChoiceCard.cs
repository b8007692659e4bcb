/*
 * Puts an optional icon, a text and a check mark in a row, with a button that reports the click. A
 * click does not change the mark: whoever handles Picked sets IsPicked on this card and its
 * neighbours.
 */
namespace Vardholm.Client;

/// <summary>One of a few answers that stand side by side, all in sight.</summary>
public sealed class ChoiceCard : Card
{
    readonly Icon check = new("check", 44) { Active = false, Anchor = Anchor.Right };

    public ChoiceCard(string key, string icon = "")
    {
        Name = key;
        Grow = 1;
        var row = new Row { Margin = 12, Gap = 16 };
        if (icon != "")
            row.Add(new Icon(icon, 48));
        row.Add(
            new Label
            {
                Key = key,
                Style = Theme.Strong,
                Grow = 1,
            }
        );
        row.Add(check);
        Add(row);
        // Picked is read at the click, so it may be set after construction.
        Add(new Button { Clicked = () => Picked?.Invoke() });
    }

    public Action? Picked { get; set; }

    public bool IsPicked
    {
        get => Chosen;
        set => (Chosen, check.Active) = (value, value);
    }
}
