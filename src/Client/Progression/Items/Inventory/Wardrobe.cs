namespace Vardholm.Client;

/// <summary>
/// What the player wears and what the weapon master is to use, while it is still being tried on. Items are known by their ids, so that
/// news from the server in between do no harm.
/// </summary>
public sealed class Wardrobe
{
    /// <summary>The skills that matter for worn items. Nothing comes of the others.</summary>
    static readonly int[] all = [.. Enumerable.Range(Skills.Knight, Skills.Brave).Except([Skills.Knight, Skills.Hunter])];

    /// <summary>First the worn items, then a list for each category of the weapon master.</summary>
    readonly List<int>[] lists = Now();
    readonly List<int>[] saved = Now();

    static InventoryData Bag => hub.inventoryData;

    public bool IsChanged => lists.Zip(saved).Any(list => IsOther(list.First, list.Second));

    static List<int>[] Now() =>
        [
            [.. Bag.equippedItems.Select(item => item.id)],
            .. me.preferedItemWeaponMaster.Select(ids => ids.ToList()),
        ];

    static bool IsOther(List<int> list, List<int> than) => !list.ToHashSet().SetEquals(than);

    /// <summary>The weapon master may have chosen anew meanwhile: he did, where the player has tried nothing.</summary>
    public void Follow()
    {
        foreach (var (i, now) in Now().Index())
            if (!IsOther(lists[i], saved[i]))
                (lists[i], saved[i]) = (now, [.. now]);
    }

    /// <summary>Skills that count for what is arranged.</summary>
    public static int[] SkillsOf(InventoryContext context) =>
        context == InventoryContext.INVENTORY ? all : WeaponMaster.Categories[Category(context)].Counts;

    public IReadOnlyList<int> this[InventoryContext context] => List(context);

    static int Category(InventoryContext context) =>
        context switch
        {
            InventoryContext.WMATTACK => 2,
            InventoryContext.WMDEFENSE => 3,
            InventoryContext.WMSPEED => 1,
            _ => 0,
        };

    List<int> List(InventoryContext context) => lists[context == InventoryContext.INVENTORY ? 0 : Category(context) + 1];

    /// <summary>What is worn in the place of a type.</summary>
    public InventoryItemData? OfType(InventoryContext context, IType type) =>
        List(context).Where(id => Items.Type(id) == (int)type).Select(Bag.GetItemData).FirstOrDefault();

    /// <summary>What the items give together: of the skills that count, the strongest first.</summary>
    public IEnumerable<KeyValuePair<int, float>> Stats(InventoryContext context) =>
        InventoryItemDabaBase
            .GetCalculatedBonusFromIds(List(context))
            .Where(stat => SkillsOf(context).Contains(stat.Key))
            .OrderByDescending(stat => stat.Value);

    /// <summary>It is worn already, or has nothing to give here.</summary>
    public bool IsDark(InventoryContext context, int item) =>
        List(context).Contains(item) || context != InventoryContext.INVENTORY && !Items.Bonuses(item).Intersect(SkillsOf(context)).Any();

    /// <summary>In the place of the item of its type.</summary>
    public void EquipItem(InventoryContext context, int id)
    {
        var list = List(context);
        list.RemoveAll(worn => Items.Type(worn) == Items.Type(id));
        list.Add(id);
    }

    public void UnequipItem(InventoryContext context, int id) => List(context).Remove(id);

    /// <summary>The best item of the family for each slot, or else the best of all.</summary>
    public void AutoEquip(InventoryContext context, BType family)
    {
        foreach (var type in Enum.GetValues<IType>())
        {
            int best = Bag.GetBestItemOfType(type, true, family);
            if (best < 0)
                best = Bag.GetBestItemOfType(type, false, family);
            if (best >= 0)
                EquipItem(context, best);
        }
    }

    public void AutoEquipWM(InventoryContext context)
    {
        List(context).Clear();
        List(context).AddRange(Bag.GetBestForCategory(Category(context)));
    }

    /// <summary>Worn, or used by the weapon master while he serves: what is worn counts again after him.</summary>
    public bool IsInUse(int id) => lists.Take(me.IsWeaponMasterOn ? lists.Length : 1).Any(list => list.Contains(id));

    /// <summary>Items that nobody would miss: of the first level, neither legendary nor in use, nor the rarest of their type and family.</summary>
    public List<InventoryItemData> GetMassDisenchantList()
    {
        var best = Bag
            .inventory.GroupBy(item => (Items.Type(item.id), Items.Family(item.id)))
            .Select(kin => kin.MaxBy(item => Items.Rarity(item.id))!);
        return [.. Bag.inventory.Except(best).Where(item => item.level <= 1 && Items.Rarity(item.id) < (int)IRarity.Legendary && !IsInUse(item.id))];
    }

    /// <summary>As <see cref="Events.SaveInventory"/> carries it.</summary>
    public string ToJson() => Json.Write(lists.Select(Bag.GetItemListDataFromId).ToArray());
}
