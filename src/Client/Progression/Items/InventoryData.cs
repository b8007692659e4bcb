namespace Vardholm.Client;

/// <summary>What the own player owns and wears. Open screens hold items and gems, so each stays the same object as long as it is owned.</summary>
public sealed partial class InventoryData
{
    /// <summary>One entry for each item, in order of arrival.</summary>
    public List<InventoryItemData> inventory { get; private set; } = [];

    /// <summary>The worn ones among them, one of each type.</summary>
    public List<InventoryItemData> equippedItems { get; private set; } = [];

    /// <summary>What the server tells takes the place of all that was known.</summary>
    public void Take(InventoryData told)
    {
        inventory = told.inventory.ConvertAll(Renew);
        equippedItems = told.equippedItems.ConvertAll(Renew);
        TakeGems(told.gemInventory);
    }

    InventoryItemData Renew(InventoryItemData told)
    {
        var item = inventory.Find(owned => owned.id == told.id) ?? told;
        (item.level, item.experience) = (told.level, told.experience);
        return item;
    }

    /// <summary>An item that is owned already takes the new one's experience.</summary>
    public InventoryItemData AddItemInInventory(InventoryItemData item)
    {
        if (inventory.Count == 0)
            UIEventManager.TriggerEvent(Events.UpdateInventoryBtn, "inventoryTrigger");
        if (inventory.Find(owned => owned.id == item.id) is { } same)
        {
            same.experience += item.experience;
            return same;
        }
        inventory.Add(item);
        return item;
    }

    public InventoryItemData? GetItemData(int itemId)
    {
        var item = inventory.Find(owned => owned.id == itemId);
        if (item == null)
            Log.Info("Item non trouvé, renvoi null");
        return item;
    }

    public List<InventoryItemData?> GetItemListDataFromId(IEnumerable<int> ids) => [.. ids.Select(GetItemData)];

    public List<InventoryItemData> GetItemList(IType itemType) => [.. inventory.Where(item => item.GetItemSO()?._type == itemType)];

    /// <summary>Also from where they are in use.</summary>
    public void RemoveItems(ICollection<int> items)
    {
        inventory.RemoveAll(item => items.Contains(item.id));
        equippedItems.RemoveAll(item => items.Contains(item.id));
        foreach (var rack in me.preferedItemWeaponMaster)
            rack.RemoveAll(items.Contains);
    }

    public void EquipItems(IEnumerable<InventoryItemData> itemList)
    {
        equippedItems = [];
        foreach (var item in itemList)
            EquipItem(item.id);
    }

    /// <summary>In the place of the worn item of its type.</summary>
    public void EquipItem(int itemId)
    {
        if (InventoryItemDabaBase.GetItem(itemId) is not { } kind)
            return;
        UnEquip(GetEquippedItemOfType(kind._type));
        if (GetItemData(itemId) is { } item)
            equippedItems.Add(item);
        if (kind._rarity == IRarity.Common)
            hub.achievementManager.SetAchievement("ITE", 1);
    }

    public void UnEquip(int itemId)
    {
        if (equippedItems.FindIndex(item => item.id == itemId) is >= 0 and var place)
            equippedItems.RemoveAt(place);
    }

    /// <summary>-1 for none.</summary>
    public int GetEquippedItemOfType(IType type) => equippedItems.Find(item => item.GetItemSO()?._type == type)?.id ?? -1;
}
