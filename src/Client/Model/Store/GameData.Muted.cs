/*
 * Keeps the muted players in memory and writes the whole list to the account as JSON after each
 * change. Loading replaces the list with the saved one.
 */
namespace Vardholm.Client;

/// <summary>Players whose chat is hidden, kept with the account.</summary>
public sealed partial class GameData
{
    public bool IsMuted(string id) => mutedPlayers.Exists(muted => muted.id == id);

    public void AddMutedPlayers(string id, string userName)
    {
        // Muting the same id again keeps the first entry with its name and saves nothing.
        if (IsMuted(id))
            return;
        mutedPlayers.Add(new() { id = id, u = userName });
        SaveMutedPlayerPlayfab();
    }

    public void DeleteMutedPlayers(string id)
    {
        // An id that is not in the list causes no save.
        if (mutedPlayers.RemoveAll(muted => muted.id == id) > 0)
            SaveMutedPlayerPlayfab();
    }

    /// <summary>What cannot be read leaves the list as it was.</summary>
    void LoadMutedPlayFromPlayfab(string saved)
    {
        if (saved.Length == 0)
            return;
        try
        {
            mutedPlayers = Json.Read<List<MutedPlayers>>(saved);
        }
        catch (System.Text.Json.JsonException)
        {
            Log.Error("PF: Data error on loading mutedPlayers");
        }
    }

    void SaveMutedPlayerPlayfab() => hub.playfabService.SetUserData(new() { [PFUserData.MUTEDPLAYER] = Json.Write(mutedPlayers) });
}
