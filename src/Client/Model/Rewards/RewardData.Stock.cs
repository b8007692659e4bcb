namespace Vardholm.Client;

public sealed partial class RewardData
{
    /// <summary>Gives it to the own player. Call it once for each grant. The result lists the steps of the reveal.</summary>
    public List<(string Key, string Value)> ProcessRewardData() => new RewardGrant(this, hub).Apply();

    /// <summary>The items that this version of the game knows: it could neither show nor use the others.</summary>
    public int[] KnownItems() => [.. (items ?? []).Where(Items.Exists)];

    /// <summary>What the player holds and may use at any time, in the form of a reward so that it can be shown as cards.</summary>
    public static RewardData GetConsoReward(MyPlayerData player)
    {
        var held = new RewardData();
        foreach (var kind in RewardKinds.All)
            kind.Count?.Invoke(held, player);
        return held;
    }
}
