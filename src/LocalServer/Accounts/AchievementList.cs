namespace Vardholm.LocalServer;

/// <summary>Achievement counters as clients read them, from the account and from the player's record alike.</summary>
static class AchievementList
{
    public static IEnumerable<object> Of(Account account) =>
        account.Achievements.Select(entry => new
        {
            k = entry.Key,
            v = entry.Value.Value,
            rW = entry.Value.Rewarded,
        });
}
