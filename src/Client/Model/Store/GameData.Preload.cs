/*
 * Fills the store around the main city in two steps that build on each other: the city tiles
 * inside a box are taken first, and the owners this yields are then requested and passed to
 * UpdatePlayer. Cancellation, a missing answer or an empty owner list ends the run early. Bookmark
 * answers take a similar route through UpdatePlayers.
 */
namespace Vardholm.Client;

public sealed partial class GameData
{
    const int PreloadHalfSize = 50,
        PreloadMostOwners = 200;

    /// <summary>Fills the store with what lies around the main city, so that the first view of the map is complete.</summary>
    public async Task PreloadCitiesAndPlayersArroundMainCity()
    {
        var cancelled = VHTask.CancellationToken;
        if (cancelled.IsCancellationRequested)
            return;
        // With the main city at (120, 80) the box runs from (70, 30) to (170, 130).
        var corner = new Loc(PreloadHalfSize, PreloadHalfSize);
        var box = VHApi.GetCitiesByBox(player.mainCityLoc - corner, player.mainCityLoc + corner);
        if (await hub.httpService.ISendRequest(box, VHService.Tile) is not { } cities || cancelled.IsCancellationRequested)
            return;
        var tiles = Read<Tile>(cities, "LM_1_01_D");
        string[] owners = [];
        // The list stays empty unless the guarded step assigns it, and the check below then ends
        // the method.
        hub.mainScreen.Guard("LM_1_02_C", () => owners = [.. TakeCities(tiles).Take(PreloadMostOwners)]);
        if (owners.Length == 0 || cancelled.IsCancellationRequested)
            return;
        if (await hub.httpService.ISendRequest(VHApi.GetPlayersByIds(owners), VHService.Tile) is not { } found || cancelled.IsCancellationRequested)
            return;
        var players = Read<Player>(found, "LM_1_03_D");
        hub.mainScreen.Guard("LM_1_04_C", () => Array.ForEach(players, UpdatePlayer));
    }

    /// <summary>The cities under bookmarks that the store lacked.</summary>
    public void OnGetCitiesFromBookmarks(VHResponseInfo answer) =>
        UpdatePlayers([.. TakeCities(Read<Tile>(answer, "bookmarks")).Take(PreloadMostOwners)]);
}
