namespace Vardholm.Client;

// What the rest of the client needs of the inventory until src/Client/Progression has it.

public sealed class InventoryItemData
{
    public int id;
    public int level = 1;
    public int experience;
}

public sealed class GemData(int b, int r, int l)
{
    public readonly int id = b * 100 + r;
    public readonly int level = l;

    /// <summary>The item that it is set in; -1 for none.</summary>
    public int item = -1;
    public int count = 1;
}

public sealed class InventoryData
{
    public readonly List<InventoryItemData> inventory = [];
    public readonly List<InventoryItemData> equippedItems = [];
    public readonly List<GemData> gems = [];

    /// <summary>Percent that the worn items add to the speed of armies.</summary>
    public float speedBonus;

    /// <summary>An item that is owned already takes the new one's experience.</summary>
    public void AddItemInInventory(InventoryItemData item)
    {
        if (inventory.Count == 0)
            UIEventManager.TriggerEvent(Events.UpdateInventoryBtn, "inventoryTrigger");
        if (inventory.Find(owned => owned.id == item.id) is { } same)
            same.experience += item.experience;
        else
            inventory.Add(item);
    }

    public void AddGemInInventory(GemData gem)
    {
        if (gem.item < 0 && gems.Find(g => g.item < 0 && g.id == gem.id && g.level == gem.level) is { } stack)
            stack.count++;
        else
            gems.Add(gem);
    }

    public int CountUnusedGems() => gems.Count(g => g.item < 0);

    public void SetPreferedItems() { }

    public void SetCustoList() { }

    public void CalculatingLocalBonus() { }
}
