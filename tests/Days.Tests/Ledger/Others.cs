using Vardholm.LocalServer;
using Vardholm.Rules;
using City = Vardholm.LocalServer.City;
using Player = Vardholm.LocalServer.Player;

namespace Vardholm.Days;

/// <summary>What other lords do to the player and his clan, whether he is there to hear of it or not.</summary>
sealed class Others(LiveGame game, Random chance)
{
    /// <summary>An army that takes so long is still on its way when the day is over.</summary>
    static readonly TimeSpan FarAway = TimeSpan.FromDays(3);

    LocalServer.Game Server => game.Server.Game;
    World World => Server.World;
    Player Me => World.Players[game.Hub.gameData.player._id];
    Player? Mate => chance.Any(World.Rivals.Where(lord => Server.Realm.AreAllies(lord, Me)));
    Player Foe => chance.Any(World.Rivals.Where(lord => lord.ClanId != null && lord.ClanId != Clan.Id))!;
    City? Outpost => chance.Any(World.CitiesOf(Me.Id).Where(city => city.Type == TileTypes.OwnedCity));

    /// <summary>The one that he is in from time to time. The lords of all others are his foes.</summary>
    Clan Clan => World.Clans.Values.First();

    /// <summary>What all fight for: the temple of gold that is nearest to the player.</summary>
    public City Temple => World.Cities.Values.Where(city => city.Type == TileTypes.GoldTemple).MinBy(city => city.Loc.StepsTo(World.HomeOf(Me).Loc))!;

    /// <summary>Nothing is to arrive in the next hours.</summary>
    public bool AreQuiet => Server.Run(() => Server.Marches.To(Me).Count() == World.Movements.Values.Count(IsFarAway));

    public string Next()
    {
        (string Name, Action Do)[] all =
        [
            ("a city is attacked", () => Attack(Foe, Outpost, chance.NextDouble() * 1.5, TimeSpan.FromSeconds(chance.Next(5)))),
            ("an army sets out from afar", () => Attack(Foe, Outpost, 0, FarAway)),
            ("the temple changes hands", TakeTemple),
            ("the clan takes him in or sends him away", () => ComeOrGo(Me)),
            ("a member comes or goes", () => ComeOrGo(chance.Any(World.Rivals.Where(lord => lord.ClanId == null || lord.ClanId == Clan.Id))!)),
            ("the clan talks", Talk),
        ];
        var (name, act) = all[chance.Next(all.Length)];
        Server.Run(act);
        Server.Run(() => { }); // what is due at once
        return name;
    }

    public void Attack() => Server.Run(() => Attack(Foe, Outpost, chance.NextDouble() * 1.5, TimeSpan.FromSeconds(4)));

    bool IsFarAway(Movement army) => army.Arrival - army.Start == FarAway && World.Cities[army.Legs[0].To!].Owner == Me.Id;

    /// <param name="strength">Above 1 it is enough to win.</param>
    void Attack(Player? lord, City? target, double strength, TimeSpan way)
    {
        if (lord == null || target == null)
            return;
        var from = World.CitiesOf(lord.Id).MinBy(city => city.Loc.StepsTo(target.Loc))!;
        if (Server.Atlas.FindPath(from.Loc, target.Loc) is { } path)
            Server.Marches.Start(
                lord,
                MovementKind.March,
                way,
                [new(2 + (long)(strength * Server.Sieges.Defence(target)), HexPath.Reduce(path), from.Id, target.Id)]
            );
    }

    void TakeTemple()
    {
        bool isOurs = Temple.Owner is { } holder && Server.Realm.AreAllies(Me, World.Players[holder]);
        Attack(isOurs ? Foe : Mate, Temple, 1.2, TimeSpan.Zero);
    }

    void ComeOrGo(Player lord)
    {
        if (lord.ClanId == null)
            Server.Clans.Enter(lord, Clan);
        else if (Clan.Leader != lord.Id)
            Server.Clans.Leave(lord, Clan, ChatEntry.Kicked);
    }

    void Talk()
    {
        if (Mate is { } mate)
            Server.Chat.Post(
                Clan,
                new()
                {
                    Type = ChatEntry.Chat,
                    PlayerId = mate.Id,
                    PlayerName = mate.Name,
                    Text = $"I have {chance.Next(1000)} soldiers to spare",
                }
            );
    }
}
