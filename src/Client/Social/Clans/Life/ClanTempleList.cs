/*
 * Lists the temples from the skills manager as cards, under buttons for the order and a row of
 * templars. OnEnable and the RefreshClanInfoPanel event both lead to Refresh, which rebuilds the
 * cards; a click on an order button reaches OrderList, which stores the order and rebuilds too.
 * Order and direction live in fields, so they outlast hiding the list. Nothing is refreshed before
 * GameManager.Data exists.
 */
namespace Vardholm.Client;

/// <summary>The temples that help the player: those of his clan, or his own. Of each kind only the first one counts.</summary>
public sealed class ClanTempleList : Component
{
    const int rowLength = 4;

    readonly OrderListController orderController = new()
    {
        orderButtons =
        [
            OrderButton.Of("Army", "VH_CITY_SOLDIERS", 190),
            OrderButton.Of("Skill", "VH_CLAN_BONUS", 190),
            OrderButton.Of("Name", "VH_CLAN_HOLDER", 190),
        ],
    };
    readonly Row templars = new()
    {
        Height = 104,
        Gap = 12,
        Children = [.. TemplierPanelScript.types.Select(type => new TemplierClanItem(type))],
    };
    readonly Label templeCountTxt = new() { Style = Theme.Figure };
    readonly ListPage list = new()
    {
        Grow = 1,
        EmptyIcon = "temple",
        EmptyKey = "VH_CLAN_TEMPLES_NONE",
    };
    string order = "Army";
    bool ascending;

    public Widget Layout() =>
        new Column
        {
            Gap = 10,
            Components = [this, orderController],
            Children =
            [
                new Row
                {
                    Gap = 12,
                    Children =
                    [
                        .. orderController.orderButtons.Select(order => order.button),
                        new Stack { Grow = 1 },
                        new Icon("temple", 56),
                        templeCountTxt,
                    ],
                },
                templars,
                list,
            ],
        };

    protected override void OnSetUp() => orderController.onClickOrder = OrderList;

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        // Listening is bound to WhileShown, so it is started again each time the list is enabled.
        UIEventManager.StartListening(Events.RefreshClanInfoPanel, _ => Refresh(), WhileShown);
        list.Rewind();
        Refresh();
    }

    /// <summary>
    /// Keeps the choice even without data; the next Refresh then sorts by it.
    /// </summary>
    void OrderList(string id, bool asc)
    {
        (order, ascending) = (id, asc);
        list.Rewind();
        if (GameManager.Data != null)
            Refresh();
    }

    void Refresh()
    {
        templars.Active = hub.seasonController.templarActive;
        foreach (var kind in templars.Children.OfType<TemplierClanItem>())
            kind.Refresh();
        // Add returns false for a kind already seen, so kinds 3, 5, 3 are marked false, false,
        // true. This happens before sorting: the first of a kind is the first that the skills
        // manager names, whatever order the player picks.
        var kinds = new HashSet<int>();
        List<TempleItem> temples = [.. hub.skillsManager.GetListTemple().Select(temple => new TempleItem(temple, !kinds.Add(temple.t)))];
        templeCountTxt.Text = $"{temples.Count}";
        list.Show(CardRows.Of(Sorted(temples), rowLength, TempleItem.CardHeight));
    }

    /// <summary>
    /// With ascending false, Name compares false to true and gets OrderBy, so A comes first; Army
    /// compares false to false and gets OrderByDescending, so the largest comes first. An id that
    /// is neither Name nor Skill sorts by army. Equal keys keep their order in the list, as the
    /// sort is stable.
    /// </summary>
    IEnumerable<TempleItem> Sorted(List<TempleItem> temples)
    {
        Func<TempleItem, IComparable> key = order switch
        {
            "Name" => temple => temple.userName,
            "Skill" => temple => temple.skillValue,
            _ => temple => temple.army,
        };
        // The first click shows the first names, or the largest numbers.
        return ascending == (order == "Name") ? temples.OrderByDescending(key) : temples.OrderBy(key);
    }
}
