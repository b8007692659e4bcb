namespace Vardholm.LocalServer;

/// <summary>Who begins when the season is days old finds a home that can keep up.</summary>
sealed class Latecomers(Game game)
{
    const double Share = 0.04,
        Hours = 3;
    static readonly TimeSpan late = TimeSpan.FromDays(3);

    /// <summary>The onboarding plays with a small home, so whoever is in it waits for its end.</summary>
    public void Visit(Player player)
    {
        if (player is { Level: 1, Experience: 0 } && HasFinishedOnboarding(player) && game.World.CitiesOf(player.Id).ToList() is [{ Level: 1 }])
            Lift(player);
    }

    public bool HasFinishedOnboarding(Player player) => game.World.Accounts[player.AccountId!].Data.GetValueOrDefault("TUTO_STEP") == "-1";

    public void Lift(Player player)
    {
        if (game.Rivals.Age < late)
            return;
        var home = game.World.HomeOf(player);
        game.Realm.Settle(player);
        game.Garrisons.Settle(home);
        home.Level = Math.Max(home.Level, game.Realm.LevelWorth(Share * CommonPower.After(game.Rivals.Age)));
        game.Garrisons.Add(home, Hours * game.Purse.ArmyPerHour(player));
        player.Stock.Gold += Hours * game.Purse.GoldPerHour(player);
    }
}
