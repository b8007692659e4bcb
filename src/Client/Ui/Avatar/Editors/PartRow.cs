/*
 * Shows one category as a card with an arrow on either side of its texts. The texts are read once,
 * in the constructor, so the row does not follow later changes; PartEditor makes new rows on each
 * Show instead. It also sets the actions: the arrows step through the parts, and a click on the
 * card only opens the category.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A category with its chosen part, and a way to the part before and after it. A click shows all parts.</summary>
public sealed class PartRow : TouchButton
{
    readonly Medallion previous,
        next;

    /// <summary>
    /// The category must have a chosen part, as its name key is read here. PartEditor ensures this
    /// by making rows only for categories with more than one part.
    /// </summary>
    public PartRow(PartCategory category)
    {
        Name = category.Name;
        Height = 94;
        Sound = Sounds.EachTap;
        previous = Arrow("Previous" + category.Name, "back");
        next = Arrow("Next" + category.Name, "next");
        Add(
            new Row
            {
                Margin = 10,
                Gap = 10,
                Children =
                [
                    previous,
                    new Column
                    {
                        Grow = 1,
                        Align = .5f,
                        Children =
                        [
                            new Label
                            {
                                Key = category.Key,
                                Style = Theme.Small,
                                Align = .5f,
                            },
                            new Label
                            {
                                Key = category.Chosen!.custoNameKey,
                                Style = Theme.Strong,
                                Align = .5f,
                            },
                        ],
                    },
                    next,
                ],
            }
        );
    }

    /// <summary>
    /// Goes to the arrow's own Clicked, apart from the Clicked of the row.
    /// </summary>
    public Action? Previous
    {
        set => previous.Clicked = value;
    }

    public Action? Next
    {
        set => next.Clicked = value;
    }

    /// <summary>
    /// Open and hovered rows pass the same flag, so they get the same card.
    /// </summary>
    protected override void Ground(SKCanvas c, Vector2 size, State state, byte alpha) =>
        Frames.Card(c, SKRect.Create(size.X, size.Y), Chosen || state == State.Hover);

    static Medallion Arrow(string name, string icon) =>
        new(icon, 60)
        {
            Name = name,
            Face = Theme.Walnut,
            TakesDoubleClicks = true,
        };
}
