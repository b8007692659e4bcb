/*
 * Runs a load test of the shop: many Trader objects place orders side by side against one
 * TestServer, each of them one order after another. Then their books are compared twice, with the
 * running server and after a restart from its folder.
 */
using System.Diagnostics;

namespace Vardholm.LocalServer.Tests;

public class TradeTests(Xunit.Abstractions.ITestOutputHelper output)
{
    const int Players = 100,
        Orders = 15;

    /// <summary>A hundred at once, many answers lost, and a restart in the end: everybody owns what his own books say.</summary>
    [Fact]
    public async Task A_hundred_traders_agree_with_the_server_to_the_last_coin()
    {
        await using var server = await TestServer.Start();
        // ToList matters: a Trader joins the server when it is constructed, and the list is walked
        // several times.
        var traders = Enumerable.Range(0, Players).Select(i => new Trader(server, $"Trader {i}", i)).ToList();
        var watch = Stopwatch.StartNew();
        await Task.WhenAll(
            traders.Select(async trader =>
            {
                while (trader.Orders < Orders)
                    await trader.Trade();
            })
        );
        output.WriteLine(
            $"{traders.Sum(t => t.Orders)} orders, {traders.Sum(t => t.SentTwice)} of them sent twice, in {watch.Elapsed.TotalSeconds:0.0} s"
        );
        foreach (var trader in traders)
            await trader.Compare();
        await server.Restart();
        foreach (var trader in traders)
            await trader.Compare();
        Assert.Empty(server.Log);
    }
}
