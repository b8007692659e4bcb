/*
 * Checks the hexagons that mark cities on the map, their colours and how long they stay, and the
 * effects that play there. Marks are counted by what reaches the renderer: Draw empties its list
 * of meshes, draws one frame and counts those with the flat shader. Shown waits two seconds before
 * that, so a mark that is fading out is no longer counted; a test that wants the moment itself
 * calls Draw.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client.Tests;

public sealed class GameGraphicsTests : IDisposable
{
    readonly TestStore game = new();

    public void Dispose() => game.Dispose();

    GameGraphics Marks => game.hub.gameGraphics;

    /// <summary>
    /// Writes the owner to the store along with the city, since the colour depends on the owner's
    /// power, clan and last date as well as on the city's type.
    /// </summary>
    CityData Rival(double power, int daysAway = 0, string clan = "", int type = TileTypes.OwnedCity)
    {
        game.store.UpdatePlayer(
            new()
            {
                _id = "rival",
                lB = power,
                cL = clan,
                pD = $"{Utils.dateNow.AddDays(-daysAway):o}",
            }
        );
        return TestStore.City(new(3, 4), "rival", type);
    }

    /// <summary>
    /// The player has 1000, so 400 is weak, 1000 an equal and 1500 strong. An owner 900 days away
    /// turns a city neutral, but not one of type 12, and a shared clan makes an ally.
    /// </summary>
    public static TheoryData<double, int, string, int, SKColor> Owners =>
        new()
        {
            { 400, 0, "", TileTypes.OwnedCity, Theme.WeakEnemy },
            { 1000, 0, "", TileTypes.OwnedCity, Theme.Enemy },
            { 1500, 0, "", TileTypes.OwnedCity, Theme.StrongEnemy },
            { 1000, 900, "", TileTypes.OwnedCity, Theme.Neutral },
            { 1000, 900, "", 12, Theme.Enemy },
            { 1000, 0, "ours", 12, Theme.Ally },
        };

    [Theory, MemberData(nameof(Owners))]
    public void A_hexagon_tells_whose_a_city_is(double power, int daysAway, string clan, int type, SKColor color)
    {
        game.me.valorPoint = 1000;
        game.me.clan_id = "ours";
        Assert.Equal(color, Marks.GetHexagonColor(Rival(power, daysAway, clan, type)));
    }

    [Fact]
    public void The_mark_of_a_rival_s_city_goes_and_that_of_the_own_one_stays()
    {
        Assert.Equal(0, Shown());
        Marks.DisplayHexagonOnClick(game.store.GetCity(TestStore.Home)!);
        Assert.Equal(0, Shown());
        Marks.DisplayHexagonOnClick(TestStore.City(new(1, 1), "me"));
        Marks.DisplayHexagonOnClick(Rival(1000));
        Assert.Equal(2, Shown());
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.HexagonOFF));
        Assert.Equal(1, Shown());
        Marks.DisplayHexagonOnSetFocus(Rival(1000));
        game.test.Wait(.3);
        // The mark set by focus is there after 0.3 seconds and gone two seconds later without any
        // event, while the own city's mark stays.
        Assert.Equal(2, Draw());
        Assert.Equal(1, Shown());
    }

    [Fact]
    public void The_mark_of_the_chosen_city_goes_with_the_city()
    {
        var city = TestStore.City(new(1, 1), "me");
        Marks.DisplayHexagonOnClick(city);
        Assert.Equal(1, Shown());
        // Only the owner on the city object changes and no event is raised, so the mark has to
        // notice this by itself.
        city.player_id = "rival";
        Assert.Equal(0, Shown());
    }

    [Fact]
    public void Effects_play_until_they_are_ended()
    {
        var battle = Marks.GetAndDisplayBattleFX(new(2, 2), "battle", null);
        Marks.Node.Add(new Node { Components = [new MapEffect(MapEffectLook.LevelUp(1), Vector3.Zero)] });
        game.test.Wait(5);
        // The level-up effect has run out within the five seconds; the one left is the battle's,
        // which lasts until it is destroyed.
        Assert.Single(Marks.Node.All<MapEffect>());
        battle.Destroy();
        Assert.Empty(Marks.Node.All<MapEffect>());
    }

    /// <summary>The hexagons to be seen once everything has come to rest.</summary>
    int Shown()
    {
        game.test.Wait(2);
        return Draw();
    }

    int Draw()
    {
        var pictures = (PictureRenderer)game.test.scene.Renderer;
        pictures.Meshes.Clear();
        game.test.scene.Draw();
        return pictures.Meshes.Count(m => m.Material.Shader == "flat");
    }
}
