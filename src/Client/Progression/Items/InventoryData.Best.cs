namespace Vardholm.Client;

/// <summary>Which of the owned items is best. Ties keep the one that was owned first; one that gives nothing is never chosen.</summary>
partial class InventoryData
{
    /// <summary>How good an item is on the whole.</summary>
    public static int GetItemWeight(InventoryItemData itemData, int weightToAdd)
    {
        int level = itemData.level,
            rarity = Items.Rarity(itemData.id);
        return weightToAdd + (rarity == (int)IRarity.Legendary ? 4 * level + 16 : (rarity + 1) * level + (rarity + 1) * (rarity + 2) / 2);
    }

    /// <summary>-1 for none.</summary>
    /// <param name="bonusType">Only items of the family count.</param>
    public int GetBestItemOfType(IType _type, bool bonusType, BType _bonusType) =>
        Best(_type, item => bonusType && item.GetItemSO()!._bonusType != _bonusType ? 0 : GetItemWeight(item, 0));

    /// <summary>The one with most levels in a set of bonuses.</summary>
    public int GetBestItemOfTypeWithBonuses(IType _type, int[] bonuses) =>
        Best(
            _type,
            item =>
            {
                var has = item.GetBonus();
                return bonuses
                    .Where(skill => SkillDatabase.GetMultiplicator(skill) != 0)
                    .Sum(skill => has.GetValueOrDefault(skill) / SkillDatabase.GetMultiplicator(skill));
            }
        );

    /// <summary>The best of each type, where there is one.</summary>
    public List<int> GetBestForBonuses(int[] bonuses) =>
        [.. Enum.GetValues<IType>().Select(type => GetBestItemOfTypeWithBonuses(type, bonuses)).Where(id => id >= 0)];

    int Best(IType type, Func<InventoryItemData, float> score)
    {
        var (best, most) = (-1, 0f);
        foreach (var item in inventory.Where(item => item.GetItemSO()?._type == type))
            if (score(item) is var worth && worth > most)
                (best, most) = (item.id, worth);
        return best;
    }
}
