/*
 * Sends armies, scouts, regroupings and raids through the movement calls, lets time pass on the
 * server and reads the outcome from reports, garrisons and stocks. Marches that would be hard to
 * order by call are started directly on game.Marches, inside game.Run. Nothing arrives by itself:
 * a test has to call Server.Pass, mostly with Long, before it looks for a result. A home starts
 * with 150 soldiers, from which most of the expected numbers follow.
 */
using System.Text.Json.Nodes;

namespace Vardholm.LocalServer.Tests;

public class MovementTests
{
    /// <summary>
    /// Enough for a march between the home and its reserved cities to arrive. Some tests also use
    /// it as the duration of marches they start themselves.
    /// </summary>
    static readonly TimeSpan Long = TimeSpan.FromMinutes(2);

    [Fact]
    public async Task An_army_takes_a_neutral_city_and_one_report_tells_it()
    {
        await using var field = await Field.Start();
        var target = field.Neutrals[0];
        var (code, movement) = await field.March(field.Home, target, 100);
        Assert.Equal(200, code);
        Assert.Equal((0, 100, target.Id), ((int)movement!["t"]!, (int)movement["fA"]![0]!, (string?)movement["tC"]![0]));
        // The soldiers leave the garrison with the order, not on arrival: 150 - 100.
        Assert.Equal(50, field.Army(field.Home));
        Assert.Single((await field.Ask("/movement/from/")).Body!.AsArray());

        field.Server.Pass(Long);
        Assert.Empty((await field.Ask("/movement/from/")).Body!.AsArray());
        Assert.Equal((field.Me.Id, TileTypes.OwnedCity, 1), (target.Owner, target.Type, target.Level));
        var report = Assert.Single(await Reports(field))!;
        // The report of a battle carries the id of its movement.
        Assert.Equal((string?)movement["_id"], (string?)report["_id"]);
        Assert.True((bool)report["fW"]!);
        int lost = (int)report["fLa"]!;
        Assert.InRange(lost, 1, 70);
        // The losses vary, so the other numbers are derived from them. With 40 lost, 60 soldiers
        // remain, the experience is 40 + 20 = 60 and 40 / 5 = 8 are wounded.
        Assert.Equal(100 - lost, (int)report["tAa"]!);
        Assert.Equal(25, (int)report["tLa"]!);
        Assert.Equal(lost + 20, field.Me.Experience);
        Assert.Equal((1, 1L, lost / 5), (field.Me.Deeds.ConquestsToday, field.Me.Deeds.WinsToday, (int)field.Me.Stock.Wounded));
        // The portrait of a side is JSON packed into a string and has to be parsed once more. The
        // neutral city has no lord and so none.
        Assert.Equal("Aelis", (string?)JsonNode.Parse((string)report["fPo"]!)!["u"]);
        Assert.Null(report["tPo"]);
    }

    [Fact]
    public async Task Orders_that_break_a_rule_move_nobody()
    {
        await using var field = await Field.Start();
        var (rival, _) = field.Server.Join("Corvin");
        var target = field.Neutrals[0];
        var foreign = field.Game.World.HomeOf(rival);
        Loc[] path = field.Path(field.Home.Loc, target.Loc);
        // No tile, a single tile, two ways that run from the target to the home, one that repeats
        // its first step 40 times before it goes on, and a coordinate at the end of the int range,
        // where a plain difference would overflow.
        Loc[][] bad =
        [
            [],
            [path[0]],
            [target.Loc, field.Home.Loc + new Loc(3, 5), field.Home.Loc],
            [.. path.Reverse()],
            [.. Enumerable.Repeat(path[..2], 40).SelectMany(step => step), .. path], // to and fro
            [new(int.MinValue, 0), field.Home.Loc],
        ];
        foreach (var way in bad)
            Assert.Equal(409, (await Send(field, field.Home.Id, target.Id, 10, way)).Code);
        // A start that belongs to somebody else, a target that does not exist and a negative army.
        Assert.Equal(409, (await Send(field, foreign.Id, target.Id, 10, path)).Code);
        Assert.Equal(409, (await Send(field, field.Home.Id, "nowhere", 10, path)).Code);
        Assert.Equal(409, (await Send(field, field.Home.Id, target.Id, -10, path)).Code);
        // Another player's main city and the neutral cities kept for it.
        Assert.Equal(409, (await field.March(field.Home, foreign, 10)).Code);
        Assert.Equal(409, (await field.March(field.Home, field.Game.World.Cities.Values.First(c => c.ReservedFor == foreign.Loc), 10)).Code);
        // After all these refusals the garrison is still complete.
        Assert.Equal(150, field.Army(field.Home));

        // More soldiers than the garrison has get a code of their own, apart from the 409 for
        // malformed orders.
        Assert.Equal(684, (await field.March(field.Home, target, 1_000_000)).Code);
        var (code, body) = await field.March(field.Home, target, 10);
        Assert.Equal(680, code);
        Assert.Equal(0, (int)(double)body!["obj"]!["cityAmount"]!);
    }

