namespace Vardholm.Client;

/// <summary>The looks of all kinds of rewards, by the key that <see cref="RewardData.GetRewardDict"/> gives.</summary>
public static class RewardScriptableDataBase
{
    static readonly Dictionary<string, RewardScriptable> scriptables = Json.Read<RewardScriptable[]>(Assets.Bytes("Goods")).ToDictionary(s => s.id);

    public static RewardScriptable? GetRewardScriptableFromID(string id) => scriptables.GetValueOrDefault(id);
}
