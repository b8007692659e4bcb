using System.Globalization;

namespace Vardholm.Client;

/// <summary>
/// Gives a reward to the own player: the only place where one is applied. The server has granted it already; this brings the client's
/// copy up to date and lists the steps in which the reward is revealed.
/// </summary>
public sealed class RewardGrant(RewardData reward, GameManager hub)
{
    readonly GameData store = hub.gameData;
    readonly MyPlayerData player = hub.gameData.player;
    readonly List<(string Key, string Value)> steps = [];

    /// <summary>Key and text of each step, in order.</summary>
    public List<(string Key, string Value)> Apply()
    {
        AddRiches();
        AddLoot();
        AddAdvisors();
        AddSkillPoints();
        AddGemsAndItems();
        AddFreeUses();
        AddSkinsAndTemplars();
        AddUnlocks();
        return steps;
    }

    void AddRiches()
    {
        if (reward.gold > 0)
        {
            player.gold += reward.gold;
            Step("Gold", NumberFormat.Format(reward.gold));
        }
        if (reward.xp > 0)
        {
            player.xp += reward.xp;
            hub.xpController.CheckXP();
        }
        reward.saphirs = Math.Max(reward.saphir, reward.saphirs);
        if (reward.saphirs > 0)
        {
            const int Handful = 50;
            store.AddSapphir(reward.saphirs);
            Step(reward.saphirs < Handful ? "SmallSapphir" : "Sapphir", NumberFormat.Saphirs(reward.saphirs));
        }
        if (reward.supplies > 0 && hub.seasonController.maraudersActive)
        {
            player.pveSupplies += reward.supplies;
            Step("supplies", NumberFormat.Supplies(reward.supplies));
        }
        if (reward.army > 0)
        {
            store.AddCityArmy(player.mainCityLoc, reward.army);
            Step("Army", NumberFormat.Format(reward.army));
        }
    }

    void AddLoot()
    {
        Open(reward.chest, ref player.weaponChest, Badges.Chest, "Chest");
        Open(reward.bigChest, ref player.weaponBigChest, Badges.BigChest, "BigChest");
        Open(reward.box, ref player.jewelBox, Badges.Box, "Box");
        Open(reward.bigBox, ref player.jewelBigBox, Badges.BigBox, "BigBox");
        Open(reward.lootCase, ref player.lootCase, Badges.LootCase, "LootCase");
        Open(reward.bigLootCase, ref player.lootBigCase, Badges.BigLootCase, "BigLootCase");

        void Open(int count, ref int held, string badge, string key)
        {
            if (!Count(count, ref held, key))
                return;
            hub.notifUI.AddNotification(badge, count);
            hub.notifUI.AddNotification(Badges.LootBox, count);
        }
    }

    void AddAdvisors()
    {
        if (Hire(reward.wmD, ref player.dateWeaponMaster, player.IsWeaponMasterOn, "WM"))
        {
            UIEventManager.TriggerEvent(Events.UpdateInventoryBtn);
            hub.inventoryData.SetPreferedItems();
        }
        Hire(reward.coD, ref player.dateCommander, player.IsCommanderOn, "CO");
        if (Hire(reward.waD, ref player.dateWatcher, player.IsWatcherOn, "WA"))
            store.OnGetWatcher();
        Hire(reward.reD, ref player.dateRecolter, player.IsRecolterOn, "RE");
    }

    /// <summary>A date that cannot be read must not end a running hire.</summary>
    bool Hire(string until, ref DateTime end, bool active, string key)
    {
        if (!WireDate.TryRead(until, out var newEnd))
            return false;
        var days = newEnd - (active ? end : Utils.dateNow);
        end = newEnd;
        Step(key, NumberFormat.FormatLong(Math.Round(days.TotalDays)));
        return true;
    }

