using System.Text.Json;

namespace Vardholm.Client;

/// <summary>Fetching what records name and the store does not hold. What cannot be had stays missing until the next sync.</summary>
public sealed partial class GameData
{
    public async Task GetMovementMissingData(MultiMovementData[]? outgoing, MultiMovementData[]? incoming)
    {
        var missing = new MissingMovementEntities();
        foreach (var movement in outgoing ?? [])
        {
            Want(missing, movement.fC, movement.fL);
            if (movement.t != MovementKind.Marauders)
                Want(missing, movement.tC, movement.tL);
            WantOwners(missing, movement.tL);
        }
        foreach (var movement in incoming ?? [])
        {
            Want(missing, movement.fC, movement.fL);
            Want(missing, movement.tC, movement.tL);
            WantOwners(missing, movement.fL);
            Want(missing, movement.GetMissingPlayers());
        }
        if (missing.cities.Count > 0 && await hub.httpService.ISendRequest(VHApi.GetMissingCities(missing), VHService.Tile) is { } cities)
        {
            foreach (var owner in TakeCities(Read<Tile>(cities, "GD_4_03_D")))
                Want(missing, owner);
            UIEventManager.TriggerEvent(Events.RefreshTerritories);
        }
        if (missing.playerKeys.Count > 0 && await hub.httpService.ISendRequest(VHApi.GetMissingPlayer(missing), VHService.Tile) is { } found)
            TakePlayers(found);
    }

    /// <summary>The player turns to a city: seen from afar, nothing keeps it fresh. His own he knows best, and the onboarding has its own truth.</summary>
    public Task LookAt(CityData city) =>
        Utils.isMe(city.player_id) || hub.gameInfo.IsInOnboardingTutorial ? Task.CompletedTask : RefreshCities(city.cubePosition);

    /// <summary>Asks how the cities at some places stand now, and who rules them. False when the server did not tell.</summary>
    public async Task<bool> RefreshCities(params Loc[] places)
    {
        if (await hub.httpService.ISendRequest(VHApi.GetMissingCities(places), VHService.Tile) is not { vhCode.code: 200 } cities)
            return false;
        string[] strangers = [.. TakeCities(cities.Read<Tile[]>() ?? [])];
        if (strangers.Length > 0 && await hub.httpService.ISendRequest(VHApi.GetPlayersByIds(strangers), VHService.Tile) is { } found)
            TakePlayers(found);
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
        return true;
    }

    /// <summary>Stores the cities among tiles and gives the owners that are not known yet, each once.</summary>
    HashSet<string> TakeCities(Tile[] tiles)
    {
        var unknown = new HashSet<string>();
        foreach (var tile in tiles)
        {
            if (!tile.IsCity || tile.ToCityData() is not { } city)
                continue;
            UpdateCity(city, false);
            if (!string.IsNullOrEmpty(city.player_id) && !PlayerExist(city.player_id))
                unknown.Add(city.player_id);
        }
        return unknown;
    }

    /// <summary>An unreadable answer ends loading with its code. In the running game it is only noted: the next poll asks again.</summary>
    T[] Read<T>(VHResponseInfo answer, string errorCode)
    {
        try
        {
            return Json.Read<T[]>(answer.dataAsText);
        }
        catch (JsonException e)
        {
            if (hub.gameInfo.GameIsLoaded)
                Log.Error($"{errorCode} {e.Message}");
            else
                hub.mainScreen.ThrowLoadingError(errorCode, e.Message);
            return [];
        }
    }

    void Want(MissingMovementEntities missing, string[]? ids, Loc[]? places)
    {
        for (int leg = 0; leg < Math.Min(ids?.Length ?? 0, places?.Length ?? 0); leg++)
            if (ids![leg].Length > 0 && !IsCity(places![leg]) && !missing.cities.ContainsValue(places[leg]))
                missing.cities[ids[leg]] = places[leg];
    }

    void WantOwners(MissingMovementEntities missing, Loc[]? places)
    {
        foreach (var place in places ?? [])
            if (GetCity(place)?.player_id is { Length: > 0 } owner && !PlayerExist(owner))
                Want(missing, owner);
    }

    static void Want(MissingMovementEntities missing, string? playerId)
    {
        if (playerId != null && !missing.playerKeys.Contains(playerId))
            missing.playerKeys.Add(playerId);
    }
}
