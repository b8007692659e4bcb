namespace Vardholm.LocalServer;

/// <summary>Entering, leaving and the feed of clans. The rights of who asks are checked by the calls.</summary>
sealed class ClanLife(Game game)
{
    const int GiftSapphires = 5;

    public int Room => game.Settings.MaxSizeMembers + 1;

    public Clan Found(Player leader, string name)
    {
        var clan = new Clan
        {
            Id = game.World.NewId("g"),
            Name = name,
            Leader = leader.Id,
        };
        game.World.Clans.Add(clan.Id, clan);
        Enter(leader, clan);
        return clan;
    }

    /// <summary>The clan that the player leads.</summary>
    public Clan? LedBy(Player player) => game.World.ClanOf(player) is { } clan && clan.Leader == player.Id ? clan : null;

    /// <summary>May join now: clanless, room left, and not back too soon.</summary>
    public bool CanEnter(Player player, Clan clan) =>
        player.ClanId == null
        && clan.Members.Count < Room
        && !player.ClansLeft.Exists(left => left.ClanId == clan.Id && left.Date.AddHours(game.Settings.LockJoinClanAfterLeave) > game.Now);

    /// <summary>Takes the player in and drops all that was open between this player and other clans.</summary>
    public void Enter(Player player, Clan clan)
    {
        foreach (var other in game.World.Clans.Values)
        {
            DropRequest(player, other);
            DropInvitation(player, other);
        }
        // From here on he and the clan share their temples and templars.
        game.Realm.Settle(player);
        game.Realm.SettleAllies(game.World.Players[clan.Leader]);
        clan.Members.Add(player.Id);
        player.ClanId = clan.Id;
        Tell(clan, ChatEntry.Joined, player);
    }

    public void Leave(Player player, Clan clan, int how)
    {
        // Each side keeps only its own temples and templars.
        game.Realm.SettleAllies(player);
        clan.Members.Remove(player.Id);
        player.ClanId = null;
        player.ClansLeft.RemoveAll(left => left.ClanId == clan.Id);
        player.ClansLeft.Add(new(clan.Id, game.Now));
        Tell(clan, how, player);
    }

    public void Disband(Clan clan)
    {
        foreach (var id in clan.Members.ToList())
            Leave(game.World.Players[id], clan, ChatEntry.Left);
        foreach (var id in clan.Requests)
            game.Push(id, "clan:requests:remove", clan.Id);
        foreach (var id in clan.Invitations)
            game.Push(id, "clan:invitations:remove", clan.Id);
        // Whoever still thinks about it finds nothing to enter.
        clan.Requests.Clear();
        clan.Invitations.Clear();
        game.World.Clans.Remove(clan.Id);
    }

    public void HandOver(Clan clan, Player member)
    {
        clan.Leader = member.Id;
        Tell(clan, ChatEntry.NewLeader, member);
    }

    /// <summary>Drops every trace of a player who leaves the world. Who has been in his clan for longest takes it over, a person before a lord.</summary>
    public void Forget(Player player)
    {
        foreach (var clan in game.World.Clans.Values)
        {
            clan.Requests.Remove(player.Id);
            clan.Invitations.Remove(player.Id);
        }
        if (game.World.ClanOf(player) is not { } own)
            return;
        var others = own.Members.Where(id => id != player.Id).Select(id => game.World.Players[id]);
        if (own.Leader == player.Id && others.OrderBy(other => other.Rival != null).FirstOrDefault() is { } next)
            HandOver(own, next);
        if (own.Leader == player.Id)
            Disband(own);
        else
            Leave(player, own, ChatEntry.Left);
    }

    public void Ask(Player player, Clan clan)
    {
        if (!clan.Requests.Add(player.Id))
            return;
        Tell("clan:requests:add", player, clan);
        game.ComputerClans.Consider(clan, player);
    }

    public void Invite(Player player, Clan clan)
    {
        if (!clan.Invitations.Add(player.Id))
            return;
        Tell("clan:invitations:add", player, clan);
        game.ComputerClans.Decide(clan, player);
    }

    public void DropRequest(Player player, Clan clan)
    {
        if (clan.Requests.Remove(player.Id))
            Tell("clan:requests:remove", player, clan);
    }

    public void DropInvitation(Player player, Clan clan)
    {
        if (clan.Invitations.Remove(player.Id))
            Tell("clan:invitations:remove", player, clan);
    }

    /// <summary>Both sides learn at once who wants whom.</summary>
    void Tell(string change, Player player, Clan clan)
    {
        game.Push(player.Id, change, clan.Id);
        game.Push(clan.Leader, change, clan.Id);
    }

    /// <summary>The daily gift to every other member: a few sapphires, or a speed-up.</summary>
    public void SendGift(Player giver, Clan clan)
    {
        giver.Dailies.ClanGiftSent = true;
        foreach (var member in clan.Members.Where(id => id != giver.Id))
        {
            var gift = game.Random.Next(2) == 0 ? new RewardData { Saphirs = GiftSapphires } : new() { SpeedUps = 1 };
            game.Mail.Send(game.World.Players[member], Letter.ClanGift, "VH_DON_NOTIF_TITLE", "", gift, giver.Name);
        }
    }

    /// <summary>An event of the feed; temples come with their kind and place.</summary>
    public void Tell(Clan clan, int type, Player player, City? temple = null) =>
        game.Chat.Post(
            clan,
            new()
            {
                Type = type,
                PlayerId = player.Id,
                PlayerName = player.Name,
                CityType = temple?.Type ?? 0,
                Place = temple?.Loc ?? default,
            }
        );
}
