/*
 * Builds the requests for clans, player sheets, clan chat and letters. Actions on a member go
 * through Membership with two ids or Administration with three, which check all the ids they send.
 * Ids placed in a path go through Step, so a slash or question mark in them cannot change the
 * address; ids in a body need no such step. Several method names do not match their address, so go
 * by the path and the summaries when choosing one.
 */
using static Vardholm.Client.VHParamsValidator;

namespace Vardholm.Client;

/// <summary>Clans, sheets and mail.</summary>
partial class VHApi
{
    public static VHRequestInfo GetClanInvite() => Get("/player/invitations");

    public static VHRequestInfo GetClanRequest() => Get("/player/requests");

    /// <summary>Players without a clan around the own main city.</summary>
    public static VHRequestInfo SearchPlayers(Loc mainCity) => Post("/player/aroundWoClan", BodyHelper.SearchClan(mainCity, 500));

    public static VHRequestInfo GetPlayerSheet(string playerId) => Post("/player/sheet", BodyHelper.Object(("id", playerId)));

    /// <summary>
    /// A null id becomes an empty step and the path is just /clan/, but the check on the raw id
    /// marks the request. An id like a/b becomes a%2Fb.
    /// </summary>
    public static VHRequestInfo GetClan(string? clanId) => Get("/clan/" + Step(clanId), IsValidBody(clanId));

    public static VHRequestInfo GetMyClan(string? clanId) => Post("/clan/myClan", BodyHelper.Complete(("c", clanId)), IsValidBody(clanId));

    /// <summary>
    /// Takes an id that must not be null and makes no check, unlike GetClan.
    /// </summary>
    public static VHRequestInfo GetClanSheet(string clanId) => Get("/clan/sheet/" + Step(clanId));

    public static VHRequestInfo GetApplicantPlayers(string? clanId) => Get($"/clan/{Step(clanId)}/pendingPlayers", IsValidBody(clanId));

    public static VHRequestInfo GetInvitationPlayers(string? clanId) => Get($"/clan/{Step(clanId)}/getInvitationsPlayers", IsValidBody(clanId));

    /// <summary>
    /// Player id and name are checked; languages may be null and is left to BodyHelper.
    /// </summary>
    public static VHRequestInfo CreateClan(string? playerId, string? name, string[]? languages = null) =>
        Post("/clan/create/", BodyHelper.CreateClan(playerId, name, languages), IsValidBody(playerId, name));

    public static VHRequestInfo RenameClan(string clanId, string newName) => Post("/clan/rename", BodyHelper.Object(("c", clanId), ("n", newName)));

    public static VHRequestInfo SetClanDesc(string clanId, string description) =>
        Post("/clan/updateDesc", BodyHelper.Object(("c", clanId), ("d", description)));

    /// <summary>
    /// Null languages are sent as an empty list, so the member is always an array. SetClanEtendard
    /// treats its parts the same way.
    /// </summary>
    public static VHRequestInfo SetClanLang(string clanId, string[]? languages) =>
        Post("/clan/setLanguages", BodyHelper.Object(("c", clanId), ("lg", languages ?? [])));

    /// <summary>
    /// Uses another address than SetClanLang, hands null on to BodyHelper as it is, and checks
    /// nothing.
    /// </summary>
    public static VHRequestInfo UpdateClanLanguage(string? clanId, string[]? languages) =>
        Post("/clan/updateLanguages/", BodyHelper.UpdateClanLanguage(clanId, languages));

    public static VHRequestInfo SetClanEtendard(string clanId, string[]? parts) =>
        Post("/clan/updateEtendard", BodyHelper.Object(("c", clanId), ("e", parts ?? [])));

    public static VHRequestInfo SwitchClanOpen(string? clanId) => Post("/clan/switchOpen/", BodyHelper.Complete(("c", clanId)), IsValidBody(clanId));

    /// <summary>
    /// Shares its body builder with SearchPlayers, which fixes the distance at 500 and skips the
    /// check.
    /// </summary>
    public static VHRequestInfo SearchClan(Loc mainCity, int distance) =>
        Post("/clan/search/", BodyHelper.SearchClan(mainCity, distance), IsValidBody(mainCity, distance));

    public static VHRequestInfo SearchClanByName(string? name) => Post("/clan/searchByName/", BodyHelper.SearchClanByName(name), IsValidBody(name));

    public static VHRequestInfo JoinClan(string? playerId, string? clanId) => Membership("/clan/join/", playerId, clanId);

    /// <summary>Takes back the own request to join.</summary>
    public static VHRequestInfo RemoveClanDemand(string? playerId, string? clanId) => Membership("/clan/removeClanDemande/", playerId, clanId);

    /// <summary>Ends an invitation, not a request: declines one received, or takes back one sent.</summary>
    public static VHRequestInfo RejectJoinRequest(string? playerId, string? clanId) => Membership("/clan/removeClanInvit/", playerId, clanId);

