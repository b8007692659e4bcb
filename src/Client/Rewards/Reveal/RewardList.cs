using System.Globalization;

namespace Vardholm.Client;

/// <summary>Every grant ends here: the own player gets it at once, then it is revealed.</summary>
public sealed class RewardList : Component
{
    public AchievementRewardAnim rewardAnim => field ??= Scene.First<AchievementRewardAnim>(true)!;

    /// <summary>The steps of the last reward.</summary>
    List<(string Key, string Value)> rewardsList = [];
    string rewardType = "";
    int rewardIndex = -1;

    /// <summary>Grants and reveals.</summary>
    public void SetupReward(RewardData reward) => Grant(reward)();

    /// <summary>The same for a bag full of items, such as an expedition brings home.</summary>
    public void SetupMultiItemReward(RewardData reward) => Grant(reward, _ => rewardAnim.SetMultiItemOpeningRewards(reward))();

    /// <summary>Grants at once. What comes back reveals it, when there is time for that.</summary>
    public Action Grant(RewardData reward) => Grant(reward, rewardAnim.SetRewards);

    Action Grant(RewardData reward, Action<List<(string Key, string Value)>> reveal)
    {
        Hold(reward);
        Apply(reward);
        var steps = rewardsList;
        return () =>
        {
            hub.fsmController.SetBool(Flags.Reward, true);
            reveal(steps);
        };
    }

    /// <summary>For what arrives in the background, or is shown by its screen. The counters show it at once.</summary>
    public void SetupRewardWithoutAnimation(RewardData reward) => Apply(reward);

    /// <summary>The next step as an event, for whoever reveals a reward in another way.</summary>
    public void GetNextReward()
    {
        rewardIndex++;
        if (rewardIndex < rewardsList.Count)
        {
            UIEventManager.TriggerEvent(Events.ACH_REWARD, rewardType);
            UIEventManager.TriggerEvent(rewardsList[rewardIndex].Key, rewardsList[rewardIndex].Value);
            return;
        }
        rewardsList = [];
        hub.fsmController.SetBool(Flags.Reward, false);
    }

    /// <summary>The reveal is over, whatever steps are left.</summary>
    public void FastForwardReward()
    {
        rewardIndex = rewardsList.Count;
        GetNextReward();
    }

    void Apply(RewardData reward)
    {
        rewardIndex = -1;
        rewardsList = reward.ProcessRewardData();
        rewardType = reward.type;
    }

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
