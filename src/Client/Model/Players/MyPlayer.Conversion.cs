/*
 * Carries the server's record of the own player over into MyPlayerData, either a new one or the
 * one in use. Fill runs the base part first, then progress, purchases, clan and events, and last
 * the stock. The order counts: purchases use the creation date that progress has set, and the
 * badges use the counts that the possessions have set. Missing parts are treated in two ways: some
 * fields fall back to an empty value, others keep what the object already holds. When a game hub
 * exists, its achievements, inventory and badges are brought up to date on the way.
 */
namespace Vardholm.Client;

public sealed partial class MyPlayer
{
    /// <summary>Makes the own player, and gives the hub's inventory, achievements and badges what the record says of them.</summary>
    public MyPlayerData ToMyPlayerData()
    {
        var data = new MyPlayerData();
        Fill(data);
        return data;
    }

    /// <summary>The object may be the one that the game plays with.</summary>
    public void Fill(MyPlayerData data)
    {
        base.Fill(data);
        data.goldTold = data.xpTold = Utils.dateNow;
        FillProgress(data);
        FillPurchases(data);
        FillClanAndEvents(data);
        if (aT != null)
            GameManager.instance?.achievementManager.UpdateAchievements(aT, isNews: true);
        TakeStock(data);
        // FillProgress has set this date above; a default date raises no event.
        if (data.dateWeaponMaster != default)
            UIEventManager.TriggerEvent(Events.UpdateInventoryBtn);
    }

    /// <summary>Gives the player and the hub what the record says that he owns.</summary>
    void TakeStock(MyPlayerData data)
    {
        // Without an inventory in the record the earlier possessions stay as they are.
        if (iv != null)
            FillPossessions(data, iv);
        // Without a hub the method ends here, so the weapon master's preferred items, which
        // MakeInventory fills, stay unchanged too.
        if (GameManager.instance is not { } hub)
            return;
        // The hub must take the new inventory before the unused gems are counted, since the count
        // is read from the hub's own.
        hub.inventoryData.Take(MakeInventory(data));
        data.ShowBadges(hub.notifUI);
        hub.notifUI.SetNotification(Badges.UnusedGem, hub.inventoryData.CountUnusedGems());
    }

    void FillProgress(MyPlayerData data)
    {
        data.mainCity_id = m ?? "";
        data.email = e ?? "";
        data.plateform = p ?? "";
        data.createDate = WireDate.Read(cD);
        data.xp = x;
        data.skillPoint = s;
        data.skillTreeReset = sTr;
        data.moveMainCity = mMc;
        data.treasureIndex = tI;
        data.conquestCounter = cC;
        data.pex = piv?.eX;
        data.rating = rating;
        data.dateWeaponMaster = WireDate.Read(adv.wmD);
        data.dateCommander = WireDate.Read(adv.coD);
        data.dateRecolter = WireDate.Read(adv.reD);
        // Sets the known skills to 0 first, so that a skill which the record no longer lists, as
        // after a reset, does not keep its old level.
        data.InitializeSkillTree();
        foreach (var skill in sT ?? [])
            data.skillTree[skill.k] = skill.v;
    }

    void FillPurchases(MyPlayerData data)
    {
        data.iap = iap;
        data.iapSa = iapSa;
        data.promoBundleBought = pB;
        data.bundlesAlreadyBought = bundles;
        data.progressiveBundleIndex = pBI;
        // With no date in the record the time runs from the account's creation, so FillProgress
        // must have set createDate before. With a timer of 48 the date falls two days after it.
        data.progressiveBundleDate = pBD.Length > 0 ? WireDate.Read(pBD) : data.createDate.AddHours(GameSettings.oneTimeBundleTimer);
        data.IsSeasonBundleAlreadyBought = sB;
        data.IsMonthlyBundleAlreadyBought = mB;
        data.dateSeasonBundle = WireDate.Read(sbD);
        data.dateMonthlyBundle = WireDate.Read(mbD);
        data.nextClickedDateAds = WireDate.Read(adD);
        data.lastSuppliesRefill = WireDate.Read(adSD);
        data.advertSpeedUps = adAcc;
        data.liveOpsItemCounters = loiC;
    }

