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

    /// <summary>The city's level after the battle: a conquest costs some, but never the last.</summary>
    public int toCityLevelAfter =>
        toCityData == null ? 1
        : hasWon ? Math.Max(1, toCityData.level - GameSettings.cityLevelDecreaseOnBattleLost)
        : toCityData.level;

    /// <summary>The own player has won. A scout wins nothing.</summary>
    public bool IWin => hasWon ? fromArmyBefore > 1 && fromPlayerData?.IsMe == true : toPlayerData?.IsMe == true;

    /// <summary>Worse than a failed attack: one of the own cities has fallen. Temples change hands every day.</summary>
    public bool LostCity => !isAttack && hasWon && fromArmyBefore > 1 && !TileTypes.IsTemple(toCityData?.type ?? 0);

    /// <summary>The defender's percentage of a skill; 0 when it took no part.</summary>
    public int GetDetailTo(int id) => GetDetail(detailTo, id);
}
