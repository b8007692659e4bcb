namespace Vardholm.Client;

public sealed partial class MyPlayerData
{
    /// <summary>Takes the short record that the server is asked for every few seconds.</summary>
    public void UpdateMyPlayer(MyRefreshPlayerModel model)
    {
        skillTreeReset = model.sTr ?? skillTreeReset;
        conquestCounter = model.cC ?? conquestCounter;
        idleArmyPot = model.iv?.iA ?? idleArmyPot;
        IdleLastPotValueChange = model.aD ?? IdleLastPotValueChange;
        IdleLastClaim = model.aCD ?? IdleLastClaim;
        bool moved = FollowClan(model.cL, model.cLn);
        if (GameManager.Data is not { } store || GameManager.instance is not { } hub)
            return;
        if (!hub.pendingReports.IsWaiting) // else a battle would be counted here, and once more with its report
        {
            dQ = model.dQ ?? dQ;
            hub.dailyQuestManager.RefreshDailyQuests();
        }
        if (!moved && IsInClan)
        {
            store.RefreshMyClan();
            hub.clanController.UpdateClanDonNotif();
        }
    }

    /// <summary>Takes the clan that a record names, the short one or the whole. True when it is another than before.</summary>
    public bool FollowClan(string clanId, string clanName)
    {
        bool moved = clan_id != clanId;
        UpdateClanInfo(clanId, clanName);
        if (moved && GameManager.Data is { } store)
            ChangeClan(store, hub.clanController);
        return moved;
    }

    /// <summary>A clan has taken the player in, or he has lost his.</summary>
    void ChangeClan(GameData store, ClanController clans)
    {
        if (IsInClan)
        {
            clans.OnPlayerJoinClan();
            UIEventManager.TriggerEvent(Events.ClanDataModified);
            store.RefreshMyClan(() => ClanController.Show("ClanInfo"));
            return;
        }
        clans.OnPlayerQuitClan();
        store.DeleteMyLocalClan();
        UIEventManager.TriggerEvent(Events.ClanDataModified);
        ClanController.Show("ClanList");
    }
}
