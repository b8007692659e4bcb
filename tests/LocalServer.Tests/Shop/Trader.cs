/*
 * Plays one shop customer against a TestServer and predicts what the server should hold. Trade
 * picks an action with the seeded random, Order sends it, at times twice under one key, and Take
 * checks the answer against the books before it enters cost and gain. Compare reads the player's
 * record and holds it against those books. Trades of one trader must not overlap, as the books are
 * changed without a lock.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vardholm.LocalServer.Tests;

/// <summary>
/// A player who trades without a pause over a bad line and keeps his own books, from what he was answered and from nothing else.
/// </summary>
sealed class Trader(TestServer server, string name, int seed)
{
    const int Gold = 1_000_000,
        Sapphires = 10_000,
        Boxes = 4;
    /// <summary>
    /// The order is shared by counts and boxes: index 2 is "b" in requests, r.Box in rewards and
    /// boxes[2] in the books.
    /// </summary>
    static readonly string[] kinds = ["c", "bC", "b", "bB", "lc", "bLc"];
    static readonly Func<RewardData, int>[] counts = [r => r.Chest, r => r.BigChest, r => r.Box, r => r.BigBox, r => r.LootCase, r => r.BigLootCase];

    readonly Random random = new(seed);
    readonly (Player Player, string Token) me = Enter(server, name);
    readonly int[] boxes = [1, 0, 0, 0, 0, 0];
    readonly Dictionary<int, int> items = [];
    double gold = Gold;
    int sapphires = Sapphires,
        dust = 100,
        gems,
        level = 1;

    public int Orders { get; private set; }
    public int SentTwice { get; private set; }

    static (Player, string) Enter(TestServer server, string name)
    {
        var (player, token) = server.Join(name);
        // Fixes both amounts in the stock itself, so the books can begin with the same figures.
        server.Game.Run(() => (player.Stock.Gold, player.Stock.Sapphires) = (Gold, Sapphires));
        return (player, token);
    }

    public async Task Trade()
    {
        switch (random.Next(6))
        {
            case 0:
                var offer = server.Game.Settings.ShopOffers[random.Next(Boxes)];
                Take(await Order<RewardData>("/player/inventory/genLoot", new { id = offer.Id }), sapphires >= offer.P, () => sapphires -= offer.P);
                break;
            case 1:
                var gem = server.Game.Settings.Gems[0];
                Take(await Order<RewardData>("/player/inventory/buyGem", new { }), sapphires >= gem.GemPrice, () => sapphires -= gem.GemPrice);
                break;
            case 2:
                // An array, since Forget changes items while the keys that were sent must stay the
                // same. With no items it is empty, and a refusal is expected.
                var scrap = items.Keys.Take(2).ToArray();
                Take(await Order<RewardData>("/player/inventory/uncraft", new { k = scrap, s = 0 }), scrap.Length > 0, () => Forget(scrap));
                break;
            case 3:
                double price = CityRules.LevelUpCost(server.Game.Settings.LevelUpBaseCost, server.Game.Settings.LevelUpMultiplicator, level);
                var left = await Order<JsonNode>("/city/levelUp", new { idCity = me.Player.MainCity, l = $"{level + 1}" });
                // A refusal comes back as null, which is no JsonValue, so both outcomes are
                // checked by one line.
                Assert.Equal(gold >= price, left is JsonValue);
                if (left is JsonValue)
                    (gold, level) = (gold - price, level + 1);
                break;
            default:
                int kind = random.Next(kinds.Length);
                bool all = random.Next(2) == 0;
                Take(
                    await Order<RewardData>("/player/inventory/openLoot", new { p = kinds[kind], all }),
                    boxes[kind] > 0,
                    () => boxes[kind] -= all ? boxes[kind] : 1
                );
                break;
        }
    }

    /// <summary>Every third answer is lost on the way, so the order is given again with the same key: afterwards or while it still runs.</summary>
    async Task<T?> Order<T>(string path, object body)
        where T : class
    {
        Orders++;
        // Orders has just been raised, so the key is new for each order, while both sendings of
        // one order share it.
        var key = $"{name}-{Orders}";
        Task<(int Code, byte[] Body)> Send() => server.Send("POST", path, Json.Text(body), me.Token, Service.Base, key);
        var answer = Send();
        if (random.Next(3) == 0)
        {
            SentTwice++;
            if (random.Next(2) == 0)
                await answer;
            var again = Send();
            await answer;
            // The books go by the second answer only. Had the server carried out the order twice,
            // they would hold one gain and Compare would find two.
            answer = again;
        }
        var (code, data) = await answer;
        Assert.True(code is 200 or 201 or Codes.Refused or Codes.TooLittleGold, $"{path} {code}");
        return code < 300 ? Json.Read<T>(data) : null;
    }

    void Take(RewardData? gain, bool expected, Action pay)
    {
        Assert.Equal(expected, gain != null);
        if (gain == null)
            return;
        // The cost goes first, or opening all would wipe out new boxes too: with 3 held and 1 of
        // the same kind won, 3 - 3 + 1 leaves 1.
        pay();
        (sapphires, dust, gems) = (sapphires + gain.Saphirs, dust + gain.Skydust, gems + gain.Gems.Count);
        for (int kind = 0; kind < kinds.Length; kind++)
            boxes[kind] += counts[kind](gain);
        foreach (int item in gain.Items)
            items[item] = items.GetValueOrDefault(item) + 1;
    }

    void Forget(int[] scrap)
    {
        foreach (int item in scrap)
            items.Remove(item);
    }

    /// <summary>What the server says that he owns is what stands in his books.</summary>
    public async Task Compare()
    {
        var record = (await server.Ask("GET", "/player/", token: me.Token)).Body!;
        var stock = record["iv"]!.Deserialize<Stock>(Json.Options)!;
        Assert.Equal((sapphires, dust, gems), (stock.Sapphires, stock.Skydust, stock.Gems.Count));
        // Gold is reckoned in doubles, so a hundredth is allowed for rounding.
        Assert.Equal(gold, stock.Gold, .01);
        Assert.Equal(boxes, kinds.Select(kind => stock.Boxes[kind]));
        Assert.Equal(
            items.OrderBy(item => item.Key),
            record["iT"]!.AsArray().Select(item => KeyValuePair.Create((int)item!["k"]!, (int)item["x"]!)).OrderBy(item => item.Key)
        );
    }
}
