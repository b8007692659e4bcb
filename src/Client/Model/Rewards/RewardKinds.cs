/*
 * Describes in one table how each kind of reward is shown, summed, claimed and given. Cards, sums
 * and the count of held supplies walk All, while RewardGrant.Apply walks ByTurn, which keeps the
 * rows that have a Give and sorts them by Turn. Rows are built by the makers in RewardKind or by
 * the private ones below, then adjusted using "with". Slots return references, so a row writes
 * straight into the reward or the player. Static fields are set from top to bottom, so ByTurn must
 * stay below All.
 */
using static Vardholm.Client.RewardKind;

namespace Vardholm.Client;

/// <summary>Whatever a reward can hold: a row for each kind, in the order in which cards show them.</summary>
public static class RewardKinds
{
    /// <summary>Fewer sapphires are a handful, and revealed as such.</summary>
    const int Heap = 50;

    /// <summary>
    /// Must stand above All: a row built before this field is set would get null for Claims.
    /// </summary>
    static readonly Func<RewardData, bool> never = _ => false;

    /// <summary>
    /// A row's place orders the cards and its Turn orders the giving: cards show chest, box,
    /// lootCase, bigChest, but bigChest (7) is given before box (8). Given shows the step that was
    /// passed to it, not the Step property. Sapphires and supplies therefore pass "" and set Step
    /// afterwards: their give methods do the showing, while the property still names the row. Both
    /// saphir and saphirs are summed, because Apply later takes the larger of the two; the saphir
    /// row has no Give, so nothing is paid twice.
    /// </summary>
    public static readonly RewardKind[] All =
    [
        Given("prestige", "prestige", 39, "Prestige", r => ref r.p, Booked, NumberFormat.Prestige) with
        {
            Add = null,
            Claims = never,
        },
        Given("gold", "gold-pile", 1, "Gold", r => ref r.gold, (g, n) => g.Player.gold += n, NumberFormat.Format),
        Amount("goldHour", "gold-pile", r => ref r.goldHour) with
        {
            UnitKey = "VH_HOURS",
        },
        Given("saphir", "sapphire", 3, "", r => ref r.saphirs, AddSapphires) with
        {
            Step = "Sapphir",
        },
        Amount("", "", r => ref r.saphir) with
        {
            Claims = never,
        },
        Amount("sapphirEachDay", "sapphire", r => ref r.sapphirEachDay) with
        {
            Claims = never,
        },
        Given("supplies", "supplies", 4, "", r => ref r.supplies, AddSupplies) with
        {
            Step = "supplies",
        },
        Given("army", "soldier", 5, "Army", r => ref r.army, (g, n) => g.Store.AddCityArmy(g.Player.mainCityLoc, n), NumberFormat.Format),
        Amount("armyHour", "soldier", r => ref r.armyHour) with
        {
            UnitKey = "VH_HOURS",
        },
        Box("chest", "chest", 6, "Chest", r => ref r.chest, me => ref me.weaponChest, Badges.Chest),
        Box("box", "box", 8, "Box", r => ref r.box, me => ref me.jewelBox, Badges.Box),
        Box("lootCase", "case", 10, "LootCase", r => ref r.lootCase, me => ref me.lootCase, Badges.LootCase),
        Box("bigChest", "chest-big", 7, "BigChest", r => ref r.bigChest, me => ref me.weaponBigChest, Badges.BigChest),
        Box("bigBox", "box-big", 9, "BigBox", r => ref r.bigBox, me => ref me.jewelBigBox, Badges.BigBox),
        Box("bigLootCase", "case-big", 11, "BigLootCase", r => ref r.bigLootCase, me => ref me.lootBigCase, Badges.BigLootCase),
        Advisor(
            "wmDay",
            "weapon-master",
            12,
            "WM",
            r => ref r.wmDay,
            r => ref r.wmD,
            me => ref me.dateWeaponMaster,
            me => me.IsWeaponMasterOn,
            MasterHired
        ),
        Advisor("coDay", "commander", 13, "CO", r => ref r.coDay, r => ref r.coD, me => ref me.dateCommander, me => me.IsCommanderOn),
        Advisor(
            "waDay",
            "watcher",
            14,
            "WA",
            r => ref r.waDay,
            r => ref r.waD,
            me => ref me.dateWatcher,
            me => me.IsWatcherOn,
            g => g.Store.OnGetWatcher()
        ),
        Advisor("reDay", "harvester", 15, "RE", r => ref r.reDay, r => ref r.reD, me => ref me.dateRecolter, me => me.IsRecolterOn),
        Given("skillPoint", "skill-point", 16, "Skill", r => ref r.skillPoint, AddSkillPoints),
        Held("sTfr", "refresh", 19, "SkillsReset", r => ref r.sTfr, me => ref me.skillTreeFreeReset),
        new("", "event-token")
        {
            Turn = 18,
            Cards = r => r.curr.Where(held => held.Value > 0).Select(held => (held.Key, (double)held.Value)),
            Claims = r => r.curr.Values.Any(amount => amount != 0),
            Add = AddCurrencies,
            Give = g => g.AddCurrencies(),
            Count = (r, player) => r.curr = player.liveOpsCurrency.Where(held => held.Value > 0).ToDictionary(),
        },
        Held("fClR", "quill", 23, "ClanRename", r => ref r.fClR, me => ref me.clanRenameFree),
        Held("fCR", "quill", 24, "CityRename", r => ref r.fCR, me => ref me.cityRenameFree),
        Held("fPR", "quill", 22, "PlayerRename", r => ref r.fPR, me => ref me.playerRenameFree),
        Held("skydust", "skydust", 17, "Skydust", r => ref r.sd, me => ref me.skyDust, NumberFormat.Skydust),
        Amount("freeRegroup", "regroup", r => ref r.fRG),
        Amount("freeMultiScout", "scout", r => ref r.fMS),
        Held("freshStart", "season", 31, "FreshRestart", r => ref r.pfr, me => ref me.freeProgReset),
        Held("speedUp", "speed-up", 32, "SpeedUp", r => ref r.fAcc, me => ref me.freeSpeedUp),
        Templar("templierRecruiter", 34, "TemplarRecruiter", r => ref r.tpRec, Skills.Recruiter),
        Templar("templierStriker", 35, "TemplarStriker", r => ref r.tpStr, Skills.Striker),
        Templar("templierGuardian", 36, "TemplarGuardian", r => ref r.tpGua, Skills.Guardian),
        Templar("templierRusher", 37, "TemplarRusher", r => ref r.tpRus, Skills.Rusher),
        Templar("templierProsperous", 38, "TemplarProsperous", r => ref r.tpPro, Skills.Prosperous),
        Held("freeMoveMainCity", "main-city", 25, "FreeMoveMainCity", r => ref r.fMmC, me => ref me.freeMoveMainCity),
        Held("freeExpeditionAccelerate", "speed-up", 27, "FreeExpeditionAcceleration", r => ref r.fExAcc, me => ref me.freeExpeditionAcceleration),
        Held("freeExpeditionReroll", "refresh", 28, "FreeExpeditionReroll", r => ref r.fExReroll, me => ref me.freeExpeditionReroll),
        Held("freeExpeditionStart", "expedition", 26, "FreeExpeditionStart", r => ref r.fExStart, me => ref me.freeExpeditionStart),
        Held("freeExpeditionResurection", "heal", 29, "FreeExpeditionResurection", r => ref r.fExRes, me => ref me.freeExpeditionResurection),
        Given("noAds", "watch-ad", 30, "NoAds", r => ref r.noAds, Booked, _ => "") with
        {
            Add = null,
            Claims = never,
        },
        new("cityskin", "city")
        {
            Turn = 33,
            Step = "CitySkin",
            Cards = r => (r.skin?.city ?? []).Select(id => ("cityskin", (double)id)),
            Claims = r => r.skin != null,
            Add = AddLooks,
            Give = g => g.AddSkins(),
        },
        new("", "")
        {
            Turn = 21,
            Step = "Item",
            Cards = r => r.ItemCards(),
            Claims = r => r.items is not [],
            Add = (sum, r) => sum.items = [.. sum.items ?? [], .. r.items ?? []],
            Give = g => g.AddItems(),
        },
        new("", "gem")
        {
            Turn = 20,
            Step = "Gem",
            Cards = r => r.GemCards(),
            Claims = r => r.gems is not [],
            Add = (sum, r) => (sum.gem, sum.gems) = (sum.gem + r.gem, [.. sum.gems ?? [], .. r.gems ?? []]),
            Give = g => g.AddGems(),
        },
        new("", "gift")
        {
            Cards = r => r.DrawCards(),
            Claims = r => r.DrawCards().Any(),
            Add = (sum, r) => sum.itemRand = [.. sum.itemRand ?? [], .. r.itemRand ?? []],
        },
        Given("", "", 2, "", r => ref r.xp, AddExperience),
        Amount("", "", r => ref r.nbLootBox) with
        {
            Claims = never,
        },
        Amount("", "", r => ref r.level) with
        {
            Claims = never,
        },
        new("", "leaderboard")
        {
            Turn = 40,
            Step = "TriggerLeagueReward",
            Give = g => g.ShowLeague(),
        },
        Unlock("regroup", 41, "Regroup", r => r.regroup),
        Unlock("scout", 42, "Multiscout", r => r.multiscout),
        Unlock("bookmark", 43, "Bookmarks", r => r.bookmarks),
        Unlock("clan", 44, "Clan", r => r.clan),
        Unlock("event", 45, "Event", r => r.events),
        Unlock("expedition", 46, "Expeditation", r => r.expedition),
    ];

