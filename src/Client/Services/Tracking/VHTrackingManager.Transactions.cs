/*
 * Turns purchases, rewards, attacks and rating prompts into analytics events. Figures from callers
 * become Goods, Purchase adds the context that purchases share, and Trade flattens everything into
 * one list of key and value pairs for Send. Spent and Received translate the game's currencies and
 * rewards into Goods. Revenue in real money also goes straight to analytics, which may be null, so
 * IsAllowed has to be checked before that.
 */
namespace Vardholm.Client;

/// <summary>What the player spent, and what for.</summary>
partial class VHTrackingManager
{
    const int LongestName = 70;

    static (string, object) Season => ("season", GameSettings.seasonNumber);

    /// <summary>One thing that changed hands.</summary>
    record Goods(string Name, string Type, double Amount);

    /// <summary>
    /// Each good becomes one pair whose key joins direction, type and name: 50 skydust spent gives
    /// "spent PREMIUM skydust" with 50. Renaming a good or its type therefore changes the key its
    /// amounts are reported under.
    /// </summary>
    void Trade(string name, string type, IEnumerable<Goods> spent, IEnumerable<Goods> received, params IReadOnlyList<(string, object)> values) =>
        Send(
            name,
            [
                ("type", type),
                .. spent.Select(goods => ($"spent {goods.Type} {goods.Name}", (object)goods.Amount)),
                .. received.Select(goods => ($"received {goods.Type} {goods.Name}", (object)goods.Amount)),
                .. values,
            ]
        );

    /// <summary>
    /// The name goes out twice: as the event's own name and as the value under kind, which is
    /// "productID" or "action".
    /// </summary>
    void Purchase(string name, IEnumerable<Goods> spent, IEnumerable<Goods> received, string kind, params IReadOnlyList<(string, object)> values) =>
        Trade(name, "PURCHASE", spent, received, [League, Server, Season, (kind, name), Os, .. values]);

    /// <summary>
    /// The price of -1 stands for something free. It fails the test for a paid one, so the currency
    /// given here is not used.
    /// </summary>
    public void RecordSoftTransaction(string name, RewardData? received) => RecordSoftTransaction(name, -1, VC.Sapphire, received);

    public void RecordSoftTransaction(string name, int price, VC currencyPrice, RewardData? received)
    {
        if (!IsAllowed)
            return;
        bool isPaid = price > 0;
        // Cut before Purchase, so that both places the name goes to get the same text: 71
        // characters become 70.
        name = name.Length > LongestName ? name[..LongestName] : name;
        Purchase(name, isPaid ? [Spent(currencyPrice, price)] : [], Received(received), isPaid ? "productID" : "action");
    }

    /// <summary>
    /// The free expedition goods count as 1 whatever the price, which only has to be above zero to
    /// get here. A currency without a case of its own is reported as Sapphire.
    /// </summary>
    static Goods Spent(VC currency, int price) =>
        currency switch
        {
            VC.Skydust => new("skydust", "PREMIUM", price),
            VC.Exp_Acc => new("freeExpeditionAccelerate", "GRIND", 1),
            VC.Exp_Rrl => new("freeExpeditionReroll", "GRIND", 1),
            VC.Exp_Sta => new("freeExpeditionStart", "GRIND", 1),
            VC.Exp_Res => new("freeExpeditionResurection", "GRIND", 1),
            VC.LO_Currency => new("currencyLiveOps", "PREMIUM", price),
            _ => new("Sapphire", "PREMIUM", price),
        };

    /// <summary>
    /// A null reward gives no goods, and null gems are skipped. For "cityskin" the amount tells
    /// which skin it is, so 12 becomes one "citySkin12". Other goods lose their fraction: 2.7
    /// counts as 2. "saphir" is renamed to match the name that Spent uses.
    /// </summary>
    static IEnumerable<Goods> Received(RewardData? reward) =>
        reward == null
            ? []
            :
            [
                .. (reward.gems ?? []).Select(gem => new Goods($"gem_{gem.b}", "GRIND", 1)),
                .. reward
                    .GetRewardDict()
                    .Select(card =>
                        card.Key switch
                        {
                            "saphir" => new Goods("Sapphire", "PREMIUM", card.Amount),
                            "skydust" => new("skydust", "PREMIUM", card.Amount),
                            "cityskin" => new($"citySkin{card.Amount}", "GRIND", 1),
                            _ => new(card.Key, "GRIND", Math.Truncate(card.Amount)),
                        }
                    ),
            ];

