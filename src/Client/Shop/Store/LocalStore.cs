using System.Globalization;

namespace Vardholm.Client;

/// <summary>
/// Stands in for the store of a platform. Nothing is ever paid: the player says how the purchase ends. The game server signs the receipt,
/// and what is not confirmed yet lies in a file, as a real store would remember it.
/// </summary>
public sealed class LocalStore : Component, IStore
{
    const string File = "store.json",
        Euro = "EUR";
    const int PassDays = 30;

    static readonly Dictionary<string, decimal> prices = Json.Read<Dictionary<string, decimal>>(Assets.Bytes("StorePrices"));

    readonly Dialog dialog = new()
    {
        Name = "TestStore",
        Kind = { Icon = "pack-chest", Face = Theme.Blue },
        Heading = { Key = "VH_TESTSTORE" },
    };
    Dictionary<string, Offer> catalogue = [];
    Books? books;
    TaskCompletionSource<string?>? asked;

    /// <summary>What survives the program.</summary>
    sealed class Books
    {
        public List<Sale> unconfirmed = [];

        /// <summary>When each pass of a player ends, by player and key.</summary>
        public Dictionary<string, DateTime> passes = [];
    }

    /// <summary>Who bought, since several players may use the same machine.</summary>
    sealed class Sale
    {
        public string player = "";
        public string key = "";
        public string id = "";
        public string receipt = "";
    }

    /// <summary>Closed, failed or not: the answers of the test store.</summary>
    const string Paid = "",
        Broken = "PurchasingUnavailable",
        NotKept = "DiskFull";

    static string Me => hub.gameData.player._id;

    protected override void OnSetUp() => UIEventManager.StartListening(Events.RestartEvent, _ => Answer(Purchase.Cancelled), Life);

    public Widget Layout()
    {
        dialog.Buttons =
        [
            new PlainButton { Key = "VH_CANCEL", Clicked = () => Answer(Purchase.Cancelled) },
            new DangerButton { Key = "VH_TESTSTORE_FAIL", Clicked = () => Answer(Broken) },
            new PriceButton
            {
                Name = "TestStoreBuy",
                Key = "VH_BUY",
                Clicked = () => Answer(Paid),
            },
        ];
        return new Stack
        {
            Name = "LocalStore",
            Active = false,
            Components = [this],
            Children = [new Panel { Look = Looks.Dim }, dialog],
        };
    }

    public Task<IReadOnlyList<Product>?> Start(IReadOnlyList<Offer> catalogue)
    {
        this.catalogue = catalogue.ToDictionary(offer => offer.Key);
        return Task.FromResult<IReadOnlyList<Product>?>([.. catalogue.Where(offer => prices.ContainsKey(offer.Key)).Select(Priced)]);
    }

    static Product Priced(Offer offer)
    {
        var price = PriceText(offer.Key);
        return new(offer, prices[offer.Key], price, Euro, offer.Subscription ? Json.Write(new VHSubscription { price = price }) : "{}");
    }

    static string PriceText(string key) => prices[key].ToString("'€'0.00", CultureInfo.InvariantCulture);

    public async Task<Purchase> Buy(string key)
    {
        if (await Ask(key) is { Length: > 0 } failure)
            return new(key, Failure: failure);
        var (id, product) = (Guid.NewGuid().ToString("N"), catalogue[key].StoreId);
        if ((await Orders.Give(VHApi.SellInTestStore(product, id)))?.Read<Signed>() is not { signature: { } signature })
            return new(key, Failure: Purchase.Cancelled); // the player knows why already
        var receipt = new IAPReceiptHelper.ReceiptModel
        {
            Store = "TestStore",
            TransactionID = id,
            Payload = signature,
        };
        return Keep(new(key, id, Json.Write(receipt)));
    }

    /// <summary>Only what is written down counts as sold.</summary>
    Purchase Keep(Purchase purchase)
    {
        var kept = Open();
        var sale = new Sale
        {
            player = Me,
            key = purchase.Key,
            id = purchase.Id,
            receipt = purchase.Receipt,
        };
        kept.unconfirmed.Add(sale);
        if (catalogue[purchase.Key].Subscription)
            kept.passes[Pass(purchase.Key)] = Utils.dateNow.AddDays(PassDays);
        if (Save())
            return purchase;
        books = null; // as the file still has it
        return purchase with { Failure = NotKept };
    }

    public Task<IReadOnlyList<Purchase>> Pending() =>
        Task.FromResult<IReadOnlyList<Purchase>>([
            .. Open().unconfirmed.Where(sale => sale.player == Me).Select(sale => new Purchase(sale.key, sale.id, sale.receipt)),
        ]);

    public Task Confirm(Purchase purchase)
    {
        Open().unconfirmed.RemoveAll(sale => sale.id == purchase.Id);
        Save();
        return Task.CompletedTask;
    }

    public SubscriptionState State(string key) =>
        !Open().passes.TryGetValue(Pass(key), out var end) ? SubscriptionState.Never
        : end > Utils.dateNow ? SubscriptionState.Running
        : SubscriptionState.Ended;

    static string Pass(string key) => $"{Me} {key}";

    Books Open()
    {
        if (books != null)
            return books;
        if (hub.files.Read(File) is not { } saved)
            return books = new();
        try
        {
            return books = Json.Read<Books>(saved);
        }
        catch (System.Text.Json.JsonException e)
        {
            Log.Error($"{File} cannot be read and is set aside: {e.Message}");
            hub.files.SetAside(File);
            return books = new();
        }
    }

    bool Save() => hub.files.Write(File, Json.WriteUtf8(books!));

    async Task<string?> Ask(string key)
    {
        asked?.TrySetResult(Purchase.Cancelled);
        asked = new();
        dialog.Text.Text = Utils.texts.Format("VH_TESTSTORE_ASK", PriceText(key));
        Node.Active = true;
        dialog.Opens();
        return await asked.Task;
    }

    void Answer(string failure)
    {
        dialog.Closes(() => Node.Active = false);
        asked?.TrySetResult(failure);
    }

    sealed class Signed
    {
        public string? signature { get; init; }
    }
}
