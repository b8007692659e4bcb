namespace Vardholm.Client;

public sealed partial class GameData
{
    /// <summary>Asking for a player whose record is old has it fetched anew with the next poll.</summary>
    public PlayerData? GetPlayer(string? id)
    {
        if (id == null)
            return null;
        if (!players.TryGetValue(id, out var known))
            return player?._id == id ? player : null;
        CheckAndAddToRefreshingPlayersListIfDataIsTooOld(known);
        return known;
    }

    public bool PlayerExist(string? id) => GetPlayer(id) != null;

    public List<string> GetMissingPlayers(IEnumerable<string> ids) => [.. ids.Where(id => !PlayerExist(id))];

    /// <summary>Hands the queue over and starts a new one.</summary>
    public HashSet<string> GetPlayersIdsToTheNextRefresh()
    {
        var old = playerRefreshList;
        playerRefreshList = [];
        return old;
    }

    /// <summary>The stored object stays the same, so that whoever holds it sees the change.</summary>
    public void UpdatePlayer(Player record)
    {
        if (string.IsNullOrEmpty(record._id) || Utils.isMe(record._id))
            return;
        if (players.TryGetValue(record._id, out var known))
            record.Fill(known);
        else
            players.Add(record._id, record.ToPlayerData());
    }

    /// <summary>Calls back also when the players cannot be had: they stay unknown, and whoever waits goes on.</summary>
    public void UpdatePlayers(string[] ids, Action? callback = null)
    {
        if (ids.Length == 0)
            callback?.Invoke();
        else
            hub.httpService.SendRequest(VHApi.GetPlayersByIds(ids), Store, VHService.Tile, callback);

        void Store(VHResponseInfo answer)
        {
            TakePlayers(answer);
            callback?.Invoke();
        }
    }

    /// <summary>Ends when their records are here, or cannot be had.</summary>
    public Task ReadPlayers(IEnumerable<string> ids)
    {
        var read = new TaskCompletionSource();
        UpdatePlayers([.. ids], read.SetResult);
        return read.Task;
    }

    void TakePlayers(VHResponseInfo answer)
    {
        foreach (var record in answer.Read<Player[]>() ?? [])
            UpdatePlayer(record);
    }

    void CheckAndAddToRefreshingPlayersListIfDataIsTooOld(PlayerData known)
    {
        if (known.NeedRefresh && known._id != PlayerData.NeutralId)
            playerRefreshList.Add(known._id);
    }
}
