/*
 * Buys from the test store while Cutter, placed in the client's HTTP chain, loses the first answer
 * to the purchase. The sapphires must still be credited exactly once, also after a restart.
 */
using Vardholm.Client;

namespace Vardholm.Game.Shop;

/// <summary>The real receipts of the real server, on a line that is cut behind the first purchase.</summary>
public sealed class StoreTests : IDisposable
{
    readonly LiveGame game;
    int cuts = 1;

    /// <summary>
    /// The handler receives this object before game is set, but it reads only cuts, which already
    /// holds 1.
    /// </summary>
    public StoreTests() => game = new(new Cutter(this));

    public void Dispose() => game.Dispose();

    sealed class Cutter(StoreTests test) : DelegatingHandler(new SocketsHttpHandler())
    {
        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
        {
            // The request reaches the server before the line is cut, so the purchase may be booked
            // there although the client sees a failure.
            var answer = await base.SendAsync(request, stop);
            // The first purchase request finds 1 and throws, the second finds 0 and passes,
            // leaving -1. A negative count therefore proves that the client asked again.
            if (request.RequestUri!.AbsolutePath == "/iap/buy/" && test.cuts-- > 0)
                throw new HttpRequestException("The line was cut");
            return answer;
        }
    }

    [Fact]
    public void A_purchase_comes_through_a_broken_line_once()
    {
        game.Load();
        int before = game.Hub.gameData.player.sapphire;
        game.Until(() => game.Hub.shopController.IsInitialized());
        game.Do(() => game.Hub.shopController.BuyProductID("Handful"));
        game.Do(() => ((Button)game.Scene.Find("TestStoreBuy")!).Click());
        game.Until(() => game.Hub.gameData.player.sapphire > before);
        Assert.Equal(before + 400, game.Hub.gameData.player.sapphire); // the first one counts double
        Assert.True(cuts < 0);

        game.Do(() => game.Hub.RestartGame());
        game.Load();
        Assert.Equal(before + 400, game.Hub.gameData.player.sapphire);
        Assert.Empty(Pending);
    }

    IReadOnlyList<Purchase> Pending => game.Hub.shopController.store.Pending().Result;
}
