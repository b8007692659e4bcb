namespace Vardholm.Client;

/// <summary>What is known of an item before anybody owns it.</summary>
public sealed class InventoryItemScriptableObject(int id)
{
    /// <summary>Names of the types and rarities.</summary>
    public static readonly string[] ITypeID =
        ["VH_WEAPON", "VH_SHIELD", "VH_BELT", "VH_RING", "VH_INV_AMULET", "VH_BRACELET", "VH_INV_BOOTS", "VH_INV_GAUNTLET", "VH_INV_HELMET"],
        IRarityID = ["VH_INV_COMMON", "VH_INV_RARE", "VH_INV_EPIC", "VH_INV_MYTHICAL", "VH_INV_LEGENDARY"];

    /// <summary>What stands for each type where there is no item of it.</summary>
    public static readonly string[] typeIcons = ["weapon", "shield", "belt", "ring", "amulet", "bracelet", "boots", "gauntlet", "helmet"];

    static readonly string[] families = ["attack", "defend", "army", "gold"];

    public readonly int _id = id;
    public readonly IType _type = (IType)Items.Type(id);
    public readonly IRarity _rarity = (IRarity)Items.Rarity(id);
    public readonly BType _bonusType = (BType)Items.Family(id);

    /// <summary>The skills that it strengthens, the first most.</summary>
    public readonly int[] _bonuses = Items.Bonuses(id);

    /// <summary>The name of its picture.</summary>
    public readonly string _sprite = Items.Icon(id);

    public int _gemSlot => Items.GemSlots(_id);

    /// <summary>The icon of its family.</summary>
    public string Family => families[(int)_bonusType];

    public string Name => Utils.Text($"VH_ITEM_NAME_{_id}");

    /// <summary>Such as "Epic belt".</summary>
    public string Kind => Utils.texts.Format("VH_ITEM_KIND", Utils.Text(IRarityID[(int)_rarity]), Utils.Text(ITypeID[(int)_type]));
}
