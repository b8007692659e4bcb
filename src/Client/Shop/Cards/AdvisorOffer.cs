namespace Vardholm.Client;

/// <summary>An advisor's service for some days. Each length has its own price.</summary>
public sealed record AdvisorOffer(Advisor Who, int Pack, int Price, int Days)
{
    /// <summary>The watcher and the harvester serve for one length only.</summary>
    const int Only = 1;

    /// <summary>In the first league from a certain level on. Until then nothing leads to the shop for them.</summary>
    public static bool AreSold => me.CheckNewPlayerAndLevel(GameSettings.advisorsRewardLevel);

    public static IReadOnlyList<AdvisorOffer> Of(Advisor who) =>
        who switch
        {
            Advisor.WeaponMaster =>
            [
                new(who, 0, GameSettings.weaponMaster0Price, GameSettings.weaponMaster0Length),
                new(who, 1, GameSettings.weaponMaster1Price, GameSettings.weaponMaster1Length),
                new(who, 2, GameSettings.weaponMaster2Price, GameSettings.weaponMaster2Length),
                new(who, 3, GameSettings.weaponMaster3Price, GameSettings.weaponMaster3Length),
            ],
            Advisor.Commander =>
            [
                new(who, 0, GameSettings.commander0Price, GameSettings.commander0Length),
                new(who, 1, GameSettings.commander1Price, GameSettings.commander1Length),
                new(who, 2, GameSettings.commander2Price, GameSettings.commander2Length),
                new(who, 3, GameSettings.commander3Price, GameSettings.commander3Length),
            ],
            Advisor.Watcher => [new(who, Only, GameSettings.saphirPriceForWA, GameSettings.durationWA)],
            Advisor.Harvester => [new(who, Only, GameSettings.recolterPrice, GameSettings.recolterLength)],
            _ => [],
        };
}
