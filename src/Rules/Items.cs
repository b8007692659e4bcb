namespace Vardholm.Rules;

/// <summary>
/// The catalogue of items. An id tells everything: type x 1000 + rarity x 4 + family. Types are weapon, shield, belt (arms),
/// ring, amulet, bracelet (jewels), boots, gauntlet, helmet (gear); rarities common to legendary; families attack, defence,
/// army, gold.
/// </summary>
public static class Items
{
    public const int Types = 9,
        Rarities = 5,
        Families = 4;

    /// <summary>Skills of each family. Arms lead with the first, jewels with the second, gear with the third.</summary>
    static readonly int[][] FamilySkills =
    [
        [Skills.Striker, Skills.Fearless, Skills.Scavenger, Skills.Rusher],
        [Skills.Guardian, Skills.Cautious, Skills.Salvager, Skills.Brave],
        [Skills.Recruiter, Skills.Rusher, Skills.Prosperous, Skills.Guardian],
        [Skills.Prosperous, Skills.Scavenger, Skills.Rusher, Skills.Salvager],
    ];

    public static int Id(int type, int rarity, int family) => type * 1000 + rarity * 4 + family;

    public static int Type(int id) => id / 1000;

    public static int Rarity(int id) => id % 1000 / 4;

    public static int Family(int id) => id % 4;

    public static bool Exists(int id) => id >= 0 && Type(id) < Types && Rarity(id) < Rarities;

    public static int GemSlots(int id) => Math.Max(0, Rarity(id) - 1);

    /// <summary>The skills in the item's bonus slots: one for a common item, up to four.</summary>
    public static int[] Bonuses(int id)
    {
        var skills = FamilySkills[Family(id)];
        int lead = Type(id) / 3;
        return [.. Enumerable.Range(0, Math.Min(Rarity(id) + 1, 4)).Select(slot => skills[(slot + lead) % skills.Length])];
    }

    /// <summary>How many skill levels the item gives in a bonus slot: the first gets most, a legendary item treats all alike.</summary>
    public static int BonusLevel(int id, int itemLevel, int slot) => Rarity(id) == Rarities - 1 ? itemLevel + 4 : Rarity(id) + itemLevel - slot;
}
