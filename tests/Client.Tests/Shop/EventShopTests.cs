/*
 * Checks the event shop: on which days it is open, that it opens and closes while it is being
 * watched, and what a purchase does to coins and goods. Hold replaces the shared settings with an
 * event of one article and starts the manager again; the panel, laid out in a canvas, follows
 * within a few steps. The tests click its nodes by name and compare the player and the server's
 * calls.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class EventShopTests : IDisposable
{
    const string Coin = "moon";
    readonly TestStore store = new();
    readonly ShopLiveOpsPanel panel = new();

    public EventShopTests()
    {
        // Fifty coins would pay for two articles at 25, so it is the daily limit and not the purse
        // that stops a second purchase.
        store.me.liveOpsCurrency[Coin] = 50;
        Hold("harvest", -1, 1);
        store.test.scene.Add(new Canvas { Children = [panel.Layout(), panel.Question] });
        store.test.Step(2);
    }

    public void Dispose()
    {
        // The settings are static and would otherwise carry this event into the next test.
        GameSettings.shopLiveOps = new();
        store.Dispose();
    }

    void Hold(string name, double from, double to)
    {
        GameSettings.shopLiveOps = new()
        {
            name = name,
            currency = Coin,
            startDate = Utils.DateToString(Utils.dateNow.AddDays(from)),
            endDate = Utils.DateToString(Utils.dateNow.AddDays(to)),
            content = new()
            {
                ["dust"] = new()
                {
                    reward = new() { sd = 100 },
                    price = 25,
                    dailyLimit = 1,
                    eventLimit = 2,
                },
            },
        };
        store.hub.shopLiveOpsManager.Init();
    }

    [Theory]
    [InlineData("harvest", -1, 1, true)]
    [InlineData("harvest", 1, 2, false)]
    [InlineData("harvest", -2, -1, false)]
    [InlineData("unheard of", -1, 1, false)]
    public void The_shop_is_open_on_its_days_only(string name, int from, int to, bool open)
    {
        // Opens the question while the shop is still open, so that its closing can be seen below.
        store.Click("dust");
        Hold(name, from, to);
        store.test.Step(2);
        // An unknown event name keeps the shop shut even on days that fit.
        Assert.Equal((open, open), (store.hub.shopLiveOpsManager.isEventActive, store.test.scene.Find("dust") != null));
        Assert.Equal(open, store.test.scene.Find("BuyEventItem") != null); // the question goes with the shop
    }

    [Fact]
    public void It_opens_while_the_player_waits_at_the_gate()
    {
        // A thousandth of a day is 86.4 seconds, so the wait of 90 just passes the start, without
        // a further Init.
        Hold("harvest", .001, 1);
        store.test.Step(2);
        Assert.Null(store.test.scene.Find("dust"));
        store.test.Wait(90);
        Assert.NotNull(store.test.scene.Find("dust"));
    }

    [Theory]
    [InlineData(201, 25, 100, 1)]
    [InlineData(409, 50, 0, 0)]
    public void Coins_are_gone_only_when_the_goods_are_there(int code, int coins, int dust, int bought)
    {
        store.server.Answer("/shop/liveops/buy", """{"sd":100}""", code);
        store.Click("dust");
        store.Click("BuyEventItem");
        // With 201 the price goes and the goods come: 50 - 25 = 25 coins and 100 dust. With 409
        // all three values stay as they were.
        Assert.Equal((coins, dust, bought), (store.me.liveOpsCurrency[Coin], store.me.skyDust, store.me.GetBuyCountShopItem("dust").totalEvent));
        store.test.Wait(3);
        store.Click("dust");
        store.Click("BuyEventItem"); // with one a day, nothing more
        // A refused purchase does not count towards the limit, so the second try reaches the
        // server and makes two calls.
        Assert.Equal(code == 201 ? 1 : 2, store.server.Asked.Count(call => call.Contains("/liveops/buy")));
    }
}
