namespace Vardholm.Client;

/// <summary>The tile of a gem, wherever the game shows one.</summary>
public static class InventoryGemPrefab
{
    /// <param name="quantity">0 shows no number.</param>
    public static GemTile Build(GemData gemData, int quantity = 0, float size = 104) =>
        new(gemData.gemSO?.image ?? "", gemData.id % 100, gemData.level, size) { Count = quantity };
}
