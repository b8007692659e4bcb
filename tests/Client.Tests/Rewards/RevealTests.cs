/*
 * Drives the reward screen through the test store's hub: how rewards are split into pages, how
 * clicks lead through them, how several wait in a queue and what the back key does. The tests hand
 * rewards to rewardList and then compare whether the screen's node is active, what the player owns
 * and which events were heard. Listeners are set before the rewards, so nothing told during the
 * setup is missed.
 */
namespace Vardholm.Client.Tests;

public sealed class RevealTests : IDisposable
{
    readonly TestStore store = new();
    GameManager hub => store.hub;
    AchievementRewardAnim Anim => hub.rewardList.rewardAnim;

    public void Dispose() => store.Dispose();

    /// <summary>Seven goods come as three and four; what stands alone comes last.</summary>
    [Theory]
    [InlineData(5, 0, "5")]
    [InlineData(7, 0, "3 4")]
    [InlineData(11, 0, "3 3 5")]
    [InlineData(14, 0, "4 4 6")]
    [InlineData(2, 3, "2 1 1 1")]
    [InlineData(0, 0, "")]
    public void What_was_won_comes_in_pages(int goods, int items, string pages)
    {
        // Gold stands for goods that share a page, Item for what gets a page of its own. Eleven
        // goods give 3 3 5 and not 3 3 3 2: the last page takes the rest, so none is left nearly
        // empty.
        var won = Enumerable.Repeat(("Gold", "1"), goods).Concat(Enumerable.Repeat(("Item", "0"), items)).ToList();
        Assert.Equal(pages, string.Join(' ', AchievementRewardAnim.Batches(won).Select(batch => batch.Rewards.Count)));
    }

    [Fact]
    public void A_click_ends_the_motion_and_the_next_goes_on()
    {
        var flies = store.test.Hear(Events.AnimatedGold);
        store.test.Do(() =>
            hub.rewardList.SetupReward(
                new()
                {
                    gold = 20,
                    army = 5,
                    items = [0],
                }
            )
        );
        Assert.True(Open);
        Click();
        // The first click has only stopped the motion: the screen is still open and no gold has
        // flown.
        Assert.Equal((true, 0), (Open, flies.Count));
        Click(); // to the card
        Click(); // turns it
        Click(); // too early: it still turns
        Assert.True(Open);
        store.test.Wait(2);
        Click();
        // After two seconds the card has turned, so this click closes. The 20 gold is told once,
        // and not before the end.
        Assert.Equal((false, "20"), (Open, Assert.Single(flies)));
    }

    /// <summary>Each reward is granted when it arrives and shown in its turn; a counter that waits always goes on.</summary>
    [Fact]
    public void Rewards_queue_and_no_counter_stays_held()
    {
        var (waits, flies) = (store.test.Hear(Events.WaitGold), store.test.Hear(Events.AnimatedGold));
        store.test.Do(() =>
        {
            hub.rewardList.SetupReward(new() { gold = 20 });
            hub.rewardList.SetupReward(new() { chest = 1 });
        });
        // Both rewards are credited before any time passes, although the chest has yet to be
        // shown.
        Assert.Equal((20, 1), (store.me.gold, store.me.weaponChest));
        store.test.Wait(4);
        Click();
        Assert.True(Open);
        store.test.Wait(4);
        Click();
        Assert.False(Open);
        // The counter is held once and let go once by WaitGold itself, as no AnimatedGold comes
        // that could do it.
        Assert.Equal(["True", "False"], waits);
        Assert.Empty(flies);
    }

    [Fact]
    public void A_reward_can_be_told_step_by_step()
    {
        var (types, gold, sapphires) = (store.test.Hear(Events.ACH_REWARD), store.test.Hear("Gold"), store.test.Hear("SmallSapphir"));
        hub.rewardList.SetupRewardWithoutAnimation(new() { gold = 20, saphir = 3 });
        hub.rewardList.GetNextReward();
        // The last value heard counts, so earlier messages do not disturb. The gold is told first
        // and the sapphires still wait.
        Assert.Equal(("LevelUp", "20", 0), (types[^1], gold[^1], sapphires.Count));
        hub.rewardList.FastForwardReward();
        hub.rewardList.GetNextReward();
        // The fast-forward has used up the steps that were left, so the 3 sapphires are not told
        // afterwards either.
        Assert.Empty(sapphires);
    }

    [Fact]
    public void The_back_key_puts_a_great_item_away_for_good()
    {
        store.test.Do(() => hub.rewardList.SetupMultiItemReward(new() { items = [Rules.Items.Id(0, (int)IRarity.Legendary, 0)] }));
        store.Click("NextPage");
        Assert.NotNull(store.test.scene.Find("BigItem"));
        store.test.Do(Anim.Back);
        Assert.True(Open); // the summary
        Assert.Null(store.test.scene.Find("BigItem"));
    }

    [Fact]
    public void Nothing_to_show_opens_nothing()
    {
        // Experience alone gives no page, and gold without animation is credited but shows
        // nothing.
        store.test.Do(() => hub.rewardList.SetupReward(new() { xp = 3 }));
        store.test.Do(() => hub.rewardList.SetupRewardWithoutAnimation(new() { gold = 3 }));
        Assert.Equal((false, 3), (Open, store.me.gold));
    }

    bool Open => Anim.Node.Active;

    void Click() => store.test.Do(Anim.OnClickClose);
}
