namespace Vardholm.Client;

public sealed partial class GameManager
{
    public readonly GameData gameData = new();

    /// <summary>What is known of the game, once the own player has been loaded.</summary>
    public static GameData? Data => instance?.gameData is { IsInitialized: true } data ? data : null;
}
