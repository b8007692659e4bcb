/*
 * Pairs a string key with a reward that may be null.
 */
namespace Vardholm.Client;

public sealed class RewardsKeyValue
{
    public string key = "";
    public RewardData? reward;
}
