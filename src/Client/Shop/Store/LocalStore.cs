namespace Vardholm.Client;

/// <summary>
/// Stands in for the store of a platform. Nothing is ever paid: the player says how the purchase ends. The game server signs the receipt,
/// and what is not confirmed yet lies in a file, as a real store would remember it.
/// </summary>
public sealed class LocalStore : Component, IStore
{
    public const string File = "store.json";
    const string Euro = "EUR";

    static readonly Dictionary<string, decimal> prices = Json.Read<Dictionary<string, decimal>>(Assets.Bytes("StorePrices"));

    readonly Dialog dialog = new()
    {
        Name = "TestStore",
        Kind = { Icon = "pack-chest", Face = Theme.Blue },
        Heading = { Key = "VH_TESTSTORE" },
    };

    /// <summary>For developers.</summary>
    readonly DangerButton fail = new() { Key = "VH_TESTSTORE_FAIL" };
    Dictionary<string, Offer> catalogue = [];
    Books? books;
    TaskCompletionSource<string?>? asked;

    /// <summary>What the player is asked to pay for is still on offer.</summary>
    Func<bool> isOnOffer = () => true;

    /// <summary>What survives the program.</summary>
    sealed class Books
    {
        public List<Sale> unconfirmed = [];
    }

    /// <summary>Of which realm, since several players may use the same machine, and one play in several worlds.</summary>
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

    static string Me => hub.gameInfo.Realm;

    public Widget Layout()
    {
        fail.Clicked = () => Answer(Broken);
        dialog.Buttons =
        [
            new PlainButton { Key = "VH_CANCEL", Clicked = () => Answer(Purchase.Cancelled) },
            fail,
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

    /// <summary>As the player's language writes it: €9.99, 9,99€.</summary>
    static string PriceText(string key)
    {
        var culture = Utils.texts.Culture;
        bool isSignLast = culture.NumberFormat.CurrencyPositivePattern % 2 == 1;
        return prices[key].ToString(isSignLast ? "0.00'€'" : "'€'0.00", culture);
    }

    public async Task<Purchase> Buy(string key)
    {
        var (shown, day) = (Shown(key), Utils.dateNow.Date);
        // An event's pack may hold an item of the day.
        isOnOffer = () => Shown(key) == shown && (Utils.dateNow.Date == day || !ProductIds.IsEventPack(key));
        if (await Ask(key) is { Length: > 0 } failure)
            return new(key, Failure: failure);
        var (id, product) = (Guid.NewGuid().ToString("N"), catalogue[key].StoreId);
        if ((await Orders.Give(VHApi.SellInTestStore(product, id, shown)))?.Read<Signed>() is not { signature: { } signature })
            return new(key, Failure: Purchase.Cancelled); // the player knows why already
        var receipt = new IAPReceiptHelper.ReceiptModel
        {
            Store = "TestStore",
            TransactionID = id,
            Payload = signature,
        };
        return Keep(new(key, id, Json.Write(receipt)));
    }

    /// <summary>What stands for the goods of a product whose goods change: with the week's event, or with a promotion.</summary>
    static string? Shown(string key) =>
        ProductIds.IsEventPack(key) ? hub.gamePlayEventLiveOpsManager.currentEvent?.name
        : Array.IndexOf(ProductIds.Sapphires, key) is >= 0 and var place ? $"{IAPProductSapphire.Stones(GameSettings.sapphireSetting[place])}"
        : null;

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
        if (Save())
            return purchase;
        books = null; // as the file still has it
        return purchase with { Failure = NotKept };
    }

    public Task<IReadOnlyList<Purchase>> Pending() =>
        Task.FromResult<IReadOnlyList<Purchase>>([
            .. Open()
                .unconfirmed.Where(sale => sale.player == Me || sale.player == me._id)
                .Select(sale => new Purchase(sale.key, sale.id, sale.receipt)),
        ]);

    public Task Confirm(Purchase purchase)
    {
        Open().unconfirmed.RemoveAll(sale => sale.id == purchase.Id);
        Save();
        return Task.CompletedTask;
    }

    /// <summary>The game server keeps them, since they go on while nobody plays.</summary>
    public async Task<IReadOnlyList<Subscription>?> Subscriptions()
    {
        var answer = await hub.httpService.ISendRequest(VHApi.GetTestStorePasses(), VHService.Base);
        if (answer is not { vhCode.code: 200 } || answer.Read<Dictionary<string, PassRecord>>() is not { } passes)
            return null;
        return
        [
            .. ProductIds
                .Passes.Where(key => passes.ContainsKey(ProductIds.ProductIDtoOfferID(key)))
                .Select(key => passes[ProductIds.ProductIDtoOfferID(key)].Of(key)),
        ];
    }

    public async Task<bool> SetRenewal(string key, bool renews) =>
        await Orders.Give(VHApi.RenewTestStorePass(ProductIds.ProductIDtoOfferID(key), renews)) != null;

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

    /// <summary>A pass costs nothing for its first week.</summary>
    async Task<string?> Ask(string key)
    {
        asked?.TrySetResult(Purchase.Cancelled);
        asked = new();
        dialog.Text.Text = Utils.texts.Format(
            Pass.Find(key)?.Standing == Pass.State.Never ? "VH_TESTSTORE_ASK_TRIAL" : "VH_TESTSTORE_ASK",
            PriceText(key)
        );
        fail.Active = !DevPanel.isProd;
        Node.Active = true;
        dialog.Opens();
        return await asked.Task;
    }

    /// <summary>What is no longer on offer closes: what takes its place has to be chosen anew.</summary>
    protected override void OnUpdate()
    {
        if (asked is { Task.IsCompleted: false } && !isOnOffer())
            Answer(Purchase.Cancelled);
    }

    void Answer(string failure)
    {
        dialog.Closes(() => Node.Active = false);
        asked?.TrySetResult(failure);
    }

    sealed class PassRecord
    {
        public string? end { get; init; }
        public bool renews { get; init; }

        public Subscription Of(string key) => new(key, WireDate.Read(end), renews);
    }

    sealed class Signed
    {
        public string? signature { get; init; }
    }
}
