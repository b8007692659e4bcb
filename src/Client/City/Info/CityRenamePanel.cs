/*
 * Runs the dialog that renames one city. Open sets the city and empties the field; a click passes
 * through Buy, which checks the price, and RenameCityOnClick, which checks the name, to Rename,
 * which gives the order and only after an answer changes the city, pays and spreads the news.
 */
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

    public Widget Layout()
    {
        buyRenameBtn.Clicked = Buy;
        newNameIF.Changed = _ => ShowRules();
        window.Close = Close;
        window.Page = new Column { Gap = 20, Children = [oldnameTMP, newNameIF, warningGO, buyRenameBtn] };
        return Shade.Over(window, this);
    }

    public void Open(CityData city)
    {
        this.city = city;
        oldnameTMP.Text = Utils.texts.Format("VH_CITY_NEWNAME", city.name);
        buyRenameBtn.Text = RenamePrice.City.Text;
        buyRenameBtn.Blocked = !RenamePrice.City.CanPay;
        newNameIF.Text = "";
        ShowRules();
        Node.Active = true;
        window.Opens();
        newNameIF.Focus();
    }

    public void Close() => Node.Active = false;

    void ShowRules() => NameRules.Tell(warningGO, newNameIF, "");

    void Buy()
    {
        if (RenamePrice.City.CanPay)
            RenameCityOnClick();
        else
            NoSapphires.Offer();
    }

    void RenameCityOnClick()
    {
        var name = newNameIF.Text.Trim();
        // A faulty name is refused in the dialog and an unchanged one just closes it; neither
        // sends an order.
        if (Utils.NameFault(name) is { Length: > 0 } fault)
            NameRules.Refuse(warningGO, newNameIF, fault);
        else if (name == city!.name)
            Close(); // nothing to pay for
        else
            Run(() => Rename(city, name));
    }

    /// <summary>
    /// The city comes as a parameter, so opening the dialog for another city during the wait does
    /// not redirect the new name.
    /// </summary>
    async Task Rename(CityData renamed, string name)
    {
        // A null answer leaves name, sapphires and dialog as they were.
        if (await Orders.Give(VHApi.RenameCity(renamed._id, name)) == null)
            return;
        // Set before the event and Renamed, whose listeners redraw from the city's data.
        renamed.name = name;
        RenamePrice.City.Pay();
        Close();
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        Renamed?.Invoke();
    }
}
