/*
 * Builds the requests for store purchases, items, gems, skins and advisors. Those that carry a
 * receipt, and the test store's sale, end in Purchase, which checks the finished body and marks
 * the request Secret. A receipt is JSON and is put into the body as JSON, not as quoted text; if
 * it cannot be read, the body stays null and the check in Purchase gets that null. Purchases with
 * game currency and inventory actions use Post directly, mostly unchecked.
 */
using static Vardholm.Client.VHParamsValidator;

namespace Vardholm.Client;

/// <summary>Purchases, inventory, skins and advisors.</summary>
partial class VHApi
{
    /// <summary>Hands a store purchase to the game server. `data` is JSON of its own, or empty.</summary>
    public static VHRequestInfo Buy(string? receipt, string payload, string product, string transaction, string data = "")
    {
        // Raw gives null for text that is no JSON value, and the next line depends on that.
        var (paid, extra) = (BodyHelper.Raw(receipt), BodyHelper.Raw(data));
        // Empty data means there is none and is fine. Data that is present but unreadable spoils
        // the whole purchase, so it is not dropped silently.
        bool valid = paid != null && (data == "" || extra != null);
        // Three cases: a bad receipt or bad data gives null; a good receipt with empty data gives
        // four members; a good receipt with data such as {"a":1} gives a fifth, data, as nested
        // JSON.
        var body =
            !valid ? null
            : data == "" ? BodyHelper.Object(("receipt", paid), ("gowPayload", payload), ("idProduct", product), ("idTransaction", transaction))
            : BodyHelper.Object(("receipt", paid), ("gowPayload", payload), ("idProduct", product), ("idTransaction", transaction), ("data", extra));
        return Purchase("/iap/buy/", body);
    }

    /// <summary>The test store lets the server sign what it sells.</summary>
    /// <param name="shown">What stands for the goods that the player was shown, where they change: the server sells him no others.</param>
    public static VHRequestInfo SellInTestStore(string product, string transaction, string? shown) =>
        Purchase("/teststore/sell", BodyHelper.Object(("product", product), ("transaction", transaction), ("shown", shown)));

    /// <summary>
    /// Reads only, so it goes through Get and is not marked Secret as the sale is.
    /// </summary>
    public static VHRequestInfo GetTestStorePasses() => Get("/teststore/passes");

    public static VHRequestInfo RenewTestStorePass(string product, bool renews) =>
        Post("/teststore/renewal", BodyHelper.Object(("product", product), ("renews", renews)));

    /// <summary>
    /// The pattern is true only when Raw could read the receipt; otherwise null goes to the check
    /// in Purchase.
    /// </summary>
    public static VHRequestInfo ValidReceipt(string? receipt, string payload) =>
        Purchase("/iap/buySaphir/", BodyHelper.Raw(receipt) is { } paid ? BodyHelper.Object(("receipt", paid), ("gowPayload", payload)) : null);

    /// <summary>
    /// The three bundle builders differ only in address. Their bodies come from BodyHelper.Receipt
    /// and are checked afterwards in Purchase.
    /// </summary>
    public static VHRequestInfo BuyProgressiveBundle(string? receipt) => Purchase("/iap/buyBundle/", BodyHelper.Receipt(receipt));

    public static VHRequestInfo BuyPromoBundle(string? receipt) => Purchase("/iap/buyPromoBundle/", BodyHelper.Receipt(receipt));

    public static VHRequestInfo BuySeasonBundle(string? receipt) => Purchase("/iap/buySeasonBundle/", BodyHelper.Receipt(receipt));

    /// <param name="type">Of the bundle that the player was shown.</param>
    public static VHRequestInfo BuyEventBundle(string type) => Post("/player/buyPromoBundle", BodyHelper.Object(("type", type)));

    public static VHRequestInfo BuyShopLiveOpsItem(string name) => Post("/shop/liveops/buy", BodyHelper.Object(("data", name)));

    public static VHRequestInfo GetPromoCode(string code) => Post("/player/claimPromoCode", BodyHelper.Object(("code", code)));

    public static VHRequestInfo AddRewardFromAd() => Post("/player/adReward/");

    public static VHRequestInfo BuyLootBoxV2(int box) => Post("/player/inventory/genLoot/", BodyHelper.Object(("id", box)));

    /// <summary>
    /// For a single box the member all is left out, not sent as false.
    /// </summary>
    public static VHRequestInfo OpenLootBox(string type, bool all) =>
        Post("/player/inventory/openLoot/", all ? BodyHelper.Object(("p", type), ("all", true)) : BodyHelper.Object(("p", type)));

