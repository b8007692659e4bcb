using System.Globalization;

namespace Vardholm.Client;

/// <summary>Every grant ends here: the own player gets it at once, then it is revealed.</summary>
public sealed class RewardList : Component
{
    public AchievementRewardAnim rewardAnim => field ??= Scene.First<AchievementRewardAnim>(true)!;

    /// <summary>Grants and reveals.</summary>
    public void SetupReward(RewardData reward) => rewardAnim.SetRewards(Grant(reward));

    /// <summary>The same for a bag full of items, such as an expedition brings home.</summary>
    public void SetupMultiItemReward(RewardData reward)
    {
        Grant(reward);
        rewardAnim.SetMultiItemOpeningRewards(reward);
    }

    List<(string Key, string Value)> Grant(RewardData reward)
    {
        Hold(reward);
        var steps = reward.ProcessRewardData();
        hub.fsmController.SetBool(Flags.Reward, true);
        return steps;
    }

    /// <summary>For what arrives in the background, or is shown by its screen. The counters show it at once.</summary>
    public void SetupRewardWithoutAnimation(RewardData reward) => reward.ProcessRewardData();

    /// <summary>The counters keep what they show until the coins have landed.</summary>
    void Hold(RewardData reward)
    {
        rewardAnim.setAnimationGold = Hold(reward.gold, Events.WaitGold);
        rewardAnim.setAnimationSapphire = Hold(Math.Max(reward.saphirs, reward.saphir), Events.WaitSapphire);
    }

    static string Hold(double amount, string waits)
    {
        if (amount <= 0)
            return "0";
        UIEventManager.TriggerEvent(waits, true.ToString());
        return amount.ToString(CultureInfo.InvariantCulture);
    }
}
