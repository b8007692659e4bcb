namespace Vardholm.Client;

/// <summary>What nearly every class needs, at hand everywhere by its short name.</summary>
public static class Reach
{
    public static GameManager hub => GameManager.instance!;
    public static MyPlayerData me => hub.gameData.player;
}
