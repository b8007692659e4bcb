namespace Vardholm.Client;

/// <summary>A board of the server: its top, or the part around the own entry.</summary>
public sealed class LeaderBoardData
{
    /// <summary>Entries of the whole board.</summary>
    public int c;

    /// <summary>The own place in the whole board, from 0; less for who is on no board.</summary>
    public int rank;
    public LeaderBoardItemData[]? lB;

    public int myRank => rank + 1;

    /// <summary>The share of the board that the player beats. The first beats all.</summary>
    public float myRatio =>
        rank < 0 || c == 0 ? 0
        : rank == 0 ? 1
        : 1 - (rank + 1f) / c;

    /// <summary>An empty board still shows the player.</summary>
    public void AutoCorrect()
    {
        if (lB is not { Length: > 0 })
            lB = [LeaderBoardItemData.Mine(-1, 0)];
    }
}
