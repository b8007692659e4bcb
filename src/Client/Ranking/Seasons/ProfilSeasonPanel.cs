/*
 * Sorts the player's past seasons and shows them with their total prestige. OnSetUp hooks
 * OnOrderButtonClick to the sort buttons, and OnEnable starts their controller. A click turns the
 * button's id and direction into an Order, and Refresh sorts by it and hands the list to Show.
 */
namespace Vardholm.Client;

/// <summary>The player's past seasons, each a banner in his hall.</summary>
public sealed partial class ProfilSeasonPanel : Component
{
    /// <summary>
    /// Each C order sorts upwards and must be followed directly by its D order, which sorts
    /// downwards, because the click handler adds 1 to get from one to the other.
    /// </summary>
    public enum Order
    {
        SEASONC,
        SEASOND,
        RANKC,
        RANKD,
        POWERC,
        POWERD,
        LEVELC,
        LEVELD,
        PRESTIGEC,
        PRESTIGED,
    }

    Order order = Order.SEASOND;

    static SeasonController Seasons => hub.seasonController;

    protected override void OnSetUp() => orderController.onClickOrder = OnOrderButtonClick;

    protected override void OnEnable()
    {
        orderController.Init();
    }

    /// <summary>The first click on a button shows the newest season, the most, or the best rank.</summary>
    void OnOrderButtonClick(string id, bool ascending)
    {
        var first = Enum.Parse<Order>(id);
        // Rank is turned round, as the lowest number is the best. With ascending false, POWERC
        // becomes POWERD, the most first, but RANKC stays RANKC, with #1 first.
        order = ascending == (first != Order.RANKC) ? first : first + 1;
        if (GameManager.Data != null)
            Refresh();
    }

    void Refresh()
    {
        var seasons = GetOrderedList(Seasons.playerLastSeasonsInfo.seasons, order);
        prestigeTMP.Text = SpriteFormat.Prestige(seasons.Sum(season => season.pr), 0);
        Show(seasons);
    }

    /// <summary>
    /// Makes a new list and leaves the source as it is. Equal values keep their source order in
    /// both directions, and SEASOND is served by the default case.
    /// </summary>
    public static List<PlayerSeason> GetOrderedList(IEnumerable<PlayerSeason> seasons, Order order) =>
        [
            .. order switch
            {
                Order.SEASONC => seasons.OrderBy(season => season.id),
                Order.RANKC => seasons.OrderBy(season => season.r),
                Order.RANKD => seasons.OrderByDescending(season => season.r),
                Order.POWERC => seasons.OrderBy(season => season.lB),
                Order.POWERD => seasons.OrderByDescending(season => season.lB),
                Order.LEVELC => seasons.OrderBy(season => season.l),
                Order.LEVELD => seasons.OrderByDescending(season => season.l),
                Order.PRESTIGEC => seasons.OrderBy(season => season.pr),
                Order.PRESTIGED => seasons.OrderByDescending(season => season.pr),
                _ => seasons.OrderByDescending(season => season.id),
            },
        ];
}
