namespace Vardholm.Client;

/// <summary>The items of an opened reward, page by page, common ones first. Pages count from 0.</summary>
public sealed class LegendaryChestData
{
    readonly List<LegendaryChest> itemList;

    public LegendaryChestData(RewardData reward)
    {
        itemList =
        [
            .. reward
                .KnownItems()
                .CountBy(id => id)
                .Select(item => new LegendaryChest
                {
                    item = item.Key,
                    rarity = Items.Rarity(item.Key),
                    number = item.Value,
                })
                .OrderBy(item => item.rarity),
        ];
    }

    /// <summary>Where the item stands; -1 when the reward has none of it.</summary>
    public int Contains(int id) => itemList.FindIndex(item => item.item == id);

    /// <summary>How many items there are of each rarity.</summary>
    public List<int> GetSummary() => [.. Enumerable.Range(0, Items.Rarities).Select(rarity => Of(rarity).Sum(item => item.number))];

    public int GetNumberOfPagesForRarity(int rarity, int itemTypePerPage) => (Of(rarity).Count() + itemTypePerPage - 1) / itemTypePerPage;

    public List<(int Item, int Number)> GetItemRarityPage(int rarity, int pageNumber, int itemTypePerPage) =>
        [.. GetItemsRarity(rarity).Skip(pageNumber * itemTypePerPage).Take(itemTypePerPage)];

    public List<(int Item, int Number)> GetItemsRarity(int rarity) => [.. Of(rarity).Select(item => (item.item, item.number))];

    IEnumerable<LegendaryChest> Of(int rarity) => itemList.Where(item => item.rarity == rarity);
}
