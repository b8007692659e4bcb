/*
 * Builds a sort head from a label and an arrow side by side on a painted ground. Show sets Chosen
 * along with the label's style and the arrow; Ground then picks its ramp through Face, which reads
 * Chosen. All three parts thus follow one call.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The head of a column that sorts its list. The chosen one is lacquer with golden text and tells the direction.</summary>
public sealed class SortButton : TouchButton
{
    readonly Label label = new() { Style = Theme.LightStrong.In(Theme.CreamSoft), Align = .5f };
    readonly Icon arrow = new("arrow-down", 26) { Active = false };

    public SortButton(string key = "")
    {
        Height = 58;
        Sound = Sounds.EachTap;
        label.Key = key;
        Add(
            new Row
            {
                Margin = 12,
                Gap = 8,
                Align = .5f,
                Children = [label, arrow],
            }
        );
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }

    public void Show(bool chosen, bool ascending)
    {
        Chosen = chosen;
        label.Style = chosen ? Theme.LightStrong.In(Theme.Gold.Light) : Theme.LightStrong.In(Theme.CreamSoft);
        arrow.Active = chosen;
        arrow.Name = ascending ? "arrow-up" : "arrow-down";
    }

    protected override void Ground(SKCanvas c, Vector2 size, State state, byte alpha) =>
        Fittings.Name(c, SKRect.Create(size.X, size.Y), state == State.Hover ? Lighter(Face) : Face, alpha);

    Ramp Face => Chosen ? Theme.Lacquer : Theme.Walnut;

    /// <summary>
    /// Mid must move, not just Light: Fittings.Name keys its picture by Mid, so the hover ground
    /// gets a picture apart from the plain one.
    /// </summary>
    static Ramp Lighter(Ramp m) => m with { Mid = Brush.Mix(m.Mid, m.Light, .6f) };
}