    /// <summary>In the order in which they reach the player.</summary>
    public static readonly RewardKind[] ByTurn = [.. All.Where(kind => kind.Give != null).OrderBy(kind => kind.Turn)];

    /// <summary>
    /// A held supply whose arrival also raises the counters for unopened boxes.
    /// </summary>
    static RewardKind Box(string card, string icon, int turn, string step, Slot<RewardData, int> of, Slot<MyPlayerData, int> held, string badge)
    {
        // Kept in a variable because the new Give below calls the old one. "with" makes a copy, so
        // this record keeps its own Give and the call does not run in a circle.
        var box = Held(card, icon, turn, step, of, held);
        return box with
        {
            Badge = badge,
            Give = grant =>
            {
                // The stock grows and the step is shown first, then the badge is raised. For an
                // amount of 0 or less both calls do nothing.
                box.Give!(grant);
                grant.Announce(badge, of(grant.Reward));
            },
        };
    }

    /// <summary>The days are for show, the date ends the hire.</summary>
    static RewardKind Advisor(
        string card,
        string icon,
        int turn,
        string step,
        Slot<RewardData, int> days,
        Slot<RewardData, string> until,
        Slot<MyPlayerData, DateTime> end,
        Func<MyPlayerData, bool> hired,
        Action<RewardGrant>? then = null
    )
    {
        // Supplies the cards and claims by days, and its Add is used again below. It has no Give,
        // so the days alone never lengthen a hire.
        var shown = Amount(card, icon, days);
        return shown with
        {
            Turn = turn,
            Step = step,
            UnitKey = "VH_DAY",
            Add = (sum, reward) =>
            {
                // Days add up, but of the end dates the later one is kept: two rewards of 30 days
                // each show 60 days, and the hire still ends at the later of their dates.
                shown.Add!(sum, reward);
                if (WireDate.Read(until(reward)) > WireDate.Read(until(sum)))
                    until(sum) = until(reward);
            },
            Give = grant =>
            {
                // Whether he is hired is worked out before Hire overwrites the end date, so the
                // reveal counts from the right moment. With 3 days left and a new end 33 days from
                // now it shows 30 days; without a running hire it shows 33. A date that cannot be
                // read also skips the follow-up.
                if (grant.Hire(step, until(grant.Reward), ref end(grant.Player), hired(grant.Player)))
                    then?.Invoke(grant);
            },
        };
    }

