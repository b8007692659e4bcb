namespace Vardholm.Client;

/// <summary>The own cities, temples too: sorted, searched and page by page. The main city always comes first.</summary>
public sealed partial class CityListPanelScript : Component
{
    const int pageLength = 6;

    /// <summary>The order while a name is searched for.</summary>
    const string ByName = "ByName";

    string orderType = "Army",
        lastOrder = "Army";
    bool lastAsc;

    /// <summary>What is searched for, whatever has been typed since.</summary>
    string searched = "";

    /// <summary>One of the cities was looked at: the list waits as it was.</summary>
    bool isVisiting;

    public IEnumerable<itemCityList> Rows => citiesList.Rows.OfType<itemCityList>();

    static GameData data => hub.gameData;

    protected override void OnSetUp()
    {
        orderController.onClickOrder = OnClickOrder;
        searchInput.Changed = OnInputValueChange;
        searchInput.Entered = SearchByName;
        pagination.Turned = () => DrawOrderList(orderType, lastAsc, pagination.Page);
    }

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        bookmarksBtn.Active = BookmarkPanel.IsReached;
        if (isVisiting)
            Reload();
        else
            RemoveInputSearch();
        isVisiting = false;
    }

    protected override void OnUpdate()
    {
        // Not under the hand: a button made anew would not feel its release.
        if (Scene.Input is { Down: false, Released: false } && Rows.Any(row => !data.IsMyCity(row.itemCityData.cubePosition)))
            Reload(); // a city has been lost
        foreach (var row in Rows)
            row.Refresh();
    }

    /// <summary>Shows all cities: a search ends with it.</summary>
    void OnClickOrder(string id, bool asc)
    {
        if (GameManager.Data == null)
            return;
        searchInput.Text = "";
        DrawOrderList(id, asc, 0);
        searchBtn.Icon = "search";
        searchBtn.Clicked = () => SearchByName(searchInput.Text);
        OnInputValueChange("");
    }

    /// <summary>What is shown now, anew.</summary>
    public void Reload() => DrawOrderList(orderType, lastAsc, pagination.Page);

    void DrawOrderList(string orderBy, bool asc, int page)
    {
        if (orderBy == ByName && orderType != ByName)
            lastOrder = orderType;
        (orderType, lastAsc) = (orderBy, asc);
        List<CityData> cities = [.. data.player.cities.Select(data.GetCity).OfType<CityData>().Where(IsFound)];
        cities = [.. Sorted(cities, orderBy, asc).OrderByDescending(city => city.isMainCity)];
        pagination.Show(page, (cities.Count + pageLength - 1) / pageLength);
        citiesList.Show(cities.Skip(pagination.Page * pageLength).Take(pageLength).Select(city => new itemCityList(city, () => isVisiting = true)));
    }

    bool IsFound(CityData city) => orderType != ByName || city.name.Contains(searched, StringComparison.CurrentCultureIgnoreCase);

    /// <summary>The first click shows the largest numbers, or the first names.</summary>
    static IEnumerable<CityData> Sorted(List<CityData> cities, string orderBy, bool asc) =>
        (orderBy, asc) switch
        {
            ("Level", false) => cities.OrderByDescending(city => city.level),
            ("Level", true) => cities.OrderBy(city => city.level),
            ("Army", false) => cities.OrderByDescending(city => city.armyAmount),
            ("Army", true) => cities.OrderBy(city => city.armyAmount),
            ("Name", true) => cities.OrderByDescending(city => city.name),
            ("Name" or ByName, _) => cities.OrderBy(city => city.name),
            _ => cities,
        };

    void SearchByName(string value)
    {
        if (value == "")
            return;
        searched = value;
        DrawOrderList(ByName, lastAsc, 0);
        searchBtn.Icon = "cross";
        searchBtn.Clicked = RemoveInputSearch;
    }

    /// <summary>Back to the order from before the search.</summary>
    void RemoveInputSearch() => OnClickOrder(orderType == ByName ? lastOrder : orderType, lastAsc);

    void OnInputValueChange(string value) => searchBtn.Interactable = value != "" || orderType == ByName;
}
