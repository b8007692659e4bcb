/*
 * Checks that skin offers are fetched once, kept over restarts and fetched again when
 * GameSettings.skinsOffersGeneration changes. Each SetUp stands for a restart, and the number of
 * calls the server received shows whether it was asked again.
 */
namespace Vardholm.Client.Tests;

public sealed class ShopDataTests : IDisposable
{
    readonly TestStore test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void Skin_offers_are_asked_for_once_per_generation()
    {
        const string Offers =
            """{"skinsCityOffers":[{"id":4,"startDate":"2024-03-05T12:00:00Z","endDate":"2024-04-01"},{"id":5,"startDate":"2024-01-01","endDate":"2024-02-01"}]}""";
        test.server.Answer("/Player/skin/getOffers", Offers);
        test.test.Wait(3);
        test.SetUp(mayReadCache: true);
        test.Settle();
        // Both offers are stored, but 5 ended on 1 February, so only 4 can be got.
        Assert.Equal((2, true, false), (test.store.shopData.skinData.Count, IsOffered(4), IsOffered(5)));

        int asked = test.server.Asked.Count;
        test.test.Wait(3);
        test.SetUp(mayReadCache: true);
        // There is no Settle before this, so the offer has to be there from the cache at once.
        Assert.Equal((asked, true), (test.server.Asked.Count, IsOffered(4)));
        GameSettings.skinsOffersGeneration = "2";
        test.SetUp(mayReadCache: true);
        test.Settle();
        Assert.Equal(asked + 1, test.server.Asked.Count);

        bool IsOffered(int skin) => test.store.shopData.TryGetCitySkinShopData(skin, out _);
    }
}
