namespace Vardholm.Client;

/// <summary>Keeps the player's hand off the screen while something is under way. Only a longer wait is seen.</summary>
public sealed class LoadingBlocker : Component
{
    const double Patience = .7;
    readonly Spinner spinner = new() { Active = false };
    readonly Panel blockerGO = new() { Active = false, Look = (_, _, _) => { } };

    public Widget Layout()
    {
        blockerGO.Add(spinner);
        return new Stack
        {
            Name = "LoadingBlocker",
            Components = [this],
            Children = [blockerGO],
        };
    }

    protected override void OnEnable() => UIEventManager.StartListening(Events.BLOCK_SCREEN, Block, WhileShown);

    void Block(string how)
    {
        StopRoutines();
        blockerGO.Active = how != "unlock" || GameManager.instance is { gameRestarting: true }; // also after the answer to the last order
        spinner.Active = false;
        if (blockerGO.Active)
            Run(ShowWait);
    }

    async Task ShowWait()
    {
        await RealSeconds(Patience);
        spinner.Active = true;
    }
}
