namespace Vardholm.Client;

/// <summary>The shop of an event: the fair on the left, its stalls on the right. Everything costs what the event itself gives.</summary>
public sealed partial class ShopLiveOpsPanel : Component
{
    static string currency => GameSettings.shopLiveOps.currency ?? "";

    /// <summary>The sprite that stands for the currency in texts.</summary>
    public static string Price(int amount) => $"{NumberFormat.FormatLong(amount)} <sprite={hub.liveOpsContentServices.GetCurrencySpriteAsset()}>";

    public static int Held => me.GetLiveOpsCurrency(currency);

    protected override void OnEnable()
    {
        UIEventManager.StartListening(Events.RefreshGamePlayEvent, _ => Show(), WhileShown);
        Show();
    }

    protected override void OnDisable() => buyPanel.Close();

    public static bool CanBuy(string name, ShopLiveOpsItem item)
    {
        var bought = me.GetBuyCountShopItem(name);
        return Held >= item.price && bought.totalEvent < item.eventLimit && (item.dailyLimit == 0 || bought.daily < item.dailyLimit);
    }

    public void OpenBuyPanel(string name, ShopLiveOpsItem item) => buyPanel.Setup(name, item, () => OnBuy(name, item));

    void OnBuy(string name, ShopLiveOpsItem item) =>
        Run(async () =>
        {
            if (!CanBuy(name, item) || !await ShopLiveOpsManager.BuyItem(name, item))
                return;
            buyPanel.Close();
            Show();
        });
}
