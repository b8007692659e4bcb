/*
 * Shows the weapon master beside a rack of preferred items for each task. The constructor makes
 * the racks, Layout places them, and Refresh fills them when the panel is enabled and again on
 * each RefreshInfoPlayer event. One index ties everything together: rack i, the player's preferred
 * list i and WeaponMaster.Categories[i] must mean the same task, so these orders may only change
 * together.
 */
namespace Vardholm.Client;

/// <summary>The weapon master: what he puts on for each task, and what that is worth.</summary>
public sealed class WeaponMasterMainPanel : Component
{
    /// <summary>In the order of the rules.</summary>
    static readonly (string Icon, string Key, InventoryContext Context)[] categories =
    [
        ("gold", "VH_WM_PROD", InventoryContext.WMPROD),
        ("speed-up", "VH_WM_SPEED", InventoryContext.WMSPEED),
        ("attack", "VH_WM_ATTACK", InventoryContext.WMATTACK),
        ("defend", "VH_WM_DEFENCE", InventoryContext.WMDEFENSE),
    ];

    readonly WeaponMasterProdSelector selector = new();
    readonly ItemRack[] racks;

    /// <param name="open">Shows the inventory for one of the tasks.</param>
    public WeaponMasterMainPanel(Action<InventoryContext> open) =>
        racks = [.. categories.Select(category => new ItemRack(category.Icon, category.Key, () => open(category.Context)))];

    /// <summary>
    /// Screen order differs from rack order: attack and defence stand above speed and gold.
    /// </summary>
    public Widget Layout() =>
        new Row
        {
            Gap = 24,
            Components = [this],
            Children =
            [
                selector.Layout(),
                new Column
                {
                    Grow = 1,
                    Gap = 20,
                    Children = [Pair(racks[2], racks[3]), Pair(racks[1], racks[0])],
                },
            ],
        };

    static Row Pair(params ItemRack[] racks) =>
        new()
        {
            Grow = 1,
            Gap = 20,
            Children = racks,
        };

    protected override void OnEnable()
    {
        Refresh("");
        UIEventManager.StartListening(Events.RefreshInfoPlayer, Refresh, WhileShown);
    }

    void Refresh(string _)
    {
        for (int i = 0; i < racks.Length; i++)
        {
            // A missing list leaves its rack empty, and ids without item data are dropped by
            // OfType, so the stats count only items that are shown.
            var ids = me.preferedItemWeaponMaster.ElementAtOrDefault(i) ?? [];
            InventoryItemData[] items = [.. ids.Select(hub.inventoryData.GetItemData).OfType<InventoryItemData>()];
            racks[i].Fill(items, hub.inventoryData.GetStatsListFromList(items), WeaponMaster.Categories[i].Counts);
        }
    }
}
