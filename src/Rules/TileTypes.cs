/*
 * Names the numbers that say what a tile holds, and answers which of them are temples, which count
 * as cities and which skill a temple raises.
 */
namespace Vardholm.Rules;

/// <summary>What a tile holds: the codes of region files and city answers.</summary>
public static class TileTypes
{
    public const int Plain = 0,
        BridgeStart = 3,
        NeutralCity = 4,
        HiddenCity = 5,
        BridgeEnd = 6,
        MainCity = 7,
        OwnedCity = 8,
        HiddenTile = 9,
        ArmyTemple = 10,
        GoldTemple = 11,
        DefenceTemple = 12,
        AttackTemple = 13,
        OuterTravelTemple = 14,
        InnerTravelTemple = 15;

    /// <summary>
    /// A test of range, so the temple codes must stay together from 10 to 15.
    /// </summary>
    public static bool IsTemple(int type) => type is >= ArmyTemple and <= InnerTravelTemple;

    /// <summary>
    /// Temples are cities too, and so is a HiddenTile; RegionData.Altitude relies on this to put
    /// them on Land.
    /// </summary>
    public static bool IsCity(int type) => type is NeutralCity or HiddenCity or MainCity or OwnedCity or HiddenTile || IsTemple(type);

    /// <summary>The skill that a temple strengthens; -1 for none.</summary>
    public static int TempleSkill(int type) =>
        type switch
        {
            ArmyTemple => Skills.Recruiter,
            GoldTemple => Skills.Prosperous,
            DefenceTemple => Skills.Guardian,
            AttackTemple => Skills.Striker,
            OuterTravelTemple => Skills.Rusher,
            _ => -1,
        };
}
