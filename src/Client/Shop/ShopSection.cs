/*
 * Builds the cards of each part of the shop from a ShopStock, the snapshot that ShopPanel compares
 * with the one before. All lists the parts in order, and each entry carries the function that
 * furnishes it; such a function returns null to leave its part out. Widths are worked out here
 * from the number of cards that remain. The builders also read live settings, but only a
 * difference between two ShopStock records makes the panel furnish again, so a value that decides
 * about a card has to be in that record too.
 */
namespace Vardholm.Client;

/// <summary>A part of the shop with its tab. What has nothing to sell is not there.</summary>
/// <param name="Key">By which other screens ask for it.</param>
sealed record ShopSection(string Key, string Icon, string TitleKey, Func<ShopStock, Widget?> Furnish)
{
    /// <summary>
    /// A best-offers part with a single card is Leading wide. With ShopPanel.Between and a chest
    /// part of BesideLeading next to it, the sum is Usual again, so these values have to change
    /// together.
    /// </summary>
    const float Usual = 1717,
        Leading = 560,
        BesideLeading = Usual - Leading - ShopPanel.Between,
        WithTemplars = 2137,
        Gap = 24;

    /// <summary>
    /// The first entry is where the shop opens when no section was asked for. The keys are also
    /// what Find compares with, so renaming one breaks the screens that ask for it.
    /// </summary>
    public static readonly ShopSection[] All =
    [
        new("bestOffer", "star", "VH_SHOP_BEST", BestOffers),
        new("chest", "chest", "VH_SHOP_CHESTS", Chests),
        new("advisor", "commander", "VH_ADVISORS", Advisors),
        new("other", "gem", "VH_SPECIAL", Others),
        new("sapphir", "sapphire", "VH_SAPPHIRES", Sapphires),
    ];

    /// <summary>
    /// Keys of single advisors; Find leads them all to the one section "advisor".
    /// </summary>
    static readonly string[] advisors = ["weaponMaster", "commander", "watcher", "recolter"];

    /// <summary>None for a key that nobody knows.</summary>
    public static string? Find(string key) => advisors.Contains(key) ? "advisor" : All.FirstOrDefault(section => section.Key == key)?.Key;

    static Row Wall(IEnumerable<Widget> cards, float width = Usual) =>
        new()
        {
            Width = width,
            Gap = Gap,
            Children = [.. cards],
        };

    static Column Pile(IEnumerable<Widget> cards) =>
        new()
        {
            Grow = 1,
            Width = 10,
            Gap = 20,
            Children = [.. cards],
        };

    /// <summary>One offer leads; the others wait beside it.</summary>
    static Row? BestOffers(ShopStock stock)
    {
        List<Widget> bundles = [];
        // ToList creates the cards once, since they are counted several times below before they
        // are hung.
        var passes = stock.PassesShown.Select(pass => new SeasonBundleItemShop(pass, isAlone: stock.PassesShown.Count == 1)).ToList();
        // With neither a pack nor a pass to share the wall, the promotion gets a leading card
        // instead of a place in the pile.
        bool isPromoAlone = stock.Promo != null && stock.OwnPack == null && passes.Count == 0;
        if (stock.Promo != null && !isPromoAlone)
            bundles.Add(BundlePreview.Promo(stock.Promo));
        if (stock.OwnPack != null)
            bundles.Add(BundlePreview.OwnPack(stock.OwnPack));
        List<Widget> wall = [];
        if (stock.Bundle != null)
            wall.Add(BundlePreview.Leading(stock.Bundle, "ProgressiveBundle"));
        if (isPromoAlone)
            wall.Add(BundlePreview.Leading(stock.Promo!, "PromoBundle"));
        if (bundles.Count > 0)
            wall.Add(Pile(bundles));
        if (passes.Count > 0)
            wall.Add(Pile(passes));
        // Without a pile of bundles and with fewer than two passes, the wall is as wide as its
        // cards: one gives 1 * (560 + 24) - 24 = 560, two give 1144. Otherwise it takes the usual
        // width.
        return wall.Count == 0 ? null : Wall(wall, bundles.Count == 0 && passes.Count < 2 ? wall.Count * (Leading + Gap) - Gap : Usual);
    }

    /// <summary>A cabinet for each kind of item, and the odds below them in plain sight.</summary>
    static Column? Chests(ShopStock stock)
    {
        (int Gate, string Sign, string Name)[] cabinets =
        [
            (0, "weapon", "VH_SHOP_ARMS"),
            (GameSettings.boxRewardLevel, "amulet", "VH_SHOP_JEWELS"),
            (GameSettings.caseRewardLevel, "gauntlet", "VH_SHOP_GEAR"),
        ];
        // An offer's Family is the index of its cabinet in the array above, so the order there
        // must not change by itself. A family without offers yields an empty list, and missing
        // settings yield no offers at all.
        var offers = (GameSettings.chestsBundles ?? []).ToLookup(offer => offer.Family);
        var open = cabinets.Select((cabinet, family) => (cabinet, Offers: offers[family].ToList()));
        // A cabinet needs both something to sell and a player who passes its gate; when none is
        // left the section is dropped.
        var shown = open.Where(c => c.Offers.Count > 0 && stock.Allows(c.cabinet.Gate))
            .Select(c => Cabinet(c.cabinet.Sign, c.cabinet.Name, c.Offers))
            .ToList();
        if (shown.Count == 0)
            return null;
        return new()
        {
            Width = shown.Count == 1 ? BesideLeading : Usual,
            Gap = 16,
            Children =
            [
                new Row
                {
                    Grow = 1,
                    Gap = 44,
                    Children = [.. shown],
                },
                ShopItemProba.Layout(),
            ],
        };
    }

