namespace Vardholm.Client;

/// <summary>Who may soon belong to the clan.</summary>
partial class ClanData
{
    /// <summary>Players who ask to join, by id.</summary>
    public Dictionary<string, PlayerInvitData> playerReceivedInvits = [];

    /// <summary>Players whom the clan invited, by id.</summary>
    public Dictionary<string, PlayerInvitData> playerSendInvits = [];

    /// <summary>Once the record is in place, since the badges ask who leads it.</summary>
    /// <param name="applicants">None when the server said nothing of them.</param>
    public void SetPendingPlayerInvit(string[]? applicants)
    {
        if (applicants != null)
            Fetch(VHApi.GetApplicantPlayers(GameManager.Data?.player.clan_id), playerReceivedInvits, found => playerReceivedInvits = found);
    }

    public void SetSendedPlayerInvit() =>
        Fetch(VHApi.GetInvitationPlayers(GameManager.Data?.player.clan_id), playerSendInvits, found => playerSendInvits = found);

    public void RemovePlayerReceivedInvit(string playerId) => playerReceivedInvits.Remove(playerId);

    public void RemovePlayerSendedInvit(string playerId) => playerSendInvits.Remove(playerId);

    /// <summary>The old list stays until the new one is there, so that open screens do not flicker.</summary>
    static async void Fetch(VHRequestInfo request, Dictionary<string, PlayerInvitData> known, Action<Dictionary<string, PlayerInvitData>> replace)
    {
        if (await hub.httpService.ISendRequest(request, VHService.Base) is not { vhCode.code: 200 } answer)
            return;
        var found = new Dictionary<string, PlayerInvitData>();
        foreach (var player in answer.Read<PlayerInvitData[]>() ?? [])
            found[player._id] = player;
        replace(found);
        UIEventManager.TriggerEvent(Events.RefreshClanInfoPanel);
        if (found.Keys.Any(id => !known.ContainsKey(id)))
            hub.clanController.AddAdminClanInvitNotif();
        else if (GameManager.Data?.MyClan is { playerReceivedInvits.Count: 0, playerSendInvits.Count: 0 })
            hub.clanController.ClearAdminClanInvitNotif();
    }
}
