/*
 * Loads a new game once and compares the client's store with what a new player must have: one main
 * city that points back to its owner, an army and neighbours. A refresh of the player then has to
 * call back and leave him without a clan.
 */
using Vardholm.Client;

namespace Vardholm.Game.Tests;

/// <summary>The client's store after a first start against a server that really runs.</summary>
public class StoreTests
{
    [Fact]
    public void The_store_fills_from_the_running_server()
    {
        using var game = new LiveGame();
        game.Load();
        var store = GameManager.Data!;
        var me = store.player;
        var home = store.GetCity(me.mainCityLoc)!;
        Assert.Equal((me.mainCity_id, me._id, true), (home._id, home.player_id, home.isMainCity));
        Assert.True(home.armyAmount >= 150);
        // The very same object is required, so a change to the player is seen through his city
        // too.
        Assert.Same(me, home.GetPlayer);
        Assert.Equal([home.cubePosition], me.cities);

        Assert.True(store.citiesData.Count > 10, $"{store.citiesData.Count} cities");
        Assert.Equal(3, store.citiesData.Values.Count(city => city.myNeutral));
        // A city with an owner the store does not know would leave GetPlayer null.
        Assert.All(store.citiesData.Values, city => Assert.True(city.isNeutral || city.GetPlayer != null, $"{city._id} has an unknown owner"));

        bool refreshed = false;
        game.Do(() => store.RefreshMyPlayer(() => refreshed = true));
        game.Until(() => refreshed);
        Assert.Equal("", me.clan_id);
    }
}
