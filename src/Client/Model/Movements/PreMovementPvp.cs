/*
 * Orders a march on a city, complete only when the target differs from the start.
 */
namespace Vardholm.Client;

public sealed class PreMovementPvp : PreMovement
{
    public string? tC;

    public bool AllPropertiesAreVerified() => HasArmyAndPath && !string.IsNullOrEmpty(tC) && fC != tC;
}
