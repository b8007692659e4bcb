namespace Vardholm.Client;

partial class ClanListPanelScript
{
    const float RowHeight = 288;

    readonly OrderListController orderController = new();
    readonly PageTurner pagination = new();
    readonly ListPage list = new()
    {
        Grow = 1,
        EmptyIcon = "clan",
        EmptyKey = "VH_CLAN_NONENEAR",
    };
    readonly Field search = new()
    {
        Name = "SearchClan",
        HintKey = "VH_CLAN_SEARCH",
        Height = 60,
        Limit = 15,
        Grow = 1,
    };
    readonly Medallion searchBtn = new("search", 60) { Name = "SearchClanButton", Face = Theme.Walnut };

    public Widget Layout()
    {
        orderController.orderButtons =
        [
            Order(Proximity, "VH_CLAN_NEAR"),
            Order("Name", "VH_CITIES_NAME"),
            Order("Member", "VH_CLAN_MEMBERS"),
            Order("Power", "VH_PRO_VALOUR"),
        ];
        return new Column
        {
            Gap = 10,
            Components = [this, orderController],
            Children =
            [
                new Row { Gap = 12, Children = [.. orderController.orderButtons.Select(order => order.button), search, searchBtn] },
                list,
                pagination,
            ],
        };
    }

    static OrderButton Order(string id, string key) => new(id, new SortButton(key) { Name = $"SortBy{id}", Width = 190 });
}
