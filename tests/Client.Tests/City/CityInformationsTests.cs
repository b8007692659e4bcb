/*
 * Opens the page of a city and checks renaming, buying levels, the bonus of a temple and what is
 * hidden for foreign cities. Open gives the panel its city and then lets the state machine show
 * it; Rename works through the fields on that page. Purse and server answers are set before the
 * click that needs them, and the requests recorded by the server show whether anything was sent.
 */
namespace Vardholm.Client.Tests;

public sealed class CityInformationsTests : CityScreen
{
    /// <summary>
    /// The city is handed over before the trigger, so that the panel already has it when the state
    /// opens it.
    /// </summary>
    void Open(CityData city)
    {
        store.test.scene.First<CityInformationsPanel>(true)!.SetCityData(city);
        store.hub.fsmController.SetTrigger(Triggers.OpenCityInformation);
        store.test.Step(3);
    }

    void Rename(string name)
    {
        Click("RenameCity");
        Find<TextField>("NewCityName").Text = name;
        Click("BuyCityName");
        store.Settle();
    }

    /// <summary>
    /// Each name breaks one rule: two characters are too few, thirteen too many, an exclamation
    /// mark is not allowed, nor is the same letter three times running, with capitals counted
    /// alike. A free renaming is at hand, so money cannot be the reason.
    /// </summary>
    [Theory]
    [InlineData("Ab")]
    [InlineData("Thirteen Long")]
    [InlineData("Hey!")]
    [InlineData("Aaargh")]
    public void A_name_that_will_not_do_is_not_sent(string name)
    {
        store.me.cityRenameFree = 1;
        Open(Home);
        Rename(name);
        Assert.Equal(name, Find<TextField>("NewCityName").Text); // to be corrected
        Assert.DoesNotContain(store.server.Asked, call => call.Contains("rename"));
        Assert.Equal("Highwatch", Home.name);
    }

    /// <summary>
    /// A free renaming is used up before sapphires are touched; without one the name costs 100, so
    /// 150 become 50. Both refusals leave name and purse as they were. The name sent shows that
    /// apostrophe, hyphen, digit and space are allowed.
    /// </summary>
    [Theory]
    [InlineData(200, 2, 0, "O'Brien-1 x", 1, 0)]
    [InlineData(200, 0, 150, "O'Brien-1 x", 0, 50)]
    [InlineData(681, 0, 150, "Highwatch", 0, 150)]
    [InlineData(404, 2, 0, "Highwatch", 2, 0)]
    public void Only_a_new_name_is_paid_for(int code, int free, int sapphires, string name, int freeLeft, int sapphiresLeft)
    {
        (store.me.cityRenameFree, store.me.sapphire) = (free, sapphires);
        store.server.Answer("/city/rename", "", code);
        Open(Home);
        Rename("O'Brien-1 x");
        Assert.Equal((name, freeLeft, sapphiresLeft), (Home.name, store.me.cityRenameFree, store.me.sapphire));
        // The button has to be usable again after a refusal as well as after a success.
        Assert.True(Find<Button>("BuyCityName").Interactable);
    }

    [Fact]
    public void A_city_is_not_sold_the_name_that_it_has()
    {
        // With a free renaming left, it is the unchanged name alone that stops the request.
        store.me.cityRenameFree = 1;
        Open(Home);
        Rename(Home.name);
        Assert.DoesNotContain(store.server.Asked, call => call.Contains("rename"));
    }

    /// <summary>
    /// 99 sapphires are one short of the 100 that a name costs.
    /// </summary>
    [Fact]
    public void Without_sapphires_the_shop_is_offered()
    {
        (store.me.cityRenameFree, store.me.sapphire) = (0, 99);
        Open(Home);
        Rename("Ravenmoor");
        Assert.True(store.hub.popup.PopupIsActive);
        Assert.DoesNotContain(store.server.Asked, call => call.Contains("rename"));
    }

    /// <summary>Half a percent a level, ten levels: nothing is rounded away.</summary>
    [Fact]
    public void A_temple_gives_the_same_on_its_page_and_in_the_list()
    {
        GameSettings.skills = new() { [Skills.Recruiter] = new() { value = .25f } };
        var temple = Add(new(12, 20), "me", TileTypes.ArmyTemple);
        Open(temple);
        Assert.Contains("+2.5%", Texts("CityInformationsPanel"));
        Ways.Open(Screen.CityList);
        store.test.Wait(.5);
        // On the page the bonus is a label of its own and is compared as a whole; in the list it
        // ends a longer text, hence EndsWith.
        Assert.Contains(Texts("CityListPanel"), text => text.EndsWith(" +2.5%"));

        IEnumerable<string> Texts(string screen) => Gallery.Labels(store.test.scene.Find(screen)!).Select(label => label.Text);
    }

    [Fact]
    public void A_refused_level_is_taken_back()
    {
        store.me.gold = 1e9;
        store.server.Answer("/city/levelUp/", "", 687);
        Open(Home);
        var before = Find<GoldButton>("CityLevelUp").Text;
        Click("CityLevelUp");
        // The text changes with the click, before the server knows of it. The order leaves after
        // the combo, and the refusal must then bring back the old text.
        Assert.NotEqual(before, Find<GoldButton>("CityLevelUp").Text);
        store.test.Wait(CityGrowth.ComboDuration + .1);
        store.Settle();
        Assert.True(Find<GoldButton>("CityLevelUp").Interactable);
        Assert.Equal(before, Find<GoldButton>("CityLevelUp").Text);
    }

    [Fact]
    public void The_next_level_waits_for_the_answer()
    {
        store.me.gold = 1e9;
        // A silent path gets no answer, which keeps the order under way for the rest of the test.
        store.server.Silent.Add("/city/levelUp/");
        Open(Home);
        Click("CityLevelUp");
        // Further taps may still join the combo, so the button stays usable until the order has
        // left.
        Assert.True(Find<GoldButton>("CityLevelUp").Interactable);
        store.test.Wait(CityGrowth.ComboDuration + .1);
        Assert.False(Find<GoldButton>("CityLevelUp").Interactable);
    }

    [Fact]
    public void Only_own_cities_are_changed()
    {
        Player("foe");
        Open(Add(new(20, 20), "foe"));
        Assert.Equal((false, false, true), (Sees("RenameCity"), Sees("CityLevelUp"), Sees("PlayerSheet")));
        store.hub.fsmController.SetTrigger(Triggers.ExitClick);
        store.test.Wait(.5);
        // The same panel is used again for an own city, so what the foreign one hid has to come
        // back, and the other way round.
        Open(Home);
        Assert.Equal((true, true, false), (Sees("RenameCity"), Sees("CityLevelUp"), Sees("PlayerSheet")));
    }
}
