namespace Vardholm.Client;

public sealed partial class MyPlayerData
{
    public void UpdateClanInfo(string clanId, string clanName) => (clan_id, this.clanName) = (clanId, clanName);

    public void AcceptJoinClan(string clanId)
    {
        clan_id = clanId;
        if (GameManager.instance?.clanController is { } clans)
            (clans.invitDatas, clans.requestDatas) = ([], []);
    }

    /// <summary>Who has left a clan must wait before coming back.</summary>
    public bool isClanLeavedRecently(string clanId) =>
        clanLeaveDates.TryGetValue(clanId, out var left) && Utils.dateNow - left < TimeSpan.FromHours(GameSettings.lockJoinClanAfterLeave);

    public DateTime GetClanLeavedDate(string clanId) => clanLeaveDates.GetValueOrDefault(clanId);

    /// <summary>Asks a clan that chooses its members.</summary>
    public void SendJoinRequest(SimpleClanData clan, Action? callback = null) => Join(clan, () => callback?.Invoke());

    /// <summary>Joins a clan that is open to all.</summary>
    public void SendJoinClan(SimpleClanData clan, Action? callback = null) =>
        Join(
            clan,
            () =>
            {
                AcceptJoinClan(clan.id);
                GameManager.Data?.RefreshMyClan(callback);
            }
        );

    void Join(SimpleClanData clan, Action joined)
    {
        GameManager.instance!.httpService.SendRequest(VHApi.JoinClan(_id, clan.id), Answer, VHService.Base);

        void Answer(VHResponseInfo answer)
        {
            if (answer.vhCode.code == 200)
                joined();
        }
    }
}
