/*
 * Turns a text with tags into placed words that can be measured or drawn. Make parses the tags
 * once, then shapes the words and breaks them into lines at each size it tries, going smaller
 * until all fits. At the smallest size Shorten cuts off the rest, and Balance may then even out
 * the lines. Finished blocks and shaped words are kept between calls. Their keys hold neither the
 * language nor the fonts at hand, so Clear has to follow a change of either.
 */
using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Sets a text into a room: shapes its words, breaks it into lines, makes it fit.</summary>
sealed class Typesetter(FontSet fonts)
{
    /// <summary>Text never shrinks below this size, nor below this share of its own.</summary>
    const float Smallest = 24,
        Least = .86f;
    const float IconWidth = 1.12f;

    /// <summary>Stands for a letter that no font has. Nothing at all would look as if nobody had written.</summary>
    static readonly Rune box = new('□');

    /// <summary>What decides how a text is set; colours do not.</summary>
    public readonly record struct Order(string Text, Face Face, float Size, float Room, int MaxLines, bool Even);

    /// <summary>
    /// Recent keeps two generations of this many, so up to 4000 blocks can be held at once.
    /// </summary>
    readonly Recent<Order, TextBlock> blocks = new(2000);
    readonly Recent<(string Text, Face Face, float Size, bool Italic), Glyphs> shaped = new(6000);

    public TextBlock Set(Order order) => blocks.Get(order, Make);

    /// <summary>
    /// Both have to go: a kept block still holds its old glyphs, and a new block would be built
    /// from the old shaped words.
    /// </summary>
    public void Clear()
    {
        blocks.Clear();
        shaped.Clear();
    }

    TextBlock Make(Order o)
    {
        var parts = Markup.Parse(o.MaxLines == 1 ? o.Text.Replace('\n', ' ') : o.Text);
        // Size 30 may shrink to 25, size 26 only to 24, and size 20 not at all, since the limit
        // never lies above the text's own size.
        float least = Math.Min(o.Size, Math.Max(Smallest, MathF.Floor(o.Size * Least)));
        List<List<Word>> lines;
        float size = o.Size;
        while (true)
        {
            // Sizes from tags shrink in step: at 25 instead of 30, "size=40" is set at about 33.3.
            var words = Words(parts, o.Face, size, size / o.Size);
            lines = o.MaxLines == 1 ? [words] : Break(words, o.Room);
            if (Fits(lines, o))
                break;
            if (size <= least)
            {
                Shorten(lines, o);
                break;
            }
            // One line jumps straight to the size its width suggests; several lines go down by 4%
            // a step, as their breaks cannot be foretold. Rounding down makes each try smaller
            // than the last, so the loop ends.
            size = Math.Max(least, MathF.Floor(o.MaxLines == 1 ? size * o.Room / Length(words) : size * .96f));
        }
        if (o.Even && lines.Count > 1)
            lines = Balance(lines, o.Room);
        return new([.. lines.Select(l => Place(l, size))], size, fonts.Own(o.Face)?.CapHeight(size) ?? size * .7f);
    }

    /// <summary>
    /// Without a limit of lines everything fits, so such a text never shrinks and never reaches
    /// Shorten.
    /// </summary>
    static bool Fits(List<List<Word>> lines, Order o) =>
        o.MaxLines == 1 ? Length(lines[0]) <= o.Room + .5f : o.MaxLines == 0 || lines.Count <= o.MaxLines;

    List<Word> Words(List<Markup.Part> parts, Face face, float size, float shrunk)
    {
        var words = new List<Word>();
        foreach (var part in parts)
        {
            var e = part.Emphasis;
            float own = e.Size > 0 ? e.Size * shrunk : size;
            if (part.Sprite != null)
            {
                // An icon is a word without glyphs whose width holds its place in the line.
                words.Add(new(part, face, new([], own * IconWidth), own));
                continue;
            }
            var partFace = e.Bold && face == Face.Body ? Face.Strong : face;
            foreach (var piece in WordCutter.Cut(part.Text))
                words.Add(
                    new(
                        part with
                        {
                            Text = piece.Text,
                        },
                        partFace,
                        Shape(piece.Text, partFace, own, e.Italic),
                        own,
                        piece.Spaces * Blank(partFace, own),
                        piece.MayBreak,
                        piece.NewLine
                    )
                );
        }
        return words;
    }

