using System.Text.RegularExpressions;

namespace Vardholm.Client;

/// <summary>Writes a text letter by letter. The rest is there too, unseen, so that no word jumps to the next line.</summary>
public sealed partial class VHTextWriter : Component
{
    const string Unseen = "#00000000";

    public Label? tmp;
    public bool isWriting;
    public float timePerChar = .01f,
        timebeforeAnim = .01f;
    int charIndex;
    double timer;
    string textToWrite = "";

    Label Text => tmp ??= (Label)Node;

    public void SetAnimatedText(string text)
    {
        (textToWrite, isWriting, timer, charIndex) = (text, true, timebeforeAnim, 0);
        Text.Text = "";
    }

    public void FinishWrite()
    {
        Text.Text = textToWrite;
        isWriting = false;
    }

    /// <summary>A tap shows the whole text at once.</summary>
    public void OnClick()
    {
        if (isWriting)
            FinishWrite();
    }

    /// <summary>Shows a tag, or a sign made of two halves, in one step.</summary>
    public void CheckSkipIndex()
    {
        if (charIndex >= textToWrite.Length)
            return;
        if (textToWrite[charIndex] == '<')
        {
            int end = textToWrite.IndexOf('>', charIndex);
            charIndex = end < 0 ? textToWrite.Length - 1 : end;
        }
        else if (char.IsHighSurrogate(textToWrite[charIndex]) && charIndex + 1 < textToWrite.Length)
            charIndex++;
    }

    protected override void OnUpdate()
    {
        if (!isWriting)
            return;
        int before = charIndex;
        for (timer -= Scene.Clock.Delta; timer <= 0 && isWriting; timer += timePerChar)
        {
            CheckSkipIndex();
            if (++charIndex >= textToWrite.Length)
                FinishWrite();
        }
        if (isWriting && charIndex != before)
            Text.Text = $"{textToWrite[..charIndex]}<color={Unseen}>{Hidden(textToWrite[charIndex..])}</color>";
    }

    /// <summary>Colours and icons in the rest would show through.</summary>
    static string Hidden(string rest) => Icon().Replace(Colour().Replace(rest, ""), $"<sprite=$1 color={Unseen}>");

    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex Colour();

    [GeneratedRegex(@"<sprite=([\w-]+)[^>]*>")]
    private static partial Regex Icon();
}
