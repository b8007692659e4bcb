/*
 * Checks the number counters for gold, sapphires and valour, which are driven only by events that
 * carry their values as text. A new value is shown at once or rolls, a change can pop up beside
 * it, and a Wait event holds the counter until the flying coins release it. The constructor builds
 * the counters in one canvas, and waits records each WaitGold payload in order.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class CounterTests : IDisposable
{
    readonly TestScene test = new();
    readonly Chip gold = Counters.Gold(),
        sapphires = Counters.Sapphires(() => { });
    readonly Label valour = new()
    {
        Style = Theme.Strong,
        Components =
        [
            new UIScrollingNumber
            {
                Event = Events.Power3Digit,
                popUp = new UINumberPopUp { showSprite = false },
                mergePopUpNum = true,
            },
        ],
    };
    readonly List<string> waits = [];

    public CounterTests()
    {
        // The gain is static and outlives the scene, so Dispose sets it back to 0 for the tests
        // that follow.
        GameController.goldGain = 10;
        test.scene.Add(new Node { Name = "VHTweenManager", Components = [new VHTweenManager()] });
        // The pop-up belongs to the valour counter but needs a label of its own in the scene to
        // write to.
        var change = new Label
        {
            Style = Theme.Strong,
            Active = false,
            Components = [valour.Get<UIScrollingNumber>()!.popUp!],
        };
        test.scene.Add(new Canvas { Children = [gold, sapphires, valour, change, Counters.FlyingGold(gold)] });
        UIEventManager.StartListening(Events.WaitGold, waits.Add);
        Wait(.1);
    }

    public void Dispose()
    {
        GameController.goldGain = 0;
        test.Dispose();
    }

    void Wait(double seconds)
    {
        for (double t = 0; t < seconds; t += .05)
            test.scene.Step(.05);
    }

    static void Tell(string name, string value) => UIEventManager.TriggerEvent(name, value);

    [Fact]
    public void The_first_value_and_the_income_of_a_moment_are_shown_at_once_a_larger_one_rolls()
    {
        Tell(Events.Gold, "500");
        Assert.Equal("500", gold.Amount.Text);
        // A rise of 14 counts as the income of a moment with a gain of 10, but the later rise of
        // 400 has to roll.
        Tell(Events.Gold, "514");
        Assert.Equal("514", gold.Amount.Text);
        Tell(Events.Gold, "914");
        Assert.Equal("514", gold.Amount.Text);
        Wait(.5);
        Assert.InRange(int.Parse(gold.Amount.Text), 515, 913);
        Tell(Events.Gold, "920");
        Wait(.6); // the roll goes on, it does not begin anew
        Assert.Equal("920", gold.Amount.Text);
    }

    [Fact]
    public void A_fall_shows_the_difference_and_the_same_value_shows_nothing()
    {
        // The text carries a no-break space between thousands, which must not disturb the
        // reckoning: 1250 to 1000 gives -250.
        Tell(Events.Sapphire, "1\u00a0250");
        Tell(Events.Sapphire, "1\u00a0250");
        Assert.False(sapphires.Change.Active);
        Tell(Events.Sapphire, "1\u00a0000");
        Assert.Equal("-250 <sprite=0>", sapphires.Change.Text);
        Wait(2);
        Assert.Equal(("1\u00a0000", false), (sapphires.Amount.Text, sapphires.Change.Active));
    }

    [Fact]
    public void Differences_of_valour_add_up_while_they_show()
    {
        var popUp = valour.Get<UIScrollingNumber>()!.popUp!;
        Tell(Events.Power3Digit, "100");
        Tell(Events.Power3Digit, "110");
        Assert.Equal("+ 10", popUp.popUpTMP!.Text);
        Wait(1.1);
        // The first pop-up still shows, so 5 is added to its 10.
        Tell(Events.Power3Digit, "115");
        Assert.Equal("+ 15", popUp.popUpTMP!.Text);
        Wait(1.1);
        Assert.Equal("115<sprite=0>", valour.Text);
    }

    [Fact]
    public void A_reward_holds_its_counter_until_the_first_coin_lands()
    {
        Tell(Events.Gold, "500");
        Tell(Events.WaitGold, "True");
        // Both values arrive while the counter is held. It keeps 500, and after the release it
        // goes to the last one, 900.
        Tell(Events.Gold, "700");
        Tell(Events.Gold, "900");
        Wait(.2);
        Assert.Equal("500", gold.Amount.Text);
        Tell(Events.AnimatedGold, "400");
        Wait(.3);
        // The test itself sent "True"; "False" comes from the first coin that lands, and after .3
        // seconds none has.
        Assert.Equal(["True"], waits);
        Wait(3);
        Assert.Equal(["True", "False"], waits);
        Assert.Equal("900", gold.Amount.Text);
        Assert.Equal(1, gold.Icon.Scale);
    }

    [Fact]
    public void A_counter_that_was_hidden_while_it_waited_goes_on()
    {
        Tell(Events.Sapphire, "100");
        Tell(Events.WaitSapphire, "True");
        sapphires.Active = false;
        // The release comes while the counter is inactive and must not be lost, or 900 would never
        // show.
        Tell(Events.WaitSapphire, "False");
        sapphires.Active = true;
        Tell(Events.Sapphire, "900");
        Wait(1.1);
        Assert.Equal("900", sapphires.Amount.Text);
    }

    [Fact]
    public void A_reward_from_a_place_on_the_map_flies_too_and_one_of_nothing_releases_at_its_end()
    {
        // With an amount of 0 there is no coin to land, so the release comes when the flight time
        // is over, in the second second.
        Tell(Events.AnimatedGoldLoc, """{"amount":0,"locx":100,"locy":50,"locz":0}""");
        Wait(1);
        Assert.Empty(waits);
        Wait(1);
        Assert.Equal(["False"], waits);
    }

    /// <summary>
    /// Small amounts send one coin each, larger ones go by bands: 9999 gives 30 and 10000 gives 40.
    /// NaN gives none, and 1e16 shows that amounts beyond the range of an int work.
    /// </summary>
    [Theory]
    [InlineData(double.NaN, 0)]
    [InlineData(5, 5)]
    [InlineData(49, 10)]
    [InlineData(9999, 30)]
    [InlineData(10000, 40)]
    [InlineData(1e16, 100)]
    public void More_fly_the_more_it_is(double amount, int count) => Assert.Equal(count, UIAnimatedParticleUIG.ParticleCount(amount));
}
