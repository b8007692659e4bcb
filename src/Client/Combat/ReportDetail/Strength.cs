namespace Vardholm.Client;

/// <summary>How the strength of one side added up.</summary>
public sealed record Strength(long Army, int SkillPercent)
{
    public double CityPercent { get; init; }
    public long Wall { get; init; }

    /// <summary>The level of the city that it defended; 0 for attackers and in temples.</summary>
    public int CityLevel { get; init; }

    public double Skill => Army * SkillPercent / 100.0;
    public double City => Army * CityPercent / 100;
    public double Total => Army + Skill + City + Wall;

    public static Strength OfAttacker(BattleReportData br) => new(br.fromArmyBefore, br.GetDetailFrom(Skills.Striker));

    public static Strength OfDefender(PvpBattleReportData br)
    {
        var army = new Strength(br.toArmyBefore, br.GetDetailTo(Skills.Guardian));
        return br.toCityData is not { } city || TileTypes.IsTemple(city.type)
            ? army
            : army with
            {
                CityLevel = city.level,
                CityPercent = CityData.CalcDefenseInPercent(city.level),
                Wall = CityData.CalcFlatDefenseByCityLevel(city.level),
            };
    }
}
