using System.Numerics;

namespace Vardholm.Client;

/// <summary>Tiles, paths and travel. The geometry itself is shared with the server: see <see cref="Hex"/>.</summary>
public static partial class Utils
{
    public static Vector3 ConvertCubePositionToWorldPosition(Loc _cubePosition) => Hex.World(_cubePosition);

    public static Loc ConvertWorldPositionToCubePositionInt2(Vector3 _position) => Hex.At(_position);

    /// <summary>Every tile from Min to Max steps around a position.</summary>
    public static List<Loc> GetHexagonByIterationAndPosition(int Max, Loc _position, int Min = 0) => [.. Hex.Area(_position, Max, Min)];

    /// <summary>For the way to the server: ends and corners only.</summary>
    public static Loc[] ReducePath(Loc[] path) => HexPath.Reduce(path);

    public static Loc[] ReBuildPath(IReadOnlyList<Loc> rpath) => HexPath.Rebuild(rpath);

    /// <param name="pathLength">In tiles, both ends included.</param>
    public static TimeSpan CalculateTravelTimeSpan(int pathLength, long army, bool demotivation)
    {
        float percent =
            hub.skillsManager.GetSkill(Skills.Rusher, true)
            + hub.inventoryData.speedBonus
            + hub.skillsManager.GetSkillByTempleId(Skills.Rusher, true);
        double factor = army > 1 && demotivation && GameSettings.demotivation is { } rule ? rule.speedMult : 1;
        return TravelRules.Time(pathLength, army, GameSettings.travelTileTimeInSecond, GameSettings.travelTileTimeMultiplicator, percent, factor);
    }

    public static double GetTravelTimeMultiplicator(long army) => TravelRules.SizeFactor(army, GameSettings.travelTileTimeMultiplicator);

    /// <summary>Whether no way over loaded regions leads to a region. Both are places of the small grid of regions.</summary>
    public static bool IsRegionIsolated(Loc originRegion, Loc regionReducedLoc) =>
        hub.pathController.GetPathFinding(originRegion, regionReducedLoc, true) == null;
}
