namespace Vardholm.Client;

/// <summary>Whether the own player has rated the game, and when it was last asked to.</summary>
public sealed class RatingData
{
    public bool alreadyVoted;
    public int lastLevel = -1;
    public int lastRating = -1;
}
