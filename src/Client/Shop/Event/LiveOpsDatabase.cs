/*
 * Loads the events once, at first use, and finds them by id; an unknown id is logged and gives
 * null, which keeps the shop shut.
 */
namespace Vardholm.Client;

/// <summary>All events that the game knows.</summary>
public static class LiveOpsDatabase
{
    public static readonly IReadOnlyList<LiveOpsScriptable> liveOps = Json.Read<LiveOpsScriptable[]>(Assets.Bytes("EventShops"));

    public static LiveOpsScriptable? GetLiveOps(string id)
    {
        var known = liveOps.FirstOrDefault(ops => ops.id == id);
        if (known == null)
            Log.Error($"LiveOps \"{id}\" not found");
        return known;
    }
}
