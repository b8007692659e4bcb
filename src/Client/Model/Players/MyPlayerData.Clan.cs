/*
 * Keeps the player's clan and the wait after leaving one. A clan without a leave date never counts
 * as recently left, and GetClanLeavedDate then returns the default date.
 */
namespace Vardholm.Client;

public sealed partial class MyPlayerData
{
    public void UpdateClanInfo(string clanId, string clanName) => (clan_id, this.clanName) = (clanId, clanName);

    public void AcceptJoinClan(string clanId)
    {
        // Set before the controller is told, so that it finds the new clan.
        clan_id = clanId;
        GameManager.instance?.clanController.OnPlayerJoinClan();
    }

    /// <summary>Who has left a clan must wait before coming back.</summary>
    public bool isClanLeavedRecently(string clanId) =>
        clanLeaveDates.TryGetValue(clanId, out var left) && Utils.dateNow - left < TimeSpan.FromHours(GameSettings.lockJoinClanAfterLeave);

    public DateTime GetClanLeavedDate(string clanId) => clanLeaveDates.GetValueOrDefault(clanId);
}
