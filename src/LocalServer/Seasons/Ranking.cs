namespace Vardholm.LocalServer;

/// <summary>Who stands where. Places count from 1.</summary>
sealed class Ranking(Game game)
{
    public double Power(Clan clan) => clan.Members.Sum(id => game.Realm.Power(game.World.Players[id]));

    public int Place(Clan clan)
    {
        double power = Power(clan);
        return 1 + game.World.Clans.Values.Count(other => Power(other) > power);
    }

    /// <summary>Place in an order that holds the player.</summary>
    public static int Place(Player player, IEnumerable<(Player Player, double Score)> order) =>
        order.TakeWhile(entry => entry.Player != player).Count() + 1;

    public IEnumerable<(Player Player, double Score)> ByPower() => Order(game.World.Players.Values, game.Realm.Power);

    public IEnumerable<(Player Player, double Score)> ByPrestige() => Order(game.World.Players.Values, player => player.Stock.Prestige);

    public IEnumerable<(Clan Clan, double Score)> Clans() => Order(game.World.Clans.Values, Power);

    static IEnumerable<(T, double)> Order<T>(IEnumerable<T> all, Func<T, double> score) =>
        all.Select(one => (one, score(one))).OrderByDescending(entry => entry.Item2);
}
