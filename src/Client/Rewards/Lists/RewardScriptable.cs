namespace Vardholm.Client;

/// <summary>How one kind of reward looks and what it is called, wherever it is shown.</summary>
public sealed class RewardScriptable
{
    public string id = "",
        nameKey = "",
        image = "";
    public bool isItem,
        isRandItem;
    public int? rarity;
}
