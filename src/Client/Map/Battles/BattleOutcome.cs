using System.Numerics;

namespace Vardholm.Client;

/// <summary>How a battle has ended for the player.</summary>
public enum BattleEnd
{
    CityTaken,
    Repelled,
    Scouted,
    CityHeld,
    CityLost,
    TempleLost,
    CampTaken,
}

/// <summary>What is to be told on the map of a battle that has just ended.</summary>
/// <param name="City">None for a camp.</param>
/// <param name="Falls">The banner of whoever lost; none for a scout.</param>
/// <param name="Rises">The banner that stands there from now on; none where nobody stays.</param>
public sealed record BattleOutcome(BattleEnd End, Vector3 Place, CityData? City, Standard? Falls, Standard? Rises)
{
    /// <summary>The player's soldiers that did not survive, or those that a scout has counted.</summary>
    public long Soldiers { get; init; }

    /// <summary>Levels that the walls have lost.</summary>
    public int Levels { get; init; }
    public double Experience { get; init; }
    public double Gold { get; init; }

    public bool ChangesHands => End is BattleEnd.CityTaken or BattleEnd.CityLost or BattleEnd.TempleLost;

    /// <summary>To be asked before the city changes hands. None when there was no battle, and of foreign scouts.</summary>
    public static BattleOutcome? Of(PvpBattleReportData report, CityData city)
    {
        bool isScout = report.fromArmyBefore <= 1;
        if (report.reportType is not (ReportType.REPORT or ReportType.FAKE_NEUTRAL_ATTACK) || report.isError || isScout && !report.isAttack)
            return null;
        if (isScout)
            return new(BattleEnd.Scouted, city.worldPosition, city, null, null) { Soldiers = report.toArmyBefore };
        var (attacker, defender) = (Banner(report.fromPlayerData), Banner(report.toPlayerData));
        var (loser, winner) = report.hasWon ? (defender, attacker) : (attacker, defender);
        var end = (report.isAttack, report.hasWon) switch
        {
            (true, true) => BattleEnd.CityTaken,
            (true, false) => BattleEnd.Repelled,
            (false, true) => report.LostCity ? BattleEnd.CityLost : BattleEnd.TempleLost,
            _ => BattleEnd.CityHeld,
        };
        return new(end, city.worldPosition, city, loser, winner)
        {
            Soldiers = report.isAttack ? report.fromArmyBefore - report.fromArmyAfter : report.toArmyBefore - report.toArmyAfter,
            Levels = (report.toCityData?.level ?? report.toCityLevelAfter) - report.toCityLevelAfter,
            Experience = report.isAttack ? report.fromXP : report.toXP,
            Gold = report.isAttack ? report.fromGold.sc + report.fromGold.w : report.toGold.sa + report.toGold.c,
        };
    }

    public static BattleOutcome Of(PveBattleReportData report, MaraudersData camp)
    {
        var marauders = new Standard(Theme.Marauder, Theme.Smoke.Dark, Icon: "marauder");
        var (loser, winner) = report.hasWon ? (marauders, null) : (me.GetStandard(), marauders);
        return new(report.hasWon ? BattleEnd.CampTaken : BattleEnd.Repelled, camp.worldPos, null, loser, winner)
        {
            Soldiers = report.fromArmyBefore - report.fromArmyAfter,
            Gold = report.hasWon ? report.goldPve.re : 0,
        };
    }

    static Standard Banner(ReportPlayerData? side) =>
        side is not { _id.Length: > 0 } ? Standard.Of([])
        : side.IsMe ? me.GetStandard() with { Rim = Theme.Mine }
        : ReportText.Banner(side);
}
