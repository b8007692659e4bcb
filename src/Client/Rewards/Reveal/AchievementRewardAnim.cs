using System.Globalization;

namespace Vardholm.Client;

/// <summary>Shows what was won, one batch after the other, over whatever screen it was won on.</summary>
public sealed partial class AchievementRewardAnim : Component, IBack
{
    /// <summary>Goods that are seen at once.</summary>
    const int Most = 5;
    const double apart = .25,
        lastMoves = 1.5,
        afterOpening = 1;

    /// <summary>Those that have not gone yet. The first is on screen.</summary>
    readonly List<Batch> rewardBatch = [];
    readonly List<IRevealed> rList = [];

    /// <summary>What the next click does before one goes on: turns a card, or ends what still moves.</summary>
    Action? onClose;
    int shown;

    /// <summary>What flies to the counters in the end: the amounts of the last reward.</summary>
    public string setAnimationGold = "",
        setAnimationSapphire = "";

    protected override void OnSetUp() => UIEventManager.StartListening(Events.ClickFromTuto, _ => OnClickClose(), Life);

    /// <summary>Behind those that are on screen or wait.</summary>
    public void SetRewards(IReadOnlyList<(string Key, string Value)> rewards) => Queue(Batches(rewards));

    /// <summary>A bag full of items is shown page by page.</summary>
    public void SetMultiItemOpeningRewards(RewardData reward) => Queue([new([], new(reward))]);

    /// <summary>Items and leagues stand alone. All else comes in pages of much the same length.</summary>
    public static List<Batch> Batches(IReadOnlyList<(string Key, string Value)> rewards)
    {
        var together = rewards.Where(reward => !Alone(reward.Key)).ToList();
        int pages = (together.Count + Most - 1) / Most;
        return
        [
            .. Enumerable
                .Range(0, pages)
                .Select(page => new Batch([
                    .. together.Skip(page * (together.Count / pages)).Take(page < pages - 1 ? together.Count / pages : together.Count),
                ])),
            .. rewards.Where(reward => Alone(reward.Key)).Select(reward => new Batch([reward])),
        ];

        static bool Alone(string key) => key is "Item" or "TriggerLeagueReward";
    }

    void Queue(List<Batch> batches)
    {
        bool open = rewardBatch.Count > 0;
        rewardBatch.AddRange(batches);
        if (open)
            return;
        if (batches.Count > 0)
            ShowFirst();
        else
            Finish();
    }

    void ShowFirst()
    {
        Clear();
        var batch = rewardBatch[0];
        shown++;
        Node.Active = true;
        if (batch.Items != null)
        {
            multipleItemOpeningReward.Active = true;
            pages.Setup(batch.Items);
            return;
        }
        Make(batch);
        if (rList.Count == 0)
        {
            GoOn(); // nothing that this version can show
            return;
        }
        Stand(batch);
        if (rList is [AchievementRewardEquipementItem item])
        {
            item.Card.Clicked = OnClickClose;
            onClose = () => Turn(item);
        }
        else if (!hub.gameInfo.IsInOnboardingTutorial)
            LetSkip(batch.Rewards.Count * apart + lastMoves);
    }

    void Make(Batch batch)
    {
        float scale = Math.Clamp(1.35f - .15f * batch.Rewards.Count, .5f, 1.2f);
        foreach (var (key, value) in batch.Rewards)
            if (Make(key, value, rList.Count * apart, scale) is { } thing)
                rList.Add(thing);
    }

    static IRevealed? Make(string key, string value, double delay, float scale) =>
        key switch
        {
            "Item" => new AchievementRewardEquipementItem(Id(value), delay, scale),
            "Gem" => new AchievementRewardGemItem(Id(value), delay, scale),
            _ when RewardScriptableDataBase.OfStep(key, value) != null => new AchievementRewardItem(key, value, delay, scale),
            _ => null,
        };

    static int Id(string value) => int.Parse(value, CultureInfo.InvariantCulture);

    /// <summary>A click before all has come to rest ends the motion, one later goes on.</summary>
    void LetSkip(double seconds)
    {
        int batch = shown;
        onClose = () => rList.ForEach(thing => thing.SkipAnimation());
        After(
            seconds,
            () =>
            {
                if (batch == shown)
                    onClose = null;
            }
        );
    }

    void Turn(AchievementRewardEquipementItem item)
    {
        int batch = shown;
        UIEventManager.TriggerEvent(Events.LockExitClick);
        item.Open();
        hint.Key = "VH_REWARD_GOON";
        After(
            item.Card.revealTime + afterOpening,
            () =>
            {
                if (batch == shown)
                    UIEventManager.TriggerEvent(Events.UnlockExitClick);
            }
        );
    }

    public void Back()
    {
        if (multipleItemOpeningReward.Active)
            pages.Back();
        else
            OnClickClose();
    }

    public void OnClickClose()
    {
        if (rewardBatch is not [{ Items: null }, ..] || !closeButton.Interactable)
            return;
        if (onClose is { } first)
        {
            onClose = null;
            first();
        }
        else
            GoOn();
    }

    void GoOn()
    {
        rewardBatch.RemoveAt(0);
        if (rewardBatch.Count > 0)
            ShowFirst();
        else
            Finish();
    }

    /// <summary>What was won goes where it is counted.</summary>
    void Finish()
    {
        Forget();
        Fly(setAnimationGold, Events.AnimatedGold, Events.WaitGold);
        Fly(setAnimationSapphire, Events.AnimatedSapphire, Events.WaitSapphire);
    }

    /// <summary>A counter that an earlier reward holds must go on, even when there is nothing to fly.</summary>
    static void Fly(string amount, string flies, string waits)
    {
        if (amount is "" or "0")
            UIEventManager.TriggerEvent(waits, false.ToString());
        else
            UIEventManager.TriggerEvent(flies, amount);
    }

    void Forget()
    {
        rewardBatch.Clear();
        Clear();
        Node.Active = false;
        hub.rewardList.FastForwardReward();
    }

    void Clear()
    {
        onClose = null;
        UIEventManager.TriggerEvent(Events.UnlockExitClick);
        rList.Clear();
        multipleItemOpeningReward.Active = false;
        rewardContent.DestroyChildren();
    }

    /// <summary>What is shown together: some rewards, or many items page by page.</summary>
    public sealed record Batch(List<(string Key, string Value)> Rewards, LegendaryChestData? Items = null);
}
