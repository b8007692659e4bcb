/*
 * Walks through the shop as a player does, by section, card and buy button, and compares sapphires
 * and goods with what the test server answered. The constructor puts two chest bundles on sale and
 * 300 sapphires in the purse, and the expected sums of the chest tests follow from these. Open and
 * Click drive the panel by names in the scene and let time pass afterwards, so that answers and
 * animations can take effect. The class also serves as the analytics receiver for the test that
 * counts offers.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class ShopPanelTests : IDisposable, IAnalytics
{
    readonly TestStore store = new();
    GameManager hub => store.hub;
    MyPlayerData me => store.me;

    public ShopPanelTests()
    {
        GameSettings.chestsBundles =
        [
            new()
            {
                // Chest 7 costs 250 of the 300 sapphires and carries a discount, while chest 8 has
                // a sale of 0 and so no ribbon. Tests rely on both numbers and on the ids, which
                // end the names of the cards.
                id = 7,
                p = 250,
                sale = 17,
                r = new() { chest = 5 },
            },
            new()
            {
                id = 8,
                p = 60,
                sale = 0,
                r = new() { box = 1 },
            },
        ];
        me.sapphire = 300;
        hub.preferences.Set("CatShopDate", Utils.dateNow.ToString("yyyy-MM-dd"));
        hub.gameData.shopData ??= new(hub.files, hub.preferences, hub.httpService);
        store.test.Do(hub.shopController.Init);
        store.Settle();
    }

    public void Dispose() => store.Dispose();

    readonly List<string> told = [];

    /// <summary>
    /// Joins service, name and values with spaces. An event without values therefore ends with a
    /// space, which the expected text of shop:open has to keep.
    /// </summary>
    void IAnalytics.Event(string service, string name, params IReadOnlyList<(string Key, object Value)> values) =>
        told.Add($"{service} {name} {string.Concat(values.Select(value => value.Value))}");

    /// <summary>How many offers a player looks at before he buys, counted anew after each purchase.</summary>
    [Fact]
    public void Offers_looked_at_before_a_purchase_are_counted()
    {
        (hub.vhTracking.analytics, me.level) = (this, 50);
        // Consent is given before the shop is opened, so that the opening itself is already
        // reported.
        hub.preferences.Set(VHTrackingManager.Consent, 1);
        store.server.Answer("/player/inventory/genLoot/", """{"chest":5}""", 200);
        Click("Shop");
        Open("chest");
        Click("Chest7");
        Click("Chest8");
        Click("ShopDetailBuy");
        Assert.Contains("GameAnalytics shop:open ", told);
        // Two cards were opened, chest 7 and chest 8, and the purchase from the second reports the
        // count 2.
        Assert.Contains("GameAnalytics shop:clicks_before_buy 2", told);
    }

    [Theory]
    [InlineData("Chest7", "-17%")]
    [InlineData("Chest8", null)]
    public void The_detail_of_boxes_keeps_the_discount_of_their_card(string card, string? discount)
    {
        me.level = 50;
        Open("chest");
        Click(card);
        // No shown ribbon gives null, as expected for chest 8. Two shown ribbons would make
        // SingleOrDefault throw, so the test also notices a doubled one.
        Assert.Equal(discount, ShopPanel.DetailPanel.Node.Below().OfType<Ribbon>().SingleOrDefault(ribbon => ribbon.Shown)?.Text);
    }

    /// <summary>What is not open yet has no tab, and an unknown or missing section leads to the beginning.</summary>
    [Theory]
    [InlineData(1, "chest sapphir")]
    [InlineData(50, "bestOffer chest advisor other sapphir")]
    public void Each_level_opens_more_of_the_shop(int level, string tabs)
    {
        me.level = level;
        // No tab bears this name. At level 50 it leads to the advisor tab, and at level 1, where
        // that tab is missing, to the first one, chest.
        Open("commander");
        Assert.Equal(tabs, string.Join(' ', Tabs().Select(tab => tab.Name)));
        Assert.Equal(level == 1 ? "chest" : "advisor", Tabs().Single(tab => tab.Chosen).Name);
    }

    /// <summary>
    /// Sold at 200, the chest leaves 300 - 250 = 50 sapphires and brings 5 chests. With 409 nothing
    /// is taken and nothing is given. A popup tells the player in both cases.
    /// </summary>
    [Theory]
    [InlineData(200, 50, 5)]
    [InlineData(409, 300, 0)]
    public void A_chest_costs_what_its_button_says_and_only_when_it_is_sold(int code, int sapphires, int chests)
    {
        store.server.Answer("/player/inventory/genLoot/", """{"chest":5}""", code);
        Open("chest");
        Click("Chest7");
        // Were the price read again at the click, 299 sapphires would be left instead of 50.
        GameSettings.chestsBundles![0].p = 1; // new settings, while the old price stands on the button
        Click("ShopDetailBuy");
        store.test.Wait(2);
        Assert.Equal((sapphires, chests), (me.sapphire, me.weaponChest));
        Assert.True(hub.popup.PopupIsActive);
    }

    /// <summary>Also when the thanks have given way to a fault.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_goods_are_put_away_after_the_thanks(bool isFault)
    {
        store.server.Answer("/player/inventory/genLoot/", """{"chest":5}""", 200);
        Open("chest");
        Click("Chest7");
        Click("ShopDetailBuy");
        store.test.Wait(2);
        Assert.True(ShopPanel.DetailPanel.Moment.Node.Active);
        // The fault replaces the thanks in the same popup. Confirming it must still clear the
        // goods away, or they would stay over the shop.
        if (isFault)
            store.test.Do(() => hub.popup.Set(500, VHPopupAction.Close));
        store.test.Do(hub.popup.Confirm);
        store.test.Wait(2);
        Assert.Equal((false, false), (hub.popup.PopupIsActive, ShopPanel.DetailPanel.Moment.Node.Active));
    }

    /// <summary>The order does not say which gem is meant: the server sells that of its day.</summary>
    [Fact]
    public void The_gem_of_yesterday_is_not_sold_from_an_open_card()
    {
        (me.level, me.sapphire, GameSettings.leagueSettings) = (50, 5000, [new() { gemsShop = true }]);
        Open("other");
        Click("GemOfTheDay");
        Assert.True(ShopPanel.DetailPanel.Node.Active);
        var midnight = Utils.dateNow.Date.AddDays(1);
        // Stops one second before midnight, and the open card must already be closed by then.
        hub.Scene.Step((midnight - Utils.dateNow).TotalSeconds - 1); // an order would arrive too late
        Assert.False(ShopPanel.DetailPanel.Node.Active);
        // Five seconds lead four seconds into the new day, when the gem can be opened again. The
        // second wait shows that the card then stays open and is not closed once more.
        store.test.Wait(5);
        Click("GemOfTheDay");
        store.test.Wait(5);
        Assert.True(ShopPanel.DetailPanel.Node.Active);
    }

    /// <summary>
    /// The same button first buys and then equips. The first click takes 200 of 300 sapphires and
    /// leaves the city in family 0; the second changes the family to 1 and costs nothing.
    /// </summary>
    [Fact]
    public void A_bought_look_can_be_built_at_once()
    {
        store.server.Answer("/Player/skin/buyCity", """{"skin":{"city":[1]}}""");
        store.server.Answer("/Player/skin/equipCity", "{}");
        var usual = hub.citySkinDataBase.skins[0]!;
        Open("other");
        // The look on offer borrows its models from skin 0 and differs by its id 1, the one that
        // the server's answer names as owned.
        store.test.Do(() => ShopPanel.DetailPanel.Open(new ShopDetail_City(new("Marble", usual.cities, usual.lodCity, 1), 200)));
        Click("ShopDetailBuy");
        store.Settle();
        Assert.Equal((100, true, 0), (me.sapphire, me.OwnCitySkin(1), me.citySkinFamily));
        Click("ShopDetailBuy");
        store.Settle();
        Assert.Equal((100, 1), (me.sapphire, me.citySkinFamily));
    }

    /// <summary>
    /// The shop is hidden while the bought chests are still on display. The purchase must count all
    /// the same, and the display must not be found open at the next visit.
    /// </summary>
    [Fact]
    public void Whoever_leaves_while_the_goods_light_up_finds_the_shop_free()
    {
        store.server.Answer("/player/inventory/genLoot/", """{"chest":5}""", 200);
        Open("chest");
        Click("Chest7");
        Click("ShopDetailBuy");
        store.test.Do(() => hub.uiManager.shopPanel.Node.Active = false);
        store.test.Wait(2);
        Open("chest");
        Assert.Equal((5, false), (me.weaponChest, ShopPanel.DetailPanel.Moment.Node.Active));
    }

    [Fact]
    public void A_new_watcher_asks_for_his_hours_however_fast_the_shop_is_left()
    {
        store.server.Answer("/player/advisor/watcher/hire/", $$"""{"date":"{{Utils.DateToString(Utils.dateNow.AddDays(3))}}"}""");
        hub.HideSplashScreen();
        store.test.Step(4);
        (me.level, me.sapphire) = (60, 9000);
        store.test.Do(() => Ways.Open(Screen.Shop));
        store.test.Wait(.5);
        hub.popup.Close(); // the keeper says hello
        store.test.Do(() => ShopPanel.DetailPanel.Open(new ShopDetail_Advisor(AdvisorOffer.Of(Advisor.Watcher)[0])));
        Click("ShopDetailBuy");
        // Back is pressed twice, .2 seconds apart, right after hiring. The question for the
        // watcher's hours must survive that and show up as the state of the game once the shop is
        // left.
        for (int i = 0; i < 2; i++)
        {
            store.test.scene.Input.Back = true;
            store.test.Wait(.2);
        }
        store.test.Wait(3);
        Assert.Equal("OpenWatcher", hub.fsmController.State);
    }

    /// <summary>Too few sapphires: to where they are sold, and back to the offer.</summary>
    [Fact]
    public void Whoever_cannot_pay_is_led_to_the_sapphires_and_back()
    {
        // Ten sapphires are too few for the 250 of chest 7, so the buy button raises a question
        // whose yes leads to the sapphire tab.
        me.sapphire = 10;
        Open("chest");
        Click("Chest7");
        Click("ShopDetailBuy");
        store.test.Do(hub.popup.guiPopup.yesBtn.Click);
        store.test.Wait(1);
        Assert.Equal("sapphir", Tabs().Single(tab => tab.Chosen).Name);
        Assert.False(ShopPanel.DetailPanel.Node.Active);
        Click("BackClick");
        Assert.True(ShopPanel.DetailPanel.Node.Active);
        // The server was never asked for the chest: lack of sapphires is noticed before an order
        // goes out.
        Assert.DoesNotContain(store.server.Asked, call => call.Contains("genLoot"));
    }

    IEnumerable<Tab> Tabs() => hub.uiManager.shopPanel.Tabs;

    /// <summary>
    /// Names the section before the panel becomes active, within one step, so that it comes up
    /// where the test wants it. The wait lets the tabs and cards be built.
    /// </summary>
    void Open(string section)
    {
        store.test.Do(() =>
        {
            UIEventManager.TriggerEvent(Events.ShopPanelMoveTo, section);
            hub.uiManager.shopPanel.Node.Active = true;
        });
        store.test.Wait(.5);
    }

    /// <summary>
    /// Takes the last shown node of that name, since a name can occur more than once and later
    /// nodes come later in the walk. If none is shown, Last throws, so a click also proves that the
    /// button can be seen.
    /// </summary>
    void Click(string name)
    {
        store.test.Do(() => ((Button)Shown(hub.Scene.Find("CameraCanvas")!.Parent!).Last(node => node.Name == name)).Click());
        store.test.Wait(.3);
    }

    /// <summary>
    /// Lists a node before its children and skips the whole branch below a hidden one.
    /// </summary>
    static IEnumerable<Node> Shown(Node node) => node.Shown ? [node, .. node.Children.SelectMany(Shown)] : [];
}
