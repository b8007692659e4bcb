namespace Vardholm.Client;

public sealed partial class GameData
{
    LocalCache cache => field ??= new(hub.files);

    /// <summary>Starts from the own player and, if it may, from the local files.</summary>
    public void SetupGameData(MyPlayerData myPlayer, CacheController validity)
    {
        LoadCache(validity.LoadCache());
        LoadMutedPlayFromPlayfab(hub.gameInfo.pFUserData.mutedPlayer);
        hub.playfabService.GetPlayFabNewsTitle();
        shopData = new(hub.files, hub.preferences, hub.httpService);
        shopData.LoadShopData();
        player = myPlayer;
        RestFromAdverts();
        hub.mainScreen.RefreshLoadingBar(.5f);
        hub.deepLinkManager.Init();
    }

    /// <summary>When the window is put away, and at the end. A store that was never filled must not empty the files.</summary>
    public void SaveGameData()
    {
        if (!IsInitialized)
            return;
        cache.Save(pvpBattleReport);
        cache.Save(pveBattleReport);
        cache.SaveLetters(internalMessages, lastDateInternalMessage);
        regions.SaveRegionList();
    }

    public void CleanGameCache()
    {
        cache.Clean();
        regions.ClearCache();
    }

    /// <summary>Keeps one object in a file of its own.</summary>
    public void SaveData<T>(T value, string name) => cache.SaveData(value, name);

    /// <summary>None when there is no such file, or nothing readable in it.</summary>
    public T? LoadData<T>(string name)
        where T : class => cache.LoadData<T>(name);

    void LoadCache(bool allowed)
    {
        Log.Info($"GameData/loadLocalData={allowed}");
        if (!allowed)
            CleanGameCache();
        (pvpBattleReport, pveBattleReport) = (cache.LoadPvpBattleReports(), cache.LoadPveBattleReports());
        ForgetOldReports();
        foreach (var battle in pvpBattleReport.Where(battle => !battle.isError))
            SetLastKnowArmiesByCityPosition(battle.toLoc, battle.armyAfterBattle, battle.endDate);
        (internalMessages, lastDateInternalMessage) = cache.LoadLetters();
    }
}
