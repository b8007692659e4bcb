/*
 * Tests the computer-played lords: where they settle, how strong they grow, what they say in chat,
 * and when they scout and raid the player. The tests arrange the world through Field inside
 * Game.Run, move the clock, and then look at chat, reports, armies and cities. How time moves
 * matters: small steps with Play stand for a player at the table, one long Pass for a machine that
 * slept, and Restart for a server that was off. After a restart, players and cities are looked up
 * again by id.
 */
namespace Vardholm.LocalServer.Tests;

public class RivalTests
{
    [Fact]
    public async Task Rivals_leave_newcomers_room_and_answer_when_spoken_to()
    {
        await using var field = await Field.Start();
        var game = field.Game;
        var rivals = game.World.Players.Values.Where(p => p.Rival != null).ToList();
        Assert.Equal(30, rivals.Count);
        var strongest = game.World.ClanOf(rivals.MaxBy(r => r.Rival!.Ambition)!);
        Assert.Equal(("High Court", 4), (strongest!.Name, strongest.Members.Count));
        Assert.Equal(6, rivals.Count(r => r.ClanId == null));
        Assert.All(rivals, r => Assert.InRange(game.World.CitiesOf(r.Id).Count(), 1, 9));
        // The distance of 26 steps is measured from the player's home to all cities of the rivals,
        // not just to their capitals.
        Assert.All(rivals.SelectMany(r => game.World.CitiesOf(r.Id)), c => Assert.True(c.Loc.StepsTo(field.Home.Loc) >= 26));

        game.Run(() => game.SmallTalk.Hear(field.Me, "Good evening! How do I take a camp?", null));
        field.Server.Pass(TimeSpan.FromSeconds(15));
        // Single also makes sure that one lord answers, not several at once.
        Assert.Contains("Aelis", Assert.Single(game.World.Chat).Text);

        game.Run(() => game.World.Accounts[field.Me.AccountId!].Data["USER_LANG"] = "FR");
        game.Run(() => game.SmallTalk.Hear(field.Me, "Merci !", null));
        field.Server.Pass(TimeSpan.FromSeconds(15));
        // The answer is picked from several lines, so it is compared with all of them after the
        // name is filled in.
        Assert.Contains(game.World.Chat[^1].Text, Sayings.In("FR").Answers[0].Lines.Select(line => line.Replace("{player}", "Aelis")));
    }

    /// <summary>Clients call every temple just that.</summary>
    [Theory]
    [InlineData(TileTypes.OwnedCity, 1)]
    [InlineData(TileTypes.ArmyTemple, 0)]
    public async Task A_lord_speaks_of_the_city_that_he_lost_but_never_of_a_temple(int type, int lines)
    {
        await using var field = await Field.Start();
        var game = field.Game;
        var place = field.Neutrals[0];
        game.Run(() =>
        {
            // The city is given away with no garrison, so the 10,000 soldiers surely take it.
            // Ownership changes in both cases, and the number of chat lines alone tells a city
            // from a temple.
            game.Settlement.Give(place, game.World.Rivals.First(), 0);
            place.Type = type;
            game.Marches.Start(field.Me, MovementKind.March, TimeSpan.FromSeconds(1), [new(10_000, [], field.Home.Id, place.Id)]);
        });
        field.Server.Pass(TimeSpan.FromSeconds(40));
        Assert.Equal((field.Me.Id, lines), (place.Owner, game.World.Chat.Count));
    }

    [Fact]
    public async Task Nobody_talks_to_a_player_whose_machine_sleeps()
    {
        await using var field = await Field.Start();
        field.Game.Connections.Open(field.Me.Id, new(null!, "", ""));
        field.Server.Pass(TimeSpan.FromMinutes(7));
        Assert.NotEmpty(field.Game.World.Chat);
        // Three days pass in a single jump with the connection still open. At most 8 lines in all
        // may stand in the chat, however much time has gone by.
        field.Server.Pass(TimeSpan.FromDays(3));
        Assert.InRange(field.Game.World.Chat.Count, 1, 8);
    }

