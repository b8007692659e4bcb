namespace Vardholm.LocalServer;

/// <summary>How strong the cities are that nobody rules: the farther from home, the harder. All of it is drawn from the place.</summary>
static class Wilds
{
    /// <summary>So far around a new home the land is made gentle again.</summary>
    public const int Surroundings = 40;

    const int HighestTemple = 20;
    const double Spread = 0.15;

    static readonly (double Distance, double Level)[] levels = [(10, 2), (14, 5), (20, 11), (25, 16), (30, 20), (40, 28), (60, 43), (100, 65)];

    /// <summary>A gift, two as their level says, and one that beats an army sized by the level. Only a scout tells.</summary>
    static readonly double[] moods = [0.5, 1, 1, 2.5];

    /// <summary>Level of a neutral city or temple by its way from a home. Every temple stays within reach of a season.</summary>
    public static int Level(int seed, City city, Loc home)
    {
        double spread = 1 + Spread * (2 * Noise.Unit(city.Loc, seed + 1) - 1);
        int level = (int)Math.Round(Polyline.At(levels, city.Loc.StepsTo(home)) * spread);
        return TileTypes.IsTemple(city.Type) ? Math.Min(level, HighestTemple) : level;
    }

    /// <summary>What the garrison is multiplied with. Cities kept for a beginner hold no surprise.</summary>
    public static double Mood(int seed, City city) =>
        city.ReservedFor != null || TileTypes.IsTemple(city.Type) ? 1 : moods[(int)(Noise.Unit(city.Loc, seed + 2) * moods.Length)];
}
