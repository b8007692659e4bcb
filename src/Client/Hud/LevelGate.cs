namespace Vardholm.Client;

/// <summary>Hides a button until the player has the level for what it opens. In the higher leagues everybody has it.</summary>
public sealed class LevelGate(Func<int> level) : Component
{
    static readonly string[] occasions = [Events.SetLevel, nameof(FSMEvents.EventsName.LoadComplete)];

    protected override void OnSetUp()
    {
        foreach (var occasion in occasions)
            UIEventManager.StartListening(occasion, Check, Life);
    }

    void Check(string _)
    {
        if (GameManager.Data is { } data)
            Node.Active = data.player.CheckNewPlayerAndLevel(level());
    }
}
