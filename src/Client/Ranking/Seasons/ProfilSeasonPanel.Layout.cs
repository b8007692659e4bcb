/*
 * Lays out the hall of past seasons: sort buttons and prestige on top, and below them either a
 * scrolling row of banners or a notice that there are none yet. The constructor makes scroll and
 * none, and Layout puts them in one stack. Show, called by Refresh with a sorted list, rebuilds
 * the banners, picks which of the two is visible and draws the valour line to match.
 */
using System.Numerics;

namespace Vardholm.Client;

partial class ProfilSeasonPanel
{
    const int PlainBanners = 6;
    /// <summary>
    /// Gap and edge serve both the row of banners and the points of the line in Show. Separate
    /// numbers would let the line drift off the banners.
    /// </summary>
    const float BannerGap = 22,
        Edge = 14,
        CourseHigh = 48;

    readonly OrderListController orderController = new();
    readonly Label prestigeTMP = new() { Style = Theme.Figure.At(44), Sprites = ["prestige"] };
    readonly Row contentParent = new() { Gap = BannerGap, Margin = Edge };

    /// <summary>How the valour went, across the banners' feet.</summary>
    readonly UILineRenderer course = new()
    {
        Anchor = Anchor.BottomLeft,
        Move = new(0, -76),
        Height = CourseHigh,
        thickness = 3,
        thicknessPoint = 9,
        pointDefinition = 12,
        color = Theme.Gold.Light,
        pointColor = Theme.Cream,
    };
    readonly Scroll scroll;
    readonly Column none;

    public ProfilSeasonPanel()
    {
        // Banners and line share one stack inside the scroll, so they move together, and the line
        // comes second to lie on top.
        scroll = new()
        {
            Sideways = true,
            Bar = Looks.ScrollBar,
            Children = [new Stack { Children = [contentParent, course] }],
        };
        none = None();
    }

    public Widget Layout()
    {
        // Only the C orders get a button. OnOrderButtonClick reaches each D order as the value
        // after it.
        orderController.orderButtons =
        [
            By(Order.SEASONC, "VH_SEASON"),
            By(Order.RANKC, "VH_SEASON_RANK"),
            By(Order.POWERC, "VH_PRO_VALOUR"),
            By(Order.LEVELC, "VH_CITIES_LEVEL"),
            By(Order.PRESTIGEC, "VH_LB_PRESTIGE"),
        ];
        return new Column
        {
            Gap = 20,
            Components = [this, orderController],
            Children =
            [
                new Row { Gap = 12, Children = [.. orderController.orderButtons.Select(way => way.button), new Stack { Grow = 1 }, prestigeTMP] },
                new Stack { Grow = 1, Children = [none, scroll] },
            ],
        };
    }

    /// <summary>
    /// The id is the name of the enum value, which OnOrderButtonClick parses back, so it must stay
    /// an exact member name.
    /// </summary>
    static OrderButton By(Order order, string key) => new($"{order}", new SortButton(key) { Name = $"By{order}", Width = 190 });

    /// <summary>
    /// Keeps the order it is given, for banners and line alike.
    /// </summary>
    void Show(List<PlayerSeason> seasons)
    {
        ProfilSeasonItem[] banners = [.. seasons.Select(season => new ProfilSeasonItem(season))];
        contentParent.DestroyChildren();
        (none.Active, scroll.Active) = (banners.Length == 0, banners.Length > 0);
        for (int i = 0; i < banners.Length; i++)
        {
            contentParent.Add(banners[i]);
            banners[i].ComesIn(i);
        }
        // DefaultIfEmpty gives Max a zero to work on when there are no seasons, where it would
        // otherwise throw.
        double most = seasons.Select(season => season.lB).DefaultIfEmpty().Max();
        // Each banner takes 300 + 22 = 322, so three seasons make 966.
        course.Width = seasons.Count * (ProfilSeasonItem.Wide + BannerGap);
        // Points sit at the banners' middles: 14 + 150 = 164, then 486, 808 and so on. The height
        // is relative to the best season: that one gets 0, half its valour 24, none 48. Math.Max
        // prevents a division by zero when no season has any valour.
        course.points =
        [
            .. seasons.Select(
                (season, i) =>
                    new Vector2(
                        Edge + ProfilSeasonItem.Wide / 2 + i * (ProfilSeasonItem.Wide + BannerGap),
                        CourseHigh * (1 - (float)(season.lB / Math.Max(1, most)))
                    )
            ),
        ];
    }

    static Column None() =>
        new()
        {
            Align = .5f,
            Gap = 18,
            Children =
            [
                new Row
                {
                    Gap = 22,
                    Height = 330,
                    Align = .5f,
                    Children =
                    [
                        .. Enumerable
                            .Range(0, PlainBanners)
                            .Select(_ => new Pennant
                            {
                                Cloth = Theme.Smoke,
                                Width = 200,
                                Opacity = .45f,
                            }),
                    ],
                },
                new Label
                {
                    Key = "VH_SEASON_FIRST",
                    Style = Theme.Heading.At(44),
                    Align = .5f,
                },
                new Label
                {
                    Key = "VH_SEASON_FIRST_TEXT",
                    Style = Theme.Body.At(32),
                    Align = .5f,
                },
            ],
        };
}