    /// <param name="gem">That the player was shown.</param>
    public static VHRequestInfo BuyGem(GemDataJson gem) => Post("/player/inventory/buyGem", BodyHelper.Object(("ge", gem)));

    /// <summary>
    /// Some paths here are written with capitals, as in /Player/skin/ and /player/IdleArmy/claim.
    /// URL paths can be case-sensitive, so keep each spelling as it stands.
    /// </summary>
    public static VHRequestInfo GetSkinOffer() => Get("/Player/skin/getOffers");

    public static VHRequestInfo BuyCitySkin(int skin) => Post("/Player/skin/buyCity", BodyHelper.Object(("id", skin)));

    public static VHRequestInfo EquipCity(int skin) => Post("/Player/skin/equipCity", BodyHelper.Object(("id", skin)));

    /// <summary>
    /// The hire builders and the advisor settings below them take a finished JSON body and pass it
    /// on unchecked, so the caller answers for its form.
    /// </summary>
    public static VHRequestInfo HireWeaponMaster(string body) => Post("/player/advisor/weaponMaster/hire/", body);

    public static VHRequestInfo HireCommander(string body) => Post("/player/advisor/commander/hire/", body);

    public static VHRequestInfo HireRecolter(string body) => Post("/player/advisor/recolter/hire/", body);

    public static VHRequestInfo HireWatcher(string body) => Post("/player/advisor/watcher/hire/", body);

    public static VHRequestInfo DisableWatcher(string body) => Post("/player/advisor/watcher/disable/", body);

    /// <summary>
    /// Belongs to the watcher, as the path shows; SetPreferedItems after it belongs to the weapon
    /// master.
    /// </summary>
    public static VHRequestInfo SetPeriod(string body) => Post("/player/advisor/watcher/set/", body);

    public static VHRequestInfo SetPreferedItems(string body) => Post("/player/advisor/weaponMaster/setPreferedItems/", body);

    public static VHRequestInfo GetIdleArmy() => Get("/player/idlearmy/get");

    public static VHRequestInfo ClaimIdleArmy() => Post("/player/IdleArmy/claim");

    public static VHRequestInfo ClaimTreasure() => Post("/player/claimTreasure");

    public static VHRequestInfo EquipItemsByItemsIds(string playerId, int[] items) =>
        Post("/player/inventory/equip/", BodyHelper.EquipItem(playerId, items));

    public static VHRequestInfo CraftItemByItemId(int item) => Post("/player/inventory/craft/", BodyHelper.CraftItem(item));

    public static VHRequestInfo DisenchantItem(string body) => Post("/player/inventory/uncraft/", body);

    /// <summary>
    /// Names both the item and the gem, as UnequipGemOnItem does. Swapping, crafting and uncrafting
    /// send the gem alone.
    /// </summary>
    public static VHRequestInfo EquipGemOnItem(GemDataJson gem, int item) =>
        Post("/player/inventory/equipGem", BodyHelper.Object(("k", item), ("ge", gem)));

    public static VHRequestInfo UnequipGemOnItem(GemDataJson gem, int item) =>
        Post("/player/inventory/unequipGem", BodyHelper.Object(("k", item), ("ge", gem)));

    public static VHRequestInfo SwapGem(GemDataJson gem) => Post("/player/inventory/swapGem", BodyHelper.Object(("ge", gem)));

    public static VHRequestInfo CraftGem(GemDataJson gem) => Post("/player/inventory/craftGem", BodyHelper.Object(("ge", gem)));

    public static VHRequestInfo UncraftGem(GemDataJson gem) => Post("/player/inventory/uncraftGem", BodyHelper.Object(("ge", gem)));

    /// <summary>
    /// Unlike the advisor bodies this one may be null, so it is checked.
    /// </summary>
    public static VHRequestInfo SetSkills(string? body) => Post("/player/skillTree/", body, IsValidBody(body));

    /// <summary>
    /// Goes by GET although it asks for a reset, so the verb does not separate reading from
    /// changing here.
    /// </summary>
    public static VHRequestInfo ResetSkills() => Get("/player/skillTree/reset");

    /// <summary>
    /// Post has no knowledge of secrets, so the flag is added to a copy of its result. New builders
    /// that carry a receipt should come through here to get both the check and the flag.
    /// </summary>
    static VHRequestInfo Purchase(string endPoint, string? body) => Post(endPoint, body, IsValidBody(body)) with { Secret = true };
}
