namespace Vardholm.Client;

/// <summary>The cities that the first lessons lead to.</summary>
public static partial class Utils
{
    /// <summary>The neutral cities that belong to the own main city, for the tutorial: a chain that begins with the nearest.</summary>
    public static List<Loc> GetMyNeutrals()
    {
        var home = me.mainCityLoc;
        List<Loc> found = [];
        for (int radius = 10; radius <= 200 && found.Count < 3; radius += 10)
            found = [.. Hex.Area(home, radius).Where(at => hub.gameData.GetCity(at)?.myNeutral == true)];
        if (found.Count < 3)
            Log.Warning("Neutral City close enough to main city not found.");
        if (found.Count == 0)
            return found;
        var first = found.MinBy(at => (at - home).Square);
        return [first, .. found.Where(at => at != first).OrderBy(at => (at - first).Square).ThenBy(at => (at - home).Square)];
    }
}
