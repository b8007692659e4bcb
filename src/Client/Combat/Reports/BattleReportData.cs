namespace Vardholm.Client;

/// <summary>A report of a battle, or of why there was none.</summary>
public abstract partial class BattleReportData
{
    public string _id = "";

    /// <summary>The attacker has won.</summary>
    public bool hasWon;
    public bool isError;
    public int errorType;
    public ReportType reportType;
    public DateTime startDate;
    public DateTime endDate;
    public ReportPlayerData? fromPlayerData;

    /// <summary>Exactly 1 is a scout.</summary>
    public long fromArmyBefore;
    public ReportCityData? fromCityData;

    public long fromArmyAfter;
    public long fromWoundedArmy;

    /// <summary>Ids of the items that the attacker gained.</summary>
    public int[] fromInventory = [];
    public SkillBonus[] detailFrom = [];
    public long toArmyBefore;
    public long armyAfterBattle;

    /// <summary>Each pile has a limit of its own: however many scouts come and armies arrive, they push no battle out.</summary>
    public (bool Arrivals, bool Scouts) Pile => (reportType == ReportType.INTERNAL, fromArmyBefore == 1);

    /// <summary>The attacker's percentage of a skill; 0 when it took no part.</summary>
    public int GetDetailFrom(int id) => GetDetail(detailFrom, id);

    public static int GetDetail(SkillBonus[] tab, int id) => Array.Find(tab, bonus => bonus.Skill == id).Value;
}