    void AddSkillPoints()
    {
        if (Count(reward.skillPoint, ref player.skillPoint, "Skill"))
            hub.notifUI.SetNotification(Badges.SkillPoints, player.skillPoint);
        if (reward.sd > 0)
        {
            player.skyDust += reward.sd;
            Step("Skydust", NumberFormat.Skydust(reward.sd));
        }
        foreach (var (name, amount) in reward.curr)
        {
            if (amount <= 0)
                continue;
            player.AddLiveOpsCurrency(name, amount);
            Step(name, NumberFormat.FormatLong(amount));
        }
        Count(reward.sTfr, ref player.skillTreeFreeReset, "SkillsReset");
    }

    void AddGemsAndItems()
    {
        foreach (var gem in reward.gems ?? [])
        {
            var owned = new GemData(gem.b, gem.r, gem.l);
            hub.inventoryData.AddGemInInventory(owned);
            Step("Gem", Number(owned.id));
        }
        if (reward.gems is { Length: > 0 })
            hub.notifUI.SetNotification(Badges.UnusedGem, hub.inventoryData.CountUnusedGems());
        foreach (int id in reward.items ?? [])
        {
            hub.inventoryData.AddItemInInventory(new() { id = id, experience = 1 });
            Step("Item", Number(id));
        }
    }

    void AddFreeUses()
    {
        Count(reward.fPR, ref player.playerRenameFree, "PlayerRename");
        Count(reward.fClR, ref player.clanRenameFree, "ClanRename");
        Count(reward.fCR, ref player.cityRenameFree, "CityRename");
        Count(reward.fMmC, ref player.freeMoveMainCity, "FreeMoveMainCity");
        Count(reward.fExStart, ref player.freeExpeditionStart, "FreeExpeditionStart");
        Count(reward.fExAcc, ref player.freeExpeditionAcceleration, "FreeExpeditionAcceleration");
        Count(reward.fExReroll, ref player.freeExpeditionReroll, "FreeExpeditionReroll");
        Count(reward.fExRes, ref player.freeExpeditionResurection, "FreeExpeditionResurection");
        if (reward.noAds > 0)
            Step("NoAds");
        Count(reward.pfr, ref player.freeProgReset, "FreshRestart");
        Count(reward.fAcc, ref player.freeSpeedUp, "SpeedUp");
    }

    void AddSkinsAndTemplars()
    {
        if (reward.skin is { city: { Length: > 0 } skins })
        {
            player.AddCitySkin(skins);
            foreach (int id in skins)
                Step("CitySkin", Number(id));
        }
        Templars(reward.tpRec, Skills.Recruiter, "TemplarRecruiter");
        Templars(reward.tpStr, Skills.Striker, "TemplarStriker");
        Templars(reward.tpGua, Skills.Guardian, "TemplarGuardian");
        Templars(reward.tpRus, Skills.Rusher, "TemplarRusher");
        Templars(reward.tpPro, Skills.Prosperous, "TemplarProsperous");

        void Templars(int count, int skill, string key)
        {
            int held = player.templar.GetValueOrDefault(skill);
            if (Count(count, ref held, key))
                player.templar[skill] = held;
        }
    }

    /// <summary>Nothing changes here: the server opens leagues and features by itself.</summary>
    void AddUnlocks()
    {
        if (reward.p > 0)
            Step("Prestige", NumberFormat.Prestige(reward.p));
        if (reward.leagueIndex >= 0)
            Step("TriggerLeagueReward", NumberFormat.FormatLong(reward.leagueIndex));
        Unlock(reward.regroup, "Regroup");
        Unlock(reward.multiscout, "Multiscout");
        Unlock(reward.bookmarks, "Bookmarks");
        Unlock(reward.clan, "Clan");
        Unlock(reward.events, "Event");
        Unlock(reward.expedition, "Expeditation");

        void Unlock(bool open, string key)
        {
            if (open)
                Step(key);
        }
    }

    bool Count(int count, ref int held, string key)
    {
        if (count <= 0)
            return false;
        held += count;
        Step(key, NumberFormat.FormatLong(count));
        return true;
    }

    void Step(string key, string value = "") => steps.Add((key, value));

    static string Number(int id) => id.ToString(CultureInfo.InvariantCulture);
}
