/*
 * Lays out the league page: a card with badge, name, time left and rules on the left, the player's
 * standing and the ladder on the right. The labels and widgets are fields because the other half
 * of the class fills them later, from the league settings and from each board that arrives. Layout
 * only arranges them and wires the buttons.
 */
namespace Vardholm.Client;

partial class LeagueMainPanel
{
    readonly Stage leagueBadgeIMG = new("league-gold", 190) { Height = 224 };
    readonly Label leagueNameTMP =
            new()
            {
                Name = "LeagueName",
                Style = Theme.Heading.At(38),
                Align = .5f,
            },
        endSeasonTMP = new() { Style = Theme.LightStrong.At(28) },
        infoRankUpTMP = new() { Style = Theme.Strong.At(32), Grow = 1 },
        nextStepTMP = new() { Style = Theme.Body, Grow = 1 },
        percentTMP = new() { Name = "LeagueShare", Style = Theme.Figure.At(44) };
    /// <summary>
    /// Filled by RefreshRules with the rules of the player's own league.
    /// </summary>
    readonly LeagueRulesPrefabsScript rules = new();
    readonly LeagueLadder ladder = new() { Grow = 1 };
    /// <summary>
    /// Hidden until a request for the board fails; Ask hides it again before each new try.
    /// </summary>
    readonly PlainButton again = new()
    {
        Name = "AskAgain",
        Key = "VH_RETRY",
        Size = ButtonSize.Small,
        Active = false,
    };

    public Widget Layout()
    {
        // Set here because a field initialiser cannot refer to an instance method.
        again.Clicked = Ask;
        return new Row
        {
            Gap = 24,
            Components = [this],
            Children =
            [
                League(),
                new Column
                {
                    Grow = 1,
                    Gap = 12,
                    Children =
                    [
                        new Row { Gap = 24, Children = [new Column { Grow = 1, Children = [infoRankUpTMP, nextStepTMP] }, again, percentTMP] },
                        ladder,
                    ],
                },
            ],
        };
    }

    static Medallion Help() =>
        new("info", 64)
        {
            Name = "SeasonInfo",
            Face = Theme.Walnut,
            Anchor = Anchor.TopRight,
            Margin = 8,
            Clicked = () => Ways.Open(Screen.SeasonInfo),
            Components = [new Hint { Key = "VH_SEASON_HOW" }],
        };

    /// <summary>
    /// The explanation panel is looked up at the click, not while the card is built, so it may be
    /// laid out later but must be in the scene by then. The growing stack pushes the button to the
    /// bottom of the card.
    /// </summary>
    Card League() =>
        new()
        {
            Width = 480,
            Children =
            [
                new Column
                {
                    Margin = 16,
                    Gap = 8,
                    Children =
                    [
                        new Stack { Children = [leagueBadgeIMG, new TimeLeft(endSeasonTMP) { Anchor = Anchor.TopLeft, Margin = 12 }, Help()] },
                        leagueNameTMP,
                        new Rule(),
                        rules,
                        new Stack { Grow = 1 },
                        new PlainButton
                        {
                            Name = "AllLeagues",
                            Key = "VH_LEAGUE_ALL",
                            Icon = "help",
                            Clicked = () => Scene.First<LeagueExplanationPanel>(true)!.Open(),
                        },
                    ],
                },
            ],
        };
}
