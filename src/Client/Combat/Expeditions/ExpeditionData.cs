namespace Vardholm.Client;

/// <summary>A trip as the server has thrown its dice: all steps are known from the start, and are told when their time has come.</summary>
public sealed class ExpeditionData
{
    /// <summary>The kind of expedition: 1 items, 2 soldiers, 3 gold, 4 useful things.</summary>
    public int type;

    /// <summary>Of the hero, after the last step.</summary>
    public int life;
    public ExpeditionStep[] steps = [];
    public string start = "";

    /// <summary>The hero went on after the pause.</summary>
    public bool resume;

    /// <summary>Date of the revival, and the first step counted from it.</summary>
    public string resurrect = "";
    public int resurrectStep;

    /// <summary>The last step that counts for a hero who has turned back.</summary>
    public int endStep;

    /// <summary>The next offer; comes with the order to return.</summary>
    public int[]? types;

    /// <summary>How many times the price the next revival costs.</summary>
    public int res = 1;

    public List<RewardData> GetRewardDatas(int ends) => [.. steps.Take(ends + 1).Select(step => step.gain).OfType<RewardData>()];
}

public sealed class ExpeditionStep
{
    public int damage;
    public RewardData? gain;
}
