namespace Vardholm.Rules;

/// <summary>
/// The catalogue of items. An id tells everything: type x 1000 + rarity x 4 + family. Types are weapon, shield, belt (arms),
/// ring, amulet, bracelet (jewels), boots, gauntlet, helmet (gear); rarities common to legendary; families attack, defence,
/// army, gold. Ids have room for these four families.
/// </summary>
public static class Items
{
    public const int Types = 9,
        Rarities = 5,
        Families = 4;

    static readonly Dictionary<(int Type, int Family), ItemKind> Kinds = RuleFile
        .Read<ItemKind[]>("Items.json")
        .ToDictionary(kind => (kind.Type, kind.Family));

    /// <summary>Every item there is.</summary>
    public static IEnumerable<int> All =>
        from type in Enumerable.Range(0, Types)
        from rarity in Enumerable.Range(0, Rarities)
        from family in Enumerable.Range(0, Families)
        select Id(type, rarity, family);

    public static int Id(int type, int rarity, int family) => type * 1000 + rarity * 4 + family;

    public static int Type(int id) => id / 1000;

    public static int Rarity(int id) => id % 1000 / 4;

    public static int Family(int id) => id % 4;

    public static bool Exists(int id) => id >= 0 && Type(id) < Types && Rarity(id) < Rarities;

    public static int GemSlots(int id) => Math.Max(0, Rarity(id) - 1);

    public static string Icon(int id) => Kinds[(Type(id), Family(id))].Icon;

    /// <summary>The skills in the item's bonus slots: one for a common item, up to four.</summary>
    public static int[] Bonuses(int id) => Kinds[(Type(id), Family(id))].Bonuses[..Math.Min(Rarity(id) + 1, 4)];

    /// <summary>How many skill levels the item gives in a bonus slot: the first gets most, a legendary item treats all alike.</summary>
    public static int BonusLevel(int id, int itemLevel, int slot) => Rarity(id) == Rarities - 1 ? itemLevel + 4 : Rarity(id) + itemLevel - slot;
}
