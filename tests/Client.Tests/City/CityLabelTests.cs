/*
 * Puts city labels on the map and checks what they tell at different distances and states, and
 * that they keep clear of each other. Label builds a CityUI under the map's node and refreshes it
 * from the city's data; the text is then read from its Filler. Data that the label depends on,
 * such as the last known army or the chosen target, must be set before that refresh. Where labels
 * make room for one another, the scene has to be stepped first.
 */
namespace Vardholm.Client.Tests;

public sealed class CityLabelTests : CityScreen
{
    /// <summary>
    /// Each call makes a new CityUI, even for a city that has one already, so what is read reflects
    /// the data at the time of the call.
    /// </summary>
    CityUI Label(CityData city, int lod = 0, CityState state = CityState.Base)
    {
        var label = CityUI.Make();
        store.hub.mapDrawer.Node.Add(label.Node);
        label.Refresh(city, lod, state, MapArt.Villages.cities[0]);
        return label;
    }

    [Fact]
    public void Names_never_lie_on_each_other()
    {
        Player("foe");
        store.hub.camController.GoToPosition(new(47, 47));
        // Sixty cities stand in rows of eight, two tiles apart, around the camera at 47, 47:
        // number 9, for example, lies at 42, 42. That is too close for every name to fit.
        for (int i = 0; i < 60; i++)
            Label(Add(new(40 + i % 8 * 2, 40 + i / 8 * 2), "foe", level: i), 1);
        for (int i = 0; i < 12; i++)
            Camp(new(39 + i % 4 * 8, 41 + i / 4 * 6)); // the last of each row stand alone
        store.test.Step(2);
        var labels = store.test.scene.First<CityLabels>()!.Node.Children.OfType<CityLabel>().Where(label => label.Active).ToList();
        // A label that finds no room shrinks to its crest but stays active, so all sixty must
        // still be there.
        Assert.Equal(60, labels.Count);
        var named = labels.Where(label => label.Shows != CityLabel.Detail.Crest).ToList();
        // At least five names and at least one bare crest are required; otherwise the comparison
        // of pairs below could pass without having tested anything.
        Assert.InRange(named.Count, 5, 59);
        foreach (var a in named)
        foreach (var b in named)
            Assert.False(a != b && Area(a).IntersectsWith(Area(b)), $"{a.City} lies on {b.City}");

        var camps = store.test.scene.First<CityLabels>()!.Node.Children.OfType<CampLabel>().ToList();
        // A camp tells more when its box is wider than its short form. Some must and some must
        // not, and those that do may not touch any city label, not even a crest.
        var telling = camps.Where(label => label.Box.Width > label.SizeOf(false).X).ToList();
        Assert.InRange(telling.Count, 1, camps.Count - 1);
        Assert.DoesNotContain(telling, camp => labels.Exists(city => Area(city).IntersectsWith(Area(camp))));

        void Camp(Loc at)
        {
            var camp = PveMarauders.Make();
            store.hub.mapDrawer.Node.Add(camp.Node);
            camp.Setup(
                new()
                {
                    position = at,
                    level = 5,
                    power = 12,
                },
                1
            );
        }

        static SkiaSharp.SKRect Area(Widget w) => SkiaSharp.SKRect.Create(w.Move.X, w.Move.Y, w.Box.Width, w.Box.Height);
    }

    [Fact]
    public void What_an_army_tells_lies_above_the_cities_that_come_into_view_later()
    {
        // The army is added before the city label, so mere order of creation would put it
        // underneath; its text must still come later in the list.
        store.hub.mapDrawer.Node.Add(ArmyMovementMono.Make().Node);
        Label(Home);
        var drawn = store.test.scene.Find("MapLabels")!.Below(true).ToList();
        Assert.True(drawn.FindIndex(label => label is ArmyMovementInfo) > drawn.FindIndex(label => label is CityLabel));
    }

    [Fact]
    public void While_an_attacker_is_chosen_only_own_cities_and_the_target_speak()
    {
        Player("foe");
        var (own, target, other) = (Label(Home), Label(Add(new(20, 20), "foe")), Label(Add(new(30, 20), "foe")));
        // The target is set before the labels refresh, since the last state below has to tell it
        // from the other foreign city.
        store.hub.actionController.currentTargetCity = target.GetCityData();
        // The labels go through another state twice before the one that is checked, so the third
        // label has to fall silent after having been refreshed for OpenCity.
        foreach (var state in new[] { CityState.OpenCity, CityState.OpenCity, CityState.AttackFromTarget })
        foreach (var label in new[] { own, target, other })
            label.Refresh(label.GetCityData()!, 0, state, MapArt.Villages.cities[0]);
        Assert.Equal((true, true, false), (own.Filler.Visible, target.Filler.Visible, other.Filler.Visible));
    }

    [Theory]
    [InlineData(1.9, "")]
    [InlineData(2.1, "2% of your army")]
    public void From_far_away_the_largest_armies_are_told_as_shares(double share, string text)
    {
        Home.armyAmount = 1000;
        var city = Add(new(30, 20), "me");
        // Solves for an army that makes up the given share of the whole, with 1000 soldiers at
        // home. For 2.1 that is 2100 / 97.9, about 21.5, and 21.5 of 1021.5 is 2.1 percent again,
        // told as 2%.
        city.armyAmount = 1000 * share / (100 - share);
        store.test.Wait(3);
        Assert.Equal(text, Label(city, 3).Filler.Label.Army);
    }

    [Fact]
    public void The_army_seen_last_is_told_of_others()
    {
        Player("foe");
        // An army of -1 leaves the label empty until a last known figure exists.
        var city = Add(new(20, 20), "foe", army: -1);
        Assert.Equal("", Label(city).Filler.Label.Army);
        store.store.SetLastKnowArmiesByCityPosition(city.cubePosition, 40, Utils.dateNow);
        Assert.Equal("40 <sprite=0>", Label(city).Filler.Label.Army);
    }

    [Fact]
    public void The_small_map_shows_the_banner_of_a_foreign_court()
    {
        Player("foe");
        var court = Add(new(20, 20), "foe");
        court.cityType = TileTypes.MainCity;
        Assert.Equal(
            [false, true, false, false],
            [HasBanner(court, 2), HasBanner(court, 3), HasBanner(Home, 3), HasBanner(Add(new(24, 20), "foe"), 3)]
        );

        // A crest that is wider than it is high counts as one with a banner. The four cases need
        // the far view, a foreign owner and a main city together; lacking one of them, there is
        // none.
        bool HasBanner(CityData city, int lod) => Label(city, lod).Filler.Label.SizeOf(CityLabel.Detail.Crest) is var size && size.X > size.Y;
    }

    [Fact]
    public void Soldiers_are_counted_while_the_map_rests()
    {
        var label = Label(Home).Filler.Label;
        Home.armyAmount += 100;
        // Read after the soldiers were added but before any time has passed, so a difference can
        // only come from the label's own later update, without a Refresh.
        var before = label.Army;
        store.test.Wait(1);
        Assert.NotEqual(before, label.Army);
    }
}
