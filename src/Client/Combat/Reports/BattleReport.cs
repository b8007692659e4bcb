using System.Text.Json;

namespace Vardholm.Client;

/// <summary>
/// A battle as the server reports it. In a mixed list each element is read as a <see cref="PvpBattleReport"/>, or as a
/// <see cref="PveBattleReport"/> when it names a marauder camp.
/// </summary>
public abstract class BattleReport
{
    protected const int Fought = -1,
        Resurrection = 4,
        InternalArrival = 5;

    public string _id = "";

    /// <summary>-1 for a battle; 4 a resurrection, 5 an arrival in an own city; anything else tells why there was no battle.</summary>
    public int t = Fought;
    public string? fD;
    public string? tD;

    /// <summary>JSON texts: the attacker, none for a neutral one, and the city it came from.</summary>
    public string? fPo;
    public string? fCo;
    public int[] fIt = [];
    public long fWa;
    public double fLa;

    /// <summary>The attacker has won.</summary>
    public bool fW;
    public double fA = 1;
    public Details d = new();

    /// <summary>Pairs [skill, percentage] that took part on each side.</summary>
    public sealed class Details
    {
        public int[][] from = [];
        public int[][] to = [];
    }

    public abstract BattleReportData ToReportData();

    /// <summary>What all reports have in common.</summary>
    protected void Fill(BattleReportData data)
    {
        data._id = _id;
        data.hasWon = fW;
        data.startDate = ToDateTime(fD);
        data.endDate = ToDateTime(tD);
        data.fromPlayerData = Part<ReportPlayer>(fPo)?.ToData();
        data.fromCityData = Part<ReportTile>(fCo)?.c.ToData(-1);
        data.fromArmyBefore = (long)Math.Ceiling(fA);
        data.fromArmyAfter = (long)(fA - fLa);
        data.fromWoundedArmy = fWa;
        data.fromInventory = fIt;
        data.detailFrom = Bonuses(d.from);
    }

    /// <summary>There was no battle: every army is as it was sent.</summary>
    protected void FillSpecial(BattleReportData data, ReportType type)
    {
        data.hasWon = false;
        data.reportType = type;
        data.errorType = t;
        data.isError = type == ReportType.ERROR;
        data.fromArmyAfter = data.toArmyBefore = data.armyAfterBattle = data.fromArmyBefore;
        data.fromWoundedArmy = 0;
        data.fromInventory = [];
        data.detailFrom = [];
    }

    protected static SkillBonus[] Bonuses(int[][] pairs) =>
        [.. pairs.Where(pair => pair.Length >= 2).Select(pair => new SkillBonus(pair[0], pair[1]))];

    /// <summary>A date that is missing or cannot be read is now.</summary>
    protected static DateTime ToDateTime(string? dt) => WireDate.Read(dt) is var date && date != default ? date : Utils.dateNow;

    /// <summary>A side or city that cannot be read counts as absent; the rest of the report is still worth showing.</summary>
    protected static T? Part<T>(string? text)
        where T : class
    {
        if (string.IsNullOrEmpty(text))
            return null;
        try
        {
            return Json.Read<T>(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
