namespace Vardholm.Client;

/// <summary>The three winners of the last season step on their plinths; then the new season begins.</summary>
public sealed partial class EndSeasonLeaderBoardPanel : Component, IBack
{
    const double Moment = .3;

    static SeasonController Seasons => hub.seasonController;

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        var last = Seasons.playerLastSeasonsInfo.GetLast();
        if (last == null || Seasons.LastSeasonInfo is not { leaders.Length: >= Podium.Places } season)
        {
            window.Opacity = 0;
            After(Moment, GoOn);
            return;
        }
        window.Opacity = 1;
        ShowLeagues();
        title.Text = Scene.Texts.Format("VH_SEASON_ENDED", last.id);
        congrat.Text = Scene.Texts.Format("VH_SEASON_WINNERS", last.id);
        dateTMP.Text = Scene.Texts.Format("VH_SEASON_DATE", Utils.ShortDate(season.dateStart), Utils.ShortDate(season.dateEnd));
        stands.DestroyChildren();
        party.Opacity = 0;
        Run(async () =>
        {
            await Until(() => !hub.rewardList.rewardAnim.Node.Active); // the player's own reward lies over it at first
            UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.PlayerLevelUp);
            Enter([.. season.leaders.OrderBy(leader => leader.rank).Take(Podium.Places)], Seasons.GetLeagueIcon(last.li));
        });
    }

    /// <summary>A new league is presented before the game goes on.</summary>
    void GoOn()
    {
        if (Seasons.playerLastSeasonsInfo.GetLast() is { } last && last.li != Seasons.myLeagueId)
            Scene.First<LeagueNextLeaguePanel>(true)!.Open();
        else
            Leave();
    }

    void IBack.Back() => GoOn();

    /// <summary>Whoever plays his first new season is told how one works.</summary>
    public static void Leave()
    {
        Ways.Close();
        Seasons.ShowSeasonInfo();
    }
}
