namespace Vardholm.Client;

/// <summary>An offer whose content the server fixes.</summary>
public abstract class FixedContentBundle
{
    /// <summary>The server's name for the offer.</summary>
    public string type = "";
    public RewardData? rewards;

    /// <summary>One element per displayed reward, in display order.</summary>
    public List<RewardData> orderedRewards = [];
}
