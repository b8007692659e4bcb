/*
 * Builds the requests that open a session and then read or change the player. GetToken and
 * CreatePlayer go through Open because they work from a ticket, before there is a session token,
 * and the two name helpers go the same way. The rest need the token. Arguments that may be null
 * are mostly checked here, which sets invalidBody instead of throwing.
 */
using static Vardholm.Client.VHParamsValidator;

namespace Vardholm.Client;

/// <summary>Session, account and player.</summary>
partial class VHApi
{
    /// <summary>
    /// Get sets NeedTocken, so even the date and the settings are asked for with a session.
    /// </summary>
    public static VHRequestInfo SyncDate() => Get("/dateNow/");

    public static VHRequestInfo GetAllSettings() => Get("/setting/");

    public static VHRequestInfo GetToken(string? ticket) =>
        Open("/auth/getToken/", BodyHelper.GetToken(ticket), IsValidBody(ticket)) with
        {
            Secret = true,
        };

    /// <summary>
    /// User name and ticket must both pass the check; info is not part of it.
    /// </summary>
    public static VHRequestInfo CreatePlayer(string? userName, string? ticket, InfoLoading info) =>
        Open("/player/", BodyHelper.CreatePlayer(userName, ticket, info), IsValidBody(userName, ticket)) with
        {
            Secret = true,
        };

    public static VHRequestInfo GetPlayer() => Get("/player/");

    public static VHRequestInfo GetRefreshMyPlayer() => Get("/player/refresh");

    public static VHRequestInfo GetPlayersByIds(string[] ids) => Post("/player/multi/", BodyHelper.GetPlayerByIds(ids), IsValidBody(ids));

    /// <summary>
    /// Wraps the id in an array of one, so it shares the address and check of GetPlayersByIds.
    /// </summary>
    public static VHRequestInfo GetPlayerById(string id) => GetPlayersByIds([id]);

    /// <summary>
    /// Sends the player keys only, yet the check sees the record's cities too.
    /// </summary>
    public static VHRequestInfo GetMissingPlayer(MissingMovementEntities missing) =>
        Post("/player/multi/", BodyHelper.GetPlayerByIds(missing.playerKeys), IsValidBody(missing));

    public static VHRequestInfo GetPlayerNameTemplate() => Open("/player/genName/");

    public static VHRequestInfo CheckIfUserNameIsAvaible(string? userName) =>
        Open("/player/usernameIsAvailable/", BodyHelper.CheckIfPlayerExist(userName), IsValidBody(userName));

    public static VHRequestInfo RenamePlayer(string newName) => Post("/player/rename", BodyHelper.Object(("u", newName)));

    public static VHRequestInfo ResetProgression() => Post("/player/reset");

    public static VHRequestInfo UpdateInfo(InfoLoading info) => Post("/player/updateInfo", info.ToJson());

    /// <summary>Everything that is newer than the newest report and the newest letter at hand.</summary>
    public static VHRequestInfo LoadData(string? playerId, DateTime lastReport, DateTime lastMessage) =>
        Post(
            "/player/loadData/",
            BodyHelper.Object(("p", playerId ?? ""), ("dateReport", Utils.DateToString(lastReport)), ("dateMessage", Utc(lastMessage))),
            IsValidBody(playerId)
        );

    public static VHRequestInfo SetAvatar(string? body) => Post("/player/avatar/", body, IsValidBody(body));

    public static VHRequestInfo CompleteTutorial(string? firstCity, string? secondCity) =>
        Post("/player/completeTuto/", BodyHelper.CompleteTutorial(firstCity, secondCity));

    /// <summary>
    /// The level goes as text: 7 is handed over as the string "7".
    /// </summary>
    public static VHRequestInfo RatingRemindMeLater(int level) => Post("/player/ratingprompt/later", BodyHelper.Object(("level", $"{level}")));

    public static VHRequestInfo RatingClaimReward(int rating) => Post("/player/ratingprompt/voted", BodyHelper.GetRating(rating));

    /// <summary>
    /// Converts before formatting, so 14:00 local time at UTC+2 becomes 12:00. ToUniversalTime
    /// takes a date of unspecified kind as local. GetInternalMessages relies on this as well.
    /// </summary>
    static string Utc(DateTime date) => Utils.DateToString(date.ToUniversalTime());
}
