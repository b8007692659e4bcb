namespace Vardholm.Client;

/// <summary>All that decides which cards hang in the shop, and what stands on them. When it changes the shop is furnished anew, also while it is open.</summary>
sealed record ShopStock(
    bool IsStoreOpen,
    ProgressiveBundle? Bundle,
    PromoBundle? Promo,
    CustomPack? OwnPack,
    CitySkinShopData? Skin,
    bool OwnsSkin,
    int? Gem,
    string Extras,
    object? Boxes,
    bool HasTemplars,
    int Level,
    string Passes,
    string Council,
    bool HasBoughtSapphires,
    int PromosBought,
    int PacksBought,
    string Language
)
{
    public static ShopStock Now()
    {
        bool isOpen = hub.shopController.IsInitialized();
        return new(
            isOpen,
            isOpen && hub.bundlesManager.GetCurrentProgressiveBundle() is { Price: not "" } bundle ? bundle : null,
            me.CheckNewPlayerAndLevel(GameSettings.promoBundleRewardLevel) ? BundlesManager.PromoBundle : null,
            isOpen && me.CheckNewPlayerAndLevel(GameSettings.customBundleRewardLevel) ? CustomPack.Active : null,
            ItemShopCitySkinScript.Recommended(),
            ItemShopCitySkinScript.Recommended() is { } skin && me.OwnCitySkin(skin.id),
            ShopGemItem.Today()?.id,
            string.Join(' ', GameSettings.sapphireSetting.Select(IAPProductSapphire.IsOnPromo)),
            GameSettings.chestsBundles,
            hub.seasonController.templarActive,
            me.level,
            string.Join(' ', Pass.All.Select(pass => pass.Standing)),
            string.Join(' ', MasterShopItemScript.Council.Select(who => ShopDetail_Advisor.End(who).Ticks)),
            me.iapSa,
            me.promoBundleBought,
            CustomPack.Active?.Bought ?? 0,
            hub.Scene.Texts.Language
        );
    }

    public bool Allows(int gate) => me.CheckNewPlayerAndLevel(gate);

    /// <summary>Those that are for sale, and those that run: here they are ended.</summary>
    public IReadOnlyList<Pass> PassesShown =>
        [
            .. Pass.All.Where(pass =>
                pass.Subscription != null && (pass.Standing == Pass.State.Subscribed || Allows(GameSettings.abonnementsRewardLevel))
            ),
        ];
}
