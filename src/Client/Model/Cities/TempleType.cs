/*
 * Kinds of temple that CityData.templeType picks by cityType.
 */
namespace Vardholm.Client;

public enum TempleType
{
    None,
    Army,
    Gold,
    Attack,
    Defence,
    MvntExt,
    MvntInt,
}
