/*
 * Sends the player's orders to the server and carries the answers into the trip that
 * ExpeditionManager keeps. Most methods follow one path: wait for the answer, leave everything as
 * it is when there is none, settle the payment, change the trip, then raise the events. Launching
 * starts the telling of steps from zero, while resuming and reviving go on from the current step.
 * Return, Claim, Teleport and GiveUp lead home, the last three by way of End.
 */
namespace Vardholm.Client;

/// <summary>What the player decides about the expedition, and what the server makes of it.</summary>
partial class ExpeditionManager
{
    const int ItemTrip = 1;

    /// <summary>Other ways to choose from.</summary>
    public async Task Reroll()
    {
        if (await Orders.Give(VHApi.ChangeAvailableExpedition()) is not { } answer)
            return;
        // A reroll paid with a voucher does not raise the next price. Paid with sapphires, it goes
        // from 100 to 200 by default.
        if (Pay(RerollPrice(), ref me.freeExpeditionReroll, "expedition_reroll", VC.Exp_Rrl))
            reroll++;
        TakeOffer(answer);
    }

    void TakeOffer(VHResponseInfo answer)
    {
        // An answer that holds no list empties the offer.
        SetAvailableExpedition(answer.Read<int[]>() ?? []);
        refreshState?.Invoke();
    }

    public async Task LaunchExpedition(ExpeditionTypeScriptable type)
    {
        if (await Orders.Give(VHApi.StartExpedition(type.id)) is not { } answer || answer.Read<ExpeditionData>() is not { } trip)
            return;
        // Taken before the counter goes up, since the price is the start price times the launches
        // so far.
        int price = LaunchExpPrice();
        if (price <= 0 || me.freeExpeditionStart <= 0)
        {
            // The added empty name makes offered[0] exist even when nothing was on offer.
            var offered = availableExpeditions.Select(offer => offer.expeName).Append("").ToList();
            hub.vhTracking.SendDDNAExpSelect(offered[0], offered.ElementAtOrDefault(1) ?? "", type.expeName, RerollCost(), LaunchCost());
        }
        // The first trip of a day is free and takes no voucher, but it counts.
        if (price <= 0 || Pay(price, ref me.freeExpeditionStart, "expedition_start", VC.Exp_Sta))
            expeditionLaunchToday++;
        (currentExpedition, _endStep, resurection) = (trip, trip.endStep, trip.res);
        // Set without SetExpeditionState, so refreshState is not raised while life, diary and
        // start date still belong to the last trip.
        expeditionState = ExpeditionState.RUN;
        // Must come before IncrementStep, which tells from currentStep and reckons from the start
        // date set here.
        SetInitDefaultValue();
        IncrementStep();
        TellLater("VH_EXPEDITION_LOWHP_1");
        refreshState?.Invoke();
    }

    /// <summary>After the pause, until the hero falls or is called back.</summary>
    public async Task Resume()
    {
        if (await Orders.Give(VHApi.ContinueExpedition()) is not { } answer || answer.Read<ExpeditionData>() is not { } trip)
            return;
        // Keeps currentStep, life and diary, so the new trip has to contain the steps already
        // told.
        Continue(trip);
        TellLater("VH_EXPEDITION_DEATH_1");
    }

    void Continue(ExpeditionData trip)
    {
        (currentExpedition, _expeditionStartDate) = (trip, WireDate.Read(trip.start));
        expeditionState = ExpeditionState.RUN;
        // TellSteps looks for a revival only after playing a step, so one that belongs to the
        // current step is caught here.
        ReviveWhereHeFell();
        IncrementStep();
        refreshState?.Invoke();
    }

    public async Task Return()
    {
        if (await Orders.Give(VHApi.ReturnExpedition()) is not { } answer || answer.Read<ExpeditionData>() is not { } trip)
            return;
        ClearNotification();
        updater.ClearRefresh();
        // After a pause the way home is reckoned from all steps, otherwise from the last one that
        // counts. With endStep 9 and the default settings that is .5 * 1 * 10 = 5 minutes.
        int length = expeditionState == ExpeditionState.PAUSE ? currentExpedition.steps.Length : trip.endStep;
        claimDate = Utils.dateNow.AddMinutes(Rules.factorReturnTime * Rules.minutesPerStep * (length + 1));
        // Set before the state, because from BACK on TryGetStepDate allows no step beyond it.
        _endStep = trip.endStep;
        SetAvailableExpedition(trip.types ?? []);
        SetExpeditionState(ExpeditionState.BACK);
        updater.RefreshStateIn(claimDate - Utils.dateNow);
        hub.vhTracking.SendDDNAExpReturn(SecondsSinceStart, currentExpedition.life);
    }

