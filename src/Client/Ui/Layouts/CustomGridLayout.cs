/*
 * Lays out items in a grid of equal cells. Content reports the room that the grid asks for; Place
 * takes the size granted, gets columns and rows from Counts, and arranges each item by its index.
 * Fill direction, starting corner and alignment matter only in Place.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>
/// Cells of one size. Left flexible it keeps to two rows; the last line, when it is not full, is aligned on its own.
/// </summary>
public sealed class CustomGridLayout : Widget
{
    /// <summary>
    /// The first member of each of these enums is the default of its property, so their order
    /// matters.
    /// </summary>
    public enum Corner
    {
        UpperLeft,
        UpperRight,
        LowerLeft,
        LowerRight,
    }

    public enum Axis
    {
        Horizontal,
        Vertical,
    }

    public enum Constraint
    {
        Flexible,
        FixedColumnCount,
        FixedRowCount,
    }

    public Vector2 cellSize
    {
        get;
        set => Set(ref field, value);
    } = new(100);

    public Vector2 spacing
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Left, top, right, bottom.</summary>
    public SKRect padding
    {
        get;
        set => Set(ref field, value);
    }

    public Corner startCorner
    {
        get;
        set => Set(ref field, value);
    }

    public Axis startAxis
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Where the cells stand in more room than they need: 0 start, 0.5 middle, 1 end, for each direction.</summary>
    public Vector2 childAlignment
    {
        get;
        set => Set(ref field, value);
    }

    public Constraint constraint
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>
    /// Kept at 1 or more because it is used as a divisor.
    /// </summary>
    public int constraintCount
    {
        get;
        set => Set(ref field, Math.Max(1, value));
    } = 2;

    Vector2 Padding => new(padding.Left + padding.Right, padding.Top + padding.Bottom);

    protected override Vector2 Content(float room)
    {
        // Rounds up: 5 items by 2 give 3 lines. The .001 keeps a whole quotient from being lifted
        // to the next line by float error.
        int count = Items.Length,
            lines = (int)MathF.Ceiling(count / (float)constraintCount - .001f);
        var (columns, rows) = constraint switch
        {
            Constraint.FixedColumnCount => (constraintCount, lines),
            Constraint.FixedRowCount => (lines, constraintCount),
            _ => ((count + 1) / 2, count < 3 ? 1 : 2),
        };
        // Each cell brings one spacing, and the last one is taken off again: 3 columns of 100 with
        // spacing 10 need 330 - 10 = 320.
        return Padding + (cellSize + spacing) * new Vector2(columns, rows) - spacing;
    }

    protected override void Place(Vector2 size)
    {
        int count = Items.Length;
        if (count == 0)
            return;
        var (columns, rows) = Counts(count);
        bool across = startAxis == Axis.Horizontal;
        // A line is a row or a column, by startAxis. With 5 items and 3 to a line there are 2
        // lines, and the last holds (5 - 1) % 3 + 1 = 2; a full last line gives 3, not 0.
        int line = across ? columns : rows,
            lines = (count - 1) / line + 1,
            last = (count - 1) % line + 1;
        (columns, rows) = across ? (Math.Min(line, count), lines) : (lines, Math.Min(line, count));
        var cell = cellSize + spacing;
        var grid = new Vector2(columns, rows);
        // The room left over, times the alignment: with 60 to spare, .5 starts the grid 30 in.
        var start = new Vector2(padding.Left, padding.Top) + (size - Padding - (cell * grid - spacing)) * childAlignment;
        // The room that the last line leaves is shared out like that around the whole grid.
        var inset = (across ? new Vector2(columns - Math.Min(last, columns), 0) : new(0, rows - Math.Min(last, rows))) * childAlignment;
        for (int i = 0; i < count; i++)
        {
            var at = across ? new Vector2(i % line, i / line) : new(i / line, i % line);
            // With 2 of 3 cells filled and an alignment of .5, the last line moves by half a cell.
            if (i >= count - last)
                at += inset;
            // Mirrors the column, inset included: of 3 columns, 0 becomes 2.
            if (startCorner is Corner.UpperRight or Corner.LowerRight)
                at.X = columns - 1 - at.X;
            if (startCorner is Corner.LowerLeft or Corner.LowerRight)
                at.Y = rows - 1 - at.Y;
            at = start + cell * at;
            Items[i].Arrange(SKRect.Create(at.X, at.Y, cellSize.X, cellSize.Y));
        }
    }

    (int Columns, int Rows) Counts(int count)
    {
        int lines = Math.Max(1, (count + constraintCount - 1) / constraintCount);
        // Flexible puts up to two cells in one row and more into two rows, 5 as 3 and 2. If cell
        // and spacing add up to zero or less, int.MaxValue keeps all cells in one line when the
        // fill runs that way.
        return constraint switch
        {
            Constraint.FixedColumnCount => (constraintCount, lines),
            Constraint.FixedRowCount => (lines, constraintCount),
            _ => (
                cellSize.X + spacing.X <= 0 ? int.MaxValue
                : count <= 2 ? count
                : (count + 1) / 2,
                cellSize.Y + spacing.Y <= 0 ? int.MaxValue
                : count < 3 ? 1
                : 2
            ),
        };
    }
}
