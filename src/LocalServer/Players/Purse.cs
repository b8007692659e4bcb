namespace Vardholm.LocalServer;

/// <summary>Gold that grows by the hour, and payments. A price comes from the settings, never from a request.</summary>
sealed class Purse(Game game)
{
    public double GoldPerHour(Player player) =>
        Production(player, game.Settings.GoldPerHour, game.Settings.GoldMultiplicator) * (1 + game.Bonuses.Full(player, Skills.Prosperous) / 100);

    /// <summary>The soldiers that all cities together train; the recruiter's bonus is paid by the idle recruiter.</summary>
    public double ArmyPerHour(Player player) => Production(player, game.Settings.ArmyPerHour, game.Settings.ArmyMultiplicator);

    double Production(Player player, int basis, double multiplicator) =>
        game.World.CitiesOf(player.Id).Where(city => !TileTypes.IsTemple(city.Type)).Sum(city => CityRules.PerHour(basis, multiplicator, city.Level));

    public double Gold(Player player) => player.Stock.Gold + GoldPerHour(player) * Math.Max(0, (game.Now - player.GoldDate).TotalHours);

    /// <summary>Books the income up to now.</summary>
    public void Settle(Player player)
    {
        player.Stock.Gold = Gold(player);
        player.GoldDate = game.Now;
    }

    /// <summary>What nobody has less of in the morning, and what a refill brings.</summary>
    public static int DailySupplies(Player player) => 100 * player.Level;

    public bool PayGold(Player player, double price)
    {
        Settle(player);
        if (price < 0 || player.Stock.Gold < price)
            return false;
        player.Stock.Gold -= price;
        return true;
    }

    public bool PaySapphires(Player player, int price)
    {
        if (price < 0 || player.Stock.Sapphires < price)
            return false;
        player.Stock.Sapphires -= price;
        return true;
    }

    public bool PaySkydust(Player player, int price)
    {
        if (price < 0 || player.Stock.Skydust < price)
            return false;
        player.Stock.Skydust -= price;
        return true;
    }
}