    /// <summary>Each such way was 100 kB that every save and everybody who saw the army had to carry.</summary>
    [Fact]
    public async Task No_army_marches_to_and_fro()
    {
        await using var field = await Field.Start();
        var (home, near) = (field.Home, field.Neutrals[0]);
        // Regrouping needs a second city of the player to start from.
        field.Own(field.Neutrals[1], 100);
        var own = field.Game.World.CitiesOf(field.Me.Id).Single(city => city != home);
        // The raid needs a tile that counts as a camp of level 1 for this player and that an army
        // can reach. Otherwise it could be refused for another reason than its way.
        var camp = Hex.Area(home.Loc, 9)
            .First(tile => field.Game.Orders.IsCamp(field.Me, tile, 1) && field.Game.Atlas.FindPath(home.Loc, tile) != null);
        // Repeats the first two tiles 4000 times, which makes 8000 tiles, and then goes the proper
        // way. Start, end and the single steps are right, so only the going to and fro can be the
        // reason for a refusal.
        Loc[] Swaying(Loc from, Loc to) =>
            [
                .. Enumerable.Repeat(field.Path(from, to)[..1].Append(field.Game.Atlas.FindPath(from, to)![1]), 4000).SelectMany(step => step),
                .. field.Path(from, to),
            ];
        // Kept in the same order as the names of the calls in the loop below, which pairs them by
        // position.
        object[] orders =
        [
            new { fC = home.Id, mvt = new[] { new { tC = near.Id, path = Swaying(home.Loc, near.Loc) } } },
            new { tC = home.Id, mvt = new[] { new { fC = own.Id, path = Swaying(own.Loc, home.Loc) } } },
            new
            {
                fC = home.Id,
                fA = 1,
                tL = camp,
                mrd = 1,
                path = Swaying(home.Loc, camp),
            },
        ];
        foreach (var (path, order) in new[] { "scout/", "regroup/", "" }.Zip(orders))
            Assert.Equal((path, 409), (path, (await field.Ask("/movement/" + path, order)).Code));
    }

    [Fact]
    public async Task Orders_to_many_reach_as_far_as_the_map_shows()
    {
        await using var field = await Field.Start();
        var (game, home) = (field.Game, field.Home);
        // Evaluated anew at each use, so a city that has got an owner meanwhile drops out. Ways
        // are searched after the sorting, only as far as the list is read.
        var byDistance = game
            .World.Cities.Values.Where(city => city is { Owner: null, ReservedFor: null, Type: TileTypes.NeutralCity })
            .OrderBy(city => city.Loc.StepsTo(home.Loc))
            .Where(city => game.Atlas.FindPath(home.Loc, city.Loc) != null);
        // The farthest city within reach and the nearest one beyond it: the limit itself is still
        // allowed.
        var (last, beyond) = Around(game.Settings.PowerScoutDistance);
        Assert.Equal((200, 409), (await Scout(last), await Scout(beyond)));
        (last, beyond) = Around(game.Settings.PowerGroupDistanceCommander);
        Assert.Equal((200, 409), (await Regroup(last), await Regroup(beyond)));

        (City, City) Around(int reach) =>
            (byDistance.TakeWhile(city => city.Loc.StepsTo(home.Loc) <= reach).Last(), byDistance.First(city => city.Loc.StepsTo(home.Loc) > reach));

        async Task<int> Scout(City city)
        {
            var leg = new { tC = city.Id, path = field.Path(home.Loc, city.Loc) };
            return (await field.Ask("/movement/scout/", new { fC = home.Id, mvt = new[] { leg } })).Code;
        }

        async Task<int> Regroup(City city)
        {
            // Only the player's own cities can send soldiers home, so the city is handed over
            // first.
            field.Own(city, 50);
            var leg = new { fC = city.Id, path = field.Path(city.Loc, home.Loc) };
            return (await field.Ask("/movement/regroup/", new { tC = home.Id, mvt = new[] { leg } })).Code;
        }
    }

