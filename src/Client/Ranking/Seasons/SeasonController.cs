namespace Vardholm.Client;

/// <summary>The player's season: the band reached so far, the seasons behind, and the change from one to the next.</summary>
public sealed partial class SeasonController : Component
{
    /// <summary>The season explanation has been shown on this device.</summary>
    const string SeasonInfoOpened = "SeasonInfoOpened";

    /// <summary>The past season whose end has cleared the bookmarks: its chest may stay closed over several starts.</summary>
    const string BookmarksCleared = "BookmarksClearedSeason";

    /// <summary>The land that the player has seen last.</summary>
    public const string KnownLand = "KnownLand";

    bool isOnNewLand;

    /// <summary>The newest first.</summary>
    public PlayerSeasonData playerLastSeasonsInfo = new();

    /// <summary>Position in the league's list of bands.</summary>
    public int myRank { get; private set; }

    /// <summary>The share of the league that the player beats.</summary>
    public float myRatio { get; private set; }

    /// <summary>None until the server has told it.</summary>
    public SeasonData? LastSeasonInfo { get; private set; }

    public int prestige => playerLastSeasonsInfo.seasons.Sum(season => season.pr);

    public string TimeLeftBeforeEndSeason => IsSeasonFinished() ? "" : Utils.FormatDate2Infos(GameSettings.dateFinSaison - Utils.dateNow);

    /// <summary>At the end of loading.</summary>
    public void Init()
    {
        hub.leaderboardController.GetLeaderBoard();
        CheckLeagueAchievement();
        if (playerLastSeasonsInfo.GetLast() is { } last)
            GetLastSeasonInfo([
                new()
                {
                    sl = hub.gameInfo.ServLoc ?? "",
                    n = last.id,
                    li = last.li,
                    lid = last.sId,
                },
            ]);
        else
            LastSeasonInfo = new();
        var land = GameSettings.idGeneration ?? "";
        isOnNewLand = hub.preferences.Text(KnownLand) is not "" and var known && known != land;
        hub.preferences.Set(KnownLand, land);
        if (GameSettings.dateFinSaison > GameSettings.dateDebutSaison)
            VHScheduler.GetInstance()?.ScheduleIn(EndSeason, GameSettings.dateFinSaison);
    }

    public bool HasSeasonStarted() => Utils.dateNow > GameSettings.dateDebutSaison;

    public bool IsSeasonFinished() => Utils.dateNow > GameSettings.dateFinSaison;

    public void GetLastSeasonInfo(GetSeasonArgs[] seasons)
    {
        hub.httpService.SendRequest(VHApi.GetSeasonsInfo(seasons), Take, VHService.Global);

        void Take(VHResponseInfo answer)
        {
            var found = Utils.DeserializeArray<SeasonData>(answer.dataAsText);
            foreach (var leader in found.SelectMany(season => season.leaders))
                leader.avatar = [.. (leader.avatar ?? []).Where(id => AvatarEtendardCreator.GetFromID(id) is not { isEtendard: true })];
            foreach (var season in found)
                season.leaders = [.. season.leaders.OrderBy(leader => leader.rank)];
            LastSeasonInfo = found.FirstOrDefault() ?? new();
        }
    }

    /// <summary>Takes the player's place from the board around him.</summary>
    public void UpdateRankFromLeaderBoard(LeaderBoardData board)
    {
        myRatio = board.myRatio;
        myRank = hub.gameData.player.valorPoint < GameSettings.leaderboardMinPower ? 0 : GetRankFromRation(myRatio);
    }

    /// <summary>The best band whose share of the league holds that place.</summary>
    public int GetRankFromRation(float ratio) =>
        ratio < 0 ? 0 : Math.Max(0, Array.FindLastIndex(GetLeagueSetting(myLeagueId)?.rank ?? [], band => ratio >= 1 - band.percent));

    public void CheckLeagueAchievement()
    {
        int prestige = hub.gameData.player.prestige,
            seasons = playerLastSeasonsInfo.seasons.Count;
        hub.achievementManager.SetAchievement("PRE", prestige);
        hub.achievementManager.SetAchievement("SAI", seasons);
        if (prestige > 14)
            hub.vhTracking.Track(Tracker.All, "PRESTIGE15");
        if (seasons > 1)
            hub.vhTracking.Track(Tracker.All, "SEASON3");
    }

    /// <summary>The player holds the chest of a season that has ended: shows its result.</summary>
    public void StartNewSeason()
    {
        hub.fsmController.SetTrigger(Triggers.OpenEndSeasonPanel);
        hub.notifUI.SetNotification(Badges.Sponsorship, 1);
        int ended = playerLastSeasonsInfo.GetLast()?.id ?? 0;
        if (hub.preferences.Int(BookmarksCleared) == ended)
            return;
        hub.gameData.bookmarks.ClearAllBookmark();
        hub.preferences.Set(BookmarksCleared, ended);
    }

    /// <summary>The curtain falls, and opens on the next season.</summary>
    public void EndSeason() => hub.fsmController.SetTrigger(Triggers.EndSeason);

    /// <summary>
    /// Once the map is the player's, after his first lessons if need be. Who did not play the last season has no result to lead over to the new one.
    /// </summary>
    public void Welcome()
    {
        if (hub.gameData.player.newSeason)
            StartNewSeason();
        else if (isOnNewLand)
            hub.fsmController.SetTrigger(Screen.SeasonInfo);
    }

    /// <summary>Explains seasons, once on each device.</summary>
    public void ShowSeasonInfo()
    {
        if (hub.preferences.Int(SeasonInfoOpened) != 0 || !HasSeasonStarted() && !IsBronze)
            return;
        hub.fsmController.SetTrigger(Screen.SeasonInfo);
        hub.preferences.Set(SeasonInfoOpened, 1);
    }
}
