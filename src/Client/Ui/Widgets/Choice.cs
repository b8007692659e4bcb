/*
 * Dresses a drop-down by handing it painters for the field, the list, its rows and the scroll bar.
 */
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>One of several texts, chosen from a list that opens below.</summary>
public sealed class Choice : DropDown
{
    /// <summary>
    /// Lets callers write new Choice() without naming the required members; the compiler does not
    /// check that the constructor sets them.
    /// </summary>
    [SetsRequiredMembers]
    public Choice()
    {
        Height = 70;
        Style = Theme.Strong;
        Look = Ground;
        ListLook = Looks.Card;
        RowLook = Row;
        Bar = Looks.ScrollBar;
    }

    static void Ground(SKCanvas c, Vector2 size, State state)
    {
        Frames.Well(c, SKRect.Create(size.X, size.Y), 12, false);
        Icons.Draw(c, "arrow-down", size.X - 36, size.Y / 2, 36, state == State.Disabled);
    }

    static void Row(SKCanvas c, Vector2 size, State state)
    {
        // A normal row paints nothing; a focused one gets the stronger gold, 110 against 60 for
        // other states.
        if (state != State.Normal)
            Brush.Fill(c, SKRect.Create(6, 3, size.X - 12, size.Y - 6), 10, Theme.Gold.Mid.WithAlpha((byte)(state == State.Focused ? 110 : 60)));
    }
}
