using System.Text.Json.Nodes;
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

/// <summary>From the click on a price to the goods, with everything that can break on the way.</summary>
public sealed class PurchaseTests : IDisposable
{
    const string Sell = "/teststore/sell",
        HandIn = "/iap/buy/",
        Signed = """{"signature":"ours"}""";
    const int Pack = 200;

    readonly TestStore store = new();
    readonly HashSet<string> granted = [];

    GameManager hub => store.hub;
    MyPlayerData me => store.me;
    IReadOnlyList<Purchase> Pending => hub.shopController.store.Pending().Result;

    public PurchaseTests()
    {
        store.server.Answer(Sell, Signed);
        store.server.Answer(HandIn, Grant);
        hub.gameInfo.SetGameIsLoad();
        store.test.Do(hub.shopController.Init);
        store.Settle();
    }

    public void Dispose() => store.Dispose();

    /// <summary>As the real server: each transaction once.</summary>
    (int, string) Grant(string order) =>
        granted.Add((string)JsonNode.Parse(order)!["idTransaction"]!) ? (201, $$"""{"saphirs":{{Pack}}}""") : (657, "");

    public enum Fault
    {
        None,
        ClosedBeforeHandingIn,
        ClosedBeforeTheAnswer,
        AnswerUnreadable,
        Refused,
        DiskFullAtTheEnd,
    }

    [Theory]
    [InlineData("English", "€9.99")]
    [InlineData("German", "9,99€")]
    [InlineData("Turkish", "€9,99")]
    public void A_price_is_written_as_the_player_s_language_does(string language, string price)
    {
        Utils.texts.Language = language;
        store.test.Do(() => UIEventManager.TriggerEvent(Events.NotAutoLanguageChangeTrigger, "null"));
        Utils.texts.Language = "English";
        Assert.Contains(price, hub.shopController.itemInfoDict.Values.Select(product => product.PriceText));
    }

    /// <summary>Whatever breaks after the payment: after the next start the player has the goods once, has been told, and the store is done.</summary>
    [Theory]
    [InlineData(Fault.None, "VH_THANKSPURCHASE")]
    [InlineData(Fault.ClosedBeforeHandingIn, "VH_THANKSPURCHASE")]
    [InlineData(Fault.ClosedBeforeTheAnswer, "VH_PURCHASE_ARRIVED")]
    [InlineData(Fault.AnswerUnreadable, "VH_PURCHASE_ARRIVED")]
    [InlineData(Fault.Refused, "VH_THANKSPURCHASE")]
    [InlineData(Fault.DiskFullAtTheEnd, "VH_PURCHASE_ARRIVED")]
    public void A_purchase_is_granted_exactly_once(Fault fault, string lastWords)
    {
        var blocks = store.test.Hear(Events.BLOCK_SCREEN);
        if (fault == Fault.ClosedBeforeHandingIn)
            store.server.Silent.Add(HandIn);
        store.server.Answer(
            HandIn,
            order =>
            {
                BreakDisk(fault == Fault.DiskFullAtTheEnd);
                return fault switch
                {
                    Fault.Refused => (409, ""),
                    Fault.ClosedBeforeTheAnswer => (400, Grant(order).Item2),
                    Fault.AnswerUnreadable => (Grant(order).Item1, "{"),
                    _ => Grant(order),
                };
            }
        );
        Buy("Handful");
        var told = Told();

        BreakDisk(false);
        store.server.Silent.Clear();
        store.server.Answer(HandIn, Grant);
        Restart();
        told.AddRange(Told());

        Assert.Single(granted);
        Assert.Equal(Pack, me.sapphire);
        Assert.Empty(Pending);
        Assert.Equal("unlock", blocks[^1]);
        Assert.Contains(Utils.Text(lastWords), told);
    }

    /// <summary>A repeated purchase is confirmed only by the codes that mean so for its kind; all others keep it with the store.</summary>
    [Theory]
    [InlineData("Handful", 656, false)]
    [InlineData("Handful", 657, true)]
    [InlineData("SeasonBundle", 656, true)]
    [InlineData("SeasonBundle", 657, false)]
    [InlineData("SeasonBundleROG", 657, true)]
    [InlineData("MonthlyBundle", 409, false)]
    [InlineData("cpclassic", 656, true)]
    [InlineData("gpeventbundle2", 657, true)]
    public void Only_a_granted_purchase_is_confirmed(string key, int code, bool confirmed)
    {
        hub.gameInfo.pFUserData.pendingCustomPack = "[0,1,0]";
        store.server.Answer(HandIn, "", code);
        Buy(key);
        Assert.Equal(confirmed ? 0 : 1, Pending.Count);
        Assert.Equal(confirmed, me.iap);
        Assert.Equal(key == "cpclassic" && confirmed, hub.gameInfo.pFUserData.pendingCustomPack == "");
    }

