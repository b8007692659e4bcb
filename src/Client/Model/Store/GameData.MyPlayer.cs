namespace Vardholm.Client;

public sealed partial class GameData
{
    public async void RefreshMyPlayer(Action? callback = null)
    {
        var answer = await hub.httpService.ISendRequest(VHApi.GetRefreshMyPlayer(), VHService.Base);
        if (answer?.Read<MyRefreshPlayerModel>() is not { } model)
            return;
        player.UpdateMyPlayer(model);
        callback?.Invoke();
    }

    /// <summary>Takes the whole record of the own player, as loading does.</summary>
    public void TakeMyPlayer(MyPlayer record)
    {
        player.FollowClan(record.cL, record.cLn ?? "");
        record.Fill(player);
        hub.cityGrowth.SetGold(player.gold);
        RestFromAdverts();
        hub.FollowPlayer();
    }

    /// <summary>The record tells when the last advert was watched.</summary>
    void RestFromAdverts() => player.nextClickedDateAds = player.nextClickedDateAds.AddMinutes(GameSettings.minuteBetweenAds);

    /// <summary>The amount may be negative.</summary>
    public void AddSapphir(int amount)
    {
        if (amount == 0)
            return;
        player.sapphire += amount;
        ShowSapphires();
    }

    public void ResetSapphireToAdd()
    {
        sapphireToAdd = 0;
        ShowSapphires();
    }

    /// <summary>Supplies for attacks on camps: for sapphires, or after an advert for whoever never bought anything.</summary>
    public async void PveEnergyRefill(Action? onSuccess = null)
    {
        if (await Orders.Give(VHApi.AddEnergy(player._id), Codes.Refused) is not { } answer)
            return;
        if (!answer.Granted || answer.Read<RewardData>() is not { } reward)
        {
            Log.Error("error : A problem occured during PVE supply refill");
            hub.popup.Tell(Utils.Text("VH_ADS_CANT"), VHPopUpType.ERROR);
            return;
        }
        int price = player.iap ? GameSettings.refillSuppliesCost : 0;
        player.lastSuppliesRefill = Utils.dateNow;
        hub.rewardList.SetupReward(reward);
        AddSapphir(-price);
        hub.vhTracking.SendTrackingRefillEnergy(price, reward.supplies, player.pveSupplies);
        onSuccess?.Invoke();
    }

    /// <summary>A new watcher asks for the hours it is to protect.</summary>
    public void OnGetWatcher()
    {
        if (player.startHourWatcher == -1)
            hub.fsmController.SetTrigger(Screen.Watcher);
    }

    /// <param name="end">The earliest date there is means: from the start of the running or last protection.</param>
    public void SetWatcherCooldown(DateTime end)
    {
        if (end == default && player.startHourWatcher >= 0)
        {
            var start = Utils.dateNow.Date.AddHours(player.startHourWatcher);
            end = (start > Utils.dateNow ? start.AddDays(-1) : start).AddHours(GameSettings.watcherCooldownDuration);
        }
        player.watcherCooldown = end;
    }

    void ShowSapphires() => UIEventManager.TriggerEvent(Events.Sapphire, NumberFormat.Saphirs(player.sapphire));
}
