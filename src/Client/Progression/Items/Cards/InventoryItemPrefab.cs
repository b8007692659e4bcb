namespace Vardholm.Client;

/// <summary>The card of an item, wherever the game shows one that somebody owns or has won.</summary>
public sealed class InventoryItemPrefab(float size = 136) : ItemSlot(size: size)
{
    const float noBar = -1;

    public int GetItemID { get; private set; } = -1;

    /// <param name="bar">Shows how far it is to the next level.</param>
    public InventoryItemPrefab Build(InventoryItemData itemData, bool bar = true)
    {
        Show(itemData.id);
        Level = itemData.level;
        Experience = bar ? Math.Min(1, (float)itemData.experience / InventoryItemData.GetNextLevelExperience(itemData.level)) : noBar;
        Rises = bar && itemData.CanLevelUp;
        return this;
    }

    /// <summary>Known by its id alone.</summary>
    public InventoryItemPrefab BuildForBattleReport(int id)
    {
        Show(id);
        (Level, Experience, Rises) = (0, noBar, false);
        return this;
    }

    public void SetBlackFilterAndEquipped(bool blackFilter, bool isEquipped) => (Dark, Worn) = (blackFilter, isEquipped);

    void Show(int id)
    {
        var kind = InventoryItemDabaBase.GetItem(id)!;
        GetItemID = id;
        (Icon, Rarity, Family) = (kind._sprite, (int)kind._rarity, kind.Family);
        SetBlackFilterAndEquipped(false, false);
        ShowSockets(kind);
    }

    /// <summary>Nobody has gems in the first league.</summary>
    void ShowSockets(InventoryItemScriptableObject kind)
    {
        Sockets = hub.seasonController.IsBronze ? 0 : kind._gemSlot;
        Ramp[] set = Sockets == 0 ? [] : [.. hub.inventoryData.GetGemFor(kind._id).Select(gem => GemArt.Colour(gem.gemSO?.image ?? ""))];
        if (!set.SequenceEqual(Gems))
            Gems = set;
    }
}
