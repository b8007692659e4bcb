/*
 * Puts an icon and a label in a centred row, with a counter at the upper right corner, on a ground
 * painted by Fittings.Tab. Choosing the tab changes it in two ways: the setter of Chosen restyles
 * the children, and Ground reads Chosen when it paints.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>One tab of <see cref="Tabs"/>. The chosen one is blue with golden text and stands a little higher.</summary>
public sealed class Tab : TabButton
{
    static readonly TextStyle plain = Theme.LightStrong.In(Theme.CreamSoft),
        golden = Theme.HeadingLight.At(30) with { Face = Face.Strong };

    readonly Icon icon;
    readonly Label label = new() { Style = plain };

    public Tab(string icon, string text = "")
    {
        Grow = 1;
        Text = text;
        Add(
            new Row
            {
                Gap = 8,
                Align = .5f,
                Margin = 12,
                Children = [this.icon = new Icon(icon, 50), label],
            }
        );
        (Badge.Anchor, Badge.Move) = (Anchor.TopRight, new(-1, -13));
        // Added to the tab and not to the row, so that it keeps to the corner and takes no room
        // beside the text.
        Add(Badge);
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }

    public string Key
    {
        get => label.Key;
        set => label.Key = value;
    }

    public override bool Chosen
    {
        get => base.Chosen;
        set
        {
            base.Chosen = value;
            label.Style = value ? golden : plain;
            icon.Opacity = value ? 1 : .8f;
        }
    }

    protected override void Ground(SKCanvas c, Vector2 size, State state, byte alpha)
    {
        float top = Chosen ? 0 : 6;
        // The foot stays at 76 either way: a chosen tab is 76 high from 0, another 70 high from 6.
        Fittings.Tab(c, SKRect.Create(0, top, size.X, 76 - top), Chosen, state, alpha);
    }
}
