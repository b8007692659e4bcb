namespace Vardholm.Client;

// What the rest of the client needs of expeditions until src/Client/Combat has it.

public sealed class ExpeditionUpdater : Component
{
    /// <summary>The running expedition, or none.</summary>
    public void InitFromLoadPlayer(MyPlayer.PlayerExpedition? pex) { }
}
