/*
 * Presents the season as one letter: three fact cards and, while the season runs, the time that is
 * left. Layout hands out the window, and OnEnable fills it anew each time, so that the league's
 * icon and the remaining time are current.
 */
namespace Vardholm.Client;

/// <summary>How a season works.</summary>
public sealed class SeasonInfoPanelScript : Component
{
    readonly SeasonLetter letter = new("SeasonInfoPanel", "VH_SEASON_TOARMS", Ways.Close) { TitleKey = "VH_SEASON" };

    public Widget Layout()
    {
        letter.Add(this);
        letter.Add(new Door(Screen.SeasonInfo));
        return letter;
    }

    protected override void OnEnable()
    {
        // Without game data there is no league or season to read, so the letter keeps what it held
        // before.
        if (GameManager.Data == null)
            return;
        var seasons = hub.seasonController;
        var facts = new Row
        {
            Gap = 20,
            Children =
            [
                Fact("place-town", "VH_SEASON_FACT_WAR", "VH_SEASON_FACT_WAR_TEXT"),
                Fact(seasons.myLeagueSO.leagueIconSprite, "VH_SEASON_FACT_LEAGUE", "VH_SEASON_FACT_LEAGUE_TEXT"),
                Fact("chest-big", "VH_SEASON_FACT_REWARD", "VH_SEASON_FACT_REWARD_TEXT"),
            ],
        };
        var left = seasons.TimeLeftBeforeEndSeason;
        // TimeLeftBeforeEndSeason is empty once the end has passed. The whole line with the clock
        // is then left out, not just the time in it.
        var end = left == "" ? "" : $"\n<sprite=clock> {Scene.Texts.Format("VH_ENDSIN", left)}";
        // Tell shows its title and text as they are, so the keys are turned into texts here, while
        // Fact leaves its keys to the labels.
        letter.Tell("season", Scene.Texts["VH_SEASON_STARTS"], Scene.Texts["VH_SEASON_STARTS_TEXT"] + end, facts);
    }

    /// <summary>
    /// The name and text are keys, not finished texts. Every card has the same Grow, so the three
    /// share the row evenly.
    /// </summary>
    static Card Fact(string icon, string name, string text) =>
        new()
        {
            Grow = 1,
            Children =
            [
                new Row
                {
                    Margin = 20,
                    Gap = 18,
                    Children =
                    [
                        new Drawing((c, size) => Goods.Draw(c, icon, size.X / 2, size.Y / 2, 116)) { Width = 116 },
                        new Column
                        {
                            Grow = 1,
                            Align = .5f,
                            Gap = 6,
                            Children =
                            [
                                new Label { Key = name, Style = Theme.Heading.At(30) },
                                new Label
                                {
                                    Key = text,
                                    Style = Theme.Body.At(26),
                                    Lines = 4,
                                },
                            ],
                        },
                    ],
                },
            ],
        };
}