    /// <summary>A little more air between words than the fonts give.</summary>
    float Blank(Face face, float size) => Shape("\u00A0", face, size, false).Width + size * .05f;

    Glyphs Shape(string text, Face face, float size, bool italic) =>
        shaped.Get((text, face, size, italic), k => Shape(k.Text, k.Face, k.Size, k.Italic, fonts));

    /// <summary>
    /// Splits the text into runs of one font each and sets them side by side. The first letter of a
    /// run is always taken, so each turn moves on.
    /// </summary>
    static Glyphs Shape(string text, Face face, float size, bool italic, FontSet fonts)
    {
        var runs = new List<(SKTextBlob, float)>();
        float x = 0;
        for (int i = 0; i < text.Length; )
        {
            int start = i,
                letters = 0;
            FontFile? font = null;
            foreach (var letter in text.AsSpan(start).EnumerateRunes())
            {
                // Marks, joiners and blanks go with the letter before them.
                var category = Rune.GetUnicodeCategory(letter);
                bool follows =
                    category is UnicodeCategory.NonSpacingMark or UnicodeCategory.Format or UnicodeCategory.SpaceSeparator or UnicodeCategory.Control;
                var own =
                    !follows ? fonts.Writer(face, letter)
                    : i > start ? font
                    : fonts.Own(face);
                if (i > start && own != font)
                    break;
                font = own;
                letters += follows ? 0 : 1;
                i += letter.Utf16SequenceLength;
            }
            var part = text[start..Math.Min(i, text.Length)];
            // One box for each letter, none for its marks. Where no font has the box either, the
            // run is left out and takes no width.
            if (font == null)
                (font, part) = (fonts.Writer(face, box), string.Concat(Enumerable.Repeat(box, letters)));
            if (font == null)
                continue;
            var (blob, width) = font.Shape(part, fonts.Culture, size, italic, face != Face.Body, face != Face.Title);
            if (blob != null)
                runs.Add((blob, x));
            x += width;
        }
        return new([.. runs], x);
    }

    /// <summary>
    /// The blank after the last word does not count, or centred and right-aligned lines would stand
    /// too far left.
    /// </summary>
    static float Length(List<Word> line) => line.Sum(w => w.Width + w.Space) - (line.Count > 0 ? line[^1].Space : 0);

    static TextLine Place(List<Word> line, float size)
    {
        float x = 0;
        var placed = new (Word, float)[line.Count];
        for (int i = 0; i < placed.Length; i++)
        {
            placed[i] = (line[i], x);
            x += line[i].Width + line[i].Space;
        }
        // The largest word sets the height. The text's own size counts too, so an empty line keeps
        // its height: 38.4 at size 30.
        return new(placed, Length(line), Fonts.Leading * line.Select(w => w.Size).Append(size).Max());
    }

    List<List<Word>> Break(List<Word> words, float room)
    {
        // Even an empty text gets one line, which callers may rely on when they take the first.
        var lines = new List<List<Word>> { new() };
        float used = 0;
        for (int i = 0; i < words.Count; )
        {
            int end = i; // words that touch ("<b>150%</b>.") stay on one line
            float need = 0;
            do need += words[end].Width;
            while (!words[end++].MayBreak && end < words.Count);
            if (used > 0 && used + need > room + .5f)
                NewLine();
            for (; i < end; i++)
            {
                var word = words[i];
                // Only a group too wide for a whole line is cut. Head gives at least one letter,
                // so this ends even when no room is left.
                while (need > room && word.Part.Text.Length > 1 && used + word.Width > room && Head(word, room - used) is { } cut)
                {
                    lines[^1].Add(cut.Head);
                    word = cut.Tail;
                    NewLine();
                }
                lines[^1].Add(word);
                used += word.Width + word.Space;
                if (word.NewLine)
                    NewLine();
            }
        }
        return lines;

        void NewLine()
        {
            lines.Add([]);
            used = 0;
        }
    }

