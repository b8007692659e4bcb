/*
 * Turns players into anonymous objects whose property names are the keys clients read. Own is the
 * full record, Refresh the short one for regular polling, Public the view for others, and Sheet a
 * profile with rankings and city counts. Own and Refresh first settle what has built up over time,
 * then read the player's fields; Public and Sheet make no such call themselves. The small helpers
 * below are shared, so that clan names, advisors, quests and dates read alike wherever they
 * appear. Renaming a property here changes the protocol.
 */
namespace Vardholm.LocalServer;

/// <summary>Players as clients read them. The names of the members are those of the wire.</summary>
sealed class PlayerRecords(Game game)
{
    /// <summary>What anybody may know of a player.</summary>
    public object Public(Player player) =>
        new
        {
            _id = player.Id,
            a = player.Look,
            u = player.Name,
            pD = LastSeen(player),
            l = player.Level,
            cL = player.ClanId ?? "",
            cLn = ClanName(player),
            lB = game.Realm.Power(player),
            tP = player.Templars,
            iv = new { pr = player.Stock.Prestige },
            skin = new { c = player.CitySkin },
            adv = new { waD = Hired(player, Advisor.Watcher) },
            wA = Watcher(player),
            loc = game.World.HomeOf(player).Loc,
        };

    /// <summary>
    /// Places come from two separate rankings, by power and by prestige. Without a clan cL is null
    /// here, where the other records send an empty string.
    /// </summary>
    public object Sheet(Player player)
    {
        // Temples are counted apart: of five cities with two temples, c is 3 and tL is 2.
        var cities = game.World.CitiesOf(player.Id).ToLookup(city => TileTypes.IsTemple(city.Type));
        return new
        {
            _id = player.Id,
            u = player.Name,
            a = player.Look,
            l = player.Level,
            lB = game.Realm.Power(player),
            r = Ranking.Place(player, game.Ranking.ByPower()),
            pr = player.Stock.Prestige,
            rPr = Ranking.Place(player, game.Ranking.ByPrestige()),
            c = cities[false].Count(),
            tL = cities[true].Count(),
            loc = game.World.HomeOf(player).Loc,
            cL = game.World.ClanOf(player) is { } clan ? ClanOnSheet(clan) : null,
        };
    }

    object ClanOnSheet(Clan clan)
    {
        // Power and place come from one call, so both belong to the same ranking.
        var (power, place) = game.Ranking.Of(clan);
        return new
        {
            _id = clan.Id,
            u = clan.Name,
            lB = power,
            r = place,
            e = clan.Banner,
        };
    }

    /// <summary>
    /// Also works for a player without an account: LastSeen then gives the present moment and
    /// Achievements gives null.
    /// </summary>
    public object Own(Player player)
    {
        // Must come before the object is built, because stock, level and experience are read
        // straight from the player.
        game.Realm.Settle(player);
        var purchases = player.Purchases;
        var dailies = player.Dailies;
        // A pass appears twice, as a flag and as its date, which is null without a pass. The
        // bundle date goes through Text instead and reads "" when missing. Here iv is the whole
        // stock, while Refresh sends only the recruiter's pot under the same key.
        return new
        {
            _id = player.Id,
            u = player.Name,
            l = player.Level,
            x = player.Experience,
            lB = game.Realm.Power(player),
            a = player.Look,
            pD = LastSeen(player),
            cD = player.Created,
            loc = game.World.HomeOf(player).Loc,
            m = player.MainCity,
            cL = player.ClanId ?? "",
            cLn = ClanName(player),
            tP = player.Templars,
            iv = player.Stock,
            skin = new { c = player.CitySkin },
            adv = Advisors(player),
            wA = Watcher(player),
            s = player.SkillPoints,
            sT = player.SkillTree.Select(skill => new { k = skill.Key, v = skill.Value }),
            sTr = player.SkillResets,
            mMc = player.MainCityMoves,
            iT = player.Items,
            piv = new { eX = ExpeditionCalls.Record(player.Expedition) },
            cLl = LeftClans(player),
            dQ = DailyQuests(player),
            wQ = dailies.ClanQuestSteps,
            cC = player.Deeds.ConquestsToday,
            dR = new
            {
                i = dailies.CalendarDay,
                c = dailies.Calendar,
                d = dailies.CalendarDate,
            },
            gpec = player.Deeds.Event,
            gpeli = dailies.EventStep,
            tI = dailies.Treasures,
            adD = dailies.AdDate,
            adSD = dailies.SuppliesDate,
            adAcc = dailies.FreeSpeedUps,
            cLg = dailies.ClanGiftSent,
            aD = player.RecruiterDate,
            aCD = player.RecruiterClaimed,
            rating = player.Rating,
            aT = Achievements(player),
            iap = purchases.Any,
            iapSa = purchases.Sapphires,
            sB = purchases.SeasonPass != null,
            sbD = purchases.SeasonPass,
            mB = purchases.MonthlyPass != null,
            mbD = purchases.MonthlyPass,
            pBI = purchases.BundleIndex,
            pBD = Text(purchases.BundleDate),
            pB = PromoOffers.Bought(player, game.Now),
            bundles = purchases.Packs,
            loiC = purchases.EventItems,
        };
    }

