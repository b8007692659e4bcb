namespace Vardholm.Client;

/// <summary>A new name for an own city: the first ones are free, the others cost sapphires.</summary>
public sealed class CityRenamePanel : Component
{
    readonly Window window = new()
    {
        Name = "CityRenamePanel",
        Width = 760,
        Height = 0,
    };
    readonly Label oldnameTMP = new() { Style = Theme.Heading, Align = .5f },
        warningGO =
            new()
            {
                Style = Theme.Small,
                Align = .5f,
                Lines = 2,
            };
    readonly Field newNameIF = new() { Name = "NewCityName", Limit = 12 };
    readonly PriceButton buyRenameBtn = new() { Name = "BuyCityName", Size = ButtonSize.Large };
    CityData? city;

    /// <summary>Told once the city has its new name.</summary>
    public Action? Renamed { get; set; }

    static bool IsFree => me.cityRenameFree > 0;

    static bool CanPay => IsFree || Utils.CanIBuy(GameSettings.cityRenameCost);

    public Widget Layout()
    {
        buyRenameBtn.Clicked = Buy;
        window.Close = Close;
        window.Page = new Column { Gap = 20, Children = [oldnameTMP, newNameIF, warningGO, buyRenameBtn] };
        return Shade.Over(window, this);
    }

    public void Open(CityData city)
    {
        this.city = city;
        oldnameTMP.Text = Utils.texts.Format("VH_CITY_NEWNAME", city.name);
        buyRenameBtn.Text = SpriteFormat.Price(GameSettings.cityRenameCost, me.cityRenameFree);
        buyRenameBtn.Blocked = !CanPay;
        newNameIF.Text = "";
        Warn("");
        Node.Active = true;
        window.Opens();
        newNameIF.Focus();
    }

    public void Close() => Node.Active = false;

    void Warn(string fault) => NameRules.Tell(warningGO, newNameIF, fault);

    void Buy()
    {
        if (CanPay)
            RenameCityOnClick();
        else
            NoSapphires.Offer();
    }

    void RenameCityOnClick()
    {
        var name = newNameIF.Text;
        var fault = Utils.NameFault(name);
        Warn(fault);
        if (fault != "")
        {
            newNameIF.Text = "";
            newNameIF.Refuses();
            return;
        }
        Run(() => Rename(city!, name));
    }

    async Task Rename(CityData renamed, string name)
    {
        if (await Orders.Give(VHApi.RenameCity(renamed._id, name)) == null)
            return;
        renamed.name = name;
        Pay();
        Close();
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        Renamed?.Invoke();
    }

    static void Pay()
    {
        if (IsFree)
        {
            me.cityRenameFree--;
            return;
        }
        hub.gameData.AddSapphir(-GameSettings.cityRenameCost);
        hub.vhTracking.SendTrackSaphPurchase("renameCity", GameSettings.cityRenameCost, 0);
    }
}
