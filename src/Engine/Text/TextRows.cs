using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Text as it stands in a field: without tags, broken into rows, with a place for each letter.</summary>
sealed class TextRows
{
    public static readonly TextRows None = new("", new(Face.Body, 30, default), 100);

    readonly string text;
    readonly TextStyle style;
    readonly List<int> starts = [0];

    public TextRows(string text, TextStyle style, float room)
    {
        (this.text, this.style) = (text, style);
        float used = 0;
        int at = 0;
        foreach (var piece in WordCutter.Cut(text))
        {
            int end = at + piece.Text.Length;
            if (used > 0 && used + Length(at, end) > room)
                NewRow(at);
            while (Length(starts[^1], end) > room && Fitting(starts[^1], end, room) is var cut && cut < end)
                NewRow(cut);
            end += piece.Spaces + (piece.NewLine ? 1 : 0);
            used = Length(starts[^1], end);
            at = end;
            if (piece.NewLine)
                NewRow(at);
        }

        void NewRow(int start)
        {
            starts.Add(start);
            used = 0;
        }
    }

    public float RowHeight => style.Size * Fonts.Leading;
    public Vector2 Size => new(Enumerable.Range(0, starts.Count).Max(row => Length(starts[row], End(row))), starts.Count * RowHeight);

    /// <summary>The upper left corner of a place between letters.</summary>
    public Vector2 Point(int place)
    {
        int row = RowOf(place);
        return new(Length(starts[row], place), row * RowHeight);
    }

    /// <summary>The place between letters that is nearest to a point.</summary>
    public int PlaceAt(Vector2 point)
    {
        int row = Math.Clamp((int)MathF.Floor(point.Y / RowHeight), 0, starts.Count - 1),
            from = starts[row],
            end = End(row),
            place = Fitting(from, end, point.X);
        if (Length(from, place) > point.X)
            return from;
        return place < end && point.X - Length(from, place) > Length(from, place + 1) - point.X ? place + 1 : place;
    }

    /// <summary>Start and end of the row around a place.</summary>
    public (int From, int To) Around(int place) => (starts[RowOf(place)], End(RowOf(place)));

    public void Draw(SKCanvas c, Vector2 at)
    {
        for (int row = 0; row < starts.Count; row++)
            Fonts.Draw(c, Plain(starts[row], End(row)), at.X, at.Y + (row + .5f) * RowHeight, style);
    }

    /// <summary>The rectangles between two places, one for each row.</summary>
    public IEnumerable<SKRect> Between(int from, int to)
    {
        for (int row = RowOf(from); row <= RowOf(to); row++)
        {
            float left = Length(starts[row], Math.Max(from, starts[row])),
                right = Length(starts[row], Math.Min(to, End(row)));
            yield return new(left, row * RowHeight, right, (row + 1) * RowHeight);
        }
    }

    int RowOf(int place) => starts.FindLastIndex(start => start <= place);

    /// <summary>Before the line break, where there is one.</summary>
    int End(int row)
    {
        int end = row + 1 < starts.Count ? starts[row + 1] : text.Length;
        return row + 1 < starts.Count && end > starts[row] && text[end - 1] is '\n' or ' ' ? end - 1 : end;
    }

    /// <summary>How many letters from a start fit into a room, at least one.</summary>
    int Fitting(int from, int end, float room)
    {
        int least = Math.Min(from + 1, end),
            most = end;
        while (least < most)
        {
            int middle = (least + most + 1) / 2;
            if (Length(from, middle) <= room)
                least = middle;
            else
                most = middle - 1;
        }
        return least;
    }

    float Length(int from, int to) => to <= from ? 0 : Fonts.Width(Plain(from, to), style);

    string Plain(int from, int to) => Markup.Plain(text[from..to].Replace(' ', '\u00A0').Replace("\n", ""));
}
