namespace Vardholm.Client;

/// <summary>A battle for a city.</summary>
public sealed partial class PvpBattleReportData : BattleReportData
{
    /// <summary>One side is nobody's.</summary>
    public bool isNeutral;

    /// <summary>The own player is the attacker.</summary>
    public bool isAttack;
    public float armyMultiplicator;
    public double fromXP;
    public XpDetail fromXPDetail = new();
    public FromGold fromGold = new();

    public Loc toLoc;
    public ReportCityData? toCityData;
    public ReportPlayerData? toPlayerData;
    public long toArmyAfter;
    public long toWoundedArmy;
    public double toXP;
    public XpDetail toXPDetail = new();
    public ToGold toGold = new();
    public int[] toInventory = [];
    public string endDateString = "";
    public SkillBonus[] detailTo = [];

    /// <summary>The defender's percentage of a skill; 0 when it took no part.</summary>
    public int GetDetailTo(int id) => GetDetail(detailTo, id);
}
