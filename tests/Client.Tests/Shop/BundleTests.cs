/*
 * Checks the shop's offers: the progressive bundles that take turns, the promo bundle that gets
 * dearer, the bundle of the first day and the custom packs. BundleCycle is asked directly with
 * dates, while the other offers are read from JSON by the bundles manager and then looked up in
 * GameSettings or through the hub. Offers are set up before Initialize, and time then passes in
 * steps of an hour. The player's dates and purchase counts in store.me decide what is on offer.
 */
namespace Vardholm.Client.Tests;

public sealed class BundleTests : IDisposable
{
    /// <summary>
    /// The cycle's expected hours are counted from this moment, the start of the test clock.
    /// </summary>
    static readonly DateTime bought = TestScene.Start;
    readonly TestStore store = new();
    GameManager hub => store.hub;

    public void Dispose() => store.Dispose();

    /// <summary>Three bundles for a day each, four days of rest, then on from an easier one.</summary>
    [Theory]
    [InlineData(4, 4, 1, 5, 24)]
    [InlineData(4, 4, 71, 7, 72)]
    [InlineData(4, 4, 73, BundleCycle.None, 168)]
    [InlineData(4, 4, 169, 2, 192)]
    [InlineData(4, 4, 241, BundleCycle.None, 336)]
    [InlineData(4, 4, 168_169, 2, 168_192)] // after a thousand rounds
    [InlineData(9, 9, 1, 10, 24)] // near the end the turn is shorter
    [InlineData(9, 9, 25, BundleCycle.None, 120)]
    [InlineData(10, 10, 1, BundleCycle.None, 96)]
    [InlineData(0, 0, 1, 1, 24)]
    [InlineData(10, 99, 97, 6, 120)] // more than the table knows
    public void The_bundles_take_turns(int last, int best, int hours, int index, int until)
    {
        // From bundle 4 on, 5, 6 and 7 run for 24 hours each up to hour 72, and the rest of 96
        // hours ends at 168, which makes one round. Hour 241 is 168 + 73, one hour into the second
        // rest, which ends at 336. From 9 only bundle 10 is left, so its rest ends at 24 + 96 =
        // 120.
        var (found, end) = BundleCycle.At(bought.AddHours(hours), last, bought, best, 10);
        Assert.Equal((index, until), (found, (end - bought).TotalHours));
    }

    [Fact]
    public void A_cycle_without_hours_still_ends()
    {
        // With both lengths at zero no round moves the end forward, so a search that goes round by
        // round needs another way to stop.
        GameSettings.hourToClaimProgressiveBundle = GameSettings.hourToRestartProgressiveBundle = 0;
        Assert.True(BundleCycle.At(bought.AddDays(9), 0, bought, 0, 10).Until >= bought.AddDays(9));
    }

    [Fact]
    public void Offers_are_read_in_the_order_of_their_goods_and_a_broken_one_keeps_nobody_out()
    {
        hub.bundlesManager.SetupProgressiveBundles(
            """[{"gain":{"coDay":3,"itemRand":[{"n":2,"r":[1,2]}],"saphirs":200,"type":"pb03"},"type":"pb03","index":3,"sale":55},{"gain":{},"type":"unknown"}]"""
        );
        hub.bundlesManager.SetupPromoBundle("""{"type":"nobody's","price":100,"mult":50,"reward":{"sd":5}}""");
        // None of these may throw or replace what was read before: the asserts below still find
        // the good offers.
        foreach (var broken in (string[])["", "[", "null", """[{"index":"first","type":"pb01"}]""", """{"price":{}}"""])
        {
            hub.bundlesManager.SetupProgressiveBundles(broken);
            hub.bundlesManager.SetupPromoBundle(broken);
            hub.bundlesManager.SetupOneTimeBundle(broken);
        }
        var bundle = Assert.Single(GameSettings.progressiveBundleV2);
        Assert.Equal(
            ["coDay", "commonItem", "saphir"],
            bundle.orderedRewards.SelectMany(goods => goods.GetRewardDict()).Select(thing => thing.Key).Select(key => key.Replace("rare", "common"))
        );
        store.me.promoBundleBought = 2;
        // An unknown type falls back to a default look. The price is 100 + 2 * 50 = 200, as two
        // were already bought.
        Assert.Equal(("VH_VETERANBUNDLE", 200), (GameSettings.promoBundleV2!.Look.Name, GameSettings.promoBundleV2.GetPrice()));
    }

    [Fact]
    public void The_bundle_of_the_first_day_goes_before_all_others_until_it_is_bought()
    {
        store.me.createDate = Utils.dateNow.AddHours(-1);
        hub.bundlesManager.SetupOneTimeBundle("""{"itemRand":[{"n":5,"r":[2]}]}""");
        hub.bundlesManager.SetupProgressiveBundles("""[{"gain":{"saphirs":200},"type":"pb01","index":1,"sale":45}]""");
        hub.bundlesManager.Initialize();
        hub.bundlesManager.SetupOneTimeBundle("""{"saphirs":100}"""); // the settings come again after each pause
        var first = hub.bundlesManager.GetCurrentProgressiveBundle()!;
        // The end is counted from the creation of the player, not from the moment the offer was
        // read.
        Assert.Equal(("onetimebundle", store.me.createDate.AddHours(24)), (first.IAPName, first.EndDate));
        hub.bundlesManager.OnBuyOneTimeBundle();
        Assert.Equal("pb01", hub.bundlesManager.GetCurrentProgressiveBundle()?.IAPName);
        // From 0 to 24 makes 25 steps, one hour more than the day of pb01. No other bundle was
        // given, so nothing follows.
        for (int hour = 0; hour <= 24; hour++)
            store.hub.Scene.Step(3600);
        Assert.Null(hub.bundlesManager.GetCurrentProgressiveBundle());
    }

