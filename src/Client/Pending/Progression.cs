namespace Vardholm.Client;

// What the rest of the client needs of items, skills and advisors until src/Client/Progression has it.

/// <summary>On its button: shown while soldiers wait.</summary>
public sealed class IdleRecruiter : Component
{
    public void Init() => Node.Active = GameManager.Data!.player.IdleRecruiterAvailable > 0;
}

/// <summary>On its button: shown while the watcher protects the player.</summary>
public sealed class WatcherBtn : Component
{
    public void Init() => Node.Active = GameManager.Data!.player.IsWatcherActive;
}

public sealed class HarvestManager : Component
{
    /// <summary>What was won, and where on the window, in pixels.</summary>
    public sealed class AmountAndLoc
    {
        public long amount;
        public float locx,
            locy,
            locz;
    }

    /// <summary>Takes the tap when the treasure lies there.</summary>
    public bool IsTreasure(Loc position) => false;

    public void Init() { }
}
