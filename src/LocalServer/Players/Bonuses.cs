namespace Vardholm.LocalServer;

/// <summary>What a player's skills are worth, in percent points.</summary>
sealed class Bonuses(Game game)
{
    /// <summary>How many of the fallen return without any skill is a rule of the league.</summary>
    public SkillSetting Rule(Player player, int skill)
    {
        var (rule, league) = (game.Settings.Skills[skill], game.Settings.ServersParameters[player.League]);
        return skill switch
        {
            Skills.Fearless => rule with { BaseValue = Percent(league.FearlessBonus) },
            Skills.Brave => rule with { BaseValue = Percent(league.BraveBonus) },
            _ => rule,
        };

        static int Percent(float share) => (int)MathF.Round(100 * share);
    }

    /// <summary>From skill tree and items alone.</summary>
    public float Own(Player player, int skill)
    {
        var rule = Rule(player, skill);
        return Skills.OwnPart(rule.Value, player.SkillTree.GetValueOrDefault(skill), FromItems(player, skill), rule.Max, rule.BaseValue);
    }

    /// <summary>With temples, templars and the base that everybody has.</summary>
    public float Full(Player player, int skill)
    {
        var rule = Rule(player, skill);
        return Math.Min(rule.Max, Own(player, skill) + FromTemples(player, skill) + rule.BaseValue);
    }

    /// <summary>Of an army's sender when it set out.</summary>
    public float Full(Movement army, int skill) => army.Promise?.Skills[skill] ?? Full(game.World.Players[army.Player], skill);

    /// <summary>Several temples of a kind help once. For a member of a clan those of the whole clan count.</summary>
    public float FromTemples(Player player, int skill)
    {
        var holders = game.Realm.Allies(player);
        bool held = game.World.Cities.Values.Any(city => TileTypes.TempleSkill(city.Type) == skill && holders.Any(holder => holder.Id == city.Owner));
        if (!held)
            return 0;
        int templars = holders.Sum(holder => holder.Templars.GetValueOrDefault(skill));
        return game.Settings.Skills[skill].Value * game.Settings.TempleBonus
            + templars * (game.Settings.Templars.GetValueOrDefault(skill)?.Bonus ?? 0);
    }

    float FromItems(Player player, int skill)
    {
        if (!player.Has(Advisor.WeaponMaster, game.Now))
            return player.Items.Where(item => item.Worn).Sum(item => Of(player, item, skill));
        int category = Array.FindIndex(WeaponMaster.Categories, known => known.Counts.Contains(skill));
        return category < 0 ? 0 : player.Items.Where(item => item.Categories.Contains(category)).Sum(item => Of(player, item, skill));
    }

    float Of(Player player, OwnedItem item, int skill)
    {
        int slot = Array.IndexOf(Items.Bonuses(item.Id), skill);
        if (slot < 0)
            return 0;
        var rule = Rule(player, skill);
        float bonus = Skills.OwnPart(rule.Value, Items.BonusLevel(item.Id, item.Level, slot), 0, rule.Max, rule.BaseValue);
        return bonus + rule.Value * item.Gems.Where(gem => gem.Skill == skill).Sum(gem => Gems.SkillPoints(gem.Rarity, gem.Level));
    }
}
