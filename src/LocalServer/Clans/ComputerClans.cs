namespace Vardholm.LocalServer;

/// <summary>The clans of the computer's players: how they begin, and how they treat people.</summary>
sealed class ComputerClans(Game game)
{
    /// <param name="Places">Of the members among the computer's players, from 1, the strongest.</param>
    record Charter(string Name, string Description, bool IsOpen, int[] Places);

    const int TempleGuard = 500,
        FromVisitors = 24,
        MinutesToDecide = 10;

    /// <summary>Nobody follows a leader who is so much weaker than himself.</summary>
    const double Pride = 2;

    /// <summary>How the parts of a lord's own banner begin, which his clan flies too.</summary>
    static readonly string[] banner = ["banner", "pattern-", "icon-"];
    static readonly TimeSpan TimeToThink = TimeSpan.FromMinutes(1);

    public void Resume()
    {
        if (game.World.Clans.Count == 0)
            FoundAll();
        foreach (var clan in game.World.Clans.Values)
        {
            foreach (var asking in clan.Requests)
                Consider(clan, game.World.Players[asking]);
            foreach (var invited in clan.Invitations)
                Decide(clan, game.World.Players[invited]);
        }
    }

    /// <summary>A clan led by the computer takes whoever asks, after a while.</summary>
    public void Consider(Clan clan, Player asking)
    {
        if (!IsComputer(clan.Leader))
            return;
        game.Timeline.At(
            game.Now + TimeToThink,
            () =>
            {
                if (clan.Requests.Contains(asking.Id) && game.Clans.CanEnter(asking, clan))
                    game.Clans.Enter(asking, clan);
            }
        );
    }

    /// <summary>A lord whom a clan has invited comes after a while, or once its leader has grown strong enough for him.</summary>
    public void Decide(Clan clan, Player invited)
    {
        if (invited.Rival != null)
            game.Timeline.At(game.Now.AddMinutes(game.Random.Next(1, MinutesToDecide + 1)), () => Follow(invited, clan));
    }

    void Follow(Player lord, Clan clan)
    {
        if (clan.Invitations.Contains(lord.Id) && IsWilling(lord, clan))
            game.Clans.Enter(lord, clan);
    }

    bool IsWilling(Player lord, Clan clan) =>
        lord.Rival != null && game.Clans.CanEnter(lord, clan) && game.Realm.Power(lord) <= Pride * game.Realm.Power(game.World.Players[clan.Leader]);

    /// <summary>Each day one lord without a clan finds his way to each open clan of the people. He does not come back to one that he was in.</summary>
    public void NewDay()
    {
        foreach (var clan in game.World.Clans.Values.Where(clan => !IsComputer(clan.Leader)))
        {
            foreach (var invited in clan.Invitations.ToList())
                Follow(game.World.Players[invited], clan);
            if (!clan.IsOpen)
                continue;
            Player[] willing =
            [
                .. game.World.Players.Values.Where(lord => !lord.ClansLeft.Exists(left => left.ClanId == clan.Id) && IsWilling(lord, clan)),
            ];
            if (willing.Length > 0)
                game.Clans.Enter(willing[game.Random.Next(willing.Length)], clan);
        }
        GiveGifts();
    }

    /// <summary>Once clans open to a player, the first open one with room sends an invitation.</summary>
    public void Welcome(Player player)
    {
        if (
            !player.Opens(game.Settings.ClanRewardLevel)
            || player.ClanId != null
            || game.World.Clans.Values.Any(clan => clan.Invitations.Contains(player.Id))
        )
            return;
        if (game.World.Clans.Values.FirstOrDefault(clan => clan.IsOpen && IsComputer(clan.Leader) && game.Clans.CanEnter(player, clan)) is { } host)
            game.Clans.Invite(player, host);
    }

    /// <summary>One computer player of each clan remembers the daily gift.</summary>
    void GiveGifts()
    {
        foreach (var clan in game.World.Clans.Values)
            if (clan.Members.Find(IsComputer) is { } giver)
                game.Clans.SendGift(game.World.Players[giver], clan);
    }

    /// <summary>Each has lords of its own kind, so that one good member more changes the order of the clans. The strongest leads.</summary>
    void FoundAll()
    {
        var lords = game.World.Rivals.OrderByDescending(player => player.Rival!.Ambition).ToList();
        foreach (var charter in DataFile.Read<Charter[]>("Clans.json"))
        {
            var members = charter.Places.Where(place => place <= lords.Count).Select(place => lords[place - 1]).ToList();
            if (members is not [var leader, .. var others])
                continue;
            var clan = game.Clans.Found(leader, charter.Name);
            clan.Description = charter.Description;
            clan.IsOpen = charter.IsOpen;
            clan.Banner = [.. leader.Look.Where(part => banner.Any(kind => part.StartsWith(kind, StringComparison.Ordinal)))];
            foreach (var member in others)
                game.Clans.Enter(member, clan);
        }
        WinTemples();
    }

    /// <summary>To be called on a land whose temples are all free.</summary>
    public void WinTemples()
    {
        foreach (var clan in game.World.Clans.Values.Where(clan => IsComputer(clan.Leader)))
            WinTemple(clan);
    }

    /// <summary>Every second temple waits for the people.</summary>
    void WinTemple(Clan clan)
    {
        var temples = game.World.Cities.Values.Where(city => TileTypes.IsTemple(city.Type)).ToList();
        var leader = game.World.Players[clan.Leader];
        var home = game.World.HomeOf(leader).Loc;
        if (temples.Count(temple => temple.Owner == null) * 2 <= temples.Count)
            return;
        var visitors = game.World.People.Select(player => game.World.HomeOf(player).Loc).ToList();
        var free = temples.Where(temple => temple.Owner == null && visitors.TrueForAll(visitor => visitor.StepsTo(temple.Loc) >= FromVisitors));
        if (free.MinBy(temple => temple.Loc.StepsTo(home)) is not { } temple)
            return;
        game.Settlement.Give(temple, leader, TempleGuard);
        game.Clans.Tell(clan, ChatEntry.TempleWon, leader, temple);
    }

    bool IsComputer(string playerId) => game.World.Players[playerId].AccountId == null;
}
