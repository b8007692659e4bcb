using System.Globalization;

namespace Vardholm.Engine;

/// <summary>Text with a caret and a selection, as keys and typing change it.</summary>
sealed class Editing
{
    public string Text { get; private set; } = "";
    public int Caret { get; private set; }

    /// <summary>The other end of the selection; the same as the caret when nothing is selected.</summary>
    public int Mark { get; private set; }

    public (int From, int To) Selection => (Math.Min(Caret, Mark), Math.Max(Caret, Mark));
    public string Selected => Text[Selection.From..Selection.To];

    /// <summary>From outside: the caret stays where it was, as far as there is text.</summary>
    public void Set(string text) => (Text, Caret, Mark) = (text, Math.Min(Caret, text.Length), Math.Min(Caret, text.Length));

    /// <summary>A place within a letter counts as the one before it.</summary>
    public void MoveTo(int place, bool select = false)
    {
        Caret = place < Text.Length ? Before(place + 1) : Text.Length;
        if (!select)
            Mark = Caret;
    }

    public void SelectAll() => (Mark, Caret) = (0, Text.Length);

    /// <summary>Replaces the selection, with as many letters as there is room for.</summary>
    public void Insert(string typed, int limit = 0)
    {
        var (from, to) = Selection;
        var letters = StringInfo.GetTextElementEnumerator(typed);
        int room = limit > 0 ? limit - (Text.Length - (to - from)) : int.MaxValue,
            length = 0;
        while (letters.MoveNext() && letters.ElementIndex + letters.GetTextElement().Length <= room)
            length = letters.ElementIndex + letters.GetTextElement().Length;
        Text = Text[..from] + typed[..length] + Text[to..];
        MoveTo(from + length);
    }

    /// <summary>Deletes the selection, or else the letter before or after the caret.</summary>
    public void Delete(bool before)
    {
        if (Caret == Mark)
            MoveTo(before ? Before(Caret) : After(Caret), select: true);
        Insert("");
    }

    public void Step(bool back, bool select)
    {
        bool leaves = Caret != Mark && !select;
        int to = leaves
            ? back
                ? Selection.From
                : Selection.To
            : back
                ? Before(Caret)
                : After(Caret);
        MoveTo(to, select);
    }

    /// <summary>A letter may be several characters long.</summary>
    int Before(int place) => StringInfo.ParseCombiningCharacters(Text).LastOrDefault(start => start < place);

    int After(int place) => place < Text.Length ? place + StringInfo.GetNextTextElementLength(Text, place) : place;
}
