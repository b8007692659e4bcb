namespace Vardholm.Client;

/// <summary>What weakens an army that attacks a much weaker player.</summary>
public sealed class DemotivationSettings
{
    public float triggerRatioInpercent = 30;
    public int maxSimultaneousAttacksInclusive = 1;
    public float wallMult = .5f;
    public float speedMult = .1f;
}
