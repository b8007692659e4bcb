/*
 * Lists the rules of one league as a column of rows. Setup looks up the league's setting, Of
 * decides which rules apply and in which order, and each one becomes a LeagueRulesScript.
 */
using static Vardholm.Client.LeagueRulesScript;

namespace Vardholm.Client;

/// <summary>The rules of a league. Of the features, each league shows only what it adds to the one before.</summary>
public sealed class LeagueRulesPrefabsScript : Stack
{
    readonly Column rulesContent = new() { Gap = 4 };

    public LeagueRulesPrefabsScript() => Add(rulesContent);

    /// <summary>
    /// The old rows go first, so the panel can be set up again for another league. A league without
    /// a setting leaves the column empty.
    /// </summary>
    public LeagueRulesPrefabsScript Setup(int league)
    {
        rulesContent.DestroyChildren();
        if (hub.seasonController.GetLeagueSetting(league) is { } setting)
            foreach (var rule in Of(setting))
                rulesContent.Add(new LeagueRulesScript(rule, league));
        return this;
    }

    public static IEnumerable<LeagueRuleEnum> Of(LeagueSetting league)
    {
        yield return LeagueRuleEnum.SKILLS;
        if (league.WoundedAllAvailability())
            yield return LeagueRuleEnum.WOUNDED;
        if (league.woundedArmyPriceMultiplicator != 1)
            yield return LeagueRuleEnum.WOUNDEDPRICE;
        var moves = league.GetRankMove();
        bool down = moves[0] > 0,
            stay = moves[1] > 0,
            up = moves[2] > 0;
        // One line tells of the top and at most one of the rest. Moves of [0, 4, 2] give RANKUP
        // and RANKBELOWSTAY, [2, 4, 0] give RANKTOPSTAY and RANKDOWN, and [0, 0, 6] give RANKUP
        // alone.
        yield return up || !down ? LeagueRuleEnum.RANKUP : LeagueRuleEnum.RANKTOPSTAY;
        if (down)
            yield return LeagueRuleEnum.RANKDOWN;
        else if (stay)
            yield return LeagueRuleEnum.RANKBELOWSTAY;
        if (league is { temple: true, templar: false })
            yield return LeagueRuleEnum.TEMPLE;
        if (league is { templar: true, spawnMap: false })
            yield return LeagueRuleEnum.TEMPLAR;
        if (league is { spawnMap: true, skillPointRule: false })
            yield return LeagueRuleEnum.SPAWNMAP;
        if (league.skillPointRule)
            yield return LeagueRuleEnum.MORESKILLP;
    }
}
