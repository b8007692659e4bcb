namespace Vardholm.Client;

/// <summary>How items and gems look and what is said of them before anybody owns them.</summary>
static class ItemLook
{
    static readonly string[] types =
        ["VH_WEAPON", "VH_SHIELD", "VH_BELT", "VH_RING", "VH_INV_AMULET", "VH_BRACELET", "VH_INV_BOOTS", "VH_INV_GAUNTLET", "VH_INV_HELMET"],
        families = ["attack", "defend", "army", "gold"];

    public static readonly string[] Rarities = ["VH_INV_COMMON", "VH_INV_RARE", "VH_INV_EPIC", "VH_INV_MYTHICAL", "VH_INV_LEGENDARY"];

    public static string Icon(int item) => Items.Icon(item);

    public static string Family(int item) => families[Items.Family(item)];

    public static string Name(int item) => Utils.Text($"VH_ITEM_NAME_{item}");

    /// <summary>Such as "Epic belt".</summary>
    public static string Kind(int item) => $"{Utils.Text(Rarities[Items.Rarity(item)])} {Utils.Text(types[Items.Type(item)])}";

    /// <summary>The stone of a skill's gems, by the name that <see cref="GemArt"/> knows.</summary>
    public static string? Gem(int skill) => SkillDatabase.skillIcone.ElementAtOrDefault(skill)?.Split('-') is ["skill", var stone] ? stone : null;
}
