/*
 * Shows one past season as a banner: name, month, league icon with badge, rank, and three figures.
 * The constructor reads the league through the season controller and builds the whole tree at
 * once, with Line and Fact making the rows. Nothing is updated afterwards, so ProfilSeasonPanel
 * makes new banners whenever the order changes.
 */
namespace Vardholm.Client;

/// <summary>A past season as a banner in the colour of its league.</summary>
public sealed class ProfilSeasonItem : Stack
{
    /// <summary>
    /// ProfilSeasonPanel also reckons the points of its valour line from this width, so they stay
    /// over the banners' middles.
    /// </summary>
    public const float Wide = 300;

    /// <summary>Of earlier seasons neither the days nor the level were kept.</summary>
    const int LastWithoutDate = 22;

    public ProfilSeasonItem(PlayerSeason season)
    {
        var seasons = hub.seasonController;
        var league = seasons.GetLeagueSO(season.li);
        var (band, face) = league.Badge(season.b);
        // Season 22 still counts as undated and 23 is the first with a date. Undated banners get a
        // blank in the month's row and a dash for the level, so they keep the same rows as the
        // others.
        bool dated = season.id > LastWithoutDate;
        Width = Wide;
        Add(
            new Pennant
            {
                Cloth = Ramp.Of(Brush.Mix(league.Colour, Theme.Outline, .25f)),
                Children =
                [
                    new Column
                    {
                        Margin = 32,
                        Gap = 12,
                        Children =
                        [
                            Line($"{Utils.Text("VH_SEASON")} {season.id}", Theme.HeadingLight.At(30)),
                            Line(dated ? Utils.GetMonth(season.start, season.end) : " ", Theme.Light.At(26)),
                            new Stack
                            {
                                Height = 190,
                                Children =
                                [
                                    new Icon(league.leagueIconSprite, 176) { Anchor = Anchor.Centre },
                                    new BandBadge(band, face, 74) { Anchor = Anchor.BottomRight },
                                ],
                            },
                            Line($"#{season.r}", Theme.Display.At(56)),
                            Fact("valour", NumberFormat.Format(season.lB)),
                            Fact("xp", dated ? $"{season.l}" : "-"),
                            Fact("prestige", $"+{season.pr}"),
                        ],
                    },
                ],
            }
        );
    }

    static Label Line(string text, TextStyle style) =>
        new()
        {
            Text = text,
            Style = style,
            Align = .5f,
        };

    /// <summary>
    /// Icon, gap and value add up to 50 + 12 + 96 = 158 in each row. As the rows are centred, equal
    /// widths keep the icons in one column.
    /// </summary>
    static Row Fact(string icon, string value) =>
        new()
        {
            Align = .5f,
            Gap = 12,
            Children =
            [
                new Icon(icon, 50),
                new Label
                {
                    Text = value,
                    Style = Theme.OnMap.At(34),
                    Width = 96,
                },
            ],
        };
}
