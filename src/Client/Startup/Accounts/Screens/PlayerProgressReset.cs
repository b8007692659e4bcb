/*
 * Leads the player through a fresh start in two steps. OnEnable works out the price, fills both
 * pages and shows the first; ClicReset turns to the second, ClicConfirmReset checks the typed
 * name, and Reset gives the order and restarts the game. The price is fixed at each opening, but
 * the balance is compared with it once more before the order.
 */
namespace Vardholm.Client;

/// <summary>A fresh start: first what it costs, then a last look, with the own name as the key.</summary>
public sealed partial class PlayerProgressReset : Component
{
    int price;
    bool cantBuyReset;

    static MyPlayerData Player => hub.gameData.player;

    protected override void OnEnable()
    {
        int free = Player.freeProgReset;
        // One free reset left makes the price 0. With none left, a price of 300 and 200 sapphires,
        // cantBuyReset is true and the first page leads to the sapphire offer.
        price = free > 0 ? 0 : GameSettings.playerResetPrice;
        cantBuyReset = Player.sapphire < price;
        resetBtn.Text = confirmationBtn.Text = $"{Scene.Texts["VH_RESET_BUTTON"]}   {SpriteFormat.Price(price, free)}";
        resetBtn.Blocked = cantBuyReset;
        cityPreview.SetImage(hub.citySkinDataBase.GetMinMeshSOFromSkin(Player.citySkinFamily));
        question.Text = Scene.Texts.Format("VH_RESET_CONFIRM", Markup.Plain(Player.username));
        playerNameConfirmationIF.Clear();
        // An earlier order may have left the button blocked.
        confirmationBtn.Blocked = false;
        explanation.Text = Scene.Texts["VH_RESET_TEXT"] + LastHours();
        Turn(toConfirmation: false);
        UIEventManager.StartListening(Closed, OnExitClic, WhileShown);
    }

    static string Closed => $"{FSMEvents.EventsName.ClosePlayerPanel}";

    public void OnExitClic(string payload) => Node.Active = false;

    public void ClicReset()
    {
        if (cantBuyReset)
            NoSapphires.Offer();
        else
            Turn(toConfirmation: true);
    }

    public void ClicConfirmReset()
    {
        if (!confirmationBtn.Blocked && playerNameConfirmationIF.Confirms())
            ResetProgression();
    }

    public void ResetProgression()
    {
        // The balance may have changed since the page opened. If it no longer covers the price,
        // the player goes to the shop and no order is given.
        if (Player.sapphire < price)
        {
            hub.uiManager.GoToShop();
            Node.Active = false;
            return;
        }
        Run(Reset);
    }

    async Task Reset()
    {
        // Blocked while the order is under way, and ClicConfirmReset looks at this, so a second
        // tap gives no second order. A null answer frees the button for another try.
        confirmationBtn.Blocked = true;
        if (await Orders.Give(VHApi.ResetProgression()) == null)
        {
            confirmationBtn.Blocked = false;
            return;
        }
        // A free reset spends no sapphires and is not tracked as a purchase.
        if (price > 0)
            hub.vhTracking.SendTrackSaphPurchase("freshStart", price, 0);
        hub.RestartGame();
    }

    /// <summary>Who begins again on the last day of a season is told so.</summary>
    string LastHours() =>
        GameSettings.dateFinSaison - Utils.dateNow < TimeSpan.FromDays(1) && !hub.seasonController.IsSeasonFinished()
            ? $"\n<b>{Scene.Texts["VH_SEASON"]}: {Scene.Texts.Format("VH_ENDSIN", hub.seasonController.TimeLeftBeforeEndSeason)}</b>"
            : "";

    void Turn(bool toConfirmation) => (resetInfoPanel.Active, confirmationPanel.Active) = (!toConfirmation, toConfirmation);
}
