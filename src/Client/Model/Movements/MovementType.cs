/*
 * Sorts marches for PvpMovementData.GetMovementType, which tests for a scout first, then for an
 * own target.
 */
namespace Vardholm.Client;

public enum MovementType
{
    Scoot,
    Attack,
    Internal,
}
