namespace Vardholm.LocalServer;

/// <summary>What the players of a world have to hear about its files.</summary>
public enum WorldTrouble
{
    /// <summary>No save could be read any more, so a new world was begun.</summary>
    BegunAnew,

    /// <summary>The disk takes no save. What happens now is lost with the end of the server, unless a later one succeeds.</summary>
    DiskFull,

    /// <summary>The same by a fault of the server's own.</summary>
    NotSaved,

    /// <summary>The machine's clock stands months ahead. The world follows it when it is opened again and the clock still says so.</summary>
    ClockLeapt,
}