    public async Task ReviveHero()
    {
        // Taken before the order goes out, so the amount does not shift while waiting.
        int price = ResurectionPrice();
        if (await Orders.Give(VHApi.ReviveExpedition()) is not { } answer || answer.Read<ExpeditionData>() is not { } trip)
            return;
        if (Pay(price, ref me.freeExpeditionResurection, "expedition_revive", VC.Exp_Res))
        {
            // Only sapphires raise the price of the next revival; a voucher leaves it.
            resurection++;
            hub.vhTracking.SendDDNAExpRez(SecondsSinceStart, price);
        }
        Continue(trip);
        TellLater("VH_EXPEDITION_DEATH_1");
    }

    /// <summary>The fallen hero comes home with nothing, and finds other ways on offer.</summary>
    public async Task GiveUp()
    {
        if (await Orders.Give(VHApi.ReturnExpedition()) == null)
            return;
        // The trip ends even if the next order fails; the old offer then stays.
        End();
        if (await Orders.Give(VHApi.ChangeAvailableExpedition()) is { } answer)
            TakeOffer(answer);
    }

    /// <summary>Home at once.</summary>
    public async Task Teleport()
    {
        if (await Orders.Give(VHApi.ClaimExpeditionReward(true)) is not { } answer)
            return;
        if (Pay(TeleportPrice(), ref me.freeExpeditionAcceleration, "expedition_speed", VC.Exp_Acc))
            hub.vhTracking.SendDDNAExpAcc(SecondsSinceStart, TeleportPrice());
        Unpack(answer);
    }

    public async Task Claim()
    {
        if (await Orders.Give(VHApi.ClaimExpeditionReward(false)) is { } answer)
            Unpack(answer);
        else if (GetClaimReward().Count == 0)
            End();
    }

    void Unpack(VHResponseInfo answer)
    {
        // Read before End, which puts an empty trip in its place.
        int type = currentExpedition.type;
        var finds = answer.Read<RewardData[]>() ?? [];
        End();
        if (finds.Length == 0)
            return;
        var sum = RewardData.AgregateReward(finds);
        if (type == ItemTrip)
            hub.rewardList.SetupMultiItemReward(sum);
        else
            hub.rewardList.SetupReward(sum);
        hub.vhTracking.RecordSoftTransaction("Expedition_drop_back", sum);
    }

    void End()
    {
        updater.ClearRefresh();
        ClearNotification();
        // Emptied before the state changes, so listeners to refreshState no longer see the old
        // steps.
        currentExpedition = new();
        SetExpeditionState(ExpeditionState.NONE);
    }

    int SecondsSinceStart => (int)(Utils.dateNow - _expeditionStartDate).TotalSeconds;

    /// <summary>With a voucher where there is one. True when it took sapphires.</summary>
    static bool Pay(int price, ref int vouchers, string what, VC voucher)
    {
        hub.ledger.Settle(); // the server may have asked for nothing, such as for a hero who was just home
        if (vouchers > 0)
        {
            // Passed by reference, so this lowers the player's own count.
            vouchers--;
            hub.vhTracking.RecordSoftTransaction(what, 1, voucher, new());
            return false;
        }
        hub.vhTracking.RecordSoftTransaction(what, price, VC.Sapphire, new());
        hub.gameData.AddSapphir(-price);
        return true;
    }

    /// <summary>When the last step has come, also while the game is closed.</summary>
    void TellLater(string key)
    {
        // Cancelling first leaves no older message standing, even when the last step is already
        // past and nothing new is scheduled.
        ClearNotification();
        if (TryGetStepDate(currentExpedition.steps.Length - 1, out var end) && end > Utils.dateNow)
            hub.notificationManager.Schedule(NotificationManager.Explorer, "VH_EXPEDITIONS", key, end - Utils.dateNow);
    }

    static void ClearNotification() => hub.notificationManager.Cancel(NotificationManager.Explorer);
}
