/*
 * Turns one rule of a league into a row of icon, text and, for some rules about bands, a badge.
 * The constructor reads the league's setting, picks all three parts in a single switch and builds
 * the row from them, so a new rule needs a value in the enum and an arm in the switch.
 */
namespace Vardholm.Client;

/// <summary>One rule of a league, such as who moves up.</summary>
public sealed class LeagueRulesScript : Stack
{
    public enum LeagueRuleEnum
    {
        SKILLS,
        WOUNDEDPRICE,
        WOUNDED,
        RANKUP,
        RANKTOPSTAY,
        RANKBELOWSTAY,
        RANKDOWN,
        TEMPLE,
        TEMPLAR,
        SPAWNMAP,
        MORESKILLP,
    }

    static SeasonController Seasons => hub.seasonController;

    public LeagueRulesScript(LeagueRuleEnum type, int league)
    {
        // The league must have a setting, because its fields are read without a check.
        // LeagueRulesPrefabsScript.Setup makes sure of that before it creates a row.
        var rules = Seasons.GetLeagueSetting(league)!;
        // A band of -1 means no badge. The arms with a condition stand before the plain arm of the
        // same rule, which would otherwise catch their case. RANKBELOWSTAY quotes the share that
        // promotes, since those below it stay: if bands 0 to 3 stay and band 4 moves up at .06,
        // the text gets 6 and the badge is that of band 3. Likewise RANKDOWN quotes the share that
        // stays. MORESKILLP has no arm of its own and falls to the last one.
        var (icon, text, band) = type switch
        {
            LeagueRuleEnum.SKILLS when rules.fearlessBonus == 0 => ("skills", Utils.Text("VH_NONE_SURVIVE"), -1),
            LeagueRuleEnum.SKILLS => ("skills", Say("VH_SKILLTREE_BASESURVIVAL", LeagueSetting.Whole(rules.fearlessBonus)), -1),
            LeagueRuleEnum.WOUNDEDPRICE => ("heal", Say("VH_PRICENB", LeagueSetting.Whole(rules.woundedArmyPriceMultiplicator)), -1),
            LeagueRuleEnum.WOUNDED => ("heal", Utils.Text("VH_AVAILABLE_ALL"), -1),
            LeagueRuleEnum.RANKUP when rules.GetPercentToPromote() == 100 => ("gain", Utils.Text("VH_ALL_PROMOTED"), -1),
            LeagueRuleEnum.RANKUP => ("gain", Say("VH_TOP_PROMOTED", rules.GetPercentToPromote()), rules.GetRankToPromote()),
            LeagueRuleEnum.RANKTOPSTAY => ("shield", Say("VH_TOP_STAY", rules.GetPercentToStay()), rules.GetMinRankToStay()),
            LeagueRuleEnum.RANKBELOWSTAY => ("shield", Say("VH_BELOW_STAY", rules.GetPercentToPromote()), rules.GetMaxRankToStay()),
            LeagueRuleEnum.RANKDOWN => ("loss", Say("VH_BELOW_DEMOTED", rules.GetPercentToStay()), rules.GetMaxRankToDemote()),
            LeagueRuleEnum.TEMPLE => ("temple", Utils.Text("VH_RULE_TEMPLE"), -1),
            LeagueRuleEnum.TEMPLAR => ("templar", Utils.Text("VH_RULE_TEMPLAR"), -1),
            LeagueRuleEnum.SPAWNMAP => ("move", Utils.Text("VH_RULE_SPAWNMAP"), -1),
            _ => ("skill-point", Utils.Text("VH_RULE_MORESKILLP"), -1),
        };
        Height = 66;
        Add(
            new Row
            {
                Gap = 14,
                Children =
                [
                    new Icon(icon, 46),
                    new Label
                    {
                        Text = text,
                        Style = Theme.Body.At(26),
                        Lines = 2,
                        Grow = 1,
                    },
                    .. band < 0 ? (Widget[])[] : [Badge(Seasons.GetLeagueBadgeFromRank(league, band))],
                ],
            }
        );
    }

    static BandBadge Badge(RankBadge badge) => new(badge.Band, badge.Face, 50);

    static string Say(string key, int number) => Utils.texts.Format(key, number);
}
