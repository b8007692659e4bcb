namespace Vardholm.Client;

/// <summary>Whose items the inventory arranges: the worn ones, or those of one of the weapon master's categories.</summary>
public enum InventoryContext
{
    INVENTORY,
    WMATTACK,
    WMDEFENSE,
    WMPROD,
    WMSPEED,
}
