/*
 * Picks, through a record's t, which conversion MultiMovementData gives it.
 */
namespace Vardholm.Client;

public static class MovementKind
{
    public const int Single = 0,
        Scout = 1,
        PowerScout = 2,
        Regroup = 3,
        Marauders = 4,
        Other = 5;
}
