/*
 * Derives a city's kind, visibility, wall rest, yields and costs from its stored fields. Nothing
 * is cached: a property is worked out again at each read, so it follows changes of level,
 * cityType, dateChanged and the current player at once. The level formulas run through static Calc
 * methods, which hand GameSettings values to CityRules; the NextLevel properties call the same
 * methods with level + 1.
 */
using System.Numerics;

namespace Vardholm.Client;

public sealed partial class CityData
{
    /// <summary>Where and how large its model stands.</summary>
    public Matrix4x4 matrix =>
        Matrix4x4.CreateScale(GameSettings.city3DScale) * Matrix4x4.CreateRotationY(MathF.PI / 2) * Matrix4x4.CreateTranslation(worldPosition);

    public bool isMainCity => cityType == TileTypes.MainCity;
    public bool isTemple => TileTypes.IsTemple(cityType);

    /// <summary>Reserved for the own main city; for somebody else's.</summary>
    public bool myNeutral => IsAttached && mainCityPos == GameManager.Data?.player.mainCityLoc;
    /// <summary>
    /// While no player data is loaded the right side is null, which differs from any location, so
    /// an attached city counts as reserved and is hidden.
    /// </summary>
    public bool IsReserved => IsAttached && mainCityPos != GameManager.Data?.player.mainCityLoc;
    /// <summary>
    /// A neutral city counts whatever its player_id says; a temple counts only while it has no
    /// owner.
    /// </summary>
    public bool isNeutral => cityType == TileTypes.NeutralCity || isTemple && string.IsNullOrEmpty(player_id);
    public bool IsHidden => cityType is TileTypes.HiddenCity or TileTypes.HiddenTile || IsReserved;

    /// <summary>Temples show themselves from the third league on.</summary>
    public bool IsVisible() => !IsHidden && (!isTemple || GameManager.instance?.seasonController.myLeagueId >= 2);

    /// <summary>How long its wall still brings no experience, since it has changed hands so recently.</summary>
    public TimeSpan WallRest => dateChanged.AddHours(GameSettings.cityWallHours) - Utils.dateNow;
    /// <summary>
    /// With a cityWallHours of 8, a city taken 5 hours ago has 3 hours of rest left and is on the
    /// wall; at exactly 8 hours the rest is zero and it no longer is.
    /// </summary>
    public bool isOnWall => WallRest > TimeSpan.Zero;

    /// <summary>
    /// Cities that are no temple fall through to None.
    /// </summary>
    public TempleType templeType =>
        cityType switch
        {
            TileTypes.ArmyTemple => TempleType.Army,
            TileTypes.GoldTemple => TempleType.Gold,
            TileTypes.DefenceTemple => TempleType.Defence,
            TileTypes.AttackTemple => TempleType.Attack,
            TileTypes.OuterTravelTemple => TempleType.MvntExt,
            TileTypes.InnerTravelTemple => TempleType.MvntInt,
            _ => TempleType.None,
        };

    public double ArmyProdPerHour => CalcArmyProdFromLevel(level);
    public double ArmyProdPerHourNextLevel => CalcArmyProdFromLevel(level + 1);
    /// <summary>
    /// Spread over the 3600 seconds of an hour: 7200 per hour gives 2.
    /// </summary>
    public double IncomeArmySecond => ArmyProdPerHour / 3600;
    public double GoldProdPerHour => CalcGoldProdFromLevel(level);
    public double GoldProdPerHourNextLevel => CalcGoldProdFromLevel(level + 1);
    public double IncomeGoldSecond => GoldProdPerHour / 3600;

    /// <summary>Gold for the next level.</summary>
    public double LevelUpCost => CityRules.LevelUpCost(GameSettings.levelUpBaseCost, GameSettings.levelUpMultiplicator, level);
    public double KingdomPoint => CalcKingdomPoint(level);
    public double KingdomPointNextlevel => CalcKingdomPoint(level + 1);
    public double DefenseInPercent => CalcDefenseInPercent(level);
    public double DefenseInPercentNextLevel => CalcDefenseInPercent(level + 1);
    public double Defense => CalcDefense(level);
    public double DefenseNextLevel => CalcDefense(level + 1);

    /// <summary>Soldiers that the wall is worth.</summary>
    public long Wall => CalcFlatDefenseByCityLevel(level);
    public long WallNextLevel => CalcFlatDefenseByCityLevel(level + 1);

    /// <summary>
    /// mainCityPos holds a default location when the tile names no main city, so gotMainCity must
    /// be tested before the two are compared.
    /// </summary>
    bool IsAttached => gotMainCity && cityType == TileTypes.NeutralCity;

    /// <summary>
    /// The army is passed on as it is, so -1 still means unknown; a type of -1 marks a city that is
    /// no temple.
    /// </summary>
    public TempleItemData ToTempleItem() =>
        new()
        {
            id = _id,
            p = player_id,
            loc = cubePosition,
            a = armyAmount,
            t = isTemple ? cityType : -1,
        };

    public static double CalcArmyProdFromLevel(int level) => CityRules.PerHour(GameSettings.armyPerHour, GameSettings.armyMultiplicator, level);

    public static double CalcGoldProdFromLevel(int level) => CityRules.PerHour(GameSettings.goldPerHour, GameSettings.goldMultiplicator, level);

    public static double CalcKingdomPoint(int level) => CityRules.Points(GameSettings.pointBase, GameSettings.pointMultiplicator, level);

    public static double CalcDefenseInPercent(int level) => CityRules.DefencePercent(GameSettings.cityDefenseMultiplicator, level);

    /// <summary>
    /// A fraction instead of percent: 25 becomes 0.25.
    /// </summary>
    public static double CalcDefense(int level) => CalcDefenseInPercent(level) * .01;

    public static long CalcFlatDefenseByCityLevel(int level) =>
        CityRules.Wall(GameSettings.cityWallLevelOne, GameSettings.cityWallMultiplicator, level);
}
