/*
 * Checks how the store tells own, incoming and hostile armies apart, and what follows from it: the
 * alarm, the badges, the kind of a movement and the fetching of the cities and players it names.
 * The constructor registers the player foe, because Army looks its sender up in the store. Army
 * builds a movement towards the home city as the store knows it at that moment, so a test that
 * changes the owner must do so before calling it. The last test checks the rules for an order on
 * its own.
 */
namespace Vardholm.Client.Tests;

public sealed class MovementsTests : IDisposable
{
    readonly TestStore test = new();
    GameData store => test.store;

    public MovementsTests() => store.UpdatePlayer(new() { _id = "foe" });

    public void Dispose() => test.Dispose();

    PvpMovementData Army(string id, string sender, double soldiers) =>
        new()
        {
            _id = id,
            fromPlayer = store.GetPlayer(sender),
            fromArmy = soldiers,
            toCity = store.GetCity(TestStore.Home),
            toLoc = TestStore.Home,
        };

    [Fact]
    public void Only_an_attack_raises_the_alarm_and_the_last_one_ends_it()
    {
        var (alarm, end) = (test.test.Hear(Events.activateBordure), test.test.Hear(Events.desactivateBordure));
        store.AddMovements(Army("own", "me", 5));
        store.AddMovements(Army("scout", "foe", 1));
        Assert.Empty(alarm);
        store.AddMovements(Army("attack", "foe", 500));
        // The same id again must neither repeat the alarm nor be counted twice.
        store.AddMovements(Army("attack", "foe", 500));
        Assert.Single(alarm);
        Assert.Equal((1, 2), (test.hub.notifUI.GetNotification(Badges.MovementFrom), test.hub.notifUI.GetNotification(Badges.MovementTo)));
        Assert.Equal((2, 1), (store.GetMovementCountToCity("home"), store.GetEnemyMovementCountToCity("home")));
        store.MyClan = new MyClanModel { m = [new() { p = "foe" }] }.ToClanData(); // he has become an ally on the way
        // No movement was touched, so whether an army is hostile is judged when the question is
        // asked, by the clan of that moment.
        Assert.Equal(0, store.GetEnemyMovementCountToCity("home"));

        store.RemoveMovements("attack");
        // The scout raised no alarm, yet the alarm stays on while it is under way; it ends with
        // the last incoming army.
        Assert.Empty(end);
        store.RemoveMovements("scout");
        Assert.Single(end);
        Assert.Equal(0, test.hub.notifUI.GetNotification(Badges.MovementTo));
    }

    /// <summary>Armies of clan-mates are left out, as they are no threat.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_army_of_a_former_clan_mate_is_seen_coming(bool isHeWhoGoes)
    {
        test.server.Answer(
            "/movement/to/",
            """[{"_id":"m","fP":"foe","fC":["a"],"fRA":[500],"tC":["home"],"path":[[[10,20],[0,20]]],"tD":"2024-03-06T12:00:00.000Z"}]"""
        );
        store.player.clan_id = "ours";
        store.MyClan = new MyClanModel { _id = "ours", m = [new() { p = "foe" }] }.ToClanData();
        store.UpdateCity(TestStore.City(new(0, 20), "foe", id: "a"), false);
        test.test.Do(test.hub.synchronizer.RefreshMovementTo);
        test.Settle();
        Assert.Empty(store.dataMovements.to);
        // Either foe leaves, as the new clan data names no members, or the player does. The test
        // asks for no second refresh, so the change of clan itself has to bring the army into the
        // list.
        test.test.Do(isHeWhoGoes ? () => store.UpdateMyClan(new() { _id = "ours" }) : store.DeleteMyLocalClan);
        test.Settle();
        Assert.Single(store.dataMovements.to);
    }

    [Fact]
    public void A_movement_knows_what_it_is_for()
    {
        // One soldier is a scout even towards an own city; with two, the owner of the target
        // decides.
        Assert.Equal(MovementType.Scoot, Army("", "me", 1).GetMovementType());
        Assert.Equal(MovementType.Internal, Army("", "me", 2).GetMovementType());
        store.UpdateCity(TestStore.City(TestStore.Home, "foe"), false);
        Assert.True(Army("", "me", 2).IsMyAttack);
        Assert.True(Army("", "foe", 2).isInternal);
    }

    [Fact]
    public void What_movements_name_is_fetched()
    {
        const string Other = """[{"l":[0,20],"r":[0,0],"t":8,"c":{"_id":"a","p":"owner"}}]""";
        // The player owner is named only by this tile and sender only by the movement, so the
        // players to fetch are not all known until the tiles have come.
        test.server.Answer("/tile/city/multi/", Other);
        test.server.Answer("/player/multi/", """[{"_id":"owner"},{"_id":"sender"}]""");
        var incoming = Json.Read<MultiMovementData>("""{"_id":"m","fP":"sender","fC":["a"],"tC":["home"],"path":[[[10,20],[0,20]]]}""");
        var done = store.GetMovementMissingData(null, [incoming]);
        test.Settle();
        Assert.True(done.IsCompletedSuccessfully);
        Assert.NotNull(store.GetCity(new(0, 20))!.GetPlayer);
        Assert.NotNull(store.GetPlayer("sender"));
        // The home city is already in the store and must not be asked for again.
        Assert.DoesNotContain(test.server.Asked, call => call.Contains("home"));
    }

    /// <summary>
    /// A valid order has two different cities, an army above zero and a path of at least two
    /// points; each false case breaks one of these.
    /// </summary>
    [Theory]
    [InlineData("""{"fC":"a","fA":5,"tC":"b","path":[[0,0],[1,0]]}""", true)]
    [InlineData("""{"fC":"a","fA":5,"tC":"a","path":[[0,0],[1,0]]}""", false)]
    [InlineData("""{"fC":"a","fA":0,"tC":"b","path":[[0,0],[1,0]]}""", false)]
    [InlineData("""{"fC":"a","fA":5,"tC":"b","path":[[0,0]]}""", false)]
    [InlineData("""{"fC":"a","fA":5,"tC":"b"}""", false)]
    public void An_order_is_checked_before_it_is_sent(string order, bool valid) =>
        Assert.Equal(valid, Json.Read<PreMovementPvp>(order).AllPropertiesAreVerified());
}
