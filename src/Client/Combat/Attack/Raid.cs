namespace Vardholm.Client;

/// <summary>An <see cref="Attack"/> on a marauder camp.</summary>
public sealed record Raid(CityData From, MaraudersData Target, Loc[] Path)
{
    /// <summary>What the server is told.</summary>
    public PreMovementPve Order(long soldiers) =>
        new()
        {
            fC = From._id,
            tL = [Target.position.X, Target.position.Y],
            mrd = Target.level,
            fA = soldiers,
            path = HexPath.Reduce(Path),
            length = Path.Length,
        };
}
