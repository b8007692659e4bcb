namespace Vardholm.LocalServer;

/// <summary>The idle recruiter gathers in a pot a tenth of what the cities train, and what skill and temples add to it.</summary>
sealed class Recruiter(Game game)
{
    const float BasePercent = 10;
    const int FullAfterHours = 24;

    /// <summary>Fills the pot up to now.</summary>
    public void Settle(Player player)
    {
        double perHour = game.Purse.ArmyPerHour(player) * (BasePercent + game.Bonuses.Full(player, Skills.Recruiter)) / 100;
        double gathered = player.Stock.RecruiterPot + perHour * Math.Max(0, (game.Now - player.RecruiterDate).TotalHours);
        player.Stock.RecruiterPot = Math.Min(gathered, Math.Max(player.Stock.RecruiterPot, perHour * FullAfterHours));
        player.RecruiterDate = game.Now;
    }

    /// <summary>The soldiers of the pot, or null while the next claim is not due.</summary>
    public long? Claim(Player player)
    {
        Settle(player);
        long soldiers = (long)player.Stock.RecruiterPot;
        if (soldiers < 1 || game.Now < player.RecruiterClaimed.AddMilliseconds(game.Settings.IdleRecruiterClaimTime))
            return null;
        player.Stock.RecruiterPot = 0;
        player.RecruiterClaimed = game.Now;
        player.Deeds.Event.Recruits += soldiers;
        return soldiers;
    }
}
