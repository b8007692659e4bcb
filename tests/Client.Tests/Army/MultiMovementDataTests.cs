/*
 * Checks how one record from the server, holding parallel lists of cities, armies and ways, is
 * turned into the movements that the game works with. Record builds the JSON, a loader of
 * MultiMovementData turns it into movements, and Shown writes these as a short text to compare.
 * The later tests cover the merged regroup, the attack on a camp, and answers whose ways come from
 * the player's own order.
 */
namespace Vardholm.Client.Tests;

public sealed class MultiMovementDataTests : IDisposable
{
    /// <summary>Two ways that end at the player's home and one that ends elsewhere; all begin at (0, 20).</summary>
    const string Ways = "[[[10,20],[0,20]],[[5,20],[0,20]],[[10,20],[0,20]]]";
    /// <summary>
    /// The loaders take no store as argument, yet their results hold its cities and its player, so
    /// it must exist even where a test never names it.
    /// </summary>
    readonly TestStore test = new();

    public void Dispose() => test.Dispose();

    /// <summary>
    /// Extra fields are put in after path and so must begin with a comma. The cases use this to add
    /// fRA: where it is read, its 7 replaces the 10 of fA, and parts of a regroup beyond its end
    /// get 0.
    /// </summary>
    static MultiMovementData Record(int kind, string more = "", string path = Ways) =>
        Json.Read<MultiMovementData>($$"""{"_id":"m","t":{{kind}},"fP":"foe","fC":["a","b","c"],"fA":[10,20,30],"path":{{path}}{{more}}}""");

    static string Shown(IEnumerable<PvpMovementData> movements) =>
        string.Join(' ', movements.Select(m => $"{m._id}:{m.fromArmy}{(m.isRegroup ? "+" : "")}{(m.realId.Length > 0 ? "/" + m.realId : "")}"));

    /// <summary>Each army as id:soldiers, + for a regroup, / and the server's id.</summary>
    [Theory]
    [InlineData(0, true, "m:10")]
    [InlineData(0, false, "m:7", ""","fRA":[7]""")]
    [InlineData(1, true, "ms0:1")]
    [InlineData(2, true, "ms0:1 ms1:1 ms2:1")]
    [InlineData(2, false, "ms0:1 ms2:1")] // only those that come to the player
    [InlineData(3, true, "mr0:10+/m mr1:20+/m mr2:30+/m")]
    [InlineData(3, false, "mr0:7/m mr1:0/m mr2:0/m", ""","fRA":[7]""")]
    [InlineData(4, true, "")]
    [InlineData(5, true, "m:7", ""","fRA":[7]""")]
    [InlineData(5, true, "m:10")]
    [InlineData(5, true, "m:1", ""","fA":null,"fA":[]""")]
    [InlineData(99, true, "")]
    [InlineData(0, true, "", "", "null")]
    [InlineData(0, true, "", "", "[]")]
    [InlineData(2, true, "", "", "[[],[]]")]
    public void A_record_stands_for_one_or_several_armies(int kind, bool own, string expected, string more = "", string path = Ways) =>
        Assert.Equal(expected, Shown(Record(kind, more, path).LoadDataToMovementData(own)));

    [Fact]
    public void A_regroup_is_stored_as_one_army()
    {
        // The parts 10 + 20 + 30 make 60 soldiers, the id is that of the first part, and mvtsCount
        // remembers the three.
        var sum = Record(3).LoadDataRegroupToOneMovementData()!;
        Assert.Equal(("mr0", 60, 3, true), (sum._id, sum.fromArmy, sum.mvtsCount, sum.isRegroup));
        Assert.Same(test.store.GetCity(TestStore.Home), sum.toCity);
        // The first way names just its ends, x = 10 and x = 0; the tiles between are filled in,
        // which makes 11.
        Assert.Equal(11, sum.path.Length);
    }

    [Fact]
    public void An_attack_on_a_camp_knows_the_camp()
    {
        // The camp is placed on the first tile of the way and takes its level from mrd. The sender
        // is the player here although fP says "foe".
        var attack = Assert.Single(Record(4, ""","mrd":12""").LoadDataToPveMovementData(true));
        Assert.Equal((TestStore.Home, 12, 10), (attack.toMarauder!.position, attack.toMarauder.level, attack.fromArmy));
        Assert.Same(test.me, attack.fromPlayer);
    }

    [Fact]
    public void The_answer_to_an_order_takes_the_way_that_was_ordered()
    {
        Loc[] way = [new(2, 0), new(0, 0)];
        var attack = Record(0).ToAttackMovementData(new() { path = way })!;
        // The two ordered ends are filled up with (1, 0), and the record's own path is not used.
        Assert.Equal([new(2, 0), new(1, 0), new(0, 0)], attack.path);
        // A scouting record is no attack and gives null.
        Assert.Null(Record(2).ToAttackMovementData(new() { path = way }));

        // Ways are matched by target city and not by position, as the order lists y before x. No
        // way was ordered for "lost", so its army is left out, while the others keep their numbers
        // 0 and 2.
        var scouts = Record(2, ""","tC":["x","lost","y"]""")
            .MultiScoutToMovementData(new() { mvt = [new() { tC = "y", path = way }, new() { tC = "x", path = way }] });
        Assert.Equal("ms0:1 ms2:1", Shown(scouts));

        // City "c" has no way in this order, so its army is missing from the parts; the merged
        // army below still counts all 60 soldiers.
        var order = new GroupMovement { mvt = [new() { fC = "a", path = way }, new() { fC = "b", path = way }] };
        Assert.Equal("mr0:10+/m mr1:20+/m", Shown(Record(3).RegroupToMovementData(order)));
        Assert.Equal("mr0:60+/m", Shown([Record(3).RegroupToOneMovementData(order)!]));
    }
}
