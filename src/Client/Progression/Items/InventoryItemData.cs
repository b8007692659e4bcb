namespace Vardholm.Client;

/// <summary>An owned item.</summary>
public sealed class InventoryItemData
{
    public int id;

    /// <summary>Copies collected for the next level. A new item counts as its own first copy.</summary>
    public int experience;
    public int level = 1;

    public IType type => (IType)Items.Type(id);

    public IRarity rarity => (IRarity)Items.Rarity(id);

    public static int GetNextLevelExperience(int l) => (int)Math.Min(int.MaxValue, Math.Pow(GameSettings.itemBaseLevelUp, Math.Max(1, l)));

    public bool CanLevelUp => experience >= GetNextLevelExperience(level);

    /// <summary>Skydust stands in for the copies that lack.</summary>
    public int GetSkyDustToUpgrade() => PerCopy(GameSettings.skydustUpgradeCost) * Math.Max(0, GetNextLevelExperience(level) - experience);

    /// <summary>Copies that can go while the item stays.</summary>
    public int GetDuplicateXp() => level == 1 ? experience - 1 : experience;

    public int GetSkyDustFromDuplicate() => PerCopy(GameSettings.skydustReward) * GetDuplicateXp();

    /// <summary>Each level is worth twice the copies of the one before, whatever it took.</summary>
    public int GetSkyDustFromDestroy() => PerCopy(GameSettings.skydustReward) * (experience + (level > 1 ? (1 << level) - 2 : 0));

    public void LevelUp() => (experience, level) = (Math.Max(0, experience - GetNextLevelExperience(level)), level + 1);

    public InventoryItemScriptableObject? GetItemSO() => InventoryItemDabaBase.GetItem(id);

    /// <summary>What it gives with its gems, in percent by skill.</summary>
    public Dictionary<int, float> GetBonus() => InventoryItemDabaBase.GetCalculatedBonus(this, true);

    public List<GemData> GetEquipedGem() => hub.inventoryData.GetGemFor(id);

    int PerCopy(int[] perRarity) => perRarity[(int)rarity];
}
