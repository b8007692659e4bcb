/*
 * Lays out the clan search page: a row of order buttons with the search field, then the list and
 * its page turner. The widgets are fields because the other half of the class wires their events
 * and refreshes them.
 */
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
        // The ids must match those in Sorted, which leaves the list unsorted for an id that it
        // does not know. Proximity relies on this to keep the server's order.
        orderController.orderButtons =
        [
            OrderButton.Of(Proximity, "VH_CLAN_NEAR", 190),
            OrderButton.Of("Name", "VH_CITIES_NAME", 190),
            OrderButton.Of("Member", "VH_CLAN_MEMBERS", 190),
            OrderButton.Of("Power", "VH_PRO_VALOUR", 190),
        ];
        list.Pages = pagination;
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
}
