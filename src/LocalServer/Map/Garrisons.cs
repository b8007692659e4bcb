namespace Vardholm.LocalServer;

/// <summary>Soldiers in cities. They are kept as an amount at a date and grow without being touched.</summary>
sealed class Garrisons(Game game)
{
    const double NeutralArmy = 25,
        NeutralGrowth = 1.4,
        HoursToRecover = 6;

    /// <summary>The soldiers of now or of a later moment, with a fraction.</summary>
    public double Army(City city, TimeSpan later = default)
    {
        double hours = Math.Max(0, (game.Now + later - city.ArmyDate).TotalHours);
        if (city.Owner != null)
            return city.Army + PerHour(city) * hours;
        double full = NeutralArmy * Math.Pow(NeutralGrowth, city.Level - 1) * Wilds.Mood(game.World.Seed, city);
        return Math.Max(city.Army, Math.Min(full, city.Army + full * hours / HoursToRecover));
    }

    double PerHour(City city) =>
        TileTypes.IsTemple(city.Type) ? 0 : CityRules.PerHour(game.Settings.ArmyPerHour, game.Settings.ArmyMultiplicator, city.Level);

    /// <summary>Books the growth up to now. To be called before a change of level or owner.</summary>
    public void Settle(City city) => Set(city, Army(city));

    public void Set(City city, double army)
    {
        city.Army = army;
        city.ArmyDate = game.Now;
    }

    public void Add(City city, double soldiers) => Set(city, Math.Max(0, Army(city) + soldiers));
}
