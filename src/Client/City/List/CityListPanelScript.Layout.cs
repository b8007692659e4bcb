/*
 * Creates the controls of the city list and puts them into a window, which starts inactive. The
 * controls are fields because the other half of the class hangs its handlers on them and fills the
 * list through them.
 */
namespace Vardholm.Client;

partial class CityListPanelScript
{
    readonly OrderListController orderController = new();
    readonly PageTurner pagination = new();
    readonly ListPage citiesList = new()
    {
        Grow = 1,
        EmptyIcon = "search",
        EmptyKey = "VH_CITIES_NONE",
    };
    readonly Field searchInput = new()
    {
        Name = "CitySearch",
        Height = 60,
        HintKey = "VH_CITIES_SEARCH",
        Limit = 12,
        Grow = 1,
    };
    /// <summary>
    /// No click is set here, since it changes: OnClickOrder makes the button start a search,
    /// SearchByName turns it into the cross that ends one.
    /// </summary>
    readonly PlainButton searchBtn = new()
    {
        Name = "SearchCity",
        Icon = "search",
        Size = ButtonSize.Small,
        Width = 76,
    };

    readonly PlainButton bookmarksBtn = new()
    {
        Name = "Bookmarks",
        Icon = "bookmark",
        Size = ButtonSize.Small,
        Width = 76,
        Clicked = () => Ways.Open(Screen.Bookmark),
        Components = [new Hint { Key = "VH_HUD_BOOKMARKS" }],
    };

    public Widget Layout()
    {
        // The buttons must exist before the row below spreads them. Their first words match the
        // cases in Sorted; a word unknown there would leave the cities unsorted.
        orderController.orderButtons =
        [
            OrderButton.Of("Army", "VH_CITY_SOLDIERS", 200),
            OrderButton.Of("Level", "VH_CITIES_LEVEL", 200),
            OrderButton.Of("Name", "VH_CITIES_NAME", 200),
        ];
        // The list and the strip below it share one PageTurner, the same that DrawOrderList sets,
        // so they agree on the page.
        citiesList.Pages = pagination;
        return new Window
        {
            Name = "CityListPanel",
            Width = 1600,
            Active = false,
            TitleKey = "VH_HUD_CITIES",
            Close = Ways.Close,
            Components = [this, orderController, new Door(Screen.CityList)],
            Page = new Column
            {
                Gap = 8,
                Children =
                [
                    new Row
                    {
                        Height = 66,
                        Margin = 8,
                        Gap = 16,
                        Children = [.. orderController.orderButtons.Select(order => order.button), searchInput, searchBtn, bookmarksBtn],
                    },
                    citiesList,
                    pagination,
                ],
            },
        };
    }
}