    /// <summary>A friend on whom they marched could not load his game any more. But whoever looks round from many cities has thousands.</summary>
    [Fact]
    public async Task Thousands_of_armies_may_march_but_not_without_end()
    {
        await using var field = await Field.Start();
        var (home, near) = (field.Home, field.Neutrals[0]);
        // 7000 ways of 25 tiles are 175,000 tiles and leave room for another march. The 400 of
        // 1000 tiles below add 400,000, and the next order is refused.
        Start(armies: 7000, tiles: 25);
        Assert.Equal(200, (await field.March(home, near, 1)).Code);
        Start(armies: 400, tiles: 1000);
        Assert.Equal(409, (await field.March(home, near, 1)).Code);
        // The armies above take Long to arrive. Once they are gone, orders are accepted again.
        field.Server.Pass(2 * Long);
        Assert.Equal(200, (await field.March(home, near, 1)).Code);

        // Started directly on Marches, because thousands of orders by call would need as many
        // soldiers and valid ways.
        void Start(int armies, int tiles)
        {
            var leg = new Leg(1, [home.Loc, home.Loc + new Loc(tiles, 0)], home.Id, home.Id);
            field.Game.Run(() => field.Game.Marches.Start(field.Me, MovementKind.Regroup, Long, [.. Enumerable.Repeat(leg, armies)]));
        }
    }

    /// <summary>The sender has weighed his chances by it. A guard who leaves, new skills or another victory change nothing any more.</summary>
    [Fact]
    public async Task An_army_fights_with_the_skills_and_for_the_experience_that_it_set_out_with()
    {
        await using var field = await Field.Start();
        var (foe, _) = field.Server.Join("Corvin");
        var target = field.Neutrals[0];
        // The target needs a lord with a garrison of his own for this battle: 120 soldiers against
        // 100.
        field.Game.Run(() => field.Game.Settlement.Give(target, foe, 100));
        field.Me.SkillTree[Skills.Striker] = 50;
        Assert.Equal(200, (await field.March(field.Home, target, 120)).Code);
        (field.Me.SkillTree[Skills.Striker], field.Home.Level) = (0, 80);
        field.Server.Pass(Long);
        var battle = Assert.Single(field.Me.Reports).Content;
        Assert.Equal((true, 1.5f), (battle.AttackerWon, battle.AttackerExperience.Factor));
    }

    [Fact]
    public async Task Who_has_taken_a_city_fears_neither_armies_that_were_coming_home_to_it_nor_those_of_allies()
    {
        await using var field = await Field.Start();
        var (game, town) = (field.Game, field.Neutrals[0]);
        var (victor, _) = field.Server.Join("Corvin");
        var (ally, _) = field.Server.Join("Dorn");
        field.Own(town, 50);
        game.Run(() =>
        {
            // Dorn founds the clan and Corvin enters it, which makes Dorn's march that of an ally
            // once Corvin owns the town.
            game.Clans.Enter(victor, game.Clans.Found(ally, "Order of Ash"));
            // These three set out while the town still belongs to the player; it changes hands
            // only afterwards. Two of them were coming home and one is an ally's, so none is a
            // threat to the new owner.
            Start(field.Me, MovementKind.Regroup);
            Start(field.Me, MovementKind.Homeward);
            Start(ally, MovementKind.March);
            game.Settlement.Give(town, victor, 10);
            Assert.Equal((0, false, false), Threat());
            // Same lord, same way and same size as before. Only the kind differs, and that makes
            // it an attack.
            Start(field.Me, MovementKind.March);
            Assert.Equal((1, true, true), Threat());
        });

        (int, bool, bool) Threat() => (game.Marches.To(victor).Count(), game.Marches.Threatens(town), game.Marches.IsUnderAttack(town));
        void Start(Player lord, MovementKind kind) =>
            game.Marches.Start(lord, kind, Long, [new(100, field.Path(field.Home.Loc, town.Loc), field.Home.Id, town.Id)]);
    }

