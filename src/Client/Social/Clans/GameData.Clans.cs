namespace Vardholm.Client;

/// <summary>The own clan and those of others.</summary>
partial class GameData
{
    public bool IsInMyClan(string playerId) => MyClan?.IsInMyClan(playerId) == true;

    public bool IsAloneInClan() => MyClan?.IsAloneInClan == true;

    public SimpleClanData? GetSimpleClanData(string clanId) => _otherClans.GetValueOrDefault(clanId);

    /// <summary>For gifts, which know their giver by name only.</summary>
    public AvatarCustoScriptable[]? GetAvatarFromNameInMyClan(string name) => MemberNamed(name)?.avatar;

    public int GetPrestigeFromNameInMyClan(string name) => MemberNamed(name)?.prestige ?? 0;

    /// <summary>None when the server cannot be asked.</summary>
    public async Task<List<SimpleClanData>?> SeachClanByName(string text) => await Search(VHApi.SearchClanByName(text));

    /// <summary>The last result stays when the server cannot be asked.</summary>
    public async Task SearchClanArroundMyMain(int distance) =>
        ProximityClanList = await Search(VHApi.SearchClan(player.mainCityLoc, distance)) ?? ProximityClanList;

    /// <summary>Calls back also when the clan cannot be had: whoever waits goes on with what is known.</summary>
    public async void RefreshMyClan(Action? callback = null)
    {
        if (await hub.httpService.ISendRequest(VHApi.GetMyClan(player.clan_id), VHService.Base) is { } answer && ReadClan(answer) is { } clan)
        {
            var unknown = GetMissingPlayers(clan.m.Where(member => member.isCo).Select(member => member.p)).Union(clan.mA ?? []);
            UpdatePlayers([.. unknown], () => UpdateMyClan(clan, callback));
        }
        else
            callback?.Invoke();
    }

    public void UpdateMyClan(MyClanModel clan, Action? callback = null)
    {
        // The player may have left while the answer was on its way.
        if (clan._id == player.clan_id)
        {
            bool isNew = MyClan == null;
            var before = MyClan?.members ?? [];
            if (isNew)
                MyClan = clan.ToClanData();
            else
                MyClan!.UpdateMyClan(clan);
            MyClan!.SetPendingPlayerInvit(clan.mA);
            MyClan.SetSendedPlayerInvit();
            hub.skillsManager.InitSkillsFromTemples();
            hub.questManager.Refresh();
            hub.clanController.UpdateClanDonNotif();
            if (isNew)
                UIEventManager.TriggerEvent(Events.RefreshClanInfoPanel);
            if (!before.Select(member => member.id).SequenceEqual(MyClan.members.Select(member => member.id)))
                UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        }
        callback?.Invoke();
    }

    /// <summary>The bonuses of the clan's temples go with it, its colour on the map, and the peace with its members.</summary>
    public void DeleteMyLocalClan()
    {
        MyClan = null;
        hub.questManager.Refresh();
        hub.synchronizer.RefreshFoes();
        hub.skillsManager.InitSkillsFromTemples();
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
    }

    MemberData? MemberNamed(string name) => MyClan?.members.Find(member => member.name == name);

    /// <summary>None for a player whose clan was dissolved meanwhile. An unreadable answer ends loading; in the running game the next one counts.</summary>
    MyClanModel? ReadClan(VHResponseInfo answer)
    {
        var clan = answer.Read<MyClanModel>();
        if (clan == null && answer.dataAsText is not ("" or "null") && !hub.gameInfo.GameIsLoaded)
            hub.mainScreen.ThrowLoadingError("GD_4_07_D", "The clan cannot be read.");
        return clan;
    }

    async Task<List<SimpleClanData>?> Search(VHRequestInfo request)
    {
        if (await hub.httpService.ISendRequest(request, VHService.Base) is not { vhCode.code: 200 } answer)
            return null;
        List<SimpleClanData> found = [.. (answer.Read<ClanModel[]>() ?? []).Select(clan => new SimpleClanData(clan))];
        foreach (var clan in found)
            _otherClans[clan.id] = clan;
        return found;
    }
}
