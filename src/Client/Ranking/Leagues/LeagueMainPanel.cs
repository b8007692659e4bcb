/*
 * Fills the league page when it is shown. OnEnable takes the settings of the player's league,
 * draws rules and steps, asks for the board around him and starts the countdown. The answer
 * reaches OnRefresh, which writes the outlook and the place and sends the portrait up the ladder,
 * while the ladder reports each step of the climb back to the percentage.
 */
namespace Vardholm.Client;

/// <summary>The league as a flight of stairs: where the player stands, what each step pays, and where it leads at the season's end.</summary>
sealed partial class LeagueMainPanel : Component
{
    LeagueSetting ls = new();

    static SeasonController Seasons => hub.seasonController;
    LeagueRank[] Bands => ls.rank ?? [];

    protected override void OnEnable()
    {
        // Without game data or settings for the league nothing is drawn or asked.
        if (GameManager.Data == null || Seasons.GetLeagueSetting(Seasons.myLeagueId) is not { } mine)
            return;
        // Has to come before the ladder and the question, as both the steps and the answer are
        // read from these settings.
        ls = mine;
        RefreshRules();
        ladder.Show(ls);
        Ask();
        ScheduleNextDate(Utils.dateNow.AddSeconds(-Utils.dateNow.Second));
    }

    void Ask()
    {
        again.Active = false;
        hub.leaderboardController.GetLeaderBoard(OnRefresh, () => again.Active = true);
    }

    /// <summary>
    /// Hands itself on as the callback for the next update. The chain ends when the page is hidden
    /// or the season is over, and OnEnable starts a new one.
    /// </summary>
    void ScheduleNextDate(DateTime before)
    {
        if (!Node.Shown)
            return;
        var left = GameSettings.dateFinSaison - Utils.dateNow;
        if (left <= TimeSpan.Zero)
            return;
        Utils.CalculNextShedule(left, before, ScheduleNextDate);
        endSeasonTMP.Text = Seasons.TimeLeftBeforeEndSeason;
    }

    void RefreshRules()
    {
        leagueNameTMP.Key = Seasons.myLeagueSO.nameTradKey;
        leagueBadgeIMG.Icon = Seasons.myLeagueSO.leagueIconSprite;
        leagueBadgeIMG.Light = Ramp.Of(Seasons.myLeagueSO.Colour);
        rules.Setup(Seasons.myLeagueId);
    }

    void OnRefresh(LeaderBoardData board)
    {
        // The controller updates the season data from this board before it calls here, so rank and
        // ratio already belong to it.
        var band = Bands.ElementAtOrDefault(Seasons.myRank);
        // The cases with a condition stand before the plain ones, which would otherwise take them.
        // An unknown band leaves the text empty.
        infoRankUpTMP.Text = band?.leagueMove switch
        {
            1 when ls.GetPercentToPromote() == 100 => Scene.Texts["VH_ALL_PROMOTED"],
            1 => Scene.Texts.Format("VH_RANKING_PROMOTED", ls.GetPercentToPromote()),
            0 when ls.GetPercentToPromote() == 0 => Scene.Texts["VH_RANKING_SAFE"],
            0 => Scene.Texts.Format("VH_RANKING_STAY", ls.GetPercentToPromote()),
            -1 => Scene.Texts.Format("VH_RANKING_DEMOTED", ls.GetPercentToStay()),
            _ => "",
        };
        TellNext(board, board.lB ?? [], true);
        ladder.Climb(Seasons.myRank, ConvertLinearToRankLinear(), OnSliderUpdate);
    }

    /// <summary>
    /// Counts down from 100 as v goes from 0 to 1: with a ratio of .7 it ends at 30.00.
    /// </summary>
    void OnSliderUpdate(float v) =>
        percentTMP.Text = Scene.Texts.Format("VH_LEAGUE_TOP", (100 - v * Seasons.myRatio * 100).ToString("F2", Scene.Texts.Culture));

    /// <summary>The own place, and what is missing to the next step. Who holds that may stand on another part of the board.</summary>
    void TellNext(LeaderBoardData board, LeaderBoardItemData[] known, bool mayAsk)
    {
        var next = NextStep.From(board, known, ls, Seasons.myRank, me.valorPoint);
        var place = board.rank < 0 ? Scene.Texts["VH_UNRANKED"] : Scene.Texts.Format("VH_LEAGUE_PLACE", board.myRank, board.c);
        nextStepTMP.Text = next switch
        {
            null => place,
            { Valour: { } missing } => $"{place} {Scene.Texts.Format("VH_LEAGUE_MISSING", NumberFormat.Format(missing))}",
            _ => $"{place} {Scene.Texts.Format("VH_LEAGUE_NEXT", next.Value.Place)}",
        };
        // Asks the top board once for the missing valour. The second call passes false, so it
        // cannot ask again, and it keeps the first board for the player's own place.
        if (mayAsk && next is { Valour: null })
            hub.leaderboardController.GetTopLeaderBoard(top => TellNext(board, top.lB ?? [], false));
    }

    /// <summary>How far up the stairs the player stands, with all steps equally wide.</summary>
    float ConvertLinearToRankLinear()
    {
        int rank = Seasons.myRank;
        // Band limits are shares counted from the top, so they fall as the rank rises, and the
        // last band ends at 0. With limits 1, .5 and .2, rank 1 and a ratio of .7, the share is
        // .3, within is .2 / .3 = .67, and the result is 1.67 / 3 = .56. Equal limits would divide
        // by zero, so they give 0.
        float from = Bands[rank].percent,
            to = rank + 1 < Bands.Length ? Bands[rank + 1].percent : 0,
            within = from == to ? 0 : Math.Clamp((1 - Seasons.myRatio - from) / (to - from), 0, 1);
        return (rank + within) / Bands.Length;
    }
}
