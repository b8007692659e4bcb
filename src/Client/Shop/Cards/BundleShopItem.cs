namespace Vardholm.Client;

/// <summary>Boxes for sapphires: price, discount in percent, content. Only one kind of box is in an offer.</summary>
public sealed class BundleShopItem
{
    const int Plain = 5,
        Great = 50;

    public int id;
    public int p;
    public int sale = 25;
    public RewardData r = new();

    /// <summary>A great kind follows each plain one.</summary>
    static readonly (Func<RewardData, int> Count, string Icon, string Name)[] kinds =
    [
        (r => r.chest, "chest", "VH_CHESTS"),
        (r => r.bigChest, "chest-big", "VH_BIGCHESTS"),
        (r => r.box, "box", "VH_BOXES"),
        (r => r.bigBox, "box-big", "VH_BIGBOXES"),
        (r => r.lootCase, "case", "VH_LOOTCASES"),
        (r => r.bigLootCase, "case-big", "VH_BIGLOOTCASES"),
    ];

    public int typeOfChest => Array.FindIndex(kinds, kind => kind.Count(r) > 0) is >= 0 and var found ? found : kinds.Length - 1;

    public int numberOfChest => Math.Max(0, kinds[typeOfChest].Count(r));

    public bool IsGreat => typeOfChest % 2 == 1;

    /// <summary>Weapons, jewels or gear: 0 to 2.</summary>
    public int Family => typeOfChest / 2;

    public int numberOfItem => numberOfChest * PerBox;

    int PerBox => IsGreat ? Great : Plain;

    /// <summary>So many of a rarity are in them whatever luck says. Each box is drawn for itself.</summary>
    public int Certain(int rarity) => numberOfChest * Utils.CalculateGaranteed(PerBox).GetValueOrDefault(RewardData.rarities[rarity]);

    public string Icon => kinds[typeOfChest].Icon;

    public string CompletLocChestName => Utils.texts.Format(kinds[typeOfChest].Name, numberOfChest);
}
