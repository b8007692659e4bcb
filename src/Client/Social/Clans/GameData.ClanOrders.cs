/*
 * Sends the player's clan orders to the server and repeats in the local store what was granted.
 * Change, Quit and Drop carry the shared steps: one for edits of the own clan, one for losing it,
 * one for the lists of invitations and requests. They touch the store only after the answer, not
 * in advance. Other code can run during each await, so MyClan may be gone afterwards and is tested
 * again.
 */
namespace Vardholm.Client;

/// <summary>What the player can do about clans. Each order is true once the server has agreed and the store shows it.</summary>
partial class GameData
{
    /// <summary>False for a name that the server does not want; any other refusal is told by itself, and gives none.</summary>
    public async Task<bool?> CreateClan(string name, string[] languages)
    {
        // Both codes are handed over so that such an answer comes back here and can be told apart
        // as false; null means there is no answer to work with.
        if (await Orders.Give(VHApi.CreateClan(player._id, name, languages), Codes.Refused, Codes.NameTaken) is not { } answer)
            return null;
        if (!answer.Granted || answer.Read<MyClanModel>() is not { } clan)
            return false;
        // The clan is stored before the event, because listeners read MyClan when they redraw.
        MyClan = clan.ToClanData();
        player.UpdateClanInfo(MyClan.id, name);
        UIEventManager.TriggerEvent(Events.RefreshClanInfoPanel);
        return true;
    }

    /// <summary>
    /// MyClan! is read while the request is built, before anything is sent, so the caller must be
    /// in a clan; the same holds for the orders below that use it.
    /// </summary>
    public Task<bool> UpdateClanDescription(string text) => Change(VHApi.SetClanDesc(MyClan!.id, text), clan => clan.description = text);

    public Task<bool> UpdateClanLanguage(string[] languages) => Change(VHApi.SetClanLang(MyClan!.id, languages), clan => clan.language = languages);

    public Task<bool> UpdateClanEtendart(string[] parts) => Change(VHApi.SetClanEtendard(MyClan!.id, parts), clan => clan.SetEtendart(parts));

    /// <summary>The server only knows how to change to the other state.</summary>
    public Task<bool> SwitchClanOpen(string clanId, bool toOpen) => Change(VHApi.SwitchClanOpen(clanId), clan => clan.isOpen = toOpen);

    public Task<bool> UpdateClanAdmin(string newAdminId) =>
        Change(VHApi.ChangeAdminClan(player._id, newAdminId, MyClan!.id), clan => clan.UpdateAdmin(newAdminId));

    public Task<bool> KickClanMember(string playerId) =>
        Change(VHApi.KickPlayer(player._id, playerId, MyClan!.id), clan => clan.RemoveMember(playerId));

    /// <summary>Refused when somebody has joined while the leader thought about it.</summary>
    public Task<bool> DeleteMyClan() => Quit(VHApi.DeleteClan(player._id, MyClan!.id), "VH_CLAN_LEADERSTAYS");

    public Task<bool> LeaveMyClan() => Quit(VHApi.LeaveClan(player._id, MyClan!.id));

    public async Task<bool> AcceptClanInvit(string clanId)
    {
        if (await Orders.Give(VHApi.JoinClan(player._id, clanId)) == null)
            return false;
        player.AcceptJoinClan(clanId);
        // Turns the callback into something to await. RefreshMyClan calls back also when the clan
        // cannot be had, so the wait ends in that case too.
        var joined = new TaskCompletionSource();
        RefreshMyClan(joined.SetResult);
        await joined.Task;
        if (MyClan == null) // it had closed meanwhile, and keeps a request
        {
            player.UpdateClanInfo("", "");
            hub.clanController.OnPlayerQuitClan();
            hub.clanController.RefreshInvitations();
        }
        return player.IsInClan;
    }

    public async Task<bool> RevokeClanJoinRequest(string clanId) =>
        await Drop(VHApi.RemoveClanDemand(player._id, clanId), hub.clanController.requestDatas, clanId);

    public async Task<bool> DeclineClanInvit(string clanId) =>
        await Drop(VHApi.RejectJoinRequest(player._id, clanId), hub.clanController.invitDatas, clanId);

    public async Task<bool> AcceptPlayerInvitToJoinClan(string playerId)
    {
        if (!await Change(VHApi.ValidateJoinRequest(player._id, playerId, MyClan!.id), clan => clan.RemovePlayerReceivedInvit(playerId)))
            return false;
        // AddMember gets only an id, so the newcomer's data is read first.
        await ReadPlayers(GetMissingPlayers([playerId]));
        MyClan?.AddMember(playerId);
        hub.skillsManager.InitSkillsFromTemples();
        return true;
    }

    public Task<bool> InvitePlayer(PlayerInvitData invited) =>
        Change(VHApi.AddInvitePlayerToJoinClan(player._id, invited._id, MyClan!.id), clan => clan.playerSendInvits.TryAdd(invited._id, invited));

    public Task<bool> DeclinePlayerInvitToJoinClan(string playerId) =>
        Change(VHApi.RemoveInvitePlayerToJoinClan(playerId, MyClan!.id), clan => clan.RemovePlayerReceivedInvit(playerId));

    /// <summary>
    /// The same request as in DeclineClanInvit, where the invited player sends it with his own id;
    /// here the clan sends it with his.
    /// </summary>
    public Task<bool> CancelPlayerSendedToJoinClan(string playerId) =>
        Change(VHApi.RejectJoinRequest(playerId, MyClan!.id), clan => clan.RemovePlayerSendedInvit(playerId));

    /// <summary>The clan may be lost while the answer is on its way.</summary>
    async Task<bool> Change(VHRequestInfo order, Action<ClanData> change)
    {
        if (await Orders.Give(order) == null)
            return false;
        if (MyClan is { } clan)
            change(clan);
        // Raised even if the clan was lost meanwhile, so that panels stop showing it.
        UIEventManager.TriggerEvent(Events.RefreshClanInfoPanel);
        return true;
    }

    async Task<bool> Quit(VHRequestInfo order, string refused = "VH_REFUSED")
    {
        // Refused is let through because it gets its own message below; null ends the matter here.
        if (await Orders.Give(order, Codes.Refused) is not { } answer)
            return false;
        if (!answer.Granted)
        {
            hub.popup.Tell(Utils.Text(refused), VHPopUpType.ERROR);
            RefreshMyClan();
            return false;
        }
        // With the id changed, UpdateMyClan drops a late answer about the old clan, as clan._id no
        // longer equals player.clan_id.
        player.UpdateClanInfo("", "");
        hub.clanController.OnPlayerQuitClan();
        DeleteMyLocalClan();
        return true;
    }

    static async Task<bool> Drop(VHRequestInfo order, List<ClanInvitData> list, string clanId)
    {
        if (await Orders.Give(order) == null)
            return false;
        list.RemoveAll(entry => entry.clanId == clanId);
        return true;
    }
}