    /// <summary>
    /// Great offers get the upper row, because true sorts before false in descending order. GroupBy
    /// keeps the given order within a row, and a kind without offers leaves no empty row.
    /// </summary>
    static Column Cabinet(string sign, string name, List<BundleShopItem> offers) =>
        new()
        {
            Grow = 1,
            Width = 10,
            Gap = 12,
            Children =
            [
                new Row
                {
                    Gap = 14,
                    Align = .5f,
                    Height = 52,
                    Children = [new Icon(sign, 50), ShopParts.Named(name, Theme.HeadingLight)],
                },
                .. offers
                    .GroupBy(offer => offer.IsGreat)
                    .OrderByDescending(board => board.Key)
                    .Select(board => new Row
                    {
                        Grow = 1,
                        Height = 10,
                        Gap = 14,
                        Children = [.. board.Select(offer => new ShopChestItem(offer))],
                    }),
            ],
        };

    /// <summary>Portraits on the wall.</summary>
    static Row? Advisors(ShopStock stock)
    {
        if (!AdvisorOffer.AreSold)
            return null;
        var council = MasterShopItemScript.Council.Select(who => new MasterShopItemScript(who));
        // The additional card widens the wall from 1717 to 2137, by 420.
        return stock.HasTemplars ? Wall([.. council, MasterShopItemScript.Templars()], WithTemplars) : Wall(council);
    }

    /// <summary>What changes from day to day.</summary>
    static Row? Others(ShopStock stock)
    {
        if (!stock.Allows(GameSettings.SkinsRewardLevel))
            return null;
        List<Widget> wall = [];
        if (stock.Skin != null)
            wall.Add(new ItemShopCitySkinScript(stock.Skin));
        // The stock holds only the gem's id, enough to notice a change; the gem itself is fetched
        // here.
        if (ShopGemItem.Today() is { } gem)
            wall.Add(new ShopGemItem(gem));
        wall.Add(new ShopAdsItem());
        // The card for ads is added in any case, so the wall is never empty. Without a skin each
        // card counts 420: ads alone give 420, with a gem 840.
        return Wall(wall, stock.Skin == null ? 420 * wall.Count : Usual);
    }

    /// <summary>The treasury: the more, the higher it stands.</summary>
    static Stack Sapphires(ShopStock stock)
    {
        // IsStoreOpen is part of the stock, so the spinner gives way to the packs at the first
        // look after the store has opened.
        if (!stock.IsStoreOpen)
            return new() { Width = Usual, Children = [new Spinner()] };
        // The place is the index in both ProductIds.Sapphires and sapphireSetting, and Take keeps
        // it within the settings. It is fixed before unsold products are dropped: without "Bag",
        // "Sack" still has place 2.
        var packs = ProductIds
            .Sapphires.Take(GameSettings.sapphireSetting.Length)
            .Select(
                (key, place) => hub.shopController.itemInfoDict.GetValueOrDefault(key) is { } product ? new IAPProductSapphire(place, product) : null
            )
            .OfType<IAPProductSapphire>()
            .ToList();
        return new()
        {
            Width = Usual,
            Children =
            [
                new Drawing(
                    (c, size) => Furnishing.Vault(c, new(0, 0, size.X, size.Y), packs.Count, IAPProductSapphire.FirstStep, IAPProductSapphire.Rise)
                ),
                new Row { Children = [.. packs] },
                new Row
                {
                    Anchor = Anchor.TopLeft,
                    Margin = 22,
                    Gap = 18,
                    Children = [.. Notes(stock)],
                },
            ],
        };
    }

    static IEnumerable<Plate> Notes(ShopStock stock)
    {
        if (!stock.HasBoughtSapphires)
            yield return Note("gift", ShopParts.Named("VH_SHOP_FIRST", Theme.LightStrong.At(28)));
        // Only the first setting on promotion is found, so its end is the one shown even if
        // several run.
        if (Array.Find(GameSettings.sapphireSetting, IAPProductSapphire.IsOnPromo) is not { } promo)
            yield break;
        var end = WireDate.Read(promo.end);
        var label = ShopParts.Line(Utils.texts.Format("VH_SHOP_EXTRA_ENDS", Utils.TimeUtils(end)), Theme.LightStrong.At(28));
        // Expiry gets the same end and text key as the label was first written with; the two have
        // to stay alike.
        label.Add(new Expiry(end, "VH_SHOP_EXTRA_ENDS"));
        yield return Note("clock", label);
    }

    static Plate Note(string icon, Label text) =>
        new()
        {
            Height = 64,
            Children =
            [
                new Row
                {
                    Margin = 8,
                    Gap = 12,
                    Children = [new Stack { Width = 4 }, new Icon(icon, 44), text, new Stack { Width = 8 }],
                },
            ],
        };
}
