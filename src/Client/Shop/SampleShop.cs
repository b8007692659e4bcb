/*
 * Keeps ready-made shop screens for the gallery, each a function that builds a SampleGame. Open
 * gives that game a callback: Stock fills the static GameSettings and the hub with offers, then a
 * section of the shop may open, and last comes the screen's own step. That order matters, since
 * those steps read what Stock has laid out, such as the active custom pack.
 */
using System.Text.Json.Nodes;

namespace Vardholm.Client;

/// <summary>The shop with everything on its shelves, for the gallery.</summary>
static class SampleShop
{
    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["BundlesButtonUIG"] = _ => Open("", hub => { }),
        ["BundlesPanel"] = _ => Open("", hub => Bundle(hub, panel => panel.Setup(hub.bundlesManager.GetCurrentProgressiveBundle()!))),
        ["BundlesPanel-Promo"] = _ => Open("", hub => Bundle(hub, panel => panel.Setup(GameSettings.promoBundleV2!))),
        ["BundlesPanel-FirstDay"] = _ => Open("", hub => Bundle(hub, panel => panel.Setup(FirstDay(hub)))),
        ["CustomPackPanel"] = _ => Open("", hub => Bundle(hub, panel => panel.Setup(CustomPack.Active!))),
        ["CustomPackPanel-SoldOut"] = _ =>
            Open(
                "",
                hub =>
                {
                    // Equals the maxQty of the pack that Stock creates under this name, and is set
                    // before the panel is, so that the panel finds the pack used up.
                    me.bundlesAlreadyBought["cpclassic"] = 2;
                    Bundle(hub, panel => panel.Setup(CustomPack.Active!));
                }
            ),
        ["CustomPackPanel-Chosen"] = _ =>
            Open(
                "",
                hub =>
                {
                    Bundle(hub, panel => panel.Setup(CustomPack.Active!));
                    // OwnPack is read only after Bundle has set up the panel. A reward goes to the
                    // slot selected last, hence the pairs of calls; slot 1 gets none, so the pack
                    // is shown partly chosen.
                    var pack = hub.uiManager.bundlesPanel.OwnPack!;
                    pack.SelectSlot(0);
                    pack.SetRewardToCurrentSlot(1);
                    pack.SelectSlot(2);
                    pack.SetRewardToCurrentSlot(1);
                }
            ),
        ["LocalStore"] = _ => Open("sapphir", hub => hub.shopController.BuyProductID("Chest")),
        ["PopUpPromo"] = _ => Open("", hub => hub.uiManager.popUpPromo.OpenPromoPopUp(PopUpType.Advisors)),
        ["PopUpPromo-Templars"] = _ => Open("", hub => hub.uiManager.popUpPromo.OpenPromoPopUp(PopUpType.Templars)),
        ["RedeemPanelScript"] = _ => Open("", hub => hub.Scene.First<RedeemPanelScript>(true)!.Open()),
        ["ShopDetailPanel-Advisor"] = _ =>
            Open("advisor", _ => ShopPanel.DetailPanel.Open(new ShopDetail_Advisor(AdvisorOffer.Of(Advisor.Watcher)[0]))),
        ["ShopDetailPanel-Chest"] = _ => Open("chest", _ => ShopPanel.DetailPanel.Open(new ShopDetail_Chest(GameSettings.chestsBundles![3]))),
        ["ShopDetailPanel-Gem"] = _ => Open("other", _ => ShopPanel.DetailPanel.Open(new ShopDetail_Gem(ShopGemItem.Today()!))),
        ["ShopDetailPanel-Pass"] = _ => Open("bestOffer", _ => ShopPanel.DetailPanel.Open(Pass.Monthly)),
        ["ShopDetailPanel-PassYours"] = _ =>
            Open(
                "bestOffer",
                hub =>
                {
                    // Set before the detail opens, so that it finds a monthly pass with six and a
                    // half days left.
                    me.dateMonthlyBundle = Utils.dateNow.AddDays(6.5);
                    ShopPanel.DetailPanel.Open(Pass.Monthly);
                }
            ),
        ["ShopDetailPanel-SeasonPass"] = _ => Open("bestOffer", _ => ShopPanel.DetailPanel.Open(Pass.Season)),
        ["ShopDetailPanel-Skin"] = _ => Open("other", hub => ShopPanel.DetailPanel.Open(new ShopDetail_City(hub.citySkinDataBase.skins[0]!, 400))),
        ["ShopPanel-1-Offers"] = _ => Open("bestOffer"),
        ["ShopPanel-2-Chests"] = _ => Open("chest"),
        ["ShopPanel-3-Advisors"] = _ => Open("advisor"),
        ["ShopPanel-4-Special"] = _ => Open("other"),
        ["ShopPanel-5-Sapphires"] = _ => Open("sapphir"),
    };

    static void Bundle(GameManager hub, Action<BundlesPanel> setup)
    {
        // The panel gets its offer before the trigger brings up its screen.
        setup(hub.uiManager.bundlesPanel);
        hub.fsmController.SetTrigger(Screen.EventBundle);
    }

    /// <summary>
    /// Stock sets up no one-time bundle, so this screen adds its own. The result is picked up from
    /// GameSettings, and its end is then put nine hours ahead.
    /// </summary>
    static ProgressiveBundle FirstDay(GameManager hub)
    {
        hub.bundlesManager.SetupOneTimeBundle("""{"itemRand":[{"n":5,"r":[2]}]}""");
        var bundle = GameSettings.oneTimeBundleV2!;
        bundle.EndDate = Utils.dateNow.AddHours(9);
        return bundle;
    }

    /// <param name="section">Of the shop; empty leaves it closed.</param>
    static SampleGame Open(string section, Action<GameManager>? then = null) =>
        new(
            "",
            hub =>
            {
                Stock(hub);
                if (section != "")
                {
                    // The section is announced before the shop opens, and the step lets the scene
                    // run before anything further is opened on top.
                    UIEventManager.TriggerEvent(Events.ShopPanelMoveTo, section);
                    hub.fsmController.SetTrigger(Screen.Shop);
                    hub.Scene.Step(.1);
                }
                then?.Invoke(hub);
            }
        )
        {
            // Within the indices 0 to 2 for which Stock writes league settings; raise both
            // together.
            League = 2,
        };

    /// <summary>The offers as the server's settings write them.</summary>
    static void Stock(GameManager hub)
    {
        var offers = hub.bundlesManager;
        GameSettings.chestsBundles = Utils.DeserializeArray<BundleShopItem>(Boxes());
        offers.SetupProgressiveBundles("""[{"gain":{"saphirs":500,"bigChest":1,"fAcc":10,"type":"pb04"},"type":"pb04","index":1,"sale":50}]""");
        offers.SetupPromoBundle(
            """{"type":"VH_VETERANBUNDLE","startDate":"2025-01-01T00:00:00Z","endDate":"2025-06-14T01:30:00Z","reduc":50,"price":450,"mult":225,"reward":{"skillPoint":5,"bigBox":1,"sd":200}}"""
        );
        // Other screens lean on these values: the sold-out one on name and maxQty, the chosen one
        // on there being three rows, since it selects slots 0 and 2.
        CustomPackBuffer pack = new()
        {
            name = "cpclassic",
            content =
            [
                [new() { saphirs = 250 }, new() { coDay = 2 }, new() { sd = 250 }],
                [new() { chest = 4 }, new() { box = 4 }, new() { lootCase = 3 }],
                [new() { fAcc = 15 }, new() { skillPoint = 3 }, new() { fExStart = 1 }],
            ],
            maxQty = 2,
            periodicity = 1,
            promoText = 50,
            startDate = "2025-01-01T00:00:00Z",
            endDate = "2099-01-01T00:00:00Z",
        };
        // A pack that fails IsValid leaves the list empty, and the screens that use
        // CustomPack.Active would have no pack.
        GameSettings.customPacks = pack.IsValid(out var valid) ? [valid] : [];
        GameSettings.leagueSettings = [.. Enumerable.Range(0, 3).Select(index => new LeagueSetting { index = index, gemsShop = true })];
        GameSettings.skills = Enumerable.Range(1, 12).ToDictionary(skill => skill, _ => new GameSettings.Skills { value = 1 });
        GameSettings.gemPricePerRarity = [600, 900, 1200];
        (me.progressiveBundleIndex, me.progressiveBundleDate) = (0, Utils.dateNow.AddHours(-1));
        // Created only if missing, but the entry for skin 0 is replaced either way. Its price is
        // the 400 that ShopDetailPanel-Skin also passes.
        hub.gameData.shopData ??= new(hub.files, hub.preferences, hub.httpService);
        hub.gameData.shopData.skinData[0] = new()
        {
            id = 0,
            price = 400,
            highlighted = true,
            startDate = "2025-01-01T00:00:00Z",
            endDate = "2025-06-07T16:00:00Z",
        };
        // Comes after the offers and the player's bundle index and date are in place, and before
        // the steps that let the scene run with them.
        offers.ChangeActiveBundle(false);
        hub.shopController.Init();
        hub.Scene.Step(.1);
        hub.Scene.Step(.6);
    }

    /// <summary>
    /// Writes two offers for each kind, a single box and five. The id is the count so far and thus
    /// the position: 0 and 1 are chest, 2 and 3 bigChest, so chestsBundles[3] is five big chests
    /// for 2100.
    /// </summary>
    static string Boxes()
    {
        string[] kinds = ["chest", "bigChest", "box", "bigBox", "lootCase", "bigLootCase"];
        (int One, int Five)[] prices = [(60, 250), (500, 2100), (60, 250), (500, 2100), (80, 340), (650, 2700)];
        var all = new JsonArray();
        // Kinds and prices are paired by position, so both lists must keep the same order. The
        // sale compares five with the price of five single ones: for 60 and 250, 20 * 250 / 60
        // gives 83 in whole numbers, so 17. Dividing first would lose far more than this
        // remainder.
        foreach (var (kind, price) in kinds.Zip(prices))
        foreach (var (count, sum, sale) in new[] { (1, price.One, 0), (5, price.Five, 100 - 20 * price.Five / price.One) })
            all.Add(
                new JsonObject
                {
                    ["id"] = all.Count,
                    ["p"] = sum,
                    ["sale"] = sale,
                    ["r"] = new JsonObject { [kind] = count },
                }
            );
        return all.ToJsonString();
    }
}