    [Fact]
    public async Task An_army_that_is_halted_right_after_setting_out_is_seen_whenever_the_player_comes_back()
    {
        await using var field = await Field.Start();
        var (game, city) = (field.Game, field.Neutrals[0]);
        field.Own(city, 100);
        field.Server.Pass(TimeSpan.FromMinutes(5.5)); // he has left the table
        var raider = game.World.Rivals.First();
        game.Run(() => game.Marches.Start(raider, MovementKind.March, TimeSpan.FromMinutes(3), [new(500, [], raider.MainCity, city.Id)]));
        // Thirty looks of 10 seconds cover five minutes, more than the three that the march takes.
        // The army would be due at the 18th look, so the later ones prove that it is held back and
        // still shown.
        for (int look = 0; look < 30; look++)
        {
            field.Server.Pass(TimeSpan.FromSeconds(10));
            Assert.Equal(1, game.Run(() => game.Marches.To(field.Me).Count()));
        }
    }

    /// <summary>From near nothing to many times what most have, at every age, so that each city won passes somebody.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(7, true)]
    [InlineData(27, false)]
    public async Task Rivals_are_spread_over_the_whole_board_and_grow_with_the_world(int days, bool machineSleeps)
    {
        await using var field = await Field.Start();
        // The same age is reached in two ways, by one jump of a running server or by a restart
        // after that time, and the same bounds hold for both.
        if (machineSleeps)
            field.Server.Pass(TimeSpan.FromDays(days));
        else
            await field.Server.Restart(TimeSpan.FromDays(days));
        var game = field.Game;
        double common = CommonPower.After(TimeSpan.FromDays(days));
        // Sorted from weakest to strongest, so index 15 is the middle of the thirty lords and the
        // last index the strongest.
        double[] powers = [.. game.World.Players.Values.Where(p => p.Rival != null).Select(game.Realm.Power).Order()];
        Assert.InRange(powers[^1], 4 * common, 10 * common);
        Assert.InRange(powers[15], common / 20, common);
        Assert.True(powers[0] < common / 20);
        // Neighbours from the middle upwards, 15 and 16 up to 28 and 29, may differ by a factor of
        // 2.5 at most, so the upper half has no gap too wide to climb.
        Assert.All(powers.Zip(powers.Skip(1)).Skip(15), pair => Assert.InRange(pair.Second / pair.First, 1, 2.5));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task The_same_lords_settle_anew_around_whoever_plays(bool oldWorld)
    {
        await using var field = await Field.Start();
        var (game, me) = (field.Game, field.Me);
        game.Run(() =>
        {
            var lords = game.World.Players.Values.Where(p => p.Rival != null).ToList();
            // Copied before the places are wiped below, since Renew must give each lord the same
            // place again even when the old world has none stored.
            var places = lords.ToDictionary(lord => lord, lord => lord.Rival!.Place!.Value);
            Lord(21).ClanId = me.ClanId = game.World.Clans.Keys.First();
            if (oldWorld)
                lords.ForEach(lord => lord.Rival!.Place = null);
            // The order counts: Settle needs to fill the emptied map before the player founds his
            // city, and Renew then places the lords around him.
            game.World.Cities.Clear();
            WorldMaker.Settle(game);
            game.Settlement.Found(me);
            me.League = 3;
            RivalMaker.Renew(game, [me]);

            Assert.All(lords, lord => Assert.Equal((places[lord], 3), (lord.Rival!.Place, lord.League)));
            // Distinct comes before the count, so two lords sharing one home would bring it below
            // 30.
            Assert.Equal(30, lords.Select(lord => game.World.Cities[lord.MainCity]).Distinct().Count(home => home.Type == TileTypes.MainCity));
            var near = lords.OrderBy(lord => game.World.Cities[lord.MainCity].Loc.StepsTo(field.Home.Loc)).Select(lord => places[lord]);
            Assert.Equal([25, 29, 21, 16, 12, 7], near.Take(6)); // 21 and 16 are friends
            Assert.All(game.World.Cities.Values, c => Assert.True(c.Owner == null || c.Owner == me.Id || c.Loc.StepsTo(field.Home.Loc) >= 26));

            // Single fails if two lords hold the same place, so each place must belong to one
            // lord.
            Player Lord(int place) => places.Single(entry => entry.Value == place).Key;
        });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_scout_announces_the_first_raid_and_help_in_time_beats_it(bool held)
    {
        await using var field = await Field.Start();
        foreach (var city in field.Neutrals)
            field.Own(city, 100);
        // One more city in the home region makes five with home and the neutrals; with four no
        // raid comes, as Nobody_is_ruined_by_raids shows.
        field.Own(field.Game.World.Cities.Values.First(c => c is { Type: TileTypes.NeutralCity, Owner: null } && c.Region == field.Home.Region), 100);
        field.Me.Level = 5;

        Play(field, 26);
        Assert.Empty(field.Me.Reports);
        Assert.Contains("Aelis", field.Game.World.Chat[0].Text); // the neighbour's greeting

        // The lid closes in the very minute in which the scout is due.
        Connection line = new(null!, "", "");
        field.Game.Connections.Open(field.Me.Id, line);
        field.Server.Pass(TimeSpan.FromHours(8));
        field.Game.Connections.Close(field.Me.Id, line);
        Assert.Empty(field.Me.Reports);

        // The army waits for its opponent, whether the server runs on, the machine sleeps or the server is off.
        Play(field, 3);
        Assert.Equal(1, Assert.Single(field.Me.Reports).Content.Sent);
        for (int minute = 0; minute < 90; minute++)
            field.Server.Pass(TimeSpan.FromMinutes(1));
        // With the 90 minutes before and the restart after it, eleven and a half hours go by
        // without the player, and the arrival must still lie ahead.
        field.Server.Pass(TimeSpan.FromHours(8));
        await field.Server.Restart(TimeSpan.FromHours(2));
        var me = field.Game.World.Players[field.Me.Id];
        var raid = field.Game.Run(() => Assert.Single(field.Game.Marches.To(me)));
        Assert.True(raid.Arrival > field.Game.Now);
        var target = field.Game.World.Cities[raid.To.Single()];
        // The defence is set against the size that the scout saw: a raid of 100 meets 130 soldiers
        // and fails, or meets 10 and wins.
        field.Game.Run(() => field.Game.Garrisons.Set(target, held ? 1.3 * raid.Seen.Single() : 10));

        Play(field, 6);
        var battle = me.Reports[^1].Content;
        Assert.Equal((held, !held), (target.Owner == me.Id, battle.AttackerWon));
        Assert.Equal(held ? 0 : 1, me.Deeds.LossesToday);
    }

    [Fact]
    public async Task Nobody_is_ruined_by_raids()
    {
        await using var field = await Field.Start();
        foreach (var city in field.Neutrals)
            field.Own(city, 100);
        field.Me.Level = 5;
        Play(field, 60);
        Assert.Empty(field.Me.Reports); // four cities are too few

        var game = field.Game;
        var near = game.World.Cities.Values.Where(c => c is { Type: TileTypes.NeutralCity, Owner: null }).OrderBy(c => c.Loc.StepsTo(field.Home.Loc));
        foreach (var city in near.Take(9).ToList())
            field.Own(city, 0);
        // Levels are noted before the raids, because a city that is lost also drops in level.
        var mine = game.World.CitiesOf(field.Me.Id).ToDictionary(city => city, city => city.Level);
        Play(field, 6 * 60);
        // Six hours of steady play cost one city, not one for each raid that could have been sent.
        Assert.Equal(1, field.Me.Deeds.LossesToday);
        // What was lost stays weak enough to be won back the same evening.
        var (lost, level) = Assert.Single(mine, entry => entry.Key.Owner != field.Me.Id);
        // A lost city falls by one level but not below 1: level 4 becomes 3, while level 1 stays.
        Assert.Equal(Math.Max(1, level - 1), lost.Level);
        // The limit grows by a tenth with each level: at level 2 it is 600 times 1.21, so 726
        // soldiers.
        Assert.InRange(field.Army(lost), 0, 5 * 120 * Math.Pow(1.1, lost.Level));
    }

    [Fact]
    public async Task An_open_window_alone_is_not_played()
    {
        await using var field = await Field.Start();
        // The idle round comes first because the minutes add up over the test: 0 after it, then
        // 10.
        foreach (int idle in new[] { 600, 0 })
        {
            for (int minute = 0; minute < 10; minute++)
            {
                // In the first round the reported idle time grows from 600 by 60 with each
                // request, like a window left open; in the second it stays 0.
                await field.Server.Send("GET", "/player/refresh/", null, field.Token, Service.Base, idle: idle + minute * (idle / 10));
                field.Server.Pass(TimeSpan.FromMinutes(1));
            }
            Assert.Equal(idle > 0 ? 0 : 10, field.Me.Attention.Minutes);
        }
        // Five minutes without a request add nothing. The march then counts as play whatever idle
        // time is claimed, which makes 10 and 1.
        field.Server.Pass(TimeSpan.FromMinutes(5));
        await field.March(field.Home, field.Neutrals[0], 10);
        await field.Server.Send("GET", "/player/refresh/", null, field.Token, Service.Base, idle: int.MaxValue); // so he says
        field.Server.Pass(TimeSpan.FromMinutes(1));
        Assert.Equal(11, field.Me.Attention.Minutes);
    }

    /// <summary>As no player may raise his own. The battle of a night away is fought against the walls that the army set out for.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task No_lord_raises_a_city_while_an_army_marches_on_it(bool serverRests)
    {
        await using var field = await Field.Start();
        var game = field.Game;
        // The most ambitious lord is taken, as one who would surely raise his home if he were
        // allowed to.
        var target = game.World.HomeOf(game.World.Rivals.MaxBy(rival => rival.Rival!.Ambition)!);
        int before = target.Level;
        game.Run(() =>
            game.Marches.Start(field.Me, MovementKind.March, TimeSpan.FromHours(9), [new(game.Realm.Wall(target), [], field.Home.Id, target.Id)])
        );
        // The march takes nine hours. Eight single hours end while it is still under way, whereas
        // a restart after ten has the battle behind it, and in both cases the level must be
        // unchanged.
        if (serverRests)
            await field.Server.Restart(TimeSpan.FromHours(10));
        else
            for (int hour = 0; hour < 8; hour++)
                field.Server.Pass(TimeSpan.FromHours(1));
        Assert.Equal(before, Level());
        for (int hour = 0; hour < 2; hour++)
            field.Server.Pass(TimeSpan.FromHours(1));
        // Two hours later the army has arrived either way, so the lord must have gone on building;
        // otherwise the check above would prove little.
        Assert.True(Level() > before);

        int Level() => field.Game.World.Cities[target.Id].Level;
    }

    static void Play(Field field, int minutes)
    {
        for (int minute = 0; minute < minutes; minute++)
        {
            var me = field.Game.World.Players[field.Me.Id];
            // Both times are renewed before each minute, so that the player counts as present
            // throughout. He is looked up by id each time, which keeps this working after a
            // restart.
            me.LastSeen = me.Attention.LastTouch = field.Server.Clock.GetUtcNow().UtcDateTime;
            field.Server.Pass(TimeSpan.FromMinutes(1));
        }
    }

    [Fact]
    public async Task While_the_server_rests_rivals_rest_too()
    {
        await using var field = await Field.Start();
        var rival = field.Game.World.Players.Values.First(p => p.Rival != null);
        long before = field.Army(field.Game.World.HomeOf(rival));
        await field.Server.Restart(TimeSpan.FromDays(1));
        // A day of rest may add 5 soldiers at most to the rival's home.
        Assert.InRange(field.Army(field.Game.World.HomeOf(rival)), before, before + 5);
        // The player's own city does grow meanwhile: 150 soldiers and 24 hours at 120 make 3,030,
        // with ten to spare.
        Assert.InRange(field.Army(field.Game.World.HomeOf(field.Me)), 150 + 24 * 120, 160 + 24 * 120);
    }
}
