namespace Vardholm.Client;

/// <summary>The gems: equal free ones share a stack, each one in an item is a stack of its own.</summary>
partial class InventoryData
{
    /// <summary>How many gems each stack holds.</summary>
    public readonly OrderedDictionary<GemData, int> gemInventory = [];

    /// <summary>Stacks, not single gems: what the badge counts.</summary>
    public int CountUnusedGems() => gemInventory.Keys.Count(gem => gem.item == GemData.Free);

    public int GetGemNumberOf(GemData gd) =>
        gd.item != GemData.Free ? 1
        : Stack(gd, GemData.Free) is { } stack ? gemInventory[stack]
        : 0;

    public List<GemData> GetGemFor(int item) => [.. gemInventory.Keys.Where(gem => gem.item == item)];

    /// <summary>What the gems in an item add, in percent by skill.</summary>
    public Dictionary<int, float> GetGemBonusFor(int item) =>
        GetGemFor(item)
            .Where(gem => gem.gemSO != null)
            .GroupBy(gem => gem.gemSO!.skill)
            .ToDictionary(gems => gems.Key, gems => gems.Sum(gem => gem.percent));

    /// <summary>One more of its kind.</summary>
    public void AddGemInInventory(GemData gemData)
    {
        if (gemData.item == GemData.Free && Stack(gemData, GemData.Free) is { } stack)
            gemInventory[stack]++;
        else
            gemInventory.Add(new(gemData.id, gemData.level) { item = gemData.item }, 1);
    }

    public void RemoveGem(GemData gemData)
    {
        if (Stack(gemData, gemData.item) is { } stack && --gemInventory[stack] == 0)
            gemInventory.Remove(stack);
        ShowUnused();
    }

    /// <summary>Two become one of the next level.</summary>
    public void UpgradeGem(GemData gemData)
    {
        for (int i = 0; i < GemData.nbToLevelUp; i++)
            RemoveGem(gemData);
        AddGemInInventory(new(gemData.id, gemData.level + 1));
        ShowUnused();
    }

    /// <summary>Whether it is in the item now. Nothing moves before the server agrees.</summary>
    public async Task<bool> EquipGemOnItem(GemData gemData, int itemID)
    {
        if (Stack(gemData, GemData.Free) == null || await Orders.Give(VHApi.EquipGemOnItem(gemData.ToGemDataJSON(), itemID)) == null)
            return false;
        RemoveGem(new(gemData.id, gemData.level));
        AddGemInInventory(new(gemData.id, gemData.level) { item = itemID });
        return true;
    }

    public void UnequipGemFromItem(GemData gemData)
    {
        if (!gemInventory.Remove(gemData))
            return;
        gemData.item = GemData.Free;
        AddGemInInventory(gemData);
        ShowUnused();
    }

    void TakeGems(OrderedDictionary<GemData, int> told)
    {
        var known = gemInventory.Keys.ToList();
        gemInventory.Clear();
        foreach (var (gem, count) in told)
        {
            var same = known.Find(one => one.item == gem.item && one.IsSameAs(gem)) ?? gem;
            known.Remove(same); // an item may hold two equal ones
            gemInventory.Add(same, count);
        }
    }

    GemData? Stack(GemData like, int item) => gemInventory.Keys.FirstOrDefault(gem => gem.item == item && gem.IsSameAs(like));

    void ShowUnused() => hub.notifUI.SetNotification(Badges.UnusedGem, CountUnusedGems());
}
