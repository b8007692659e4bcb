namespace Vardholm.Client;

/// <summary>A part of the game that begins with a level in the first league. Higher up everything is open.</summary>
public sealed record LevelOpening(string Icon, string Key, Func<int> Level)
{
    static readonly LevelOpening[] all =
    [
        new("bookmark", "VH_OPENS_BOOKMARKS", () => GameSettings.bookmarkRewardLevel),
        new("scout", "VH_OPENS_MULTISCOUT", () => GameSettings.multiscoutAndRegroupRewardLevel),
        new("clan", "VH_OPENS_CLAN", () => GameSettings.clanRewardLevel),
        new("expedition", "VH_OPENS_EXPEDITION", () => GameSettings.expeditionRewardLevel),
        new("event", "VH_OPENS_EVENTS", () => GameSettings.gpeRewardLevel),
        new("shop", "VH_OPENS_BOXES", () => GameSettings.boxRewardLevel),
        new("case", "VH_OPENS_CASES", () => GameSettings.caseRewardLevel),
        new("bundle", "VH_OPENS_PACK", () => GameSettings.customBundleRewardLevel),
        new("commander", "VH_OPENS_ADVISORS", () => GameSettings.advisorsRewardLevel),
    ];

    /// <summary>What opens on the way from one level to another.</summary>
    public static LevelOpening[] Between(int from, int to) => [.. all.Where(opening => Passes(opening.Level(), from, to))];

    /// <summary>Marks them in the reward, which then tells of them too.</summary>
    public static void Mark(RewardData reward, int from, int to)
    {
        reward.regroup = false; // a matter of the city's level
        reward.multiscout = Passes(GameSettings.multiscoutAndRegroupRewardLevel, from, to);
        reward.bookmarks = Passes(GameSettings.bookmarkRewardLevel, from, to);
        reward.clan = Passes(GameSettings.clanRewardLevel, from, to);
        reward.events = Passes(GameSettings.gpeRewardLevel, from, to);
        reward.expedition = Passes(GameSettings.expeditionRewardLevel, from, to);
    }

    static bool Passes(int level, int from, int to) => from < level && level <= to;
}
