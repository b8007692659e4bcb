namespace Vardholm.LocalServer;

/// <summary>How strong a player is, and who may not be attacked.</summary>
sealed class Realm(Game game)
{
    /// <summary>Sum of the points of all cities; temples give none.</summary>
    public double Power(Player player) => game.World.CitiesOf(player.Id).Where(c => !TileTypes.IsTemple(c.Type)).Sum(Points);

    /// <summary>Of all players who have a city, in one look at the map.</summary>
    public Dictionary<string, double> Powers()
    {
        var powers = new Dictionary<string, double>();
        foreach (var city in game.World.Cities.Values)
            if (city.Owner is { } owner && !TileTypes.IsTemple(city.Type))
                powers[owner] = powers.GetValueOrDefault(owner) + Points(city);
        return powers;
    }

    double Points(City city) => CityRules.Points(game.Settings.PointBase, game.Settings.PointMultiplicator, city.Level);

    /// <summary>The level at which a city is worth that much power.</summary>
    public int LevelWorth(double power) =>
        1 + (int)Math.Max(0, Math.Log(power / game.Settings.PointBase) / Math.Log(game.Settings.PointMultiplicator));

    /// <summary>Tells the client of the player the power of now.</summary>
    public void TellPower(Player player) =>
        game.Push(
            player.Id,
            "data:update:player",
            new
            {
                army = 0,
                lB = Power(player),
                mP = 0,
            }
        );

    /// <summary>Place among all players by power, from just above 0 (the best) to 1.</summary>
    public double Standing(Player player)
    {
        var powers = Powers();
        double own = powers.GetValueOrDefault(player.Id);
        return (1.0 + powers.Values.Count(power => power > own)) / game.World.Players.Count;
    }

    /// <summary>Books gold and recruits up to now. To be called before anything that changes them: cities, their levels, skills, items.</summary>
    public void Settle(Player player)
    {
        game.Purse.Settle(player);
        game.Recruiter.Settle(player);
    }

    /// <summary>The same for the player and his whole clan. To be called before a change of what they share: temples, templars, members.</summary>
    public void SettleAllies(Player player)
    {
        foreach (var ally in Allies(player))
            Settle(ally);
    }

    /// <summary>Himself among them.</summary>
    public Player[] Allies(Player player) =>
        game.World.ClanOf(player) is { } clan ? [.. clan.Members.Select(id => game.World.Players[id])] : [player];

    public bool AreAllies(Player a, Player b) => a.Id == b.Id || a.ClanId != null && a.ClanId == b.ClanId;

    /// <summary>Away for so long that the cities count as given up.</summary>
    public bool IsAway(Player player) => player.Rival == null && player.LastSeen.AddMilliseconds(game.Settings.PlayerProtectTime) < game.Now;

    /// <summary>Soldiers have no heart for an attack on somebody far weaker.</summary>
    public bool IsDemotivated(Player attacker, City target) =>
        target.Owner is { } id
        && id != attacker.Id
        && !TileTypes.IsTemple(target.Type)
        && game.World.Players[id] is var owner
        && !IsAway(owner)
        && Power(owner) * 100 < Power(attacker) * game.Settings.Demotivation.TriggerRatioInpercent;

    /// <summary>Soldiers that the wall is worth; temples have none.</summary>
    public long Wall(City city) =>
        TileTypes.IsTemple(city.Type) ? 0 : CityRules.Wall(game.Settings.BattleWallsStartLevel, game.Settings.BattleWallsMultiplicator, city.Level);
}
