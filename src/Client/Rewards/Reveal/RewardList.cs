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

    /// <summary>Granted, but not revealed yet: the counters leave it out until then.</summary>
    public double UnseenGold { get; private set; }
    public double UnseenSapphires { get; private set; }

    /// <summary>Grants and reveals.</summary>
    public void SetupReward(RewardData reward) => Grant(reward)();

    /// <summary>The same for a bag full of items, such as an expedition brings home.</summary>
    public void SetupMultiItemReward(RewardData reward) => Grant(reward, _ => rewardAnim.SetMultiItemOpeningRewards(reward))();

    /// <summary>Grants at once. What comes back reveals it, when there is time for that.</summary>
    public Action Grant(RewardData reward) => Grant(reward, rewardAnim.SetRewards);

    Action Grant(RewardData reward, Action<List<(string Key, string Value)>> reveal)
    {
        var (gold, sapphires) = (reward.gold, Math.Max(reward.saphirs, reward.saphir));
        Hide(gold, sapphires);
        Apply(reward);
        var steps = rewardsList;
        return () =>
        {
            rewardAnim.setAnimationGold = Hold(gold, Events.WaitGold);
            rewardAnim.setAnimationSapphire = Hold(sapphires, Events.WaitSapphire);
            Hide(-gold, -sapphires);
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

    void Hide(double gold, double sapphires) => (UnseenGold, UnseenSapphires) = (UnseenGold + gold, UnseenSapphires + sapphires);

    /// <summary>The counter keeps what it shows until the coins have landed.</summary>
    static string Hold(double amount, string waits)
    {
        if (amount <= 0)
            return "0";
        UIEventManager.TriggerEvent(waits, true.ToString());
        return amount.ToString(CultureInfo.InvariantCulture);
    }
}
