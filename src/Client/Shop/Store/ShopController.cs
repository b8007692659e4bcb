namespace Vardholm.Client;

/// <summary>The game's side of the store: knows what is for sale at what price, and sees each purchase through until the player has the goods.</summary>
public sealed class ShopController : Component
{
    /// <summary>Purchases that are being handed in: the store may name one again meanwhile.</summary>
    readonly HashSet<string> underWay = [];
    readonly ShopPurchaseProcessor shopPurchase = new();

    public IStore store
    {
        get => field ??= Scene.First<LocalStore>(true)!;
        set;
    } = null!;

    /// <summary>What can be bought, by its key. A missing one is not for sale.</summary>
    public IReadOnlyDictionary<string, Product> itemInfoDict { get; private set; } = new Dictionary<string, Product>();

    /// <summary>Passes that the player has or had, by key.</summary>
    public IReadOnlyDictionary<string, Subscription> subscriptions { get; private set; } = new Dictionary<string, Subscription>();

    /// <summary>Prices are known and purchases possible. "IAPsInitialized" tells of it.</summary>
    public bool IsInitialized() => itemInfoDict.Count > 0;

    /// <summary>With its currency; empty when it is not for sale.</summary>
    public string PriceOf(string key) => itemInfoDict.GetValueOrDefault(key)?.PriceText ?? "";

    /// <summary>At the end of loading, when the settings have told which bundles there are.</summary>
    public void Init()
    {
        UIEventManager.StartListening(Events.NotAutoLanguageChangeTrigger, _ => Run(ReadPrices), Life);
        Run(Open);
    }

    async Task Open()
    {
        await InitializePurchasing();
        if (IsInitialized())
            await DeliverPending();
    }

    async Task InitializePurchasing()
    {
        await ReadPrices();
        if (!IsInitialized())
        {
            Log.Warning("The store did not start. Nothing can be bought for money in this run.");
            return;
        }
        hub.bundlesManager.ChangeActiveBundle(true);
        UIEventManager.TriggerEvent(Events.IAPsInitialized);
        await SetSubscriptionInitialisation();
    }

    /// <summary>They are written in the player's language.</summary>
    async Task ReadPrices()
    {
        if (await store.Start(ProductIds.Catalogue()) is not { Count: > 0 } products)
            return;
        itemInfoDict = products.ToDictionary(product => product.Offer.Key);
        hub.bundlesManager.SetPrices();
    }

    /// <summary>Asks how the passes stand. What was known before stays when the store does not tell.</summary>
    public async Task SetSubscriptionInitialisation()
    {
        if (await store.Subscriptions() is { } known)
        {
            subscriptions = known.ToDictionary(subscription => subscription.Key);
            foreach (var pass in Pass.All)
                if (subscriptions.TryGetValue(pass.Key, out var told))
                    pass.End = told.End;
        }
        UIEventManager.TriggerEvent(Events.BuySubscription);
    }

    /// <summary>What was paid for before a crash or a lost connection. The player sees it arrive, so the map has to be there.</summary>
    async Task DeliverPending()
    {
        await Until(() => hub.gameInfo is { GameIsLoaded: true, IsInOnboardingTutorial: false });
        foreach (var purchase in await store.Pending())
            await ApplyPurchase(purchase, isLate: true);
    }

    /// <summary>Buys for real money. However it ends, the screen is free again and the player knows.</summary>
    public void BuyProductID(string key) => Run(() => Buy(key));

    async Task Buy(string key)
    {
        if (!hub.networkData.enableIAP || !itemInfoDict.ContainsKey(key))
        {
            Tell(IsInitialized() ? "VH_STORE_NOT_SOLD" : "VH_STORE_CLOSED");
            return;
        }
        var waiting = (await store.Pending()).FirstOrDefault(earlier => earlier.Key == key);
        var purchase = waiting ?? await store.Buy(key); // nobody pays twice for what has not come yet
        if (purchase.Failure == null)
            await ApplyPurchase(purchase);
        else if (purchase.Failure != Purchase.Cancelled)
        {
            Log.Warning($"The store did not sell {key}: {purchase.Failure}");
            Tell("VH_STORE_FAILED");
        }
    }

    async Task ApplyPurchase(Purchase purchase, bool isLate = false)
    {
        if (!underWay.Add(purchase.Id))
            return;
        DebugTool_PurchasesToSlack.Track("Paid for", purchase, itemInfoDict.GetValueOrDefault(purchase.Key));
        try
        {
            await shopPurchase.HandIn(purchase, isLate);
        }
        finally
        {
            underWay.Remove(purchase.Id);
        }
    }

    /// <summary>The server has renewed a pass by itself.</summary>
    public void RenewAboSocket(string reward)
    {
        if (!IsInitialized())
            return; // the player's record brings it
        hub.rewardList.SetupRewardWithoutAnimation(Json.Read<RewardData>(reward));
        Run(SetSubscriptionInitialisation);
    }

    public static void Tell(string key) => hub.popup.Tell(Utils.Text(key), VHPopUpType.ERROR);
}
