namespace Vardholm.Client;

// What the rest of the client needs of camps and expeditions until src/Client/Combat has it.

public sealed class PveManager : Component
{
    public readonly Dictionary<Loc, MaraudersData> listCampPos = [];

    public void DestroyPveCamp(Loc position) => listCampPos.Remove(position);

    protected override void OnSetUp() => UIEventManager.StartListening(Events.StartMarauder, Ready);

    protected override void OnDestroy() => UIEventManager.StopListening(Events.StartMarauder, Ready);

    void Ready(string _) => UIEventManager.TriggerEvent(Events.MaraudersLoaded);
}

public sealed class ExpeditionUpdater : Component
{
    /// <summary>The running expedition, or none.</summary>
    public void InitFromLoadPlayer(MyPlayer.PlayerExpedition? pex) { }
}

/// <summary>The card on a marauder camp.</summary>
public sealed class PveMaraudersInfoPanel : Component
{
    public void Setup(MaraudersData camp) { }
}