    /// <summary>His game has seen it march, and waits for word of it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Whoever_awaits_an_army_hears_that_it_turns_back_or_that_its_lord_is_gone(bool gone)
    {
        await using var field = await Field.Start();
        var (friend, _) = field.Server.Join("Corvin");
        var target = field.Neutrals[0];
        field.Game.Run(() => field.Game.Settlement.Give(target, friend, 10));
        await field.March(field.Home, target, 100);
        // The army is already on its way when its lord disappears or joins the clan of the city's
        // owner, so it can no longer attack on arrival.
        field.Game.Run(() =>
        {
            if (gone)
                field.Game.Newcomers.Reset(field.Me);
            else
                field.Game.Clans.Enter(field.Me, field.Game.Clans.Found(friend, "Order of Ash"));
        });
        field.Server.Pass(Long);
        Assert.Equal(friend.Id, target.Owner);
        // Either way there are 150 soldiers at home: the army has come back whole, or the player
        // has begun anew. The margin is for those who join while time passes.
        Assert.InRange(field.Army(field.Home), 150, 160);
        Assert.Equal(BattleReport.Arrived, Assert.Single(friend.Reports).Content.Kind);
        // A player who was reset has no report; one whose army met a friend is told so.
        Assert.Equal(gone ? [] : [BattleReport.Friendly], field.Me.Reports.Select(report => report.Content.Kind));
    }

    [Fact]
    public async Task Scouts_see_armies_and_change_nothing()
    {
        await using var field = await Field.Start();
        var targets = field.Neutrals;
        // A single soldier sent to a foreign city goes as a scout, even with an ordinary march
        // order.
        Assert.Equal(1, (int)(await field.March(field.Home, targets[0], 1)).Body!["t"]!);
        var legs = targets[1..].Select(t => new { tC = t.Id, path = field.Path(field.Home.Loc, t.Loc) });
        Assert.Equal(409, (await field.Ask("/movement/scout/", new { fC = field.Home.Id, mvt = legs.Concat(legs) })).Code); // one to a city
        Assert.Equal(2, (int)(await field.Ask("/movement/scout/", new { fC = field.Home.Id, mvt = legs })).Body!["t"]!);
        // Three scouts have left: one by the march and two by the second order. The refused order
        // with two scouts to each city has taken nobody.
        Assert.Equal(147, field.Army(field.Home));
        Assert.Equal(498, field.Me.Stock.Sapphires);

        field.Server.Pass(Long);
        var reports = await Reports(field);
        // Scouts of one order share its id and are told apart by their position in it: s0 for the
        // single one, s0 and s1 for the pair.
        Assert.Equal(["s0", "s0", "s1"], reports.Select(r => ((string)r!["_id"]!)[^2..]).Order());
        // The garrison is 25 before and after, as scouting costs the city nothing.
        Assert.All(reports, r => Assert.Equal((false, 25, 25), ((bool)r!["fW"]!, (int)r["tAb"]!, (int)r["tAa"]!)));
        Assert.All(targets, t => Assert.Null(t.Owner));

        // A city that is own by then answers for its own scout, not for another.
        await field.Ask("/movement/scout/", new { fC = field.Home.Id, mvt = legs });
        // The second target of the pair becomes the player's own while the scouts are under way.
        // Its scout s1 is reported with another type than s0, whose city is still neutral.
        field.Own(targets[2], 50);
        field.Server.Pass(Long);
        // The three reports checked above come first and are skipped.
        Assert.Equal(["s0 -1", "s1 5"], (await Reports(field)).Skip(3).Select(r => $"{((string)r!["_id"]!)[^2..]} {r["t"]}"));
    }

    [Fact]
    public async Task Regrouped_armies_arrive_together_and_faster_when_hurried()
    {
        await using var field = await Field.Start();
        var cities = field.Neutrals;
        foreach (var city in cities)
            field.Own(city, 50);
        int before = field.Me.Stock.SpeedUps;
        var legs = cities.Select(c => new { fC = c.Id, path = field.Path(c.Loc, field.Home.Loc) });
        var (_, movement) = await field.Ask("/movement/regroup/", new { tC = field.Home.Id, mvt = legs });
        Assert.Equal([50, 50, 50], movement!["fA"]!.AsArray().Select(a => (int)a!));
        // The whole garrisons set out, and nobody stays behind.
        Assert.All(cities, c => Assert.Equal(0, field.Army(c)));

        var id = (string)movement["_id"]!;
        var (code, hurried) = await field.Ask("/movement/accel", new { mvt = new[] { id } });
        Assert.Equal(200, code);
        Assert.True((DateTime)hurried![0]!["t"]! < (DateTime)movement["tD"]!);
        // The first try costs one speed-up. The second is refused for the same movement.
        Assert.Equal(before - 1, field.Me.Stock.SpeedUps);
        Assert.Equal(737, (await field.Ask("/movement/accel", new { mvt = new[] { id } })).Code);

        // A server that starts again still knows who is on the way.
        await field.Server.Restart();
        field.Server.Pass(Long);
        // The restart loads the world anew, so the player is looked up again instead of using
        // field.Me.
        var me = field.Game.World.Players[field.Me.Id];
        Assert.Equal(BattleReport.Arrived, Assert.Single(me.Reports).Content.Kind);
        // 150 at home and 3 x 50 from the cities make 300; the rest is room for soldiers who join
        // meanwhile. One report covers the three armies.
        Assert.InRange(field.Army(field.Game.World.HomeOf(me)), 300, 320);
    }

