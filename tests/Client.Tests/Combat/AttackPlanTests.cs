/*
 * Checks what an AttackPlan works out before an army leaves: how many soldiers go, what the
 * opponent's power does to the reward, how strong the defence is and what experience it brings.
 * The tests build their plans through the helper Plan, which changes the shared home city and
 * makes a lord with the id that the target's owner has. The own power stays at 1000, so the
 * opponent's power alone decides the ratio.
 */
namespace Vardholm.Client.Tests;

public sealed class AttackPlanTests : IDisposable
{
    static readonly Loc there = new(15, 20);
    readonly TestStore store = new();
    readonly CityData home,
        target = TestStore.City(there, "foe", level: 5);

    public AttackPlanTests()
    {
        home = store.store.GetCity(TestStore.Home)!;
        store.me.valorPoint = 1000;
    }

    public void Dispose() => store.Dispose();

    /// <summary>
    /// Sets the army of the shared home city, so a later call also changes what an earlier plan
    /// would find there.
    /// </summary>
    AttackPlan Plan(double army, double theirPower, float share = AttackPlan.Most)
    {
        home.armyAmount = army;
        var foe = new PlayerData
        {
            _id = "foe",
            valorPoint = theirPower,
            lastPlayedDate = Utils.dateNow,
        };
        var plan = new AttackPlan(new(home, target, new Loc[6]), foe);
        plan.Choose(share);
        return plan;
    }

    /// <summary>
    /// The share counts in tenths and the result is cut to a whole number: 15 soldiers at share 3
    /// make 4.5, so 4 go. A share or an army of zero still sends one.
    /// </summary>
    [Theory]
    [InlineData(15, 3, 4)]
    [InlineData(15, 10, 15)]
    [InlineData(15.9, 10, 15)]
    [InlineData(15, 0, 1)]
    [InlineData(0, 10, 1)]
    public void Whole_soldiers_go_and_always_one(double army, float share, long soldiers) => Assert.Equal(soldiers, Plan(army, 1000, share).Soldiers);

    /// <summary>
    /// The ratio to the own 1000 picks the factor in steps: 1600 / 1000 = 1.6 gives 1.5, and 450 /
    /// 1000 = .45 gives .5.
    /// </summary>
    [Theory]
    [InlineData(2500, 2, false)]
    [InlineData(1600, 1.5, false)]
    [InlineData(1000, 1, false)]
    [InlineData(450, .5, false)]
    [InlineData(100, 0, true)]
    public void Strong_opponents_bring_more_and_weak_ones_no_glory(double power, float factor, bool isUnwilling)
    {
        var plan = Plan(10_000, power);
        Assert.Equal((factor, isUnwilling), (plan.Factor, plan.IsUnwilling));
    }

    [Fact]
    public void Few_go_against_somebody_far_too_weak()
    {
        GameSettings.demotivation = new() { wallMult = .5f };
        var plan = Plan(100_000, 1);
        // Choose returns the share that it really set, which here is half of what was asked for.
        Assert.Equal(AttackPlan.Most / 2, plan.Choose(AttackPlan.Most));
        Assert.Equal((long)Math.Floor(.5 * target.Wall) - 1, plan.Soldiers);
    }

    [Fact]
    public void The_defence_counts_the_guardian_that_the_last_report_names_of_the_lord_who_holds_the_city()
    {
        store.store.SetLastKnowArmiesByCityPosition(there, 1000, Utils.dateNow);
        double plain = Plan(1, 1000).Defence;
        Scout("foe", guardian: 10, hoursAgo: 3);
        Scout("foe", guardian: 20, hoursAgo: 2);
        Scout("other", guardian: 50, hoursAgo: 1);
        // Of the two reports about "foe" the later one counts, so 20% of the 1000 known defenders
        // add 200. The report about "other" is later still but names a lord who does not hold the
        // city.
        Assert.Equal(plain + 200, Plan(1, 1000).Defence, 3);
        // An army of plain + 100 would beat the bare defence and fails only because of the
        // guardian's 200.
        Assert.True(Plan(plain + 100, 1000).IsBeaten);
        // With no owner the reports about "foe" no longer apply.
        target.player_id = null;
        Assert.Equal(plain, Plan(1, 1000).Defence);

        void Scout(string lord, int guardian, int hoursAgo) =>
            store.store.AddReport(
                new()
                {
                    _id = $"{hoursAgo}",
                    isAttack = true,
                    endDate = Utils.dateNow.AddHours(-hoursAgo),
                    toPlayerData = new() { _id = lord },
                    detailTo = [new(Skills.Guardian, guardian)],
                }
            );
    }

    [Fact]
    public void A_wall_that_has_just_fallen_brings_nothing()
    {
        var plan = Plan(10_000, 1000);
        double whole = plan.Experience;
        target.dateChanged = Utils.dateNow.AddHours(-1);
        // The same plan is read again after the city has changed, so Experience has to be worked
        // out at each reading and not kept.
        Assert.Equal(whole - target.Wall, plan.Experience);
        target.dateChanged = Utils.dateNow.AddHours(-GameSettings.cityWallHours);
        Assert.Equal(whole, plan.Experience);
        Assert.Equal(0, Plan(10_000, 1000, 0).Experience);
    }
}
