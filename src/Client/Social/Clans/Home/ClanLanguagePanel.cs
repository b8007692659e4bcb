/*
 * Lets the leader pick languages on a working copy, chosen, which is sent only when the overlay
 * closes. Open fills the copy from the clan, a click runs through Choose, and Refresh puts the
 * copy in order and hands the result to the rows. Closing calls Send, which stays quiet if nothing
 * differs.
 */
namespace Vardholm.Client;

/// <summary>The leader chooses up to two languages for the clan, or all of them. Closing keeps the choice.</summary>
public sealed class ClanLanguagePanel : Overlay
{
    const int Most = 2,
        RowLength = 4;

    readonly Dictionary<string, ClanLanguageItem> rows = [];

    /// <summary>In the order in which they were chosen.</summary>
    readonly List<string> chosen = [];

    public ClanLanguagePanel()
        : base("VH_CLAN_LANGUAGES", 1400, 650)
    {
        // The page below sets All apart and drops the first row with Skip(1), so Codes has to name
        // All first.
        foreach (var code in ClanLanguages.Codes)
            rows[code] = new(code, () => Choose(code));
        rows[ClanLanguages.All].Grow = 0;
        Closed = Send;
        Page = new Column
        {
            Gap = 18,
            Children =
            [
                new Label
                {
                    Key = "VH_CLAN_LANGUAGES_TEXT",
                    Style = Theme.Body.At(30).In(Theme.InkSoft),
                    Align = .5f,
                },
                rows[ClanLanguages.All],
                .. rows.Values.Skip(1).Chunk(RowLength).Select(line => new Row { Gap = 16, Children = [.. line] }),
            ],
        };
    }

    public void Open()
    {
        chosen.Clear();
        chosen.AddRange(GameManager.Data!.MyClan!.language.Where(rows.ContainsKey).Distinct());
        Refresh();
        OpenAgain();
    }

    void Send()
    {
        // Order counts in the comparison: the same two languages chosen the other way round are
        // sent as a change.
        if (GameManager.Data?.MyClan is { } clan && !chosen.SequenceEqual(clan.language))
            hub.clanController.ChangeLang([.. chosen]);
    }

    void Choose(string code)
    {
        if (!chosen.Remove(code))
            chosen.Add(code);
        Refresh();
    }

    /// <summary>All languages are meant as long as none is chosen.</summary>
    void Refresh()
    {
        // From [All], a click on code x gives [All, x], and All drops out to leave [x]. Clicking x
        // again empties the list, and All returns below.
        if (chosen.Count > 1)
            chosen.Remove(ClanLanguages.All);
        if (chosen.Count == 0)
            chosen.Add(ClanLanguages.All);
        foreach (var (code, row) in rows)
            row.Show(chosen.Contains(code), chosen.Count < Most);
    }
}
