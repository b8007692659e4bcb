/*
 * Holds the widgets of the clan sheet and joins them into one window, with the facts about the
 * clan on one side and the member list on the other. The widgets are fields because Setup fills
 * them again whenever the data changes; Layout itself writes no clan data.
 */
namespace Vardholm.Client;

partial class ClanSheetPanelScript
{
    const int RowLength = 2;

    readonly Window window = new() { Name = "ClanSheetPanel", Active = false };
    readonly ClanHall hall = new(Standard.Of([])) { Hangs = .9f };
    readonly RankRibbon rank = new() { Anchor = Anchor.BottomRight, Move = new(0, -6) };
    readonly Label power = Fact(),
        memberCount = Fact(),
        templars = Fact();
    readonly Label description = new() { Style = Theme.Body, Lines = 4 },
        language = new() { Style = Theme.Strong, Grow = 1 },
        openInfo = new() { Style = Theme.Strong.In(Theme.InkSoft) };
    readonly Stack join = new();
    readonly ListPage members = new() { Grow = 1 };
    /// <summary>
    /// Null until Layout runs. Setup switches it on and off, so Layout has to come first.
    /// </summary>
    Column about = null!;

    public Widget Layout()
    {
        about = new()
        {
            Width = 640,
            Gap = 16,
            Children =
            [
                new Stack { Grow = 1, Children = [hall, rank] },
                new Row { Children = [power, memberCount, templars] },
                description,
                new Row { Gap = 14, Children = [new Icon("language", 44), language, openInfo] },
                join,
            ],
        };
        window.Close = Ways.Close;
        window.Back = backButton;
        window.Page = new Row { Gap = 24, Children = [about, members] };
        // The component joins the window after the column exists, because its OnEnable can lead
        // straight to Setup.
        window.Add(this);
        window.Add(new Door(Screen.ClanSheet));
        return window;
    }

    static Label Fact() =>
        new()
        {
            Style = Theme.Figure.At(36),
            Align = .5f,
            Grow = 1,
        };
}
