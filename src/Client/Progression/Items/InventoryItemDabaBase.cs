/*
 * Holds one description for each item id and works out what owned items give. GetCalculatedBonus
 * takes one item, its level and gems; GetCalculatedBonusFromIds looks the ids up in the bag, whose
 * GetStatsListFromList calls back here for each item and adds up. Ids that are not owned become
 * null entries, which are logged and give nothing.
 */
using System.Collections.Frozen;

namespace Vardholm.Client;

/// <summary>All items there are, and what owned ones give.</summary>
public static class InventoryItemDabaBase
{
    public static readonly IReadOnlyList<InventoryItemScriptableObject> items = [.. Items.All.Select(id => new InventoryItemScriptableObject(id))];

    /// <summary>
    /// Must stay below items: static fields are set in the order of the text, and this one reads
    /// that list.
    /// </summary>
    static readonly FrozenDictionary<int, InventoryItemScriptableObject> byId = items.ToFrozenDictionary(item => item._id);

    public static InventoryItemScriptableObject? GetItem(int id) => byId.GetValueOrDefault(id);

    /// <summary>What a skill gives at a level, in percent.</summary>
    public static float CalculateBonus(int id, int level) =>
        GameSettings.skills?.GetValueOrDefault(id) is { } skill ? Skills.OwnPart(skill.value, level, 0, skill.max, skill.baseValue) : 0;

    /// <summary>Percent by skill, in the order of the item's bonuses.</summary>
    public static Dictionary<int, float> GetCalculatedBonus(InventoryItemData? itemData, bool includeGems)
    {
        if (itemData?.GetItemSO() is not { } item)
        {
            Log.Info(itemData == null ? "Item data null" : "Item So null");
            return [];
        }
        var bonuses = new Dictionary<int, float>();
        for (int slot = 0; slot < item._bonuses.Length; slot++)
            bonuses[item._bonuses[slot]] = CalculateBonus(item._bonuses[slot], Items.BonusLevel(item._id, itemData.level, slot));
        // Gems only strengthen skills that the item has already: one for another skill adds no
        // entry, whatever its percent.
        if (includeGems)
            foreach (var (skill, percent) in hub.inventoryData.GetGemBonusFor(item._id))
                if (bonuses.ContainsKey(skill))
                    bonuses[skill] += percent;
        return bonuses;
    }

    /// <summary>What owned items give together.</summary>
    public static Dictionary<int, float> GetCalculatedBonusFromIds(IEnumerable<int> ids)
    {
        var inventory = hub.inventoryData;
        return inventory.GetStatsListFromList(inventory.GetItemListDataFromId(ids));
    }
}