    /// <summary>He sees to the items from now on.</summary>
    static void MasterHired(RewardGrant grant)
    {
        // Hire has stored the new end date by now, so whoever handles the event finds it in the
        // player's record.
        UIEventManager.TriggerEvent(Events.UpdateInventoryBtn);
        grant.Hub.inventoryData.SetPreferedItems();
    }

    /// <summary>
    /// Templars are kept in a dictionary by skill, where a skill without an entry counts as 0: 2
    /// held and 3 given make 5, none held makes 3. They are shown and summed like other amounts,
    /// but on their own do not make a mail offer a claim.
    /// </summary>
    static RewardKind Templar(string card, int turn, string step, Slot<RewardData, int> of, int skill) =>
        Given(card, "templar", turn, step, of, (g, n) => g.Player.templar[skill] = g.Player.templar.GetValueOrDefault(skill) + n) with
        {
            Claims = never,
        };

    /// <summary>The server opens features by itself: the client only tells of it.</summary>
    static RewardKind Unlock(string icon, int turn, string step, Func<RewardData, bool> opens) =>
        new("", icon)
        {
            Turn = turn,
            Step = step,
            Give = grant =>
            {
                // Apply calls the Give of every row in ByTurn for any reward, so the flag has to
                // be tested here. Cards, Claims and Add keep their defaults: an unlock appears in
                // the reveal alone, and sums leave it out.
                if (opens(grant.Reward))
                    grant.Show(step);
            },
        };