    static void FillPossessions(MyPlayerData data, PlayerInventory iv)
    {
        // Only whole gold is kept: 99.9 becomes 99.
        data.gold = Math.Floor(iv.g);
        data.sapphire = iv.sa;
        data.skyDust = iv.sd;
        data.pveSupplies = iv.supplies;
        data.woundedArmy = iv.wA;
        data.idleArmyPot = iv.iA;
        data.skillTreeFreeReset = iv.sTfr;
        data.freeMoveMainCity = iv.fMmC;
        data.freeSpeedUp = iv.fAcc;
        data.freeProgReset = iv.pfr;
        data.clanRenameFree = iv.fClR;
        data.cityRenameFree = iv.fCR;
        data.playerRenameFree = iv.fPR;
        data.freeExpeditionStart = iv.fExStart;
        data.freeExpeditionAcceleration = iv.fExAcc;
        data.freeExpeditionReroll = iv.fExReroll;
        data.freeExpeditionResurection = iv.fExRes;
        data.liveOpsCurrency = iv.curr;
        data.citySkinsOwned = iv.skin.c;
        data.weaponChest = iv.nP.c;
        data.weaponBigChest = iv.nP.bC;
        data.jewelBox = iv.nP.b;
        data.jewelBigBox = iv.nP.bB;
        data.lootCase = iv.nP.lc;
        data.lootBigCase = iv.nP.bLc;
        data.seasonChest = iv.nP.s;
        // Follows the count of season chests, so it turns false again once a record tells of none.
        data.newSeason = iv.nP.s > 0;
    }

    void FillClanAndEvents(MyPlayerData data)
    {
        // The record's list replaces the old one; without clearing, a clan that is no longer
        // listed would keep its date. If a clan is listed twice, the later entry wins.
        data.clanLeaveDates.Clear();
        foreach (var left in cLl ?? [])
            data.clanLeaveDates[left.c] = WireDate.Read(left.d);
        // The record's flag has the opposite sense: true there means that no donation can be made.
        data.donationsClan = !cLg;
        // A record without daily quests leaves the present ones in place.
        data.dQ = dQ ?? data.dQ;
        data.wQ = wQ;
        data.eventCounter = new()
        {
            ["cqst"] = gpec.cqst,
            ["rstc"] = gpec.rstc,
            ["rctr"] = gpec.rctr,
            ["arch"] = gpec.arch,
        };
        data.eventLastIndex = gpeli;
        data.dailyRewardIndex = dR.i;
        data.calendarRewardIndex = dR.c;
        data.lastDailyRewardDate = WireDate.Read(dR.d);
        data.IdleLastPotValueChange = aD ?? "";
        // This setter raises an event at once, even for an empty text; the pot's date is already
        // in place by then.
        data.IdleLastClaim = aCD ?? "";
    }

    /// <summary>
    /// Builds a fresh inventory from the record, and also rewrites the player's lists of preferred
    /// items, so it does more than return a result.
    /// </summary>
    InventoryData MakeInventory(MyPlayerData data)
    {
        var inventory = new InventoryData();
        // The lists are emptied in place, because their number is the range that the category
        // check below relies on.
        foreach (var preferred in data.preferedItemWeaponMaster)
            preferred.Clear();
        foreach (var gem in iv?.ge ?? [])
            inventory.AddGemInInventory(new(gem.b, gem.r, gem.l));
        foreach (var item in iT ?? [])
        {
            // An item that the local database lacks is dropped together with its gems, its
            // equipped state and its preferences; the rest still load.
            if (!Items.Exists(item.k))
            {
                Log.Info("Item not found in local Database");
                continue;
            }
            var owned = new InventoryItemData
            {
                id = item.k,
                level = item.l,
                experience = item.x,
            };
            inventory.inventory.Add(owned);
            if (item.e)
                inventory.equippedItems.Add(owned);
            // Categories outside the lists are passed over: with four lists, -1 and 4 are ignored
            // and 3 is the last one taken.
            foreach (int category in item.c)
                if (category >= 0 && category < data.preferedItemWeaponMaster.Count)
                    data.preferedItemWeaponMaster[category].Add(item.k);
            // Gems set in an item join the same inventory as the loose ones above, but carry the
            // item's id.
            foreach (var gem in item.g)
                inventory.AddGemInInventory(new(gem.b, gem.r, gem.l) { item = item.k });
        }
        return inventory;
    }
}