    /// <summary>Ends a request, not an invitation: refuses a player who asked to join.</summary>
    public static VHRequestInfo RemoveInvitePlayerToJoinClan(string? playerId, string? clanId) =>
        Membership("/clan/rejectJoinRequest/", playerId, clanId);

    /// <summary>The chat and the badges of the clan are cleared by the caller once the server agrees.</summary>
    public static VHRequestInfo LeaveClan(string? playerId, string? clanId) => Membership("/clan/leave/", playerId, clanId);

    /// <summary>
    /// The first id is the one who acts, the second the player acted upon. All three are strings,
    /// so the compiler will not notice if they are swapped.
    /// </summary>
    public static VHRequestInfo AddInvitePlayerToJoinClan(string? adminId, string? playerId, string? clanId) =>
        Administration("/clan/addClanInvit/", adminId, playerId, clanId);

    /// <summary>Accepts a player who asked to join.</summary>
    public static VHRequestInfo ValidateJoinRequest(string? adminId, string? playerId, string? clanId) =>
        Administration("/clan/validateJoinRequest/", adminId, playerId, clanId);

    public static VHRequestInfo ChangeAdminClan(string? adminId, string? playerId, string? clanId) =>
        Administration("/clan/changeAdmin/", adminId, playerId, clanId);

    public static VHRequestInfo KickPlayer(string? adminId, string? playerId, string? clanId) =>
        Administration("/clan/kick/", adminId, playerId, clanId);

    /// <summary>
    /// Has no target player, so it cannot use Administration and checks its two ids itself.
    /// </summary>
    public static VHRequestInfo DeleteClan(string? adminId, string? clanId) =>
        Post("/clan/delete/", BodyHelper.DeleteClan(adminId, clanId), IsValidBody(adminId, clanId));

    public static VHRequestInfo ClanDonations(string clanId) => Post("/clan/giftMembers", BodyHelper.Object(("c", clanId)));

    public static VHRequestInfo GetGiftClan() => Get("/clan/giftMembers");

    /// <summary>
    /// Claims by GET, as the letter claims below do; only the path sets it apart from GetGiftClan.
    /// </summary>
    public static VHRequestInfo ClaimAllGiftClan() => Get("/clan/giftMembers/claim");

    public static VHRequestInfo GetQuestClan(string clanId) => Post("/clan/quest", BodyHelper.Object(("c", clanId)));

    public static VHRequestInfo ShareBookMark(BookMarkSharedData mark) => Post("/clan/addBookmark/", BodyHelper.ShareBookMark(mark));

    public static VHRequestInfo AddMessage(string? playerId, string? message) =>
        Post("/clan/addMessage/", BodyHelper.AddMessage(playerId, message), IsValidBody(playerId, message));

    /// <summary>
    /// Both checks must pass: the clan id first, then the date text, which is not looked at if the
    /// id has failed.
    /// </summary>
    public static VHRequestInfo GetMessage(string? date, string? clanId) =>
        Post("/clan/getMessages/", BodyHelper.GetMessage(date, clanId), IsValidBody(clanId) && IsValidStringToDate(date));

    /// <summary>The letters that are newer than the newest at hand.</summary>
    public static VHRequestInfo GetInternalMessages(DateTime lastMessage) => Post("/message/", BodyHelper.Object(("d", Utc(lastMessage))));

    /// <summary>
    /// Needs an id that is not empty: without one the path differs from that of
    /// ClaimAllInternalMessage only by the final slash.
    /// </summary>
    public static VHRequestInfo ClaimInternalMessage(string id) => Get("/message/claim/" + Step(id));

    public static VHRequestInfo ClaimAllInternalMessage() => Get("/message/claim");

    /// <summary>
    /// There is no builder for DELETE, so the verb is replaced on a copy of the GET request, which
    /// keeps the path and the need for a token.
    /// </summary>
    public static VHRequestInfo DeleteInternalMessage(string id) => Get("/message/" + Step(id)) with { method = HttpVerb.Delete };

    /// <summary>
    /// Clears by GET on a fixed path, unlike the deletion of a single letter.
    /// </summary>
    public static VHRequestInfo DeleteAllInternalMessage() => Get("/message/clear");

    /// <summary>
    /// Five actions share this body and differ only in address, so a change to JoinClan in
    /// BodyHelper reaches all of them.
    /// </summary>
    static VHRequestInfo Membership(string endPoint, string? playerId, string? clanId) =>
        Post(endPoint, BodyHelper.JoinClan(playerId, clanId), IsValidBody(playerId, clanId));

    /// <summary>
    /// The order of ids is the same in the body builder and in the check. Inviting, accepting,
    /// changing the admin and kicking all depend on it.
    /// </summary>
    static VHRequestInfo Administration(string endPoint, string? adminId, string? playerId, string? clanId) =>
        Post(endPoint, BodyHelper.AddInvitePlayerToJoinClan(adminId, playerId, clanId), IsValidBody(adminId, playerId, clanId));
}
