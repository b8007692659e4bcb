/*
 * Shows one battle, raid, healing or return as a row with outcome, place, army and opponent. The
 * constructor picks one Show method by the type of the report, that method fills the widgets, and
 * Line then arranges them. The fighting and healing methods share ShowPlace and ShowSide, directly
 * or through ShowHome. Clicks lead on to the full report, to the map or to the other player's
 * sheet.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>A row of the list: one battle in short.</summary>
public sealed partial class BatailleRapport : Card
{
    /// <summary>
    /// Passed in by the creator of the row; the Details button has it build the full report for
    /// this battle.
    /// </summary>
    readonly CompleteBattleReport detail;
    /// <summary>
    /// Empty means that there is no sheet to open, and a click on the player then does nothing.
    /// That holds for raids, neutral cities and the player's own returns.
    /// </summary>
    string otherPlayerId = "";

    static GameData data => hub.gameData;

    public BatailleRapport(BattleReportData report, CompleteBattleReport detail)
    {
        (this.detail, Name) = (detail, "Report");
        finishBattleTime.Text = ReportText.Ago(report.endDate);
        switch (report)
        {
            case PveBattleReportData { reportType: ReportType.REPORT } raid:
                ShowRaid(raid);
                break;
            case PvpBattleReportData { reportType: ReportType.REPORT or ReportType.FAKE_NEUTRAL_ATTACK } battle:
                ShowBattle(battle);
                break;
            case PvpBattleReportData { reportType: ReportType.RESURECT } healing:
                ShowHealing(healing);
                break;
            // Takes whatever matched no case above, including a raid whose type is not REPORT.
            default:
                ShowReturn(report);
                break;
        }
        // Must stay last, since the layout hides second labels that are still empty.
        Add(Line());
    }

    void Show(string icon, Ramp tone, string word, int resolution)
    {
        (kind.Icon, kind.Face) = (icon, tone);
        resultTMP.SetText(Utils.Text(word), resolution);
    }

    void ShowBattle(PvpBattleReportData br)
    {
        var icon = br.isAttack ? "attack" : "defend";
        // The same border as in the full report and the list's filters; they must agree, or a row
        // would look like a battle and open as a scouting.
        bool isScout = br.fromArmyBefore < 2;
        // Tested before the outcome, so a scouting counts as neither won nor lost, whatever IWin
        // says.
        if (isScout)
            Show(br.isAttack ? "spyglass" : "eye", Theme.Lacquer, "VH_GAME_CONFATT_SCOUT", 0);
        else if (br.IWin)
            Show(icon, Theme.Green, "VH_VICTORY", 1);
        else
            Show(br.LostCity ? "defeat" : icon, Theme.Red, br.LostCity ? "VH_CITY_LOST" : "VH_DEFEAT", -1);
        // The shield's colour tells whose city it is: lacquer for the defending player's own, grey
        // for a neutral one and red for another player's.
        ShowPlace(
            br.toCityData,
            br.toLoc,
            br.isAttack
                ? br.isNeutral
                    ? Theme.Grey
                    : Theme.Red
                : Theme.Lacquer
        );
        // The difference is after minus before, so a fall from 7 to 5 shows -2. Cities that stood
        // at level 1, temples and missing cities get no such label.
        if (br.toCityData is { level: > 1 } city && br.toCityLevelAfter != city.level && !TileTypes.IsTemple(city.type))
            cityLevelLossTMP.Text = Utils.texts.Format("VH_REPORT_LEVEL", br.toCityLevelAfter - city.level);
        // Shows the opponent, that is, whichever side is not the player's.
        ShowSide(br.isAttack ? br.toPlayerData : br.fromPlayerData);
        ShowArmy(br, isScout);
        // Being scouted by somebody else has no full report to open, so the button is hidden.
        if (isScout && !br.isAttack)
            completeReportButton.Active = false;
        completeReportButton.Clicked = () => detail.BuildCompleteReport(br);
    }

    void ShowArmy(PvpBattleReportData br, bool isScout)
    {
        var (before, after) = br.isAttack ? (br.fromArmyBefore, br.fromArmyAfter) : (br.toArmyBefore, br.toArmyAfter);
        // For the player's own scouting the number is the defender's army, which is what the scout
        // found out.
        armyBefore.Text = ReportText.Army(isScout && br.isAttack ? br.toArmyAfter : before);
        // If 200 went and 150 came back from a victory, the loss is 25 and gets the first colour
        // of Toll. A defeat always counts as 100.
        int loss = LossPercent(before, after, br.IWin);
        // Leaving the label empty here makes the layout hide it.
        if (isScout || loss <= 0)
            return;
        (armyPercAfter.Text, armyPercAfter.Style) = (NumberFormat.Percent($"-{loss}"), Theme.Strong.In(Toll(loss)));
    }

    /// <summary>By thirds of the army; that nobody came back stands out.</summary>
    public static SKColor Toll(int lossPercent) =>
        Theme.Toll[
            lossPercent switch
            {
                <= 33 => 0,
                <= 66 => 1,
                < 100 => 2,
                _ => 3,
            }
        ];

    /// <summary>Whoever loses, loses all.</summary>
    public static int LossPercent(long before, long after, bool hasWon) =>
        !hasWon ? 100
        : before == 0 ? 0
        : (int)MathF.Round((before - after) / (float)before * 100);

    void ShowPlace(ReportCityData? city, Loc place, Ramp whose)
    {
        // A missing city is read as type 0 and level 1. Shield and temple seal exclude each other,
        // so both are set together.
        bool isTemple = TileTypes.IsTemple(city?.type ?? 0);
        (cityLevel.Active, temple.Active) = (!isTemple, isTemple);
        (cityLevel.Level, cityLevel.Face) = (city?.level ?? 1, whose);
        cityName.Text = isTemple ? Utils.Text("VH_TEMPLE") : Markup.Plain(city?.name ?? "");
        // The null-forgiving access relies on type 0 not being a temple, as a missing city is read
        // as type 0 above.
        if (isTemple)
            temple.Icon = ReportText.TempleIcon(city!.type);
        focusToCityButton.Clicked = () => ReportText.ShowOnMap(place);
    }

    void ShowSide(ReportPlayerData? side)
    {
        // Without data the opponent's widgets keep their starting values and no sheet can be
        // opened.
        if (side == null)
            return;
        // Neutral opponents have data but an empty id. They get level 0, the neutral name and no
        // clan.
        bool isNobody = side._id.Length == 0;
        otherPlayerId = side._id;
        (enemyAvatar.Who, enemyEtendard.Standard) = (ReportText.Avatar(side), ReportText.Banner(side));
        enemyAvatar.Prestige = side._iv.pr;
        enemyAvatar.Level = isNobody ? 0 : side.level;
        enemyName.Text = isNobody ? Utils.Text("VH_NEUTRAL") : Markup.Plain(side.userName);
        enemyClan.Text = isNobody ? "" : ReportText.Clan(side);
    }

    void ShowRaid(PveBattleReportData br)
    {
        if (br.hasWon)
            Show("marauder", Theme.Green, "VH_RESCUE", 1);
        else
            Show("marauder", Theme.Red, "VH_FLEE", -1);
        (cityLevel.Level, cityLevel.Face) = (br.marauderLevel, Theme.Rarity[2]);
        cityName.Text = enemyName.Text = Utils.Text("VH_MARAUDER");
        var look = PveItemCustoScriptable.Of(br.marauderLevel);
        look.Show(enemyAvatar);
        enemyEtendard.Standard = look.Banner;
        // A raid never sets a place for this button to show.
        focusToCityButton.Active = false;
        armyBefore.Text = ReportText.Army(br.fromArmyBefore);
        // The freed soldiers stand where a battle shows its losses, hence the plus and the gain
        // colour. After a defeat the label stays empty and hidden.
        if (br.hasWon)
            (armyPercAfter.Text, armyPercAfter.Style) = ("+" + NumberFormat.Format(br.goldPve.sa), Theme.Strong.In(Theme.Gain));
        completeReportButton.Clicked = () => detail.BuildCompleteReport(br);
    }

    /// <summary>There was nobody to fight, and all came home.</summary>
    void ShowReturn(BattleReportData report)
    {
        Show("move", Theme.Walnut, "VH_RECOVERY", 0);
        // A raid has no toCityData here, and an attack may lack it; both then use the city that
        // the army came from.
        ShowHome((report as PvpBattleReportData)?.toCityData ?? report.fromCityData);
        armyBefore.Text = ReportText.Army(report.fromArmyBefore);
        // Codes other than 1 to 4 give empty text, and then the button is hidden because there is
        // nothing to explain.
        var reason = report.errorType switch
        {
            1 or 3 => Utils.Text($"VH_GAME_BR_ERROR{report.errorType}"),
            2 => Utils.texts.Format("VH_GAME_BR_ERROR2", GameSettings.neutralCityNumber),
            4 => Utils.Text("VH_RECOVERY_GREYLIMITATION"),
            _ => "",
        };
        completeReportButton.Active = reason != "";
        completeReportButton.Clicked = () => hub.popup.Tell(reason, VHPopUpType.ERROR, Utils.Text("VH_INFORMATION"));
    }

    void ShowHealing(PvpBattleReportData report)
    {
        Show("heal", Theme.Green, "VH_REZ", 1);
        ShowHome(report.toCityData);
        armyBefore.Text = "+" + ReportText.Army(report.fromArmyBefore);
        // A healing has no full report, so its button gets no action either.
        completeReportButton.Active = false;
    }

    void ShowHome(ReportCityData? city)
    {
        // The map button leads to the player's main city, even if the city named in the row is
        // another one.
        ShowPlace(city, data.player.mainCityLoc, Theme.Lacquer);
        ShowSide(ReportPlayerData.myPlayer);
        // Must follow ShowSide, which has just stored the player's own id; clearing it keeps a
        // click from opening his own sheet.
        otherPlayerId = "";
    }

    void OpenPlayerSheet()
    {
        if (otherPlayerId != "")
            Ways.OpenPlayer(otherPlayerId);
    }
}