    /// <summary>The letters of a word that fit into a room, at least one, and the others; none when all fit.</summary>
    (Word Head, Word Tail)? Head(Word word, float room)
    {
        var text = word.Part.Text;
        // Cuts fall only between whole characters, so a letter keeps its combining marks.
        var starts = StringInfo.ParseCombiningCharacters(text);
        int fits = 1,
            most = starts.Length;
        while (fits < most)
        {
            // Rounded up: with 1 and 2 left, a middle of 1 would repeat for ever.
            int middle = (fits + most + 1) / 2;
            if (With(End(middle)).Width <= room)
                fits = middle;
            else
                most = middle - 1;
        }
        if (fits >= starts.Length)
            return null;
        while (fits > 1 && !WordCutter.MayBegin(text, starts[fits]))
            fits--;
        // The blank and the line break after the word belong to its tail.
        return (With(End(fits)) with { Space = 0, NewLine = false }, With(starts[fits]..));

        Range End(int letters) => ..(letters < starts.Length ? starts[letters] : text.Length);
        Word With(Range part) =>
            word with
            {
                Part = word.Part with { Text = text[part] },
                Glyphs = Shape(text[part], word.Face, word.Size, word.Part.Emphasis.Italic),
            };
    }

    /// <summary>Puts "…" in the place of what is too much.</summary>
    void Shorten(List<List<Word>> lines, Order o)
    {
        // Joins the last allowed line with all that follows, so that it is filled as far as the
        // dots allow.
        var last = lines.Skip(o.MaxLines - 1).SelectMany(l => l).ToList();
        if (last.FindIndex(word => word.NewLine) is >= 0 and var end)
            last.RemoveRange(end + 1, last.Count - end - 1); // what begins a line of its own does not join this one
        lines.RemoveRange(o.MaxLines, lines.Count - o.MaxLines);
        lines[^1] = last;
        if (last.Count == 0)
            return;
        // The dots look like the first word of the line; without clearing Sprite they would be
        // drawn as an icon if that word is one.
        var style = last[0] with { Part = last[0].Part with { Text = "…", Sprite = null }, Space = 0, NewLine = false };
        var dots = style with { Glyphs = Shape("…", style.Face, style.Size, false) };
        float room = o.Room - dots.Width,
            used = 0;
        int kept = 0;
        while (kept < last.Count && used + last[kept].Width <= room)
            used += last[kept].Width + last[kept++].Space;
        // Head may answer with one letter that is too wide, so its width is checked again.
        if (kept < last.Count && last[kept].Part.Sprite == null && Head(last[kept], room - used) is { } cut && used + cut.Head.Width <= room)
            last[kept++] = cut.Head;
        last.RemoveRange(kept, last.Count - kept);
        if (kept > 0)
            last[^1] = last[^1] with { Space = 0 };
        last.Add(dots);
    }

    /// <summary>Makes the lines about equally long, without needing more of them.</summary>
    List<List<Word>> Balance(List<List<Word>> lines, float room)
    {
        List<Word> words = [.. lines.SelectMany(l => l)];
        // Starts at the average length, but no narrower than the widest word, and widens by 12:
        // lines of 300 and 100 are tried at 200, 212 and so on. The first width that needs no more
        // lines wins.
        float even = Math.Max(lines.Sum(Length) / lines.Count, words.Max(w => w.Width));
        for (; even < room; even += 12)
            if (Break(words, even) is { } balanced && balanced.Count <= lines.Count)
                return balanced;
        return lines;
    }
}
