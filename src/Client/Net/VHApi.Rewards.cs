/*
 * Builds the requests for seasons, leaderboards, quests and rewards. The season requests go
 * through Open and carry no token; the others need one. No builder here checks its arguments, so
 * invalidBody stays false and callers must pass usable values.
 */
namespace Vardholm.Client;

/// <summary>Seasons, leaderboards, quests and rewards.</summary>
partial class VHApi
{
    public static VHRequestInfo GetSeasonsInfo(GetSeasonArgs[] seasons) => Open("/getSeason/", Json.Write(seasons));

    /// <summary>
    /// Same address as GetSeasonsInfo, told apart by the body: an object here, an array there.
    /// </summary>
    public static VHRequestInfo GetPassedLeaderboard() => Open("/getSeason/", BodyHelper.Object(("lastSeasons", 1)));

    public static VHRequestInfo GetLeaderBoardKPTop() => Get("/leaderboard/valor/getTop");

    public static VHRequestInfo GetLeaderboardKPAround() => Get("/leaderboard/valor/getAround");

    /// <summary>
    /// The power lists are the valor lists, so a change to the KP builders changes both.
    /// </summary>
    public static VHRequestInfo GetLeaderBoardPowerTop() => GetLeaderBoardKPTop();

    public static VHRequestInfo GetLeaderboardPowerAround() => GetLeaderboardKPAround();

    public static VHRequestInfo GetLeaderBoardClanTop() => Get("/leaderboard/clan/getTop");

    public static VHRequestInfo GetLeaderBoardPrestigeTop() => Get("/leaderboard/prestige/getTop");

    /// <summary>
    /// ToArray runs the sequence now, so later changes to its source do not reach the body.
    /// </summary>
    public static VHRequestInfo ClaimAchievement(IEnumerable<string> ids) => Post("/player/achievement/claimAchievement", Json.Write(ids.ToArray()));

    public static VHRequestInfo ClaimDailyQuest(string id) => Post("/player/achievement/claimDailyQuest", BodyHelper.Object(("k", id)));

    public static VHRequestInfo ClaimClanQuest() => Post("/player/achievement/claimClanQuest");

    public static VHRequestInfo ClaimDailyReward() => Post("/player/claimDailyReward");

    public static VHRequestInfo ClaimCustomReward(string name) => Post("/player/claimReward", BodyHelper.Object(("k", name)));

    public static VHRequestInfo CheckGamePlayEvent() => Post("/player/claimGamePlayEvent");

    public static VHRequestInfo GetReward() => Get("/player/applyRewards/");

    public static VHRequestInfo ApplyReward() => GetReward();
}
