namespace Vardholm.Client;

/// <summary>What an item is. Of each type one can be worn.</summary>
public enum IType
{
    Weapon,
    Shield,
    Belt,
    Ring,
    Amulet,
    Bracelet,
    Boots,
    Gauntlet,
    Helmet,
}
