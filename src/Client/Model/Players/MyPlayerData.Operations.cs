/*
 * Answers questions about what the own player holds and changes it in place, without asking the
 * server. Most of the state comes from MyPlayer.Fill, which also calls InitializeSkillTree and
 * ShowBadges on its way. Changes to the counts do not touch the badges: ShowBadges has to be
 * called again to show them.
 */
namespace Vardholm.Client;

public sealed partial class MyPlayerData
{
    const int Skills = 12;

    /// <summary>Unopened chests, boxes and cases; the season's chest is not one of them.</summary>
    public int lootBox => weaponChest + weaponBigChest + jewelBox + jewelBigBox + lootCase + lootBigCase;
    /// <summary>
    /// The pot grows in fractions, and only whole soldiers are available: 12.9 gives 12.
    /// </summary>
    public long IdleRecruiterAvailable => (long)idleArmyPot;

    /// <summary>What it costs to heal the wounded.</summary>
    public int sapphiresToRestore => Utils.GetSapphirePriceForWounded(woundedArmy, level);

    /// <summary>
    /// The end moment itself still counts as on; a default date lies far in the past and so means
    /// off.
    /// </summary>
    public bool IsWeaponMasterOn => Utils.dateNow <= dateWeaponMaster;
    public bool IsCommanderOn => Utils.dateNow <= dateCommander;
    public bool IsRecolterOn => Utils.dateNow <= dateRecolter;
    public bool IsSeasonBundleOn => Utils.dateNow <= dateSeasonBundle;
    public bool IsMonthlyBundleOn => Utils.dateNow <= dateMonthlyBundle;

    public void SetValorPoint(double vp)
    {
        valorPoint = vp;
        UIEventManager.TriggerEvent(Events.Power, NumberFormat.Saphirs(vp));
        UIEventManager.TriggerEvent(Events.Power3Digit, vp.ToString(System.Globalization.CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// Skill ids run from 1 to 12, both included; entries under other keys are left alone.
    /// </summary>
    public void InitializeSkillTree()
    {
        for (int skill = 1; skill <= Skills; skill++)
            skillTree[skill] = 0;
    }

    /// <summary>
    /// Makes a new array, so a reference to the old one does not see the added skins; an id already
    /// owned is added again.
    /// </summary>
    public void AddCitySkin(IEnumerable<int> ids) => citySkinsOwned = [.. citySkinsOwned, .. ids];

    public bool OwnCitySkin(int id) => citySkinsOwned.Contains(id);

    /// <summary>
    /// A currency not held yet counts as 0, so adding 5 stores 5.
    /// </summary>
    public void AddLiveOpsCurrency(string currName, int value) => liveOpsCurrency[currName] = liveOpsCurrency.GetValueOrDefault(currName) + value;

    public int GetLiveOpsCurrency(string currName) => liveOpsCurrency.GetValueOrDefault(currName);

    /// <summary>
    /// For an item never bought this returns a new counter that is not in the dictionary; changes
    /// to it are lost unless it is stored.
    /// </summary>
    public MyPlayer.LiveOpsItemCounter GetBuyCountShopItem(string rewardName) => liveOpsItemCounters.GetValueOrDefault(rewardName) ?? new();

    public void AddBuyCountShopItem(string rewardName)
    {
        // Storing the counter back keeps a newly made one; for a known item it puts the same
        // object in its place.
        var count = liveOpsItemCounters[rewardName] = GetBuyCountShopItem(rewardName);
        count.totalEvent++;
        count.daily++;
    }

    public void ResetGPEventCounter()
    {
        // Overwriting the value of an existing key does not disturb this enumeration in current
        // .NET; adding a key here would make it throw.
        foreach (var name in eventCounter.Keys)
            eventCounter[name] = 0;
    }

    /// <summary>The badges of what waits to be spent or opened.</summary>
    public void ShowBadges(VHNotifUI badges)
    {
        badges.SetNotification(Badges.SkillPoints, skillPoint);
        badges.SetNotification(Badges.Chest, weaponChest);
        badges.SetNotification(Badges.BigChest, weaponBigChest);
        badges.SetNotification(Badges.Box, jewelBox);
        badges.SetNotification(Badges.BigBox, jewelBigBox);
        badges.SetNotification(Badges.LootCase, lootCase);
        badges.SetNotification(Badges.BigLootCase, lootBigCase);
        badges.SetNotification(Badges.LootBox, lootBox);
    }
}
