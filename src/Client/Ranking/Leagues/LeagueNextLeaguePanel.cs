/*
 * Shows the league the player now belongs to as a season letter. Layout has to run first, since it
 * builds the letter that Open fills and shows; Back closes it and hands
 * EndSeasonLeaderBoardPanel.Leave on as the next step.
 */
namespace Vardholm.Client;

/// <summary>Presents the league that the last season has led to.</summary>
public sealed class LeagueNextLeaguePanel : Component, IBack
{
    SeasonLetter letter = null!;

    public Widget Layout()
    {
        letter = new("NextLeague", "VH_SEASON_TOARMS", Back) { TitleKey = "VH_LEAGUECHANGETITLE", Components = [this] };
        return letter;
    }

    public void Open()
    {
        var seasons = hub.seasonController;
        var league = seasons.myLeagueSO;
        letter.Tell(
            league.leagueIconSprite,
            Scene.Texts[league.nameTradKey],
            Scene.Texts[league.textKey],
            new Card { Children = [new LeagueRulesPrefabsScript { Margin = 16 }.Setup(seasons.myLeagueId)] }
        );
        letter.Opens();
        // Only a rise is celebrated: last season in league 1 and now in 2 does, while the same
        // league, a lower one or no past season does not.
        if (seasons.playerLastSeasonsInfo.GetLast() is { } last && last.li < seasons.myLeagueId)
            letter.Celebrate();
    }

    public void Back() => letter.Closes(EndSeasonLeaderBoardPanel.Leave);
}
