/*
 * Shows one battle report at a time, against players or creatures, in a window that is used again
 * for the next. Layout has to run first, since it attaches this component to the window and sets
 * the way back. Each BuildCompleteReport sets place, builds a page with its buttons and hands it
 * to Show, which hides Behind and opens the window. QuitBattleReport reverses that.
 */
namespace Vardholm.Client;

/// <summary>One battle report in full, over the list of them.</summary>
public sealed class CompleteBattleReport : Component
{
    readonly Window panelDetailledReport = new()
    {
        Name = "CompleteBattleReport",
        Active = false,
        Height = 0, // as high as the report is long
    };
    Loc? place;

    /// <summary>The list, which makes room while a report is open.</summary>
    public Widget? Behind { get; set; }

    public Widget Layout()
    {
        panelDetailledReport.Back = QuitBattleReport;
        panelDetailledReport.Close = Ways.Close;
        panelDetailledReport.Add(this);
        return panelDetailledReport;
    }

    public void BuildCompleteReport(PvpBattleReportData br)
    {
        // Has to be set before Buttons is called, which reads it to decide whether there is a map
        // button.
        place = br.toLoc;
        var city = TileTypes.IsTemple(br.toCityData?.type ?? 0) ? Utils.Text("VH_TEMPLE") : Markup.Plain(br.toCityData?.name ?? "");
        // The first match wins: fewer than 2 in fromArmyBefore reads as seen, even if IWin is
        // true, and a lost city is asked about only when the battle wasn't won.
        var title =
            br.fromArmyBefore < 2 ? "VH_REPORT_SEEN"
            : br.IWin ? "VH_REPORT_WON"
            : br.LostCity ? "VH_REPORT_CITY_LOST"
            : "VH_REPORT_LOST";
        Show(Utils.texts.Format(title, city), new PvpReportPage(br, Buttons()));
    }

    public void BuildCompleteReport(PveBattleReportData br)
    {
        // Clears the place left by an earlier report, or its map button would turn up on this one.
        place = null;
        Show(Utils.Text(br.hasWon ? "VH_RESCUE" : "VH_FLEE"), new PveReportPage(br, Buttons()));
    }

    void Show(string title, Widget page)
    {
        hub.achievementManager.SetAchievement("TUT_BRC", 1);
        (panelDetailledReport.Title, panelDetailledReport.Page) = (title, page);
        Behind?.Active = false;
        panelDetailledReport.Opens();
    }

    public void QuitBattleReport()
    {
        // Node is the window itself, because Layout added this component to it.
        Node.Active = false;
        Behind?.Active = true;
    }

    Row Buttons()
    {
        var row = new Row { Gap = 16, Height = 76 };
        // The click holds on to at and not to the field, so the button keeps its own place when
        // another report changes the field.
        if (place is { } at)
            row.Add(
                new PlainButton
                {
                    Name = "ShowBattlePlace",
                    Key = "VH_REPORT_MAP",
                    Icon = "focus",
                    Grow = 1,
                    Clicked = () => ReportText.ShowOnMap(at),
                }
            );
        row.Add(
            new PlainButton
            {
                Name = "SavePicture",
                Key = "VH_REPORT_PICTURE",
                Icon = "camera",
                Grow = 1,
                Clicked = () => Snapshot.Save(panelDetailledReport),
            }
        );
        return row;
    }
}
