/*
 * Checks what the synchronizer asks of the server and what it makes of attacks pushed to it. The
 * constructor puts two cities into the store, one of the player and one of a player "you", from
 * which the attacks start. Polling begins with Init; pushed movements go straight to
 * RefreshMovementEvent and need none.
 */
namespace Vardholm.Client.Tests;

public sealed class SynchronizerTests : IDisposable
{
    static readonly Loc home = new(0, 0),
        theirs = new(0, 4);
    readonly TestScene test = TestScene.WithHub();
    readonly Synchronizer synchronizer;
    readonly GameData store;

    public SynchronizerTests()
    {
        test.Step(2);
        test.hub.NetworkSettings.SetupUrl(new() { urlApi = "http://game", urlTile = "http://game" });
        synchronizer = test.hub.synchronizer;
        store = test.hub.gameData;
        store.player = new() { _id = "me", cities = [home] };
        store.citiesData[home] = new() { _id = "c1", player_id = "me" };
        store.citiesData[theirs] = new() { _id = "c2", player_id = "you" };
        store.players["you"] = new() { _id = "you", lastRefresh = double.MaxValue };
    }

    public void Dispose() => test.Dispose();

    [Fact]
    public void Polls_each_thing_on_its_period()
    {
        var checks = test.Hear(Events.NotifInGame);
        synchronizer.Init(store);
        store.playerRefreshList.Add("you");
        test.Wait(9);
        // Nothing is asked in the first nine seconds, though the check for notices has already run
        // once.
        Assert.Empty(test.server.Asked);
        Assert.Single(checks);
        test.Wait(12);
        // After 21 seconds in all, movements have been asked for twice, the player and the listed
        // "you" once.
        Assert.Equal(
            ["POST /movement/to/", "GET /player/refresh", "POST /player/multi/", "POST /movement/to/"],
            test.server.Asked.Select(call => string.Join(' ', call.Split(' ').Take(2)))
        );
    }

    [Fact]
    public void Shows_pushed_attacks_once_and_remembers_the_newest()
    {
        GameSettings.useSocket = true;
        const string attack =
            """[{"_id":"a","fP":"you","fC":["c2"],"tC":["c1"],"fRA":[50],"path":[[[0,0],[0,4]]],"fD":"2024-03-05T11:00:00.000Z","tD":"2024-03-05T13:00:00.000Z"}]""";
        var notices = test.Hear(Events.LocalNotice);
        test.hub.gameInfo.pFUserData.haveNotif = true;
        test.hub.NotificationInit();
        synchronizer.RefreshMovementEvent(attack);
        // The same attack again: its id is known by now, so there is neither a second entry nor a
        // second notice.
        synchronizer.RefreshMovementEvent(attack);
        test.Step(3);
        Assert.Single(notices);
        Assert.Equal(["a"], store.dataMovements.to.Keys);
        // What is remembered is the departure at 11:00, not the arrival at 13:00.
        Assert.Equal(new DateTime(2024, 3, 5, 11, 0, 0, DateTimeKind.Utc), store.lastMvtTo);
    }

    [Fact]
    public void Shows_no_attack_of_a_clan_mate()
    {
        store.MyClan = new();
        // The attacker becomes a member of the player's own clan, which is enough for the attack
        // to be left out of the store.
        store.MyClan.members.Add(new(new() { _id = "you" }, MemberData.Role.MEMBER, []));
        synchronizer.RefreshMovementEvent(
            """[{"_id":"a","fP":"you","fC":["c2"],"tC":["c1"],"fRA":[50],"path":[[[0,0],[0,4]]],"fD":"2024-03-05T11:00:00.000Z"}]"""
        );
        test.Step(3);
        Assert.Empty(store.dataMovements.to);
    }
}
