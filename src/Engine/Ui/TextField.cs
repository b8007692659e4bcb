/*
 * Edits text at a caret: editing holds text, caret and selection, rows the same text broken into
 * lines, and offset how far it is scrolled. Step takes the input of a frame, hands characters to
 * Insert and keys to Type, then reports a change and blinks the caret. After a change of text
 * Follow has to rebuild rows and offset, because Draw, PlaceAt and the Up, Down, Home and End keys
 * read them.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>Text that the player writes.</summary>
public class TextField : Control
{
    /// <summary>
    /// The full margin at the left and right, but half of it at the top and bottom.
    /// </summary>
    const float Pad = 20,
        CaretWidth = 3;
    const double Blink = .5;

    static readonly SKColor selected = new(60, 120, 210, 90);

    readonly Editing editing = new();
    TextRows rows = TextRows.None;
    /// <summary>
    /// Only one axis is used: X for a single line, Y otherwise.
    /// </summary>
    Vector2 offset;
    bool caretShown = true;
    /// <summary>
    /// The blink counts from here: the last edit or caret move in Step, or the arrival of the
    /// caret.
    /// </summary>
    double typedAt;

    public Painter? Look
    {
        get;
        set => Set(ref field, value);
    }

    public required TextStyle Style
    {
        get;
        set => Set(ref field, value);
    }

    public string Text
    {
        get => editing.Text;
        set
        {
            // An equal text returns early, so caret and selection stay as they are.
            if (value == editing.Text)
                return;
            editing.Set(value);
            Refit();
        }
    }

    /// <summary>Shown while the field is empty.</summary>
    public string Hint
    {
        get;
        set => Set(ref field, value);
    } = "";

    /// <summary>The hint by its key in the texts.</summary>
    public string HintKey
    {
        get;
        set => Set(ref field, value);
    } = "";

    public SKColor HintColor
    {
        get;
        set => Set(ref field, value);
    } = SKColors.Gray;

    /// <summary>Most characters; 0: no limit.</summary>
    public int Limit { get; set; }

    /// <summary>Which characters may be typed; none: all.</summary>
    public Func<char, bool>? Accepts { get; set; }

    /// <summary>1: one line. More, or 0 for any number: Enter starts a new line, and the field is so many lines high.</summary>
    public int Lines
    {
        get;
        set => Set(ref field, value);
    } = 1;

    /// <summary>The player changed it. Setting it from code calls nothing.</summary>
    public Action<string>? Changed { get; set; }

    /// <summary>The player pressed Enter in a single line.</summary>
    public Action<string>? Entered { get; set; }

    /// <summary>The caret went elsewhere.</summary>
    public Action<string>? Left { get; set; }

    /// <summary>
    /// Focus is not stored here but read from the canvas, whose one Caret allows at most one
    /// focused field.
    /// </summary>
    public bool Focused => Canvas?.Caret == this;

    /// <summary>Takes the caret.</summary>
    /// <param name="select">What stands there is only a proposal: typing replaces it.</param>
    public void Focus(bool select = false)
    {
        Canvas?.Caret = this;
        if (select)
            editing.SelectAll();
    }

    protected internal override bool Grabs => Focused;

    /// <summary>
    /// Draw looks the hint up by its key each time, so painting again is enough.
    /// </summary>
    internal override void TextsChanged() => Repaint();

    // ---- the hand and the keys ----

    protected override void Press(Vector2 at) => editing.MoveTo(PlaceAt(at));

    protected override void Drag(Vector2 at)
    {
        editing.MoveTo(PlaceAt(at), select: true);
        Follow();
    }

    internal void CaretCame()
    {
        typedAt = Scene?.Clock.Now ?? 0;
        Repaint();
    }

    internal void CaretWent()
    {
        // The caret stays where it is, but is set without select, unlike in Drag.
        editing.MoveTo(editing.Caret);
        Repaint();
        Left?.Invoke(Text);
    }

    internal void Step(Input input, double now)
    {
        // Compared by value after all input, so Changed is called at most once a step, however
        // many keys came.
        var before = (Text, editing.Caret, editing.Mark);
        // Characters are split around the keys: 5 typed with TypedLate 2 puts 3 in before the keys
        // and 2 after them.
        int early = Math.Max(0, input.Typed.Length - input.TypedLate); // a quick hand types several in one frame
        if (early > 0)
            Insert(input.Typed[..early]);
        foreach (var key in input.Keys)
            Type(key, input.Shift);
        if (early < input.Typed.Length)
            Insert(input.Typed[early..]);
        if (before != (Text, editing.Caret, editing.Mark))
        {
            typedAt = now;
            Follow();
        }
        if (before.Text != Text)
        {
            Refit();
            Changed?.Invoke(Text);
        }
        // Shown for the first half of each second since typedAt: after .3 s yes, after .7 s no,
        // after 1.2 s yes again.
        bool shown = (now - typedAt) % (2 * Blink) < Blink;
        if (shown == caretShown)
            return;
        caretShown = shown;
        Repaint();
    }

    void Type(Key key, bool select)
    {
        switch (key)
        {
            case Key.Enter when Lines == 1:
                // Runs before Changed in the same step, with the early characters already in the
                // text.
                Entered?.Invoke(Text);
                break;
            case Key.Enter:
                Insert("\n");
                break;
            case Key.Backspace:
            case Key.Delete:
                editing.Delete(before: key == Key.Backspace);
                break;
            case Key.Left:
            case Key.Right:
                editing.Step(back: key == Key.Left, select);
                break;
            case Key.Up:
            case Key.Down:
                var at = rows.Point(editing.Caret);
                editing.MoveTo(rows.PlaceAt(at + new Vector2(0, key == Key.Up ? -rows.RowHeight : rows.RowHeight)), select);
                break;
            case Key.Home:
            case Key.End:
                var (from, to) = rows.Around(editing.Caret);
                editing.MoveTo(key == Key.Home ? from : to, select);
                break;
            case Key.SelectAll:
                editing.SelectAll();
                break;
            // With nothing selected no case matches, so the clipboard keeps what it has. Cut
            // copies first, as deleting takes the selection away.
            case Key.Copy or Key.Cut when editing.Selected != "":
                Scene!.Device.Clipboard = editing.Selected;
                if (key == Key.Cut)
                    editing.Delete(true);
                break;
            case Key.Paste:
                Insert(Scene!.Device.Clipboard);
                break;
        }
        // The next key of the same frame may read rows, so they are renewed after each key.
        Follow();
    }

    void Insert(string typed)
    {
        // In a single line a break becomes a space: "a\r\nb" goes in as "a b". Accepts is asked
        // about that space, but not about a kept line break.
        typed = typed.Replace("\r", "").Replace('\n', Lines == 1 ? ' ' : '\n');
        editing.Insert(string.Concat(typed.Where(c => c == '\n' || !char.IsControl(c) && Accepts?.Invoke(c) != false)), Limit);
        Follow();
    }

    // ---- the picture ----

    Vector2 Room => new(Math.Max(1, Box.Width - 2 * Pad), Math.Max(1, Box.Height - Pad));

    /// <summary>
    /// Where the text begins in the field's own units, scrolling included. PlaceAt subtracts it and
    /// Draw translates by it, so the hand and the picture agree.
    /// </summary>
    Vector2 Start => new Vector2(Pad, Lines == 1 ? (Box.Height - rows.RowHeight) / 2 : Pad / 2) - offset;

    int PlaceAt(Vector2 own) => rows.PlaceAt(own - Start);

    protected override Vector2 Content(float room) => new(Math.Min(room, 400), Style.Size * Fonts.Leading * Math.Max(1, Lines) + Pad);

    protected override void Place(Vector2 size)
    {
        base.Place(size);
        Follow();
    }

    /// <summary>Breaks the text anew and keeps the caret in view.</summary>
    void Follow()
    {
        rows = new(Text, Style, Lines == 1 ? float.PositiveInfinity : Room.X);
        var caret = rows.Point(editing.Caret);
        // Scrolls no further than the caret needs: with a room of 100, offset 0 and a caret from
        // 150 to 153, the offset becomes 53. The inner Min keeps the lower bound from passing the
        // upper one, where Clamp would throw, when a row is higher than the room. CaretWidth is
        // added to the text so that the caret fits behind the last character.
        offset =
            Lines == 1
                ? new(Keep(offset.X, caret.X, caret.X + CaretWidth, Room.X, rows.Size.X + CaretWidth), 0)
                : new(0, Keep(offset.Y, caret.Y, caret.Y + rows.RowHeight, Room.Y, rows.Size.Y));
        Repaint();

        static float Keep(float now, float from, float to, float room, float all) =>
            Math.Clamp(Math.Clamp(now, Math.Min(from, to - room), from), 0, Math.Max(0, all - room));
    }

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        var state = State;
        // Disabled wins over focused.
        Look?.Invoke(c, size, Focused && state != State.Disabled ? State.Focused : state);
        c.Save();
        c.ClipRect(new(Pad / 2, 0, size.X - Pad / 2, size.Y));
        if (Text == "")
            Fonts.Draw(
                c,
                HintKey == "" ? Hint : Scene?.Texts[HintKey] ?? HintKey,
                Pad,
                Start.Y + rows.RowHeight / 2,
                Style.In(HintColor),
                max: Room.X
            );
        // Only now, as the hint above is placed in the field's own units; selection, text and
        // caret below count from the text's origin.
        c.Translate(Start.X, Start.Y);
        using var paint = new SKPaint { Color = selected };
        if (Focused && editing.Selection is var (from, to) && from < to)
            foreach (var part in rows.Between(from, to))
                c.DrawRect(part, paint);
        rows.Draw(c, default);
        if (Focused && caretShown)
        {
            var at = rows.Point(editing.Caret);
            paint.Color = Style.Fill;
            c.DrawRect(at.X, at.Y + rows.RowHeight * .1f, CaretWidth, rows.RowHeight * .8f, paint);
        }
        c.Restore();
    }
}
