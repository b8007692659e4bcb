/*
 * Adds up item bonuses as percent by skill and keeps the sum in inventoryStats, which
 * CalculatingLocalBonus renews. It is a snapshot: call that method after worn items, their levels
 * or gems, or the preferred racks change. While the weapon master serves, worn items count for
 * nothing and each rack counts only for its own category.
 */
namespace Vardholm.Client;

/// <summary>What worn items give, or those that the weapon master prefers while he serves.</summary>
partial class InventoryData
{
    /// <summary>Percent by skill.</summary>
    public Dictionary<int, float> inventoryStats { get; private set; } = [];

    public float speedBonus => inventoryStats.GetValueOrDefault(Skills.Rusher);

    /// <summary>An entry that is missing gives nothing.</summary>
    public Dictionary<int, float> GetStatsListFromList(IEnumerable<InventoryItemData?> items)
    {
        var stats = new Dictionary<int, float>();
        foreach (var (skill, value) in items.SelectMany(item => InventoryItemDabaBase.GetCalculatedBonus(item, true)))
            stats[skill] = stats.GetValueOrDefault(skill) + value;
        return stats;
    }

    public void CalculatingLocalBonus()
    {
        inventoryStats = me.IsWeaponMasterOn ? PreferredStats() : GetStatsListFromList(equippedItems);
        UIEventManager.TriggerEvent(Events.RefreshInfoPlayer);
    }

    Dictionary<int, float> PreferredStats()
    {
        var stats = Enumerable.Range(Skills.Knight, Skills.Brave).ToDictionary(skill => skill, _ => 0f);
        foreach (var (ids, category) in me.preferedItemWeaponMaster.Zip(WeaponMaster.Categories))
        {
            // A rack's bonuses outside its category's Counts are dropped here. Skills that no
            // category counts keep their entry at 0.
            var given = InventoryItemDabaBase.GetCalculatedBonusFromIds(ids);
            foreach (int skill in category.Counts)
                stats[skill] = given.GetValueOrDefault(skill);
        }
        return stats;
    }
}
