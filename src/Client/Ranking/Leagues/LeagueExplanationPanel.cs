/*
 * Shows a window with one card for each existing league, side by side in a scroller that moves
 * sideways. Layout builds the window once, closed and without cards; Open fills it and shows it.
 * The row of cards is the only thing that changes between openings.
 */
namespace Vardholm.Client;

/// <summary>All leagues and their rules, side by side.</summary>
sealed class LeagueExplanationPanel : Component
{
    readonly Row content = new()
    {
        Gap = 18,
        Margin = 8,
        Align = .5f,
    };
    readonly Window window = new()
    {
        Name = "LeagueExplanation",
        Active = false,
        TitleKey = "VH_LEAGUE_ALL",
    };

    static SeasonController Seasons => hub.seasonController;

    public Widget Layout()
    {
        window.Close = () => window.Closes();
        window.Page = new Scroll
        {
            Sideways = true,
            Bar = Looks.ScrollBar,
            Children = [content],
        };
        // The panel lives on its own window, so a search of the scene can find it and call Open.
        window.Add(this);
        return window;
    }

    public void Open()
    {
        // The cards are made anew at each opening, so the marked league follows the player's
        // present one.
        content.DestroyChildren();
        // The index is also the league's id, so gaps are skipped and not closed up: if league 1
        // does not exist, league 2 is still drawn as 2.
        for (int i = 0; i < Seasons.leagueSOs.Length; i++)
            if (Seasons.DoesLeagueExist(i))
                content.Add(League(i));
        window.Opens();
    }

    /// <summary>
    /// Marks the player's own league as chosen and lets the rules block fill itself for the given
    /// league.
    /// </summary>
    static Card League(int league)
    {
        var look = Seasons.GetLeagueSO(league);
        return new()
        {
            Width = 470,
            Chosen = league == Seasons.myLeagueId,
            Children =
            [
                new Column
                {
                    Margin = 18,
                    Gap = 8,
                    Children =
                    [
                        new Stage(look.leagueIconSprite, 200) { Light = Ramp.Of(look.Colour), Height = 230 },
                        new Label
                        {
                            Key = look.nameTradKey,
                            Style = Theme.Heading.At(36),
                            Align = .5f,
                        },
                        new Label
                        {
                            Key = look.textKey,
                            Style = Theme.Body.In(Theme.InkSoft),
                            Align = .5f,
                            Lines = 3,
                        },
                        new Rule(),
                        new LeagueRulesPrefabsScript().Setup(league),
                    ],
                },
            ],
        };
    }
}
