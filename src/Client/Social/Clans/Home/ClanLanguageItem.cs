/*
 * Draws one language as a card whose click only calls the action it was given; ClanLanguagePanel
 * decides what is chosen and pushes it back through Show, and Ground reads that state when it
 * draws the card.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A language that a clan can speak.</summary>
public sealed class ClanLanguageItem : TouchButton
{
    readonly Icon check = new("check", 48);
    bool chosen;

    public ClanLanguageItem(string code, Action choose)
    {
        Name = $"Language{code}";
        (Height, Grow) = (100, 1);
        Clicked = choose;
        Add(
            new Row
            {
                Margin = 20,
                Gap = 10,
                Children =
                [
                    new Label
                    {
                        Text = ClanLanguages.Name(code),
                        Style = Theme.Strong.At(32),
                        Grow = 1,
                    },
                    check,
                ],
            }
        );
    }

    /// <param name="free">Another one can still be chosen.</param>
    public void Show(bool chosen, bool free)
    {
        (this.chosen, check.Active) = (chosen, chosen);
        // A chosen row stays clickable when nothing is free, or the leader could not take it back:
        // with two chosen, those two still answer and the others are faded.
        Interactable = chosen || free;
        Opacity = chosen || free ? 1 : .5f;
        Repaint();
    }

    protected override void Ground(SKCanvas c, Vector2 size, State state, byte alpha) => Frames.Card(c, SKRect.Create(size.X, size.Y), chosen);
}