    /// <summary>What the shop says of a pass is what the store does: also once it has renewed itself, and once the player has ended it.</summary>
    [Fact]
    public void A_pass_is_shown_as_the_store_keeps_it()
    {
        (store.me.level, Pass pass) = (50, Pass.Monthly);
        Assert.Equal(Pass.State.Never, pass.Standing);
        Kept("2024-03-12", true);
        store.test.Do(() => hub.socket.Hear("subscription:renewed", """{"coD":"2024-04-01"}"""));
        store.Settle();
        Assert.Equal((Pass.State.Subscribed, true, new DateTime(2024, 3, 12), 4), (pass.Standing, pass.Renews, pass.End, me.dateCommander.Month));
        Assert.Equal(pass.End, me.dateMonthlyBundle);

        store.server.Answer("/teststore/renewal", "{}");
        store.test.Do(() =>
        {
            hub.uiManager.shopPanel.Node.Active = true;
            ShopPanel.DetailPanel.Open(pass);
        });
        Kept("2024-03-12", false);
        store.Click("RenewPass");
        Assert.Contains("""POST /teststore/renewal {"product":"monthlybundle","renews":false}""", store.server.Asked);
        Assert.Contains(Utils.Text("VH_SHOP_PASS_KEEP"), Gallery.Labels(ShopPanel.DetailPanel.Node).Select(label => label.Shows));

        for (int day = 0; day < 8; day++)
            hub.Scene.Step(86400);
        Assert.Equal(Pass.State.Lapsed, pass.Standing);
        me.dateMonthlyBundle = Utils.dateNow.AddDays(30); // it renewed itself while the line was down, and the record is read anew
        Assert.Equal(Pass.State.Subscribed, pass.Standing);

        me.level = 1; // after a fresh start: no pass is sold there, but his own can still be ended
        Assert.Equal([pass], ShopStock.Now().PassesShown);

        void Kept(string end, bool renews) =>
            store.server.Answer("/teststore/passes", $$$"""{"monthlybundle":{"end":"{{{end}}}","renews":{{{(renews ? "true" : "false")}}}}}""");
    }

    /// <summary>The answer was lost with the program, so the server says only that he has it.</summary>
    [Fact]
    public void The_gift_of_the_first_day_is_offered_once()
    {
        me.createDate = Utils.dateNow;
        hub.bundlesManager.SetupOneTimeBundle("""{"saphirs":1}""");
        Assert.True(hub.bundlesManager.OneTimeBundleActive());
        store.server.Answer(HandIn, "", 656);
        Buy("onetimebundle");
        Assert.False(hub.bundlesManager.OneTimeBundleActive());
    }

    /// <summary>Whoever clicks again, since nothing came, gets what he has paid for.</summary>
    [Fact]
    public void Nobody_pays_twice_for_what_has_not_come_yet()
    {
        store.server.Answer(HandIn, "", Codes.Refused);
        Buy("Handful");
        Told();
        store.server.Answer(HandIn, Grant);
        store.test.Wait(3);
        store.test.Do(() => hub.shopController.BuyProductID("Handful"));
        store.Settle();
        Assert.Equal((Pack, 0), (me.sapphire, Pending.Count));
        Assert.Single(store.server.Asked, call => call.Contains(Sell));
    }

    /// <summary>The packs of each event have the same names, and hold other things.</summary>
    [Fact]
    public void A_question_to_pay_ends_with_what_it_offers()
    {
        (GameSettings.gamePlayEvents, GameSettings.gamePlayDate) = (
            [new() { name = "conquest" }, new() { name = "architect" }],
            [
                ["2000-01-01", Utils.DateToString(Utils.dateNow.AddHours(1))],
                [Utils.DateToString(Utils.dateNow.AddHours(1)), "2100-01-01"],
            ]
        );
        store.test.Do(hub.gamePlayEventLiveOpsManager.Init);
        store.test.Do(() => hub.shopController.BuyProductID("gpeventbundle2"));
        store.test.Step(1);
        Assert.NotNull(hub.Scene.Find("TestStoreBuy"));
        hub.Scene.Step(3605);
        store.test.Step(60);
        Assert.Null(hub.Scene.Find("TestStoreBuy"));
        Buy("gpeventbundle2");
        Assert.Contains(store.server.Asked, call => call.Contains("\"shown\":\"architect\""));
    }

    [Fact]
    public void Nothing_is_bought_that_is_not_for_sale_or_not_paid_for()
    {
        store.test.Do(() => hub.shopController.BuyProductID("moon"));
        Assert.Contains(Utils.Text("VH_STORE_NOT_SOLD"), Told());

        BreakDisk(true); // what cannot be written down is not sold
        Buy("Handful");
        Assert.Contains(Utils.Text("VH_STORE_FAILED"), Told());
        BreakDisk(false);
        Assert.Empty(Pending);
        Assert.DoesNotContain(store.server.Asked, call => call.Contains(HandIn));
    }

    void Buy(string key)
    {
        store.test.Do(() => hub.shopController.BuyProductID(key));
        store.test.Do(() => ((Button)hub.Scene.Find("TestStoreBuy")!).Click());
        store.Settle();
    }

    /// <summary>The program has ended and was started again: what was in memory is gone, and the server tells what the player has.</summary>
    void Restart()
    {
        hub.httpService.AbortAllRequest();
        store.test.Wait(3); // as long as the sender takes an equal question for a repeat
        me.sapphire = granted.Count * Pack;
        var fresh = new LocalStore();
        hub.popup.Node.Parent!.Add(fresh.Layout());
        hub.shopController.store = fresh;
        store.test.Do(hub.shopController.Init);
        store.Settle();
    }

    /// <summary>A folder stands where the file would be written.</summary>
    void BreakDisk(bool broken)
    {
        var place = Path.Combine(store.test.files.Path, "store.json.new");
        if (broken)
            Directory.CreateDirectory(place);
        else if (Directory.Exists(place))
            Directory.Delete(place);
    }

    /// <summary>What the player reads, dialog after dialog.</summary>
    List<string> Told()
    {
        List<string> told = [];
        for (store.test.Step(3); hub.popup.PopupIsActive; store.test.Step(3))
        {
            told.AddRange(Gallery.Labels(hub.popup.Node).Where(label => label.Shown).Select(label => label.Shows));
            store.test.Do(hub.popup.OnClosePopup);
        }
        return told;
    }
}
