namespace Vardholm.Client;

public sealed partial class RewardData
{
    /// <summary>
    /// Whether the mail may offer a claim. A record that names no lists of items and gems counts as a grant: the server then has not
    /// said everything.
    /// </summary>
    public bool IsEmpty() => !Array.Exists(RewardKinds.All, kind => kind.Claims(this));

    /// <summary>All of them in one.</summary>
    public static RewardData AgregateReward(IEnumerable<RewardData> rewards)
    {
        var sum = new RewardData();
        foreach (var reward in rewards)
        foreach (var kind in RewardKinds.All)
            kind.Add?.Invoke(sum, reward);
        return sum;
    }

    /// <summary>Counts by rarity, common to legendary. A list of another length says nothing.</summary>
    static int[] ByRarity(int[]? counts) => counts is { Length: Items.Rarities } ? counts : new int[Items.Rarities];
}