    [Fact]
    public async Task An_advert_still_speeds_up_a_march_that_has_come_near_meanwhile()
    {
        await using var field = await Field.Start();
        var town = field.Neutrals[0];
        field.Own(town, 50);
        var movement = (await field.March(field.Home, town, 20)).Body!;
        // tD - fD is the duration of the march, so it stands five seconds before its arrival now.
        field.Server.Pass((DateTime)movement["tD"]! - (DateTime)movement["fD"]! - TimeSpan.FromSeconds(5));
        string[] mvt = [(string)movement["_id"]!];
        // So near its end a paid speed-up is refused, while the same request marked as free goes
        // through.
        Assert.Equal(737, (await field.Ask("/movement/accel", new { mvt })).Code);
        Assert.Equal(200, (await field.Ask("/movement/accel", new { mvt, free = true })).Code);
    }

    [Fact]
    public async Task A_raid_on_a_camp_costs_supplies_and_brings_gold_and_soldiers_home()
    {
        await using var field = await Field.Start();
        // The first clearing near the home to which a way exists.
        var camp = Hex.Area(field.Home.Loc, 8, 1).First(l => field.Game.Atlas.IsClearing(l) && field.Game.Atlas.FindPath(field.Home.Loc, l) != null);
        Task<(int Code, JsonNode? Body)> Raid(int level) =>
            field.Ask(
                "/movement/",
                new
                {
                    fC = field.Home.Id,
                    tL = camp,
                    mrd = level,
                    fA = 60,
                    path = field.Path(field.Home.Loc, camp),
                }
            );

        // Level 11 is refused before anything is paid, and level 1 is accepted for the same camp.
        Assert.Equal(409, (await Raid(11)).Code);
        var (code, movement) = await Raid(1);
        Assert.Equal((200, 4, 1), (code, (int)movement!["t"]!, (int)movement["mrd"]!));
        Assert.Equal(91, field.Me.Stock.Supplies);
        field.Home.Level = 15; // a better place on the board: too late for this raid

        // Between the battle and the way home clients wait a moment; the army must not get lost in it.
        field.Server.Pass((DateTime)movement["tD"]! - (DateTime)movement["fD"]!);
        var report = Assert.Single(await Reports(field))!;
        Assert.Equal((1, 25, 1), ((int)report["mrd"]!, (int)report["fG"]!["re"]!, (int)report["fG"]!["sa"]!));
        // 50 / 4 = 12.5 is rounded up to 13, and 20 / 4 is 5.
        Assert.EndsWith("[13,13],[14,5]]", report["d"]!["from"]!.ToJsonString()); // a quarter of 50 and of 20 percent
        // The battle is over and the way home has not begun. The restart falls into this gap, so
        // the waiting army has to be among what is saved.
        await field.Server.Restart();
        field.Server.Pass(Long);
        Assert.Equal([], field.Server.Log);
        // Those who fell are missing, everybody else is back.
        Assert.InRange(field.Army(field.Game.World.HomeOf(field.Me)), 150 - (int)report["fLa"]!, 170);
    }

    /// <summary>
    /// Takes ids and way as they are, unlike Field.March, which finds a valid way itself and so
    /// cannot send a broken one.
    /// </summary>
    static Task<(int Code, JsonNode? Body)> Send(Field field, string from, string to, long army, Loc[] path) =>
        field.Ask(
            "/movement/",
            new
            {
                fC = from,
                tC = to,
                fA = army,
                path,
            }
        );

    /// <summary>
    /// The date lies long before any report, so the whole list comes back.
    /// </summary>
    static async Task<JsonArray> Reports(Field field) =>
        (await field.Ask("/report/", new { p = field.Me.Id, d = "1899-12-30T00:00:00.000Z" })).Body!.AsArray();
}
