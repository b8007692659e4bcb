/*
 * Asks for and carries out the move of the court to another own city. Init sets the city and shows
 * the dialog, ShowPrice chooses between waiting time, free and price, and a click goes through
 * BuyMoveMainCity to Move, which gives the order. Only a granted answer changes local state: Pay
 * settles the cost, city types and the player's main city are updated, and events then announce
 * the change.
 */
namespace Vardholm.Client;

/// <summary>Makes another own city the main one. Each further move costs more sapphires, unless it is a free one.</summary>
public sealed class MoveMainCityPanel : Component
{
    readonly Window window = new()
    {
        Name = "MoveMainCityPanel",
        Width = 820,
        Height = 0,
        TitleKey = "VH_MOVE_TITLE",
    };
    readonly RTTScript cityBeforeIMG = new() { Margin = 8 },
        cityAfterIMG = new() { Margin = 8 };
    readonly Label text = new()
    {
        Style = Theme.Body,
        Align = .5f,
        Lines = 0,
    };
    readonly PriceButton buyBtn = new() { Name = "BuyMoveMainCity", Size = ButtonSize.Large };
    CityData? cD;

    /// <summary>
    /// Grows with the moves counted in moveMainCity: at 0 it is nothing, and with a setting of 100,
    /// two counted moves make it 200.
    /// </summary>
    static int Price => me.moveMainCity * GameSettings.moveMainCityPrice;

    static bool IsFree => me.freeMoveMainCity > 0;

    public Widget Layout()
    {
        buyBtn.Clicked = BuyMoveMainCity;
        window.Close = Close;
        var change = new Row
        {
            Height = 300,
            Gap = 16,
            Children =
            [
                new Place("") { Grow = 1, Children = [cityBeforeIMG] },
                new Icon("arrow-right", 64) { Anchor = Anchor.Centre },
                new Place("") { Grow = 1, Children = [cityAfterIMG, new Icon("main-city", 92) { Anchor = Anchor.TopLeft, Margin = 12 }] },
            ],
        };
        window.Page = new Column { Gap = 20, Children = [change, text, buyBtn] };
        return Shade.Over(window, this);
    }

    /// <summary>An army on its way would find the court gone.</summary>
    public static bool isCityBeingAttacked(CityData city) => hub.gameData.GetMovementCountToCity(city._id) > 0;

    /// <param name="city">The one that is to become the main city.</param>
    public void Init(CityData city)
    {
        cD = city;
        // Both pictures show the same city; the second differs by the main-city icon that Layout
        // lays over it.
        cityBeforeIMG.SetImage(city);
        cityAfterIMG.SetImage(city);
        // If the present main city is not found in the game data, its name stays empty.
        text.Text = Utils.texts.Format("VH_MOVE_TEXT", city.name, hub.gameData.GetCity(me.mainCityLoc)?.name ?? "");
        ShowPrice();
        Node.Active = true;
        window.Opens();
    }

    public void Close() => Node.Active = false;

    /// <summary>A city that has just changed hands holds no court yet.</summary>
    static bool MustWait(CityData city) => Math.Abs((Utils.dateNow - city.dateChanged).TotalHours) < GameSettings.moveMainCityHoldingTime;

    void ShowPrice()
    {
        // With a holding time of 24 hours and a change of hands 5 hours ago, the button is locked
        // and tells of 19 hours left.
        bool waits = MustWait(cD!);
        buyBtn.Interactable = !waits;
        buyBtn.Text =
            waits
                ? Utils.texts.Format(
                    "VH_MOVE_WAIT",
                    Utils.FormatDate2Infos(cD!.dateChanged.AddHours(GameSettings.moveMainCityHoldingTime) - Utils.dateNow)
                )
            : Price == 0 ? Utils.Text("VH_FREE")
            : SpriteFormat.Price(Price, me.freeMoveMainCity);
    }

    protected override void OnUpdate()
    {
        // Counts the waiting time down. Once ShowPrice finds it over, the button becomes
        // interactable and this redrawing stops.
        if (cD != null && !buyBtn.Interactable)
            ShowPrice();
    }

    void BuyMoveMainCity()
    {
        // With a free move at hand no sapphires are needed, whatever the price.
        if (me.sapphire < (IsFree ? 0 : Price))
        {
            hub.popup.Set(
                Utils.Text("VH_NEEDSAPPHIRES"),
                Utils.Text("VH_NOSAPH_BTN"),
                Utils.Text("VH_NO"),
                hub.uiManager.GoToShop,
                null,
                VHPopUpType.MONET
            );
            return;
        }
        Run(() => Move(cD!));
    }

    static async Task Move(CityData city)
    {
        var answer = await Orders.Give(VHApi.MoveMainCity(city._id), Codes.UnderAttack, Codes.MoveRefused);
        if (answer is { Granted: false })
            hub.popup.Tell(Utils.Text("VH_MAINCITY_ERROR"), VHPopUpType.WARNING);
        // A null answer ends here too, without the message above; below this line the move is
        // granted.
        if (answer is not { Granted: true })
            return;
        Pay();
        // Has to come before mainCity_id and mainCityLoc are overwritten, as the old main city is
        // found by them. It takes over the type the new one had until now.
        if ((hub.gameData.GetCityFromID(me.mainCity_id) ?? hub.gameData.GetCity(me.mainCityLoc)) is { } before)
            before.cityType = city.cityType;
        city.cityType = TileTypes.MainCity;
        foreach (var kept in hub.gameData.citiesData.Values.Where(free => free.myNeutral))
            kept.mainCityPos = city.cubePosition;
        (me.mainCity_id, me.mainCityLoc) = (city._id, city.cubePosition);
        // The events follow the changes, so that listeners find the new main city in place.
        UIEventManager.TriggerEvent(Events.ChangeMainCity);
        if (hub.seasonController.maraudersActive)
            UIEventManager.TriggerEvent(Events.StartMarauder);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        Ways.Close();
        hub.camController.TravelTo(city.cubePosition);
        UIEventManager.TriggerEvent(
            Events.LocalNotice,
            Json.Write(new LocalNotice { title = Markup.Plain(city.name), text = Utils.Text("VH_CITIES_MAIN") })
        );
    }

    /// <summary>The first move costs nothing and leaves the free ones for later.</summary>
    static void Pay()
    {
        // A free move is spent only when there is a price, and it leaves moveMainCity alone, so
        // the price does not rise. At price 0 nothing is deducted, yet the move is counted, and
        // the next one has a price.
        if (IsFree && Price > 0)
        {
            me.freeMoveMainCity--;
            return;
        }
        hub.gameData.AddSapphir(-Price);
        hub.vhTracking.SendTrackSaphPurchase("moveMainCity", Price, 0);
        me.moveMainCity++;
    }
}
