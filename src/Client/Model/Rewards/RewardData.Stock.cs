namespace Vardholm.Client;

public sealed partial class RewardData
{
    /// <summary>Gives it to the own player. Call it once for each grant. The result lists the steps of the reveal.</summary>
    public List<(string Key, string Value)> ProcessRewardData() => new RewardGrant(this, GameManager.instance!).Apply();

    /// <summary>What the player holds and may use at any time, in the form of a reward so that it can be shown as cards.</summary>
    public static RewardData GetConsoReward(MyPlayerData player) =>
        new()
        {
            chest = player.weaponChest,
            bigChest = player.weaponBigChest,
            box = player.jewelBox,
            bigBox = player.jewelBigBox,
            lootCase = player.lootCase,
            bigLootCase = player.lootBigCase,
            sd = player.skyDust,
            sTfr = player.skillTreeFreeReset,
            fCR = player.cityRenameFree,
            fClR = player.clanRenameFree,
            fPR = player.playerRenameFree,
            fAcc = player.freeSpeedUp,
            pfr = player.freeProgReset,
            fMmC = player.freeMoveMainCity,
            fExStart = player.freeExpeditionStart,
            fExAcc = player.freeExpeditionAcceleration,
            fExReroll = player.freeExpeditionReroll,
            fExRes = player.freeExpeditionResurection,
            curr = player.liveOpsCurrency.Where(currency => currency.Value > 0).ToDictionary(),
        };
}