    /// <summary>
    /// The short record of the regular refresh, always complete: a missing clan reads as "left the clan", a missing claim date
    /// as "claimed just now".
    /// </summary>
    public object Refresh(Player player)
    {
        // The pot and the recruiter's dates are read below, so they have to be brought up to date
        // first.
        game.Recruiter.Settle(player);
        game.FeatBook.Look(player);
        return new
        {
            dQ = DailyQuests(player),
            sTr = player.SkillResets,
            cL = player.ClanId ?? "",
            cLn = ClanName(player),
            cC = player.Deeds.ConquestsToday,
            aD = player.RecruiterDate,
            aCD = player.RecruiterClaimed,
            iv = new { iA = player.Stock.RecruiterPot },
        };
    }

    /// <summary>
    /// Static and public because the sync in PlayerCalls sends the same block. It holds end dates,
    /// not flags: one that has passed is still sent for as long as the player's Advisors keep it.
    /// </summary>
    public static object Advisors(Player player) =>
        new
        {
            wmD = Hired(player, Advisor.WeaponMaster),
            coD = Hired(player, Advisor.Commander),
            waD = Hired(player, Advisor.Watcher),
            reD = Hired(player, Advisor.Harvester),
        };

    /// <summary>
    /// Gives "" both for a player without a clan and when no clan is found.
    /// </summary>
    string ClanName(Player player) => game.World.ClanOf(player)?.Name ?? "";

    /// <summary>Cities of a player who stays away show as abandoned, so the computer's players were always here just now.</summary>
    DateTime LastSeen(Player player) => player.AccountId == null ? game.Now : player.LastSeen;

    /// <summary>
    /// The explicit null matters: a plain lookup would yield the default date of year 1 for an
    /// advisor never hired, and Text would write that out instead of "".
    /// </summary>
    static string Hired(Player player, Advisor advisor) => Text(player.Advisors.TryGetValue(advisor, out var end) ? end : null);

    static string Text(DateTime? date) => date is { } value ? Json.Date(value) : "";

    /// <summary>
    /// A negative hour stands for no watch, as AdvisorCalls.StopWatch reads it.
    /// </summary>
    static object Watcher(Player player) => new { hour = player.Watcher.Hour, cooldown = player.Watcher.OffUntil };

    /// <summary>
    /// Each quest has today's count in v and, in rW, whether its reward was already claimed. The
    /// keys q1 and q2 must match the strings kept in QuestsClaimed.
    /// </summary>
    static object DailyQuests(Player player) =>
        new
        {
            q1 = new { v = player.Deeds.LevelsToday, rW = player.Dailies.QuestsClaimed.Contains("q1") },
            q2 = new { v = player.Deeds.WinsToday, rW = player.Dailies.QuestsClaimed.Contains("q2") },
        };

    /// <summary>Clients take the date from the second entry of a clan only.</summary>
    IEnumerable<ClanLeft> LeftClans(Player player) =>
        player.ClansLeft.Where(left => left.Date.AddHours(game.Settings.LockJoinClanAfterLeave) > game.Now).SelectMany(left => new[] { left, left });

    /// <summary>
    /// Achievements are read from the account, not the player, so a player without one has no list.
    /// </summary>
    object? Achievements(Player player)
    {
        if (player.AccountId is not { } account)
            return null;
        // Runs before the list is made, so that the list shows the corrected state.
        game.FeatBook.Correct(player);
        return AchievementList.Of(game.World.Accounts[account]);
    }
}
