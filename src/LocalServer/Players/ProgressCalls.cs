/*
 * Turns experience into levels with their gifts, and spends or gives back skill points. LevelUp
 * works through all completed levels in one request and books their gifts as one sum. Learn tries
 * the wish on a copy of the tree and touches the player only when every entry passes, so a refusal
 * leaves nothing half done. Learn and Forget settle the realm before the tree changes, because
 * hourly income depends on skills.
 */
namespace Vardholm.LocalServer;

/// <summary>Levels and the skill tree.</summary>
sealed class ProgressCalls(Game game) : ICalls
{
    const int SkillsSaved = 201;

    readonly LevelGifts gifts = DataFile.Read<LevelGifts>("LevelRewards.json");

    public void Declare(Routes routes)
    {
        routes.GetOrder("/player/applyRewards", call => Answer.Ok(LevelUp(call.Me)));
        routes.Post("/player/skillTree", Learn);
        routes.GetOrder("/player/skillTree/reset", Forget);
    }

    /// <summary>Grants every level whose experience is complete. Clients ignore a level-up whose gift has no soldiers.</summary>
    object LevelUp(Player player)
    {
        var gained = new List<RewardData>();
        while (player.Experience >= Needed(player.Level))
        {
            // The price is that of the level being left, so it is taken off before the level
            // rises. If level 3 needs 100 and level 4 needs 150, a player of level 3 with 270 ends
            // at level 5 with 20 left, and gets the gifts of levels 4 and 5.
            player.Experience -= Needed(player.Level);
            gained.AddRange(gifts.For(++player.Level));
        }
        if (gained.Count > 0)
            game.ComputerClans.Welcome(player);
        // The members are evaluated in order: the gift is booked first, so xp already includes any
        // experience inside it.
        return new
        {
            g = game.Granter.Grant(player, RewardData.Sum(gained)),
            xp = player.Experience,
            l = player.Level,
        };
    }

    double Needed(int level) => PlayerRules.ExperienceToLevelUp(game.Settings.FirstLevelXPNeeded, game.Settings.XpMultiplicator, level);

    Answer Learn(Call call)
    {
        var me = call.Me;
        var added = call.Read<TreeBody>().T.Where(entry => entry.V != 0).ToList();
        var tree = new Dictionary<int, int>(me.SkillTree);
        foreach (var (skill, levels) in added)
        {
            // A skill must already be a key of the tree, even at level 0. A skill named twice adds
            // up in the copy, and both entries count towards the sum below.
            if (levels < 0 || levels > me.SkillPoints || !tree.ContainsKey(skill))
                return new(Codes.SkillsRefused);
            tree[skill] += levels;
        }
        // Checked against the finished copy, so a skill and the one that opens it may come in one
        // request, in either order.
        if (added.Sum(entry => entry.V) > me.SkillPoints || !added.All(entry => MayReach(me, entry.K, tree)))
            return new(Codes.SkillsRefused);
        game.Realm.Settle(me);
        foreach (var (skill, levels) in added)
        {
            me.SkillTree[skill] += levels;
            me.SkillPoints -= levels;
        }
        return new(SkillsSaved);
    }

    /// <summary>The last level must still add something to a capped skill.</summary>
    bool MayReach(Player player, int skill, Dictionary<int, int> tree)
    {
        var rule = game.Bonuses.Rule(player, skill);
        // With a base of 0, a value of 20 and a maximum of 50, level 3 passes because two levels
        // give 40; level 4 fails because three give 60.
        return SkillTree.IsOpen(skill, other => tree[other])
            && (rule.Max == Skills.NoLimit || (tree[skill] - 1) * rule.Value < rule.Max - rule.BaseValue);
    }

    Answer Forget(Call call)
    {
        var me = call.Me;
        // The first reset costs 0 times the price and is free, so a stored reset is used only from
        // the second on. Stored resets do not raise the count, and so not the next price.
        if (me.SkillResets > 0 && me.Stock.SkillResets > 0)
            me.Stock.SkillResets--;
        else if (game.Purse.PaySapphires(me, game.Settings.SkillTreeResetCost * me.SkillResets))
            me.SkillResets++;
        else
            return Answer.Refused;
        game.Realm.Settle(me);
        me.SkillPoints += me.SkillTree.Values.Sum();
        foreach (int skill in me.SkillTree.Keys)
            me.SkillTree[skill] = 0;
        // The new total, not what came back.
        return Answer.Ok(new RewardData { SkillPoint = me.SkillPoints });
    }

    record TreeBody(Levels[] T);

    record Levels(int K, int V);
}
