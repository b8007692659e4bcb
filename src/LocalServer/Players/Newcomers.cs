namespace Vardholm.LocalServer;

/// <summary>Makes players, and lets them begin again.</summary>
sealed class Newcomers(Game game)
{
    static readonly TimeSpan Memory = TimeSpan.FromDays(30);

    /// <summary>All or nothing: the player enters the world only when everything is in place.</summary>
    public Player Create(Account account, string name)
    {
        var player = new Player
        {
            Id = game.World.NewId("p"),
            Name = name,
            AccountId = account.Id,
            Created = game.Now,
            LastSeen = game.Now,
            League = game.Options.League,
        };
        Equip(player);
        player.Stock.Sapphires = 500;
        player.Stock.CityRenames = player.Stock.ClanRenames = player.Stock.PlayerRenames = 1;
        game.Settlement.Found(player);
        game.World.Players[player.Id] = player;
        account.PlayerId = player.Id;
        game.Mail.Send(player, Letter.System, "VH_MAIL_WELCOME", new() { Saphirs = 50, SpeedUps = 2 });
        return player;
    }

    /// <summary>Begins the running season again.</summary>
    public void Reset(Player player)
    {
        game.Settlement.Abandon(player);
        Renew(player);
        player.Attention.Rest();
        game.Settlement.Found(player);
    }

    /// <summary>Back to the beginning of a season, without a home. What was collected or bought stays.</summary>
    public void Renew(Player player)
    {
        player.Level = 1;
        player.Experience = 0;
        player.SkillPoints = 0;
        player.SkillResets = 0;
        player.MainCityMoves = 0;
        foreach (int skill in player.SkillTree.Keys)
            player.SkillTree[skill] = 0;
        player.Templars.Clear();
        player.Reports.Clear();
        player.Deeds.ConquestsToday = player.Deeds.LossesToday = 0;
        player.Stock.Gold = 100;
        player.Stock.Supplies = 100;
        player.Stock.Wounded = 0;
        player.Stock.RecruiterPot = 0;
        player.GoldDate = player.RecruiterDate = player.RecruiterClaimed = game.Now;
    }

    /// <summary>A deleted account is only unlinked. After a while nobody can want it back, and its cities turn neutral.</summary>
    public void RemoveForgotten()
    {
        foreach (var account in game.World.Accounts.Values.Where(IsForgotten).ToList())
        {
            game.World.Accounts.Remove(account.Id);
            if (account.PlayerId is { } id)
                Remove(game.World.Players[id]);
        }
    }

    bool IsForgotten(Account account) => account.UnlinkedSince + (account.PlayerId == null ? TimeSpan.Zero : Memory) < game.Now;

    void Remove(Player player)
    {
        game.Clans.Forget(player);
        game.Settlement.Abandon(player);
        game.World.Players.Remove(player.Id);
    }

    void Equip(Player player)
    {
        Renew(player);
        player.Stock.Skydust = 100;
        player.Stock.SpeedUps = 3;
        player.Stock.Boxes.Chests = 1;
        player.Expedition.Offer = TripMaker.Offer(game.Random);
        player.Dailies.CalendarDate = game.Now.AddDays(-1);
        player.Deeds.Feats = FeatBook.Begin();
    }
}
