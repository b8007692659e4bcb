/*
 * Lets the player look at city skins, wear one he owns or buy one with sapphires. A tap in the
 * list only moves selectedSkin; wearing and buying go to the server first and change the player's
 * data once an answer has come. Every such step ends in RefreshContent, which rebuilds the list,
 * the preview and the buttons from that data. selectedSkin and currentPrice are the state that the
 * steps share, and currentPrice is set while the rows are being built.
 */
namespace Vardholm.Client;

/// <summary>The looks for the own cities: worn, owned and for sale.</summary>
public sealed partial class CustoCityPanel : Component
{
    int selectedSkin,
        currentPrice;

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        UIEventManager.TriggerEvent(Events.Sapphire, NumberFormat.Saphirs(me.sapphire));
        selectedSkin = me.citySkinFamily;
        contentT.Rewind();
        RefreshContent();
    }

    void RefreshContent()
    {
        // Stays 0 unless Item meets the selected skin unowned. An owned skin, or one that is not
        // listed, thus gets no buy button.
        currentPrice = 0;
        var shop = hub.gameData.shopData;
        // An id is used as an index into the catalogue; an id beyond its end gives null, which
        // OfType drops. The sort puts owned skins first and keeps the former order otherwise.
        var skins = shop
            .skinData.Keys.Where(id => me.OwnCitySkin(id) || shop.TryGetCitySkinShopData(id, out _))
            .Select(id => hub.citySkinDataBase.skins.ElementAtOrDefault(id))
            .OfType<CitySkinSO>()
            .OrderByDescending(skin => me.OwnCitySkin(skin.id));
        // ToList makes Item run for every row at this point. Left lazy, the query could set
        // currentPrice only after the buttons below had read it.
        contentT.Show(skins.Select(Item).ToList());
        bool isOwned = me.OwnCitySkin(selectedSkin),
            isWorn = selectedSkin == me.citySkinFamily;
        cityPreviewIMG.SetImage(hub.citySkinDataBase.GetMaxMeshSOFromSkin(selectedSkin));
        (selectBTN.Active, buyBTN.Active, worn.Active) = (isOwned && !isWorn, !isOwned && currentPrice > 0, isWorn);
        buyBTN.Text = SpriteFormat.Price(currentPrice);
        buyBTN.Blocked = !Utils.CanIBuy(currentPrice);
    }

    ItemCityCusto Item(CitySkinSO skin)
    {
        var isSelected = skin.id == selectedSkin;
        if (me.OwnCitySkin(skin.id))
            return new(skin, Utils.Text("VH_SKINS_OWNED"), isSelected, OnClicSkin);
        int price = hub.gameData.shopData.skinData[skin.id].price;
        if (isSelected)
            currentPrice = price;
        return new(skin, SpriteFormat.Price(price), isSelected, OnClicSkin);
    }

    void OnClicSkin(int newSelection)
    {
        if (newSelection == selectedSkin)
            return;
        selectedSkin = newSelection;
        UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.EachTap);
        RefreshContent();
    }

    async Task OnSelectSkin(int skin)
    {
        await Wear(skin);
        RefreshContent();
    }

    /// <summary>All own cities look like that from now on, unless the server refuses.</summary>
    public static async Task Wear(int skin)
    {
        if (await Orders.Give(VHApi.EquipCity(skin)) == null)
            return;
        me.citySkinFamily = skin;
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
    }

    void OnClickBuy()
    {
        if (!Utils.CanIBuy(currentPrice))
        {
            NoSapphires.Offer();
            return;
        }
        // Copied, since the fields may change while the question is open; the purchase must
        // concern the skin and the price that were asked about.
        var (skin, price) = (selectedSkin, currentPrice);
        var name = hub.citySkinDataBase.skins[skin]!.skinName;
        var city = new RTTScript { Margin = 8 };
        city.SetImage(hub.citySkinDataBase.GetMaxMeshSOFromSkin(skin));
        hub.popup.Ask(
            new(Utils.texts.Format("VH_SKINS_ASK", name), VHPopUpType.MONET)
            {
                title = name,
                picture = new Place("") { Height = 280, Children = [city] },
                btnYesText = buyBTN.Text,
                btnNoText = Utils.Text("VH_NO"),
                yesCallBack = () => Run(() => OnBuySkin(skin, price)),
            }
        );
    }

    async Task OnBuySkin(int skin, int price)
    {
        // No answer, or one without a reward, ends here, so no sapphires are deducted.
        if ((await Orders.Give(VHApi.BuyCitySkin(skin)))?.Read<RewardData>() is not { } reward)
            return;
        hub.rewardList.SetupReward(reward);
        hub.gameData.AddSapphir(-price);
        hub.vhTracking.RecordSoftTransaction("citySkin", price, VC.Sapphire, reward);
        RefreshContent();
    }
}
