namespace Vardholm.Client;

/// <summary>When players are asked to rate the game, and what they get for it.</summary>
public sealed class RatingSetting
{
    public int[] minLevelsForVote = [25, 35, 45];
    public float minMovementDuration = 3;
    public RewardData? ratingReward;

    public int RatingReward => ratingReward?.saphirs ?? 200;
}
