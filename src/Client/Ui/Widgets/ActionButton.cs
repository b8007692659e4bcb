/*
 * Lays out an icon and a label in a centred row and paints a cushion in the colours a subclass
 * passes to the constructor. Size sets height, text and icon together, while Icon and Text fill
 * the two children.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A button with a word, an icon, or both. Its colour tells what it means: take the kind with the right name.</summary>
public abstract class ActionButton : TouchButton
{
    /// <summary>
    /// Indexed by the number of the ButtonSize, so the rows must keep the order of that enum.
    /// </summary>
    static readonly (float Height, float Text)[] sizes = [(Theme.ButtonSmall, 30), (Theme.Button, 34), (Theme.ButtonLarge, 40)];
    readonly Ramp face;
    readonly Icon icon = new() { Active = false };
    readonly Label label = new() { Style = Theme.Label, Align = .5f };

    protected ActionButton(Ramp face)
    {
        this.face = face;
        Sink = 5;
        // Goes through the setter, which needs the icon and label that the field initialisers have
        // already made.
        Size = ButtonSize.Normal;
        Add(
            new Row
            {
                Gap = 10,
                Align = .5f,
                Margin = 8,
                Move = new(0, -3),
                Children = [icon, label],
            }
        );
    }

    public ButtonSize Size
    {
        get;
        set
        {
            field = value;
            (Height, float text) = sizes[(int)value];
            label.Style = Theme.Label.At(text);
            // Follows the height set just above, so it must come after it.
            icon.Size = Height * .66f;
        }
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }

    /// <summary>The word by its key in the texts.</summary>
    public string Key
    {
        get => label.Key;
        set => label.Key = value;
    }

    public string Icon
    {
        get => icon.Name;
        set
        {
            icon.Name = value;
            // An empty name hides the icon and leaves the word alone.
            icon.Active = value != "";
        }
    }

    /// <summary>
    /// Adds 20 to the width of the content, and never goes below 136, so a short word still gives a
    /// broad button.
    /// </summary>
    protected override Vector2 Content(float room) => Vector2.Max(new(136, 0), base.Content(room) + new Vector2(20, 0));

    protected override void Ground(SKCanvas c, Vector2 size, State state, byte alpha) =>
        Fittings.Cushion(c, SKRect.Create(size.X, size.Y), face, state, alpha);
}
