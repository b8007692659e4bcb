namespace Vardholm.Client;

/// <summary>A scrolling list in all its states: waiting, rows, nothing there yet, and a fault with a way to try again.</summary>
public sealed class ListPage : Stack, IWheel
{
    readonly Column rows = new() { Gap = 10, Margin = 8 };
    readonly LongList many = new() { Margin = 8, Active = false };
    readonly Scroll scroll;
    readonly Spinner spinner = new() { Active = false };
    readonly Column notice;
    readonly Icon picture = new("quest", 120) { Grey = true };
    readonly Label words = new()
    {
        Style = Theme.Body,
        Align = .5f,
        Lines = 0,
    };
    readonly PlainButton again = new() { Key = "VH_RETRY", Anchor = Anchor.Centre };

    public ListPage()
    {
        notice = new Column
        {
            Gap = 16,
            Width = 640,
            Anchor = Anchor.Centre,
            Active = false,
            Children = [picture, words, again],
        };
        Add(notice);
        Add(scroll = new Scroll { Children = [rows, many], Bar = Looks.ScrollBar });
        Add(spinner);
    }

    /// <summary>What a list without rows says: what will stand here, and how it comes.</summary>
    public string EmptyKey { get; set; } = "VH_EMPTY_LIST";

    public string EmptyIcon { get; set; } = "quest";

    /// <summary>The newest row stands last, and is the one in view.</summary>
    public bool NewestLast { get; init; }

    /// <summary>Where the rows do not fill more than one page, the wheel turns these.</summary>
    public PageTurner? Pages { get; set; }

    public IReadOnlyList<Node> Rows => rows.Children;

    public bool Wheel(int notches) => Pages?.Wheel(notches) == true;

    public void Wait()
    {
        Clear();
        spinner.Active = true;
    }

    /// <summary>The first rows come in one after another; a list that is only brought up to date stands still, where the player has it.</summary>
    public void Show(IEnumerable<Widget> all)
    {
        bool isFirst = rows.Children.Count == 0;
        if (isFirst)
            Clear();
        else
            rows.DestroyChildren();
        scroll.Active = true; // what is hidden does not move
        int count = 0;
        foreach (var row in all)
        {
            rows.Add(row);
            if (isFirst)
                row.ComesIn(count);
            count++;
        }
        scroll.Active = count > 0;
        if (NewestLast && (isFirst || scroll.Position >= scroll.End))
            Rewind();
        if (count == 0)
            Tell(EmptyIcon, EmptyKey, null);
    }

    /// <summary>Back to where reading begins: on a new visit, or in another order.</summary>
    public void Rewind() => scroll.Position = NewestLast ? float.MaxValue : 0;

    /// <summary>Rows without number, all of one height, made as they come into view.</summary>
    /// <param name="focus">The row to begin with, in the middle.</param>
    public void ShowMany(int count, float height, Func<int, Widget> row, int focus = 0)
    {
        Clear();
        if (count == 0)
        {
            Tell(EmptyIcon, EmptyKey, null);
            return;
        }
        scroll.Active = many.Active = true;
        rows.Active = false;
        many.Show(count, height, row);
        many.Focus(focus);
    }

    /// <summary>The answer did not come.</summary>
    public void Fail(Action retry, string key = "VH_LIST_FAILED")
    {
        Clear();
        Tell("warning", key, retry);
    }

    void Clear()
    {
        rows.DestroyChildren();
        rows.Active = true;
        many.Clear();
        many.Active = false;
        scroll.Position = 0;
        scroll.Active = spinner.Active = notice.Active = false; // the list lies over the rest
    }

    void Tell(string icon, string key, Action? retry)
    {
        (picture.Name, words.Key, again.Clicked) = (icon, key, retry);
        again.Active = retry != null;
        notice.Active = true;
    }
}
