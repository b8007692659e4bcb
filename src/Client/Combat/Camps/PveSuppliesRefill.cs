/*
 * Runs the dialog that fills up supplies, paid with sapphires if me.iap is set and with an advert
 * otherwise; icon, label and click all follow that flag. Layout creates the view, so it must run
 * before Open or Close. Open keeps the caller's callback, which is passed on to PveEnergyRefill
 * once the price can be paid or the advert was watched.
 */
namespace Vardholm.Client;

/// <summary>Asks whether to fill up the supplies: for sapphires, or for an advert where the player never bought anything.</summary>
public sealed class PveSuppliesRefill : Component
{
    readonly Dialog dialog = new()
    {
        Name = "RefillDialog",
        Kind = { Icon = "supplies", Face = Theme.Blue },
        Heading = { Key = "VH_CAMP_SUPPLIES" },
    };
    readonly PriceButton suppliesRefillBtn = new() { Name = "RefillYes" };
    /// <summary>
    /// Null until Layout has run.
    /// </summary>
    Stack view = null!;
    Action refilled = () => { };

    /// <summary>An advert only where the server would pay for it.</summary>
    public static bool IsOffered =>
        me.iap || hub.adverts.Ready && Utils.dateNow >= me.lastSuppliesRefill.AddMinutes(GameSettings.minuteBetweenSuppliesAds);

    public Widget Layout()
    {
        suppliesRefillBtn.Clicked = SuppliesRefill;
        dialog.Buttons =
        [
            new PlainButton
            {
                Name = "RefillNo",
                Key = "VH_NO",
                Clicked = Close,
            },
            suppliesRefillBtn,
        ];
        return view = new Stack
        {
            Active = false,
            Components = [this],
            Children = [new Backdrop { Opacity = .6f }, dialog],
        };
    }

    public void Open(Action refilled)
    {
        this.refilled = refilled;
        suppliesRefillBtn.Icon = me.iap ? "" : "watch-ad";
        suppliesRefillBtn.Text = me.iap ? SpriteFormat.Price(GameSettings.refillSuppliesCost) : Utils.Text("VH_CAMP_REFILL");
        Tell();
        view.Active = true;
        dialog.Opens();
    }

    public void Close() => view.Active = false;

    /// <summary>
    /// Told again on each update, as the supplies and the time to midnight change while the dialog
    /// is open.
    /// </summary>
    protected override void OnUpdate() => Tell();

    void Tell()
    {
        // A refill adds a full night's worth on top, without a cap here: with 50 left and 200 a
        // night, the text goes from 50 / 200 to 250 / 200.
        int now = me.pveSupplies,
            after = now + PveSuppliesDisplay.Most;
        dialog.Text.Text =
            $"{PveSuppliesDisplay.Text(now)}  <sprite=arrow-right>  {PveSuppliesDisplay.Text(after)}\n"
            + Utils.texts.Format("VH_CAMP_NIGHT", Utils.TimeUtils(Utils.dateNow.Date.AddDays(1)));
    }

    void SuppliesRefill()
    {
        if (!me.iap)
        {
            Run(WatchAdvert);
            return;
        }
        // Closed before the check, so the dialog is gone whether the refill goes ahead or
        // sapphires are offered.
        Close();
        if (Utils.CanIBuy(GameSettings.refillSuppliesCost))
            hub.gameData.PveEnergyRefill(refilled);
        else
            NoSapphires.Offer();
    }

    async Task WatchAdvert()
    {
        hub.vhTracking.SendDDNAAdClickTracking("advertisingClick", "AdsRefillSupplies");
        // Any other end leaves the dialog open and the supplies as they were, so the player can
        // try again or decline.
        if (await hub.adverts.Show(MovementPanel.AdUnit) != AdvertEnd.Watched)
            return;
        Close();
        hub.gameData.PveEnergyRefill(refilled);
        UIEventManager.TriggerEvent(Events.RefreshLoadedAds);
    }
}
