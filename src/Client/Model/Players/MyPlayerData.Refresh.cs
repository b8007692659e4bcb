namespace Vardholm.Client;

public sealed partial class MyPlayerData
{
    /// <summary>Takes the short record that the server is asked for every few seconds.</summary>
    public void UpdateMyPlayer(MyRefreshPlayerModel model)
    {
        dQ = model.dQ ?? dQ;
        skillTreeReset = model.sTr ?? skillTreeReset;
        conquestCounter = model.cC ?? conquestCounter;
        idleArmyPot = model.iv?.iA ?? idleArmyPot;
        IdleLastPotValueChange = model.aD ?? IdleLastPotValueChange;
        IdleLastClaim = model.aCD ?? IdleLastClaim;
        UpdateClanInfo(model.cL, model.cLn);
        if (GameManager.Data is not { } store || GameManager.instance is not { } hub)
            return;
        hub.dailyQuestManager.RefreshDailyQuests();
        FollowClan(store, hub);
    }

    /// <summary>The server may have moved the player into or out of a clan.</summary>
    void FollowClan(GameData store, GameManager hub)
    {
        bool changed = lastClan_Id != null && lastClan_Id != clan_id;
        if (changed)
            lastClan_Id = clan_id;
        if (changed && !IsInClan)
        {
            hub.clanController.OnPlayerQuitClan();
            store.DeleteMyLocalClan();
        }
        else if (changed)
            store.RefreshMyClan(ShowClan);
        else if (IsInClan)
        {
            store.RefreshMyClan();
            hub.clanController.UpdateClanDonNotif();
        }

        static void ShowClan()
        {
            UIEventManager.TriggerEvent(Events.RefreshClanInfoPanel);
            UIEventManager.TriggerEvent(Events.SelectPanel, "ClanInfo");
        }
    }
}
