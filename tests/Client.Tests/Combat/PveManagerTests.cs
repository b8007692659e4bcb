/*
 * Checks where the marauders' camps are placed around the home city and how their chiefs look.
 * Place fills the map's free tiles, starts the placing through an event and returns the level of
 * each camp by its position. The tests compare these levels and distances for a normal map, an
 * attacked camp, a huge range and a tiny area.
 */
namespace Vardholm.Client.Tests;

public sealed class PveManagerTests : IDisposable
{
    readonly TestStore store = new();

    public PveManagerTests()
    {
        store.me.mainCityLoc = TestStore.Home;
        // Levels 1 to 3 belong within 7 steps of home, levels 4 to 8 from step 8 to step 14.
        GameSettings.marauders = new() { ranges = [new() { maxDistance = 7, maxLevel = 3 }, new() { maxDistance = 14, maxLevel = 8 }] };
    }

    public void Dispose() => store.Dispose();

    Dictionary<Loc, int> Place(int radius = 20)
    {
        var free = store.hub.mapRegionCreator.pveFreeTiles;
        free.Clear();
        free.UnionWith(Hex.Area(TestStore.Home, radius, 1));
        // Listening has to begin before the trigger, because the camps are ready by the time
        // TriggerEvent returns.
        var ready = store.test.Hear(Events.MaraudersLoaded);
        UIEventManager.TriggerEvent(Events.StartMarauder);
        Assert.Single(ready);
        // Copies the levels out, so a later placing cannot change a result that is still to be
        // compared.
        return store.hub.pveManager.listCampPos.ToDictionary(camp => camp.Key, camp => camp.Value.level);
    }

    [Fact]
    public void Levels_grow_with_the_distance_and_camps_stay_where_they_are()
    {
        var camps = Place();
        Assert.Equal(Enumerable.Range(1, 8), camps.Values.Order());
        foreach (var (place, level) in camps)
            Assert.InRange(place.StepsTo(TestStore.Home), level <= 3 ? 1 : 8, level <= 3 ? 7 : 14);
        Assert.Equal(camps, Place());
    }

    [Fact]
    public void A_camp_under_attack_keeps_its_place_and_level()
    {
        var place = TestStore.Home + new Loc(2, 3);
        store.store.AddMovements(
            new PveMovementData
            {
                _id = "raid",
                fromPlayer = store.me,
                fromLoc = TestStore.Home,
                toLoc = place,
                toMarauder = new() { position = place, level = 2 },
            }
        );
        var camps = Place();
        Assert.Equal(2, camps[place]);
        // The attacked camp stands for level 2, so no second camp of that level may appear.
        Assert.Equal(Enumerable.Range(1, 8), camps.Values.Order());
    }

    /// <summary>The frame in which a foreign server's camps were placed never ended.</summary>
    [Fact]
    public void A_range_without_end_takes_no_longer()
    {
        GameSettings.marauders.ranges![^1].maxDistance = 2_000_000_000;
        Assert.Equal(8, Place().Count);
    }

    /// <summary>
    /// Two steps around home lie wholly in the first range, so only levels 1 to 3 can find a place.
    /// </summary>
    [Fact]
    public void Without_room_there_are_fewer() => Assert.InRange(Place(radius: 2).Count, 1, 3);

    [Fact]
    public void Chiefs_differ_by_the_level_of_their_camps()
    {
        PveItemCustoScriptable[] looks = [.. new[] { 1, 10, 25, 50, 100 }.Select(PveItemCustoScriptable.Of)];
        // The filters follow one another, so the count stays at five only if no face, frame or
        // banner occurs twice.
        Assert.Equal(looks.Length, looks.DistinctBy(look => look.Face).DistinctBy(look => look.Frame).DistinctBy(look => look.Banner).Count());
        Assert.All(looks, look => Assert.Contains(look.Face.Parts, part => part.targetLayerImage0 == AvatarLayer.Eyes));
        // A level above the highest look gets that last look, and the same object.
        Assert.Same(looks[4], PveItemCustoScriptable.Of(999));
    }
}
