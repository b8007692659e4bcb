/*
 * Closes each day and week for all players and clans by way of the game's timeline. Resume plans
 * one NewDay for the midnight after World.Day, and NewDay plans the next when it is done. After a
 * long stop each missed midnight therefore runs by itself, in order, with game.Now at that
 * midnight. On Mondays a player's week is settled before his day.
 */
namespace Vardholm.LocalServer;

/// <summary>What begins anew each day at 00:00 UTC, and each week on Monday. Days that passed while the server was off are caught up.</summary>
sealed class Midnight(Game game)
{
    /// <summary>
    /// Adds a plan without looking for one that is already there, so a second call with the first
    /// still pending would run the same day twice.
    /// </summary>
    public void Resume() => game.Timeline.At(game.World.Day.AddDays(1), NewDay);

    void NewDay()
    {
        game.World.Day = game.Now.Date;
        bool newWeek = game.Now.DayOfWeek == DayOfWeek.Monday;
        foreach (var player in game.World.Players.Values)
        {
            if (newWeek)
                NewWeek(player);
            NewDay(player);
        }
        // Only after the loop above, because NewWeek reads the clan's progress for each member.
        if (newWeek)
            foreach (var clan in game.World.Clans.Values)
                clan.QuestProgress = 0;
        game.ComputerClans.NewDay();
        game.Newcomers.RemoveForgotten();
        Resume();
    }

    void NewDay(Player player)
    {
        foreach (var quest in QuestCalls.Daily)
            QuestCalls.PayDaily(game.Settings, player, quest); // whoever has done it was told that his reward waits for him
        player.Deeds.LevelsToday = 0;
        player.Deeds.WinsToday = 0;
        player.Deeds.ConquestsToday = 0;
        player.Deeds.LossesToday = 0;
        player.Dailies.QuestsClaimed.Clear();
        player.Dailies.Treasures = 0;
        player.Dailies.ClanGiftSent = false;
        player.Dailies.FreeSpeedUps = 0;
        player.Expedition.LaunchesToday = 0;
        player.Expedition.RerollsToday = 0;
        // Fills up but takes nothing away: with 5 a day, 3 become 5 and 8 stay 8.
        player.Stock.Supplies = Math.Max(player.Stock.Supplies, Purse.DailySupplies(player));
        player.Purchases.Renew(game.Settings.CustomPacks, PackPeriod.Day);
        if (game.Fairs.Open == null)
            player.Purchases.EventItems.Clear(); // the same stalls come back in a year
        foreach (var (item, count) in player.Purchases.EventItems)
            player.Purchases.EventItems[item] = count with { Today = 0 };
        if (player.Purchases.MonthlyPass >= game.Now)
            game.Mail.Send(player, Letter.MonthlyPass, "VH_MAIL_MONTHLYPASS", new() { Saphirs = game.Settings.MonthlyBundleReward.SapphirEachDay });
        game.Occasions.NewDay(player);
    }

    /// <summary>Steps that were reached but not taken go out by mail.</summary>
    void NewWeek(Player player)
    {
        var settings = game.Settings;
        // It is Monday 00:00 here, so a day earlier is Sunday, which still belongs to the week
        // that ended.
        var ended = settings.GamePlayEvents[Calendar.Turn(game.Now.AddDays(-1), settings.GamePlayEvents.Length)];
        SendSteps(player, Letter.System, "VH_MAIL_EVENTSTEP", ended.Steps, Math.Max(0, player.Dailies.EventStep), player.Deeds.Event.Of(ended.Field));
        player.Deeds.Event = new();
        player.Dailies.EventStep = -1;
        player.Purchases.Renew(game.Settings.CustomPacks, PackPeriod.Week);

        if (game.World.ClanOf(player) is { } clan)
            SendSteps(player, Letter.ClanQuest, "VH_MAIL_CLANQUEST", settings.WeeklyClanQuest, player.Dailies.ClanQuestSteps, clan.QuestProgress);
        player.Dailies.ClanQuestSteps = 0;
    }

    void SendSteps(Player player, int type, string text, RewardStep[] steps, int taken, long reached)
    {
        // Stops at the first goal not reached, so goals have to rise. With goals 10, 20, 30, one
        // step taken and 25 reached, only the second goes out.
        foreach (var step in steps.Skip(taken).TakeWhile(step => step.Goal <= reached))
            game.Mail.Send(player, type, text, step.Gain);
    }
}
