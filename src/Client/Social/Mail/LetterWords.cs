namespace Vardholm.Client;

/// <summary>How a letter is read: its texts are keys of the game's own, or stand as they were written.</summary>
static class LetterWords
{
    const string Court = "VH_MAIL_FROM_COURT";

    public static string Text(string written) => Utils.Text(written);

    /// <summary>May be another player.</summary>
    public static string From(MessagerieInterneMsg letter) => Utils.texts.Has(letter.fr) ? Utils.Text(letter.fr) : Markup.Plain(letter.fr);

    /// <summary>Whole until the letter was read, or its gift taken.</summary>
    public static WaxSeal Seal(MessagerieInterneMsg letter, float size)
    {
        var from = From(letter);
        var seal = WaxSeal.Of(from == "" ? " " : from, size);
        // "The heralds" are known by their last word.
        seal.Mark = letter.fr is Court or "" ? "prestige" : from.Split(' ')[^1][..1].ToUpperInvariant();
        seal.Broken = letter.isUsed;
        return seal;
    }
}
