/*
 * Turns the numbered events of a trip into coloured diary lines. For picks the book of a country
 * and copies it with its lists shuffled by the trip's seed. The line methods then begin with the
 * time in the default colour and append a phrase chosen by number. The phrases are text keys,
 * which Utils.Text turns into words only when a line is written.
 */
namespace Vardholm.Client;

/// <summary>Writes the hero's diary. Each trip takes the lines of its country in an order of its own, and always the same one.</summary>
public sealed class ExpeditionPhrases
{
    static readonly ExpeditionPhrases[] all = Json.Read<ExpeditionPhrases[]>(Assets.Bytes("ExpeditionPhrases"));

    public int type;
    public string[] phraseEvent = [],
        phraseDamage = [],
        phraseLoot = [],
        phraseDeath = [],
        phraseRez = [],
        phraseLowHP = [],
        phraseStart = [];

    /// <summary>As #RRGGBB.</summary>
    public string lootColor = "",
        rezColor = "",
        deadColor = "",
        defaultColor = "";

    /// <param name="seed">Of the trip: told again, it reads the same.</param>
    public static ExpeditionPhrases For(int type, int seed)
    {
        // An unknown type falls back to the first book, so the asset must hold at least one. The
        // copy still carries the type that was asked for.
        var book = Array.Find(all, phrases => phrases.type == type) ?? all[0];
        return new()
        {
            type = type,
            phraseEvent = Mixed(book.phraseEvent),
            phraseDamage = Mixed(book.phraseDamage),
            phraseLoot = Mixed(book.phraseLoot),
            phraseDeath = Mixed(book.phraseDeath),
            phraseRez = Mixed(book.phraseRez),
            phraseLowHP = Mixed(book.phraseLowHP),
            phraseStart = Mixed(book.phraseStart),
            lootColor = book.lootColor,
            rezColor = book.rezColor,
            deadColor = book.deadColor,
            defaultColor = book.defaultColor,
        };

        string[] Mixed(string[] phrases)
        {
            // The books in all are shared between trips, so a copy is shuffled and the book keeps
            // its order.
            var mixed = phrases.ToArray();
            // A fresh Random for each list makes its order depend only on the seed and its own
            // length. Lengthening one list therefore leaves the order of the others as it was.
            new Random(seed).Shuffle(mixed);
            return mixed;
        }
    }

    public string StartExpe(int number, TimeSpan timer) => Line(timer) + GetTMPColorAndBoldCode(defaultColor, true) + Phrase(phraseStart, number);

    public string Classic(int number, TimeSpan timer) => Line(timer) + Phrase(phraseEvent, number);

    public string Damage(int number, TimeSpan timer, int damage) =>
        $"{Line(timer)}{Phrase(phraseDamage, number)} {GetTMPColorAndBoldCode(defaultColor, true)}{Utils.Text("VH_DAMAGE")}: {damage}.";

    /// <param name="loot">Its name.</param>
    public string Loot(int number, TimeSpan timer, string loot) =>
        $"{Line(timer)}{Phrase(phraseLoot, number)} {GetTMPColorAndBoldCode(lootColor, true)}{Utils.Text("VH_LOOT")}: {loot}";

    public string Resurection(int number, TimeSpan timer) => Line(timer) + GetTMPColorAndBoldCode(rezColor, true) + Phrase(phraseRez, number);

    public string Pause(int number, TimeSpan timer) => Line(timer) + GetTMPColorAndBoldCode(defaultColor, true) + Phrase(phraseLowHP, number);

    public string Death(int number, TimeSpan timer) => Line(timer) + GetTMPColorAndBoldCode(deadColor, true) + Phrase(phraseDeath, number);

    /// <summary>
    /// Sets the default colour for what follows, until a method adds a colour of its own. A timer
    /// of 12.6 minutes reads 00:12, as the seconds are dropped.
    /// </summary>
    string Line(TimeSpan timer) => $"{GetTMPColorAndBoldCode(defaultColor, false)}{timer:hh\\:mm} - ";

    /// <summary>Never closed: each line is a text of its own.</summary>
    public static string GetTMPColorAndBoldCode(string color, bool isBold) => $"{(isBold ? "<b>" : "")}<color={color}>";

    /// <summary>
    /// Wraps round at the end of the list: with 5 phrases, numbers 2 and 7 give the same one. The
    /// list must not be empty and the number must not be negative.
    /// </summary>
    static string Phrase(string[] phrases, int number) => Utils.Text(phrases[number % phrases.Length]);
}
