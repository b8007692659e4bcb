namespace Vardholm.Client;

/// <summary>One offer of the shop in detail, and the buying of it.</summary>
public sealed partial class ShopDetailPanel : Component
{
    ShopDetail? offer;

    /// <summary>Offers that were looked at since the shop was entered or something was bought.</summary>
    int clicksBeforeBuy;

    public PurchaseMoment Moment { get; } = new();

    public void Open(ShopDetail offer)
    {
        this.offer = offer;
        clicksBeforeBuy++;
        Show(offer);
    }

    public void Open(Pass pass)
    {
        offer = null;
        clicksBeforeBuy++;
        Show(pass);
    }

    protected override void OnEnable() => UIEventManager.StartListening(Events.Sapphire, _ => ShowPurse(), WhileShown);

    /// <summary>What is no longer on offer closes: what takes its place has to be chosen anew.</summary>
    protected override void OnUpdate()
    {
        if (offer is { IsOver: true })
            Close();
    }

    public void Close() => Node.Active = false;

    public void ForgetClicks() => clicksBeforeBuy = 0;

    void ClickBuy()
    {
        hub.vhTracking.Track(Tracker.All, "CLICK_BEFORE_BUY", clicksBeforeBuy);
        ForgetClicks();
    }

    void OnClickBuy()
    {
        if (offer is not { } wanted)
            return;
        if (wanted.IsOwned)
        {
            Run(() => Use(wanted));
            return;
        }
        ClickBuy();
        if (Utils.CanIBuy(wanted.Price))
            Run(() => Buy(wanted));
        else
            NoSapphires.Offer(() => Open(wanted));
    }

    async Task Use(ShopDetail owned)
    {
        if (owned.Use is not { } use)
            return;
        await use();
        ShowPurse();
    }

    async Task Buy(ShopDetail wanted)
    {
        if (await Orders.Give(wanted.Order) is not { } answer)
            return;
        var reward = wanted.Receive(answer);
        hub.gameData.AddSapphir(-wanted.Price);
        if (reward != null)
            hub.vhTracking.RecordSoftTransaction(wanted.Transaction, wanted.Price, VC.Sapphire, reward);
        if (wanted.Ware != "")
            await Thank(wanted);
        if (wanted.StaysOpen)
            Show(wanted);
        else
            Close();
    }

    async Task Thank(ShopDetail sold)
    {
        try
        {
            await Moment.Play(sold.Ware, left, buyBtn);
        }
        catch (OperationCanceledException)
        {
            sold.Then(); // the player has left the shop already
            throw;
        }
        hub.popup.SetShopKeeper(Utils.Text("VH_THANKSPURCHASE"), null, sold.Thanks);
        Moment.PutAway(sold.Then);
    }

    void OnBuySeasonBundle(Pass pass)
    {
        ClickBuy();
        hub.vhTracking.Track(Tracker.All, "CLICK_BUY_SB");
        hub.shopController.BuyProductID(pass.Key);
    }

    /// <summary>Ends it, or lets it go on after all.</summary>
    async Task SetRenewal(Pass pass)
    {
        if (!await hub.shopController.store.SetRenewal(pass.Key, !pass.Renews))
            return;
        await hub.shopController.SetSubscriptionInitialisation();
        if (Node.Active)
            Show(pass);
    }

    async Task GoToTermOfUse() => Scene.Device.Open(await hub.gameInfo.TermsPage());
}
