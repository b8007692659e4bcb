/*
 * Shows the option at Index and, when clicked, puts a list over the canvas: an outer button that
 * closes it, and within that a panel of scrolling rows. A row goes through Choose, which closes
 * the list, sets Index and calls Changed; the outer button and the back key only close it. The
 * open list is kept in a field so that Close can destroy it.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Engine;

/// <summary>One of several texts, chosen from a list that opens over everything else.</summary>
public class DropDown : Button
{
    const int MostRows = 8;
    Widget? list;

    /// <summary>
    /// Opening hangs on Clicked, so setting Clicked from outside replaces it.
    /// </summary>
    public DropDown() => Clicked = Open;

    public required TextStyle Style
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The ground of the open list.</summary>
    public Painter? ListLook { get; set; }

    /// <summary>The ground of a row in the open list; the chosen one is painted as focused.</summary>
    public Painter? RowLook { get; set; }

    /// <summary>The bar of a long list.</summary>
    public Painter? Bar { get; set; }

    public IReadOnlyList<string> Options
    {
        get;
        set => Set(ref field, value);
    } = [];

    public int Index
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The player changed it. Setting it from code calls nothing.</summary>
    public Action<int>? Changed { get; set; }

    protected override Vector2 Content(float room) =>
        new(Options.Count == 0 ? 0 : Options.Max(o => Fonts.Width(o, Style)) + 3 * Style.Size, Style.Size * 2);

    protected override void Draw(SKCanvas c, Vector2 size)
    {
        base.Draw(c, size);
        if (Index >= 0 && Index < Options.Count)
            Fonts.Draw(c, Options[Index], 20, size.Y / 2, Style, max: size.X - 40 - Style.Size);
    }

    void Open()
    {
        if (Canvas is not { } canvas || Options.Count == 0)
            return;
        float row = Box.Height,
            height = row * Math.Min(MostRows, Options.Count);
        // OnWindow gives pixels; dividing by Density gives the canvas units in which the panel is
        // placed.
        var corner = Vector2.Transform(default, OnWindow) / canvas.Density;
        // Below if it fits, else above, but not beyond the upper edge. Ten options with rows of 50
        // make a height of 400; at corner.Y 800 on a canvas of 1080, 850 + 400 is too much, so top
        // is 400.
        float below = corner.Y + row,
            top = below + height <= canvas.Box.Height ? below : Math.Max(0, corner.Y - height);
        var rows = new Column { Children = [.. Options.Select(Row)] };
        var scroll = new Scroll { Bar = Bar, Children = [rows] };
        list = new Button
        {
            Clicked = Close,
            Components = [new BackCloses(Close)],
            Children =
            [
                new Panel
                {
                    Look = ListLook,
                    Anchor = Anchor.TopLeft,
                    Move = new(corner.X, top),
                    Width = Box.Width,
                    Height = height,
                    Children = [scroll],
                },
            ],
        };
        canvas.Add(list);
        // Index may lie outside Options, so it is clamped; the check at the start ensures at least
        // one row.
        scroll.Reveal((Widget)rows.Children[Math.Clamp(Index, 0, Options.Count - 1)]);
    }

    /// <summary>
    /// Which row looks focused is settled when the rows are made, at each opening.
    /// </summary>
    Widget Row(string text, int index) =>
        new Button
        {
            Height = Box.Height,
            Look = index == Index ? (c, size, _) => RowLook?.Invoke(c, size, State.Focused) : RowLook,
            Clicked = () => Choose(index),
            Children =
            [
                new Label
                {
                    Text = text,
                    Style = Style,
                    Margin = 20,
                },
            ],
        };

    void Choose(int index)
    {
        // Closes even when the same row is chosen again, which calls nothing more.
        Close();
        if (index == Index)
            return;
        // Set before Changed is called, so that its receiver already reads the new Index.
        Index = index;
        Changed?.Invoke(index);
    }

    void Close()
    {
        list?.Destroy();
        list = null;
    }

    sealed class BackCloses(Action close) : Component
    {
        protected override void OnUpdate()
        {
            if (Scene.Input.Back)
                close();
        }
    }
}