    /// <summary>
    /// Stands in the rows of prestige and noAds where a give method is required: Given still shows
    /// their step, but the player's record is not changed here.
    /// </summary>
    static void Booked<T>(RewardGrant grant, T amount) { }

    static void AddExperience(RewardGrant grant, double amount)
    {
        // Added before the check below, which has to see the new total.
        grant.Player.xp += amount;
        grant.Hub.xpController.CheckXP();
    }

    static void AddSapphires(RewardGrant grant, int amount)
    {
        // The amount is already the larger of saphir and saphirs, as Apply settles that before any
        // row is given.
        grant.Store.AddSapphir(amount);
        // The step depends on the amount, which is why the row passes none to Given: 49 sapphires
        // show "SmallSapphir", 50 show "Sapphir".
        grant.Show(amount < Heap ? "SmallSapphir" : "Sapphir", NumberFormat.Saphirs(amount));
    }

    /// <summary>Only for leagues with camps to raid.</summary>
    static void AddSupplies(RewardGrant grant, int amount)
    {
        // Leaves before both the stock and the reveal. The step is shown here and not by Given,
        // since Given would announce the supplies even after this early return.
        if (!grant.Hub.seasonController.maraudersActive)
            return;
        grant.Player.pveSupplies += amount;
        grant.Show("supplies", NumberFormat.Supplies(amount));
    }

    static void AddSkillPoints(RewardGrant grant, int amount)
    {
        grant.Player.skillPoint += amount;
        // The badge is set to all unspent points, not raised by the grant: 3 points and 2 new ones
        // make it 5.
        grant.Hub.notifUI.SetNotification(Badges.SkillPoints, grant.Player.skillPoint);
    }

    static void AddLooks(RewardData sum, RewardData reward)
    {
        // A reward without city skins leaves the sum's skin as it is. Were an empty one created,
        // the row's Claims, which asks only whether skin is null, would hold for a sum with no
        // skins. The new list is built from the old one, so neither reward's own array is changed.
        if (reward.skin is { city: { Length: > 0 } looks })
            sum.skin = new() { city = [.. sum.skin?.city ?? [], .. looks] };
    }

    static void AddCurrencies(RewardData sum, RewardData reward)
    {
        // A currency new to the sum starts from 0. Amounts of 0 or less are summed as well; cards
        // and RewardGrant.AddCurrencies pass over totals that are not above 0.
        foreach (var (name, amount) in reward.curr)
            sum.curr[name] = sum.curr.GetValueOrDefault(name) + amount;
    }
}
