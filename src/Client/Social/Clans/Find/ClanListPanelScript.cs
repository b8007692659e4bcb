/*
 * Lists clans six to a page, either those near the main city or the result of a search by name.
 * The field searched tells the two apart: null means the clans near by, and Forget returns to
 * them. Opening the page asks the controller for letters and near clans, and the answers come back
 * as events that lead to Refresh. Sorting, paging and searching all end in Refresh too, which
 * builds the cards from what is held at that moment.
 */
namespace Vardholm.Client;

/// <summary>The clans near the own main city, or those that were searched by name.</summary>
public sealed partial class ClanListPanelScript : Component
{
    const int itemPerPage = 6,
        rowLength = 3,
        ShortestName = 3;

    /// <summary>Also the order of the clans as the server names them.</summary>
    const string Proximity = "Proximity";

    /// <summary>What a search found; none while the clans near by are shown.</summary>
    List<SimpleClanData>? searched;
    string order = Proximity;

    /// <summary>The server has said which clans are near by, or could not be asked.</summary>
    bool answered;
    bool currentAsc;

    protected override void OnSetUp()
    {
        orderController.onClickOrder = OnClickOrder;
        pagination.Turned = Refresh;
        search.Changed = _ => ShowSearch();
        search.Entered = _ => StartSearch();
        searchBtn.Clicked = OnClickSearch;
    }

    /// <summary>
    /// The listeners are set before anything is fetched, so that no answer is missed.
    /// </summary>
    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        UIEventManager.StartListening(Events.RefreshClanListPanel, _ => RecalcAndRefresh(), WhileShown);
        UIEventManager.StartListening(Events.RefreshNoClanInvitPanel, _ => Refresh(), WhileShown);
        UIEventManager.StartListening(Events.RefreshInviteRequest, _ => hub.clanController.RefreshInvitations(), WhileShown);
        hub.clanController.RefreshInvitations();
        // OnDisable clears the search but not the order, so a page left sorted by name or power is
        // put back to Proximity here.
        if (order == Proximity)
            Refresh();
        else
            orderController.OnClick(Proximity);
        // The controller skips this when it asked less than ten seconds ago. No event follows
        // then, and the list drawn above stands.
        hub.clanController.GetProximityClan();
    }

    protected override void OnDisable() => Forget();

    void RecalcAndRefresh()
    {
        answered = true;
        hub.clanController.ClearOpenNoClanNotif();
        Refresh();
    }

    /// <summary>
    /// Proximity also drops a search, since found clans have no order of nearness; the other orders
    /// sort whichever list is shown.
    /// </summary>
    void OnClickOrder(string id, bool ascending)
    {
        (order, currentAsc) = (id, ascending);
        if (id == Proximity)
            Forget();
        // Back to the first page before drawing, because Refresh keeps the page it finds.
        pagination.Show(0, 1);
        if (GameManager.Data != null)
            Refresh();
    }

    void Refresh()
    {
        List<SimpleClanData> clans = [.. Sorted(searched ?? hub.gameData.ProximityClanList)];
        // An empty list means "none near" only after the server has answered; until then the page
        // shows that it is waiting.
        if (clans.Count == 0 && !answered)
        {
            list.Wait();
            return;
        }
        // Rounds up: 12 clans give 17 / 6 = 2 pages, 13 give 18 / 6 = 3, and none give 0.
        pagination.Show(pagination.Page, (clans.Count + itemPerPage - 1) / itemPerPage);
        var page = clans.Skip(pagination.Page * itemPerPage).Take(itemPerPage).Select(clan => new ClanListItemScript(clan));
        list.Show(CardRows.Of(page, rowLength, RowHeight));
    }

    /// <summary>The first click shows the first names, or the largest numbers.</summary>
    IEnumerable<SimpleClanData> Sorted(List<SimpleClanData> clans) =>
        (order, currentAsc) switch
        {
            ("Name", false) => clans.OrderBy(clan => clan.name, StringComparer.CurrentCultureIgnoreCase),
            ("Name", true) => clans.OrderByDescending(clan => clan.name, StringComparer.CurrentCultureIgnoreCase),
            ("Member", false) => clans.OrderByDescending(clan => clan.memberCount),
            ("Member", true) => clans.OrderBy(clan => clan.memberCount),
            ("Power", false) => clans.OrderByDescending(clan => clan.clanPower),
            ("Power", true) => clans.OrderBy(clan => clan.clanPower),
            _ => clans,
        };

    /// <summary>
    /// One button with two duties: with a result on show it is the cross that goes back to the near
    /// clans, otherwise it searches.
    /// </summary>
    void OnClickSearch()
    {
        if (searched != null)
            orderController.OnClick(Proximity);
        else
            StartSearch();
    }

    /// <summary>
    /// The length is checked here as well because the Enter key does not pass through the button,
    /// which is disabled below three characters.
    /// </summary>
    void StartSearch()
    {
        if (search.Text.Length >= ShortestName)
            Run(Search);
    }

    async Task Search()
    {
        // Null leaves the page as it was, while an empty result is told to the player; in both
        // cases the list shown before stays.
        if (await hub.gameData.SeachClanByName(search.Text) is not { } found)
            return;
        if (found.Count == 0)
        {
            search.Refuses();
            hub.popup.Tell(Utils.Text("VH_CLAN_NOTFOUND"), VHPopUpType.PLAYER);
            return;
        }
        // Set before the order changes, so that a refresh under the new order already draws the
        // found clans. Choosing Proximity here would make OnClickOrder forget them.
        searched = found;
        orderController.Choose("Name", false);
        ShowSearch();
    }

    /// <summary>Back to the clans near by.</summary>
    void Forget()
    {
        searched = null;
        search.Text = "";
        ShowSearch();
    }

    /// <summary>
    /// Must follow each change of searched or of the text, as icon and state of the button depend
    /// on both. The cross stays usable even when the field has been emptied.
    /// </summary>
    void ShowSearch()
    {
        searchBtn.Icon = searched == null ? "search" : "cross";
        searchBtn.Interactable = searched != null || search.Text.Length >= ShortestName;
    }
}