    /// <summary>A bundle that begins shows itself on the map, but never in the way of another screen or of an enemy.</summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("OpenParameter", false)]
    public void A_new_bundle_waits_for_the_map(string screen, bool shown)
    {
        store.me.progressiveBundleDate = Utils.dateNow;
        hub.bundlesManager.SetupProgressiveBundles("""[{"type":"pb01","index":1},{"type":"pb02","index":2},{"type":"pb03","index":3}]""");
        hub.bundlesManager.Initialize();
        store.test.Do(hub.shopController.Init);
        store.Settle();
        hub.fsmController.SetTrigger(Triggers.LoadComplete);
        store.test.Wait(.3);
        if (screen != "")
            hub.fsmController.SetTrigger(screen);
        store.test.Wait(.3);
        // The bundle that was already on at loading does not show itself.
        Assert.False(hub.uiManager.bundlesPanel!.Node.Active);
        // These 25 hours end the first bundle's day and bring the second, whose beginning may open
        // the panel.
        for (int hour = 0; hour <= 24; hour++)
            store.hub.Scene.Step(3600);
        store.test.Wait(.5);
        Assert.Equal(shown, hub.uiManager.bundlesPanel.Node.Active);
    }

    /// <summary>Half of the price is off at first. Once the price has passed the worth, nothing is.</summary>
    [Theory]
    [InlineData(0, 450, 50)]
    [InlineData(1, 675, 25)]
    [InlineData(2, 900, 0)]
    [InlineData(5, 1575, 0)]
    public void A_dearer_bundle_saves_less(int bought, int price, int off)
    {
        hub.bundlesManager.SetupPromoBundle("""{"price":450,"mult":225,"reduc":50,"reward":{"sd":5}}""");
        // Here bought is a number of purchases and hides the date of the same name.
        store.me.promoBundleBought = bought;
        // A price of 450 at 50 percent off means a worth of 900. So 675 saves 25 percent, 900
        // nothing, and 1575 gives 0 and not a negative saving.
        Assert.Equal((price, off), (GameSettings.promoBundleV2!.GetPrice(), GameSettings.promoBundleV2.Discount));
    }

    /// <summary>From a Tuesday on: the server's next bundle, and the own pack, while the game runs.</summary>
    [Fact]
    public void What_begins_at_midnight_needs_no_restart()
    {
        CustomPack pack = new() { MaxQty = 2, Periodicity = CustomPack.CPPeriodicity.weekly };
        GameSettings.customPacks = [pack];
        // Two bought of two allowed: the weekly pack is used up until the next Monday, the 11th.
        store.me.bundlesAlreadyBought[pack.Key] = 2;
        store.me.promoBundleBought = 3;
        store.me.progressiveBundleDate = Utils.dateNow;
        hub.bundlesManager.SetupProgressiveBundles("""[{"type":"pb01","index":1}]""");
        hub.bundlesManager.SetupPromoBundle("""{"startDate":"2024-03-04","endDate":"2024-03-05T23:59:59Z"}""");
        store.server.Answer(
            "/setting/",
            """
            [{"name":"promoBundle","value":"{\"startDate\":\"2024-03-06\",\"endDate\":\"2024-03-20\"}"},
            {"name":"bundles","value":"[{\"type\":\"pb01\",\"index\":1}]"}]
            """
        );
        // This player carries no purchase counts. The date is written as the server would send it,
        // so that the running bundle can be recognised after reading.
        store.server.Answer("/player/", $$"""{"_id":"me","pBD":"{{Utils.DateToString(bought)}}"}""");
        store.server.Answer("/player/loadData/", $$"""{"date":{{new DateTimeOffset(2024, 3, 6, 0, 0, 5, default).ToUnixTimeMilliseconds()}}}""");
        // The answers above have to stand before this, as the synchronizer may ask for them from
        // Init on.
        hub.bundlesManager.Initialize();
        hub.synchronizer.Init(store.store);
        Assert.Equal((false, new DateTime(2024, 3, 11)), (pack.IsBuyable, pack.Again));
        // Thirteen hours lead past midnight into the 6th, the first day of the new promo bundle.
        for (int hour = 0; hour < 13; hour++)
            hub.Scene.Step(3600);
        store.Settle();
        // The promo count of 3 is back at 0, and the pack can be bought again although its own
        // date has not come.
        Assert.Equal((true, 0, true), (BundlesManager.IsPromoBundleActive(), store.me.promoBundleBought, pack.IsBuyable));
        Assert.Equal(bought.AddDays(1), hub.bundlesManager.GetCurrentProgressiveBundle()!.EndDate, TimeSpan.FromSeconds(1)); // still on, though read anew
    }
}
