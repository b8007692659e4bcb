/*
 * Works the list of the player's cities through sorting, paging, searching and the wheel. The
 * constructor makes eight cities with different initials and opens the list; Rows then gives the
 * visible page as a string of those initials, six to a full page. A click steps the scene by
 * itself, while changes to the input or the cities need steps before Rows is read.
 */
namespace Vardholm.Client.Tests;

public sealed class CityListTests : CityScreen
{
    /// <summary>
    /// G to A get levels 1 to 7 and armies of 0, 30, 60, 20, 50, 10 and 40, so that every order
    /// gives a different string or direction. The own cities are cleared first to leave exactly
    /// these and Home, which is H.
    /// </summary>
    public CityListTests()
    {
        store.me.cities.Clear();
        store.me.cities.Add(TestStore.Home);
        for (int i = 0; i < 7; i++)
            Add(new(30 + i, 20), "me", army: 10 * (i * 3 % 7), level: i + 1).name = $"{"GFEDCBA"[i]}borough";
        store.hub.fsmController.SetTrigger(Screen.CityList);
        store.test.Wait(.5);
    }

    /// <summary>The first letter of each row.</summary>
    string Rows => string.Concat(store.test.scene.First<CityListPanelScript>()!.Rows.Select(row => row.itemCityData.name[0]));

    /// <summary>
    /// Unsorted, the list runs by army from the largest: E 60, C 50, A 40, F 30, D 20, then B and G
    /// on the second page. A click on Army turns that round, Level begins with the highest, and a
    /// second click on the same button reverses it. NextPage on the last page returns to the first.
    /// </summary>
    [Theory]
    [InlineData("", "HECAFD", "BG")]
    [InlineData("Army", "HGBDFA", "CE")]
    [InlineData("Level", "HABCDE", "FG")]
    [InlineData("Level Level", "HGFEDC", "BA")]
    [InlineData("Name", "HABCDE", "FG")]
    [InlineData("Name Name", "HGFEDC", "BA")]
    public void The_main_city_leads_whatever_the_order(string clicks, string first, string second)
    {
        foreach (var order in clicks.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Click($"SortBy{order}");
        Assert.Equal(first, Rows);
        Click("NextPage");
        Assert.Equal(second, Rows);
        Click("NextPage");
        Assert.Equal(first, Rows);
    }

    [Fact]
    public void Cities_grow_in_the_list_which_waits_while_one_is_looked_at()
    {
        store.me.gold = 1e6;
        Click("NextPage");
        Assert.Equal("BG", Rows);
        int level = store.test.scene.First<CityListPanelScript>()!.Rows.First().itemCityData.level;
        Click("GrowCity");
        Assert.Equal(level + 1, store.test.scene.First<CityListPanelScript>()!.Rows.First().itemCityData.level);

        // Leaving the page of a city must lead back to the same list page, whereas closing the
        // whole list and opening it again starts at the first.
        Click("OpenCityInfo");
        store.test.Wait(.5);
        Assert.Equal("CityInfoPanelOpen", State);
        ((Window)store.test.scene.Find("CityInformationsPanel")!).Leave!();
        store.test.Wait(.5);
        Assert.Equal(("OpenCityList", "BG"), (State, Rows));

        Ways.Close();
        store.test.Wait(.5);
        Ways.Open(Screen.CityList);
        store.test.Wait(.5);
        Assert.Equal("HECAFD", Rows);
    }

    [Fact]
    public void A_lost_city_leaves_the_list_but_not_under_the_hand()
    {
        var input = store.test.scene.Input;
        // While the pointer is held down the rows must not move, or a click could land on another
        // city. Once it is released F goes and B moves up from the second page.
        input.Down = true;
        Add(new(31, 20), "foe").name = "Fborough";
        store.test.Step(2);
        Assert.Equal("HECAFD", Rows);
        input.Down = false;
        store.test.Step(2);
        Assert.Equal("HECADB", Rows);
    }

    [Fact]
    public void The_wheel_turns_pages_up_to_the_last()
    {
        store.hub.HideSplashScreen();
        store.test.Wait(1);
        var input = store.test.scene.Input;
        input.Pointer = store.test.scene.First<CityListPanelScript>()!.Rows.First().Centre;
        // Half notches add up: the first changes nothing, the second turns the page. Unlike
        // NextPage, the wheel stops at the last page.
        foreach (var (notches, rows) in new[] { (-.5f, "HECAFD"), (-.5f, "BG"), (-1, "BG"), (1, "HECAFD") })
        {
            input.Wheel = notches;
            store.test.Step(2);
            Assert.Equal(rows, Rows);
        }
    }

    [Fact]
    public void A_search_leads_back_to_the_order_before_it()
    {
        Click("SortByLevel");
        var field = Find<TextField>("CitySearch");
        // The word matches inside a name whatever its capitals. A second click on the button ends
        // the search and restores the order by level, not the one the list opened with.
        field.Text = "gBOR";
        field.Changed!(field.Text);
        Click("SearchCity");
        Assert.Equal(("G", false), (Rows, Sees("NextPage")));
        Click("SearchCity");
        Assert.Equal(("HABCDE", ""), (Rows, field.Text));
    }

    [Fact]
    public void A_word_counts_once_it_is_searched_for_and_until_the_cities_are_sorted()
    {
        var field = Find<TextField>("CitySearch");
        field.Text = "borough";
        field.Entered!(field.Text);
        // The new text is not entered, so paging still goes by "borough". Seven cities match,
        // without Highwatch, which leaves G alone on the second page.
        field.Text = "cborough";
        Click("NextPage");
        Assert.Equal("G", Rows);
        Click("SortByLevel");
        Assert.Equal(("HABCDE", ""), (Rows, field.Text));
    }
}
