namespace Vardholm.LocalServer;

/// <summary>What the server saw of each player's realm. Clients count their achievements by themselves; here they are checked.</summary>
sealed class FeatBook(Game game)
{
    /// <summary>Clients round each payment, the server their sum.</summary>
    const double Rounding = .98;

    /// <summary>What can be seen at any moment: called whenever the player looks at his record.</summary>
    public void Look(Player player)
    {
        var deeds = player.Deeds;
        var cities = game.World.CitiesOf(player.Id).ToList();
        deeds.Reach("CON", cities.Count);
        deeds.Reach("CIT", cities.Select(city => city.Level).DefaultIfEmpty().Max());
        deeds.Reach("PP", (long)game.Realm.Power(player));
        deeds.Reach("LVL", player.Level);
        deeds.Reach("CLN_IN", player.ClanId == null ? 0 : 1);
    }

    /// <summary>False for a goal that the server knows was never reached.</summary>
    public bool Vouches(Player player, AchievementRule rule)
    {
        Look(player);
        return player.Deeds.Feats?.TryGetValue(rule.Tag, out long known) != true || known >= rule.Max * Rounding;
    }
}
