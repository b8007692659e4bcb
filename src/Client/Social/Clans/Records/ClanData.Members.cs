namespace Vardholm.Client;

/// <summary>Who belongs to the clan.</summary>
partial class ClanData
{
    public void SetMembers(ClanMember[] list)
    {
        var before = members;
        members = [.. list.Select(ToMember)];
        foreach (var gone in before.ExceptBy(members.Select(member => member.id), member => member.id))
            Dismiss(gone.id);
    }

    /// <summary>The own templars are those that the player sees change at once, not a copy of them.</summary>
    public void UpdateMemberTemplar(ClanMember[] list)
    {
        foreach (var (member, record) in members.Zip(list))
            if (GameManager.Data?.GetPlayer(record.p) is { } player)
                member.templar = Utils.isMe(record.p) ? player.templar : record.tP;
    }

    public void UpdateAdmin(string playerId)
    {
        admin_id = playerId;
        foreach (var member in members)
            member.role = RoleOf(member.id);
    }

    /// <summary>Temples go with the player who holds them, and their bonuses with the temples.</summary>
    public void RemoveMember(string playerId)
    {
        if (members.FindIndex(member => member.id == playerId) is >= 0 and var at)
            members.RemoveAt(at);
        Dismiss(playerId);
        temples = [.. temples.Where(temple => temple.p != playerId)];
        hub.skillsManager.InitSkillsFromTemples();
        UIEventManager.TriggerEvent(Events.RefreshClanInfoPanel);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
    }

    /// <summary>Nobody is added of whom the client knows nothing: the next refresh brings him.</summary>
    public void AddMember(string playerId)
    {
        if (IsInMyClan(playerId) || GameManager.Data?.GetPlayer(playerId) is not { } player)
            return;
        members.Add(new(player, MemberData.Role.MEMBER, player.templar));
        Enlist(player);
        UIEventManager.TriggerEvent(Events.RefreshClanInfoPanel);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
    }

    MemberData ToMember(ClanMember record) =>
        record.isCo ? new(Renewed(record), RoleOf(record.p), record.tP) : new(record.ToPlayerData(), MemberData.Role.UNCONNECTED, record.tP);

    /// <summary>Records of other players are renewed seldom: their valour would differ from that on the boards, their colour from their clan's.</summary>
    PlayerData Renewed(ClanMember record)
    {
        if (GameManager.Data?.GetPlayer(record.p) is not { } known)
            return record.ToPlayerData();
        if (known is not MyPlayerData me)
        {
            record.Tell(known);
            Enlist(known);
        }
        else if (me.valorPoint != record.lB)
            me.SetValorPoint(record.lB);
        return known;
    }

    /// <summary>His cities take the clan's colour.</summary>
    void Enlist(PlayerData player) => (player.clan_id, player.clanName) = (id, name);

    /// <summary>He may belong to another clan already, and armies of his may be marching on the player's cities.</summary>
    void Dismiss(string playerId)
    {
        hub.synchronizer.RefreshFoes();
        if (GameManager.Data?.GetPlayer(playerId) is { } player and not MyPlayerData && player.clan_id == id)
            (player.clan_id, player.clanName) = ("", "");
    }

    MemberData.Role RoleOf(string playerId) => playerId == admin_id ? MemberData.Role.LEADER : MemberData.Role.MEMBER;
}
