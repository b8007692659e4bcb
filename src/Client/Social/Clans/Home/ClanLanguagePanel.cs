namespace Vardholm.Client;

/// <summary>The leader chooses up to two languages for the clan, or all of them. Closing keeps the choice.</summary>
public sealed class ClanLanguagePanel : Component
{
    const int Most = 2,
        RowLength = 4;

    readonly Stack screen = new() { Active = false };
    readonly Dictionary<string, ClanLanguageItem> rows;

    /// <summary>In the order in which they were chosen.</summary>
    readonly List<string> chosen = [];

    public ClanLanguagePanel() => rows = ClanLanguages.Codes.ToDictionary(code => code, code => new ClanLanguageItem(code, () => Choose(code)));

    static ClanController clans => GameManager.instance!.clanController;
    static ClanData mine => GameManager.instance!.gameData.MyClan!;

    public Widget Layout()
    {
        var lines = rows.Values.Skip(1).Chunk(RowLength).Select(line => new Row { Gap = 16, Children = [.. line] });
        rows[ClanLanguages.All].Grow = 0;
        screen.Add(this);
        screen.Add(new Panel { Look = Looks.Dim, Children = [new Button { Clicked = Close }] });
        screen.Add(
            new Window
            {
                Name = "ClanLanguages",
                TitleKey = "VH_CLAN_LANGUAGES",
                Width = 1400,
                Height = 740,
                Close = Close,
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
                        .. lines,
                    ],
                },
            }
        );
        return screen;
    }

    public void Open()
    {
        chosen.Clear();
        chosen.AddRange(mine.language.Where(rows.ContainsKey).Distinct());
        Refresh();
        screen.Opens();
    }

    public void Close()
    {
        if (!screen.Active)
            return;
        screen.Active = false;
        if (GameManager.Data?.MyClan is { } clan && !chosen.SequenceEqual(clan.language))
            clans.ChangeLang([.. chosen]);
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
        if (chosen.Count > 1)
            chosen.Remove(ClanLanguages.All);
        if (chosen.Count == 0)
            chosen.Add(ClanLanguages.All);
        foreach (var (code, row) in rows)
            row.Show(chosen.Contains(code), chosen.Count < Most);
    }
}
