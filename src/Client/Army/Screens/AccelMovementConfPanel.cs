/*
 * Runs each speed-up of marches from question to result. Offer takes the marches and opens the
 * dialog, Recalc redraws it on each update, and OnClickAccel leads to the advert, straight to
 * Send, or to the shop. Send asks the server, writes the new arrival times into the local
 * movements, books the cost and raises events so that the lists rebuild. The shared state is mvts,
 * which is the caller's own dictionary and shrinks as marches come too close to arrival.
 */
namespace Vardholm.Client;

/// <summary>Asks before marches are sped up, and has the server do it.</summary>
public sealed class AccelMovementConfPanel : Component
{
    readonly Dialog dialog = new() { Name = "SpeedUpDialog", Kind = { Icon = "speed-up", Face = Theme.Blue } };
    readonly PriceButton accelBTN = new() { Name = "SpeedUpYes" };
    Stack view = null!;
    Dictionary<string, PvpMovementData> mvts = [];

    /// <summary>There is an advert to watch instead of paying.</summary>
    public bool isAdvertLoaded { get; private set; }

    /// <summary>
    /// A regroup goes by its realId and a single march by its _id, whatever key the caller used in
    /// the dictionary.
    /// </summary>
    string[] Ids => [.. mvts.Values.Select(SpeedUp.IdOf)];

    public Widget Layout()
    {
        dialog.Buttons =
        [
            new PlainButton
            {
                Name = "SpeedUpNo",
                Key = "VH_NO",
                Clicked = OnCloseConfPanel,
            },
            accelBTN,
        ];
        return view = new Stack
        {
            Active = false,
            Components = [this],
            Children = [new Backdrop { Opacity = .6f }, dialog],
        };
    }

    /// <summary>Opens, or leads to the shop whoever cannot pay.</summary>
    public void Offer(Dictionary<string, PvpMovementData> mvtIds)
    {
        // CanPay asks only whether one march can be paid for. With sapphires for one and no
        // voucher, the dialog still opens for three, and the click then leads to the shop.
        if (!SpeedUp.TakesAdvert && !SpeedUp.CanPay)
        {
            NoSapphires.Offer();
            return;
        }
        mvts = mvtIds;
        accelBTN.Clicked = OnClickAccel;
        Recalc();
        view.Active = true;
        dialog.Opens();
    }

    public void OnCloseConfPanel() => view.Active = false;

    protected override void OnUpdate() => Recalc();

    /// <summary>Who is nearly there has no use for it any more.</summary>
    void Recalc()
    {
        // Walks a copy, because entries leave the dictionary during the loop.
        foreach (var (key, march) in mvts.ToList())
            if (SpeedUp.IsTooLate(march))
                mvts.Remove(key);
        if (mvts.Count == 0)
        {
            OnCloseConfPanel();
            return;
        }
        // The time shown is that of the last army to arrive: with 100 and 340 seconds to go it is
        // 340, next to 340 divided by accelFactor.
        var left = mvts.Values.Max(m => WireDate.Read(m.toDate)) - Utils.dateNow;
        dialog.Heading.Key = mvts.Count == 1 ? "VH_ACCEL_ONE" : "VH_ACCEL_ALL";
        dialog.Text.Text = Utils.texts.Format(
            "VH_ACCEL_TIME",
            NumberFormat.Format(mvts.Values.Sum(m => m.fromArmy)),
            Utils.FormatDate2Infos(left),
            Utils.FormatDate2Infos(left / GameSettings.accelFactor)
        );
        accelBTN.Icon = SpeedUp.TakesAdvert ? "watch-ad" : "";
        accelBTN.Text = SpeedUp.TakesAdvert ? Utils.Text("VH_ACCEL_WATCH") : SpeedUp.PriceText(mvts.Count);
    }

    void OnClickAccel()
    {
        if (SpeedUp.TakesAdvert)
            Run(WatchAdvert);
        else if (Utils.CanIBuy(SpeedUp.Price(mvts.Count)))
            Run(() => Send(Ids, isFree: false));
        else
        {
            OnCloseConfPanel();
            hub.uiManager.GoToShop();
        }
    }

    /// <summary>
    /// MovementPanel runs this at each rebuild. When no advert is due, isAdvertLoaded keeps its
    /// former value; MovementReport hides its button until it is true if an advert would pay.
    /// </summary>
    public async Task LoadAdvert()
    {
        if (hub.adverts.Ready && SpeedUp.TakesAdvert)
            isAdvertLoaded = await hub.adverts.Load(MovementPanel.AdUnit);
    }

    async Task WatchAdvert()
    {
        hub.vhTracking.SendDDNAAdClickTracking("advertisingClick", "AdsSpeedUp");
        var promised = Ids; // the armies march on meanwhile, and the question may close
        var end = await hub.adverts.Show(MovementPanel.AdUnit);
        if (end == AdvertEnd.Failed)
            Log.Error("Error showing Ad Unit " + MovementPanel.AdUnit);
        // Only an advert watched to the end earns the speed-up, and the panel may have been
        // destroyed during the wait.
        if (end != AdvertEnd.Watched || !Alive)
            return;
        await Send(promised, isFree: true);
        UIEventManager.TriggerEvent(Events.RefreshLoadedAds);
    }

    async Task Send(string[] ids, bool isFree)
    {
        var body = isFree ? BodyHelper.Object(("mvt", ids), ("free", true)) : BodyHelper.Object(("mvt", ids));
        var answer = await Orders.Give(VHApi.AccelerateMovement(body), Codes.Refused, Codes.NothingToSpeedUp);
        // Without an answer nothing is booked and the dialog stays open; a refusal or a body that
        // cannot be read gets the popup instead.
        if (answer == null)
            return;
        if (!answer.Granted || answer.Read<AccelMovement[]>() is not { } changes)
        {
            hub.popup.Set(Utils.Text("VH_NO_ACCEL_MVT"), Utils.Text("VH_OK"), OnCloseConfPanel, VHPopUpType.ERROR, "", false);
            return;
        }
        UpdateMovement(changes);
        if (isFree)
        {
            // Counted by the changes in the answer, not by the ids asked for, since the two may
            // differ.
            me.advertSpeedUps += changes.Length;
            hub.vhTracking.SendDDNATracking("AdsSpeedUp");
        }
        else
            Pay(changes.Length);
        OnCloseConfPanel();
        UIEventManager.TriggerEvent(Events.RebuildReport);
    }

    /// <summary>For what was really sped up, vouchers first.</summary>
    static void Pay(int marches)
    {
        // The price has to be worked out before the vouchers are taken off. Three marches with one
        // voucher cost 2 × accelCost; the other way round, all three would be charged.
        int price = SpeedUp.Price(marches);
        me.freeSpeedUp = Math.Max(0, me.freeSpeedUp - marches);
        if (price == 0)
            return;
        GameManager.Data!.AddSapphir(-price);
        hub.vhTracking.SendTrackSaphPurchase("speedUp", price, 0);
    }

    static void UpdateMovement(AccelMovement[] changes)
    {
        // Matching realId as well lets one change reach all armies of a regroup. A change without
        // a time keeps the old arrival but still marks the march as sped up.
        var marches = GameManager.Data!.dataMovements.from.Values.OfType<PvpMovementData>().ToList();
        foreach (var change in changes)
        foreach (var march in marches.Where(m => m._id == change.id || m.realId == change.id))
            (march.isAccel, march.toDate) = (true, change.t ?? march.toDate);
        // MovementPanel listens to this and rebuilds, as its rows read their dates only once.
        UIEventManager.TriggerEvent(Events.RefreshMovementMono, Json.Write(changes));
    }
}