    /// <summary>
    /// Reports one currency, the larger amount, and skydust on a tie: (0, 40) is 40 skydust, (100,
    /// 0) is 100 sapphires. With (0, 0) the price is 0 and the event counts as free.
    /// </summary>
    public void SendTrackSaphPurchase(string name, int sapphires, int skydust) =>
        RecordSoftTransaction(name, Math.Max(sapphires, skydust), skydust >= sapphires ? VC.Skydust : VC.Sapphire, null);

    /// <summary>
    /// The circumstances of the attack travel as spent goods of type "Action", under keys such as
    /// "spent Action ArmySent"; they are not costs.
    /// </summary>
    public void SendTrackingMarauderAttack(int troops, int marauderLevel, int distanceCityMar, int playerLevel, int percFearless, int ratioReward) =>
        Trade(
            "MarauderAttack",
            "TRADE",
            [
                new("ArmySent", "Action", troops),
                new("EnemyLevel", "Action", marauderLevel),
                new("CityDistance", "Action", distanceCityMar),
                new("UserLevel", "Action", playerLevel),
                new("PercFearless", "Action", percFearless),
                new("RatioReward", "Action", ratioReward),
            ],
            [],
            League,
            Server,
            Season,
            ("vp", me.valorPoint),
            ("action", "MarauderAttack"),
            Os
        );

    public void SendTrackingMarauderAttackEnergy(int supplies) => Purchase("MarauderEnergy", [new("Energy", "SPENT", supplies)], [], "productID");

    /// <summary>
    /// EnergyStock is the level after the refill, not a second gain, so it must not be added to
    /// Energy. The sapphires stand under "spent SPENT Sapphire", not under the "PREMIUM" key that
    /// Spent leads to.
    /// </summary>
    public void SendTrackingRefillEnergy(int sapphires, int gained, int now) =>
        Purchase(
            "RefillEnergy",
            [new("Sapphire", "SPENT", sapphires)],
            [new("Energy", "RECEIVED", gained), new("EnergyStock", "RECEIVED", now)],
            "productID"
        );

    public void SendTrackingGetInGameMessage(string name, int type, RewardData? received)
    {
        if (IsAllowed)
            Purchase(name, [], Received(received), "action", ("igmType", type));
    }

    public void SendDDNAUpgradeGem(GemDataJson gem) => Purchase("UpgradeGem", [], [new($"gem_{gem.b}", "GRIND", gem.l)], "action");

    public void SendDDNAUpgradeItem(InventoryItemData item, int price) =>
        Purchase("UpgradeItem", price > 0 ? [new("skydust", "PREMIUM", price)] : [], [new($"item_{item.id}", "GRIND", item.level)], "productID");

    /// <summary>
    /// Calls Trade directly, so neither Season nor Os is added as Purchase would do.
    /// </summary>
    public void SendDDNATrackingRatingPromptSkip() =>
        Trade("RPSkip", "PURCHASE", [], [], ("action", "RPSkip"), League, Server, ("userLevel", me.level));

    public void SendDDNATrackingRatingPromptVote(int rating, int reward) =>
        Trade(
            "RPRate",
            "PURCHASE",
            [],
            [new("Sapphires", "ProductAmount", reward)],
            ("action", "RPRate"),
            League,
            Server,
            ("stars", rating),
            ("vp", me.valorPoint),
            Conquests,
            ("userLevel", me.level)
        );

    /// <summary>The price as revenue. The receipt stays with the store and the server.</summary>
    public void TrackIAPSapphirEvent(IAPInfo price, string transaction)
    {
        if (!IsAllowed)
            return;
        if (hub.networkData.enableAdjustEvents)
            analytics!.Event(
                Adjust,
                Revenue,
                ("pid", hub.gameInfo.PlayfabId ?? ""),
                (price.devise, price.localizePrice),
                ("transaction", transaction)
            );
        // The price goes out as a whole number of hundredths: 12.50 becomes 1250.
        if (hub.networkData.enableGameAnalyticsEvents)
            analytics!.Event(GameAnalytics, "SapphirePack", (price.devise, (int)(price.localizePrice * 100)), ("cart", "shop"));
    }

    public void RecordIapTransaction(Product product, RewardData received)
    {
        if (!IsAllowed)
            return;
        // Without a currency or a price there is no amount to report, so the detailed event is
        // left out; the plain "purchase" below is sent either way.
        if (product.Currency != "" && product.Price > 0)
            Purchase(product.Offer.StoreId, [new(product.Currency, "REAL", (double)product.Price)], Received(received), "productID");
        Send("purchase");
    }
}
