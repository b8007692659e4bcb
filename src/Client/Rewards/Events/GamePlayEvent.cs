namespace Vardholm.Client;

/// <summary>A timed contest with counted goals.</summary>
public sealed class GamePlayEvent
{
    public string name = "";
    public int index;
    public string startDate = "";
    public string endDate = "";

    /// <summary>Key of the player's counter.</summary>
    public string field = "";
    public GamePlayEventStep[] steps = [];
    public RewardData[] iapGain = [];

    public static GamePlayEvent[] testGPE => [];
}
