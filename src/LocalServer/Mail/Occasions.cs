/*
 * Decides when a player gets a letter for a moment in the game and what gift comes with it, then
 * hands it to the Mailbox. NewDay tests the calendar and the player's progress, while the other
 * public methods are called when their event happens. Letters that may come only once pass through
 * Once, which remembers them in the player's Occasions.
 */
namespace Vardholm.LocalServer;

/// <summary>Letters for moments in a player's life. Most come only once.</summary>
sealed class Occasions(Game game)
{
    static readonly TimeSpan LongAway = TimeSpan.FromDays(7);

    /// <summary>Called at each midnight, also for those that passed while the server was off.</summary>
    public void NewDay(Player player)
    {
        // The world's day is used and not the clock, so that days caught up later are each judged
        // by their own date.
        var today = game.World.Day;
        int age = (today - player.Created.Date).Days;

        if (today is { Month: 1, Day: 1 })
            game.Mail.Send(player, Letter.System, "VH_MAIL_NEWYEAR", new() { Saphirs = 25 });
        // True on one day only: on the 10th, for a pass that ended at any time on the 9th. So each
        // pass can have its letter without Once.
        if (player.Purchases.MonthlyPass is { } end && end < today && end >= today.AddDays(-1))
            game.Mail.Send(player, Letter.System, "VH_MAIL_PASSEND");
        if (age >= 28)
            Once(player, "VH_MAIL_KITTEN", new() { Skydust = 29 });
        if (age >= 365)
            Once(player, "VH_MAIL_ANNIVERSARY", new() { Saphirs = 100 });
        if (age > 0 && player.ClanId == null && player.Opens(game.Settings.ClanRewardLevel))
            Once(player, "VH_MAIL_CLANS");
        if (player.Opens(game.Settings.ExpeditionRewardLevel))
            Once(player, "VH_MAIL_EXPEDITION");
    }

    public void Lost(Player owner) => Once(owner, "VH_MAIL_RAIDED");

    public void Risen(Player player) => game.Mail.Send(player, Letter.System, "VH_MAIL_LEAGUEUP");

    public void NewSeason(Player player) =>
        game.Mail.Send(
            player,
            Letter.System,
            "VH_MAIL_SEASONSTART",
            new()
            {
                SpeedUps = 3,
                Chest = 1,
                GoldHour = 2,
                ArmyHour = 2,
            }
        );

    public void Visit(Player player)
    {
        // LastSeen must still hold the previous visit here. If it were renewed first, the gap
        // would be gone.
        if (game.Now - player.LastSeen >= LongAway)
            game.Mail.Send(player, Letter.System, "VH_MAIL_COMEBACK", new() { Saphirs = 50, SpeedUps = 2 });
    }

    void Once(Player player, string text, RewardData? gift = null)
    {
        // Add is false for a text already in the set. The text is the key, so a renamed one would
        // be sent again.
        if (player.Occasions.Add(text))
            game.Mail.Send(player, Letter.System, text, gift);
    }
}
