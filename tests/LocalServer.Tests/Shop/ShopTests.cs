/*
 * Drives the shop through its HTTP calls. A store purchase takes two steps: /teststore/sell signs
 * the sale, and /iap/buy/ takes that signature in a receipt and grants the goods. Buy does both,
 * while Sell and HandIn let a test put time, a crash or another purchase between them. Purchases
 * for sapphires go through calls of their own, and their price shows in the player's stock. Two
 * tests check promotion dates and box offers without a server.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vardholm.LocalServer.Tests;

public class ShopTests
{
    /// <summary>Pays in the test store, then hands the receipt in.</summary>
    static async Task<(int Code, JsonNode? Body)> Buy(
        TestServer server,
        string token,
        string product,
        string transaction,
        string data = "",
        string? paid = null,
        string? payer = null
    )
    {
        // paid and payer make a receipt that does not fit: sold for another product, or to another
        // player, than the one that hands it in.
        var sold = await server.Ask(
            "POST",
            "/teststore/sell",
            $$"""{"product":"com.corvanti.vardholm.{{paid ?? product}}","transaction":"{{transaction}}"}""",
            payer ?? token
        );
        // A refusal by the store is returned as it is, so a code in a test may come from either
        // step.
        return sold.Code == 200 ? await HandIn(server, token, product, transaction, sold.Body!, data) : sold;
    }

    static async Task<(int Code, JsonNode? Body)> HandIn(
        TestServer server,
        string token,
        string product,
        string transaction,
        JsonNode sold,
        string data = ""
    )
    {
        // The signature of the sale travels as the payload. data is raw JSON put behind the last
        // property, so it has to begin with a comma.
        var receipt = $$"""{"Store":"{{StoreCalls.TestStore}}","TransactionID":"{{transaction}}","Payload":"{{sold["signature"]}}"}""";
        return await server.Ask(
            "POST",
            "/iap/buy/",
            $$"""{"receipt":{{receipt}},"gowPayload":"","idProduct":"com.corvanti.vardholm.{{product}}","idTransaction":"{{transaction}}"{{data}}}""",
            token
        );
    }

    /// <summary>
    /// The moment asked for is 12:00 UTC on 1 March 2026. 14:00+02:00 is the same moment and
    /// counts, so the start is included; an end at 12:00 is not. The bonus is added, 200 + 50.
    /// </summary>
    [Theory]
    [InlineData("2026-03-01T00:00:00Z", "2026-03-02T00:00:00Z", 250)]
    [InlineData("2026-03-01T14:00:00+02:00", "2026-03-02", 250)] // from this very moment
    [InlineData("2026-02-01", "2026-03-01T12:00:00Z", 200)] // until this very moment
    [InlineData("", "", 200)]
    public void A_promotion_counts_between_its_dates_wherever_the_server_stands(string start, string end, int sapphires) =>
        Assert.Equal(sapphires, new SapphirePack(200, 50, start, end).At(new(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc)));

    [Fact]
    public async Task A_store_purchase_is_granted_once_and_only_for_its_own_receipt()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        var (_, other) = server.Join("Borin");
        async Task<(int Code, JsonNode? Body)> Buy(string product, string transaction, string data = "") =>
            await ShopTests.Buy(server, token, product, transaction, data);

        Assert.Equal(409, (await ShopTests.Buy(server, token, "sixthpack", "t0", paid: "firstpack")).Code);
        Assert.Equal(409, (await ShopTests.Buy(server, token, "firstpack", "t0", payer: other)).Code);
        Assert.Equal(409, (await Buy("freepack", "t0")).Code);
        var first = await Buy("ggp.firstpack", "t1");
        Assert.Equal((201, 400), (first.Code, (int)first.Body!["saphirs"]!)); // doubled once
        Assert.Equal(657, (await Buy("ggp.firstpack", "t1")).Code);
        // The name without ggp. counts as the same pack, so the doubling is used up.
        Assert.Equal(200, (int)(await Buy("firstpack", "t2")).Body!["saphirs"]!);
        // 500 at the start, then 400 and 200: the repeated and the refused receipts added nothing.
        Assert.Equal(500 + 600, me.Stock.Sapphires);

        // 9 is no valid choice. The refusal must not use up t3, which then goes through with valid
        // ones.
        Assert.Equal(409, (await Buy("cpclassic", "t3", ",\"data\":[0,9,0]")).Code);
        Assert.Equal(201, (await Buy("cpclassic", "t3", ",\"data\":[2,1,0]")).Code);
        Assert.Equal(656, (await Buy("cpclassic", "t3", ",\"data\":[2,1,0]")).Code);
        Assert.Equal((4, 350), (me.Stock.Boxes.JewelBoxes, me.Stock.Skydust));
        // t3 and t5 are the two of this week. t6 is refused and can still be used a week later.
        Assert.Equal(201, (await Buy("cpclassic", "t5", ",\"data\":[2,1,0]")).Code);
        Assert.Equal(Codes.OfferOver, (await Buy("cpclassic", "t6", ",\"data\":[2,1,0]")).Code); // two a week
        server.Pass(TimeSpan.FromDays(7));
        Assert.Equal(201, (await Buy("cpclassic", "t6", ",\"data\":[2,1,0]")).Code);
    }

    /// <summary>A free week, then month after month, also while the server is off. Once ended it stays to its last day.</summary>
    [Fact]
    public async Task A_pass_begins_with_a_free_week_and_renews_until_it_is_ended()
    {
        await using var server = await TestServer.Start();
        var (player, token) = server.Join("Aelis");
        var start = server.Game.Now;
        // Looked up anew at each call, as the player from Join may be out of date after the
        // restart.
        Player Me() => server.Game.World.Players[player.Id];
        // Days from the first purchase to the end of the watcher's service, which the pass
        // extends.
        double Hired() => (Me().Advisors[Advisor.Watcher] - start).TotalDays;
        async Task<string> Pass() => (await server.Ask("GET", "/teststore/passes", null, token)).Body!.ToJsonString();
        async Task<int> Renew(bool renews) =>
            (
                await server.Ask("POST", "/teststore/renewal", $$"""{"product":"monthlybundle","renews":{{(renews ? "true" : "false")}}}""", token)
            ).Code;

        Assert.Equal(409, await Renew(true));
        Assert.Equal(Json.Date(start.AddDays(7)), (string?)(await Buy(server, token, "monthlybundle", "t1")).Body!["waD"]);
        // Seven letters after 6.9 days: the first comes on the day of purchase.
        server.Pass(TimeSpan.FromDays(6.9));
        Assert.Equal(7, Hired());
        Assert.All(Gifts(), gift => Assert.Equal(50, gift));
        Assert.Equal(7, Gifts().Count());

        // 37.9 days after the start two renewals are due, on day 7 and on day 37: 7 + 30 + 30 =
        // 67.
        await server.Restart(away: TimeSpan.FromDays(31));
        Assert.Equal(67, Hired());
        Assert.Contains("\"renews\":true", await Pass());

        // The choice can be changed back and forth while the pass runs; the last one counts.
        Assert.Equal((200, 200, 200), (await Renew(false), await Renew(true), await Renew(false)));
        server.Pass(TimeSpan.FromDays(60));
        // Day 97.9: the pass ended on day 67, and an ended pass cannot be renewed.
        Assert.Equal((67, 409), (Hired(), await Renew(true)));
        Assert.Contains("\"renews\":false", await Pass());

        var again = (await Buy(server, token, "monthlybundle", "t2")).Body!; // a week is free only once
        Assert.Equal(Json.Date(server.Game.Now.AddDays(30)), (string?)again["waD"]);

        IEnumerable<int> Gifts() => Me().Mail.Where(letter => letter.Type == Letter.MonthlyPass).Select(letter => letter.Gift!.Saphirs);
    }

    [Fact]
    public async Task A_purchase_is_answered_only_once_it_is_on_the_disk()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        var saved = server.Game.Save;
        var sold = await Sell(server, token, "firstpack");
        // Stands for a disk that cannot be written; the buyer must get an error rather than a
        // success.
        server.Game.Save = () => false;
        Assert.Equal(500, (await HandIn(server, token, "firstpack", "t1", sold.Body!)).Code);

        server.Game.Save = saved;
        // Handed in again, t1 is answered as already granted, and that answer has to wait for a
        // save as well.
        Assert.Equal(657, (await Buy(server, token, "firstpack", "t1")).Code);
        var world = File.ReadAllText(Path.Combine(server.Folder, "world.json"));
        Assert.Contains("\"t1\"", world, StringComparison.Ordinal); // before the server ends
        Assert.Equal(500 + 400, me.Stock.Sapphires);
    }

    /// <summary>
    /// shown is raw JSON: either null or a name in its own quotes. The transaction is t1 in each
    /// call.
    /// </summary>
    static Task<(int Code, JsonNode? Body)> Sell(TestServer server, string token, string product, string shown = "null") =>
        server.Ask("POST", "/teststore/sell", $$"""{"product":"{{product}}","transaction":"t1","shown":{{shown}}}""", token);

    /// <summary>The store hands the purchase in again after the crash, and the account alone knows what it is to hold.</summary>
    [Fact]
    public async Task An_own_pack_that_was_paid_for_keeps_its_choices_through_a_crash()
    {
        await using var server = await TestServer.Start();
        var me = server.Join("Aelis").Player;
        await server.Restart();
        // The choices lie in the account; no data goes along with the receipt below.
        server.Game.Run(() => server.Game.World.Accounts[me.AccountId!].Data["customPack"] = "[0,1,0]");
        var sold = await Sell(server, server.Token(me.Id), "cpclassic");

        // The copy is made after the sale and before the goods, as a crash between the two would
        // leave the disk.
        var crashed = Directory.CreateTempSubdirectory().FullName;
        TestServer.Copy(server.Folder, crashed);
        await server.RestartFrom(crashed);
        Directory.Delete(crashed, true);
        Assert.Equal(201, (await HandIn(server, server.Token(me.Id), "cpclassic", "t1", sold.Body!)).Code);
    }

    /// <summary>The packs of the weekly event have the same names in each of them.</summary>
    [Fact]
    public async Task Paid_for_is_what_was_shown_and_it_comes_however_late()
    {
        await using var server = await TestServer.Start();
        var token = server.Join("Aelis").Token;
        var events = server.Game.Settings.GamePlayEvents;
        var shown = events[Calendar.Turn(server.Game.Now, events.Length)];
        var pack = shown.IapGain[0];
        var product = pack.Type!;
        var sold = await Sell(server, token, product, $"\"{shown.Name}\"");
        server.Pass(TimeSpan.FromDays(7));
        // Another event has its turn now, and nothing is sold under the old name. Without a name
        // the store sells what is current.
        Assert.Equal(Codes.OfferOver, (await Sell(server, token, product, $"\"{shown.Name}\"")).Code);
        Assert.Equal(200, (await Sell(server, token, product)).Code);

        // The receipt from last week still brings last week's goods, though the product name now
        // stands for another pack.
        var goods = (await HandIn(server, token, product, "t1", sold.Body!)).Body!.Deserialize<RewardData>(Json.Options)!;
        Assert.Equal((pack.Chest, pack.Box, pack.LootCase), (goods.Chest, goods.Box, goods.LootCase));
    }

    /// <summary>
    /// The bodies describe offers that differ from the current ones. With null no description is
    /// sent, and the same order then goes through.
    /// </summary>
    [Theory]
    [InlineData("/player/inventory/buyGem", """{"ge":{"l":1,"r":0,"b":-1}}""")]
    [InlineData("/player/buyPromoBundle", """{"type":"VH_BUNDLE_OF_OLD"}""")]
    public async Task Nothing_is_paid_for_an_offer_that_has_changed(string order, string shown)
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        me.Stock.Sapphires = 5000;
        Assert.Equal(Codes.OfferOver, (await server.Ask("POST", order, shown, token)).Code);
        Assert.Equal((5000, 0, 0), (me.Stock.Sapphires, me.Stock.Gems.Count, me.Purchases.PromoBundles));
        Assert.Equal(200, (await server.Ask("POST", order, null, token)).Code);
    }

    /// <summary>Also for receipts that were all signed before the first one was handed in.</summary>
    [Theory]
    [InlineData("onetimebundle", false), InlineData("pb06", true)]
    public async Task A_pack_that_is_offered_once_is_sold_once(string pack, bool comesAgain)
    {
        await using var server = await TestServer.Start();
        var token = server.Join("Aelis").Token;
        // Signed while the pack was still on offer, so the limit has to be checked again when the
        // receipt is handed in.
        var early = await server.Ask("POST", "/teststore/sell", $$"""{"product":"{{pack}}","transaction":"t2"}""", token);
        Assert.Equal(201, (await Buy(server, token, pack, "t1")).Code);
        Assert.Equal(409, (await HandIn(server, token, pack, "t2", early.Body!)).Code);
        Assert.Equal(Codes.OfferOver, (await Buy(server, token, pack, "t3")).Code);
        // Five days later pb06 is on offer again, onetimebundle is not.
        server.Pass(TimeSpan.FromDays(5));
        Assert.Equal(comesAgain ? 201 : Codes.OfferOver, (await Buy(server, token, pack, "t3")).Code);
    }

    [Fact]
    public void A_pack_of_boxes_saves_as_much_as_its_card_says()
    {
        var offers = DataFile.Read<JsonObject>("Settings.json")["shopOffers"]!
            .AsArray()
            .Select(offer => (Box: ((JsonObject)offer!["r"]!).Single(), Price: (double)offer["p"]!, Sale: (int)offer["sale"]!))
            .ToList();
        foreach (var (box, price, sale) in offers)
        {
            // The first offer with the same box sets the price of a single one. Ten boxes at 900,
            // with one at 100, would save 100 - 100 * 900 / 1000 = 10 percent.
            double singly = (int)box.Value! * offers.First(offer => offer.Box.Key == box.Key).Price;
            Assert.Equal(Math.Round(100 - 100 * price / singly), sale);
        }
    }

    [Fact]
    public async Task Prices_are_those_of_the_settings_whatever_the_body_says()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        async Task<int> Ask(string call, string? body) => (await server.Ask("POST", call, body, token)).Code;

        // The price is 60, 500 - 440, whatever the body claims.
        Assert.Equal(200, await Ask("/player/inventory/genLoot/", """{"id":4,"p":0,"price":-500}"""));
        Assert.Equal((440, 1), (me.Stock.Sapphires, me.Stock.Boxes.JewelBoxes));
        Assert.Equal(409, await Ask("/player/inventory/genLoot/", """{"id":3}"""));
        Assert.Equal(200, await Ask("/Player/skin/buyCity", """{"id":1}"""));
        Assert.Equal(409, await Ask("/Player/skin/buyCity", """{"id":1}"""));
        Assert.Equal(200, await Ask("/Player/skin/equipCity", """{"id":1}"""));
        Assert.Equal(409, await Ask("/Player/skin/equipCity", """{"id":2}"""));
        Assert.Equal(409, await Ask("/player/inventory/buyGem", null));
        Assert.Equal(200, await Ask("/player/claimPromoCode", """{"code":"welcome"}"""));
        // The code is compared without regard to case, so this is a second use.
        Assert.Equal(732, await Ask("/player/claimPromoCode", """{"code":"WELCOME"}"""));
        Assert.Equal(140, me.Stock.Sapphires);
    }

    [Fact]
    public async Task The_promoted_bundle_gets_dearer_until_the_next_one_comes()
    {
        await using var server = await TestServer.Start();
        var (me, token) = server.Join("Aelis");
        me.Stock.Sapphires = 5000;
        async Task<int> Paid()
        {
            int before = me.Stock.Sapphires;
            Assert.Equal(200, (await server.Ask("POST", "/player/buyPromoBundle", null, token)).Code);
            return before - me.Stock.Sapphires;
        }

        int first = await Paid();
        Assert.True(await Paid() > first);
        // pB counts the purchases of the bundle on offer and is back at 0 two weeks later.
        Assert.Equal(2, (int)(await server.Ask("GET", "/player/", null, token)).Body!["pB"]!);
        server.Pass(TimeSpan.FromDays(14));
        Assert.Equal(0, (int)(await server.Ask("GET", "/player/", null, token)).Body!["pB"]!);
    }
}
