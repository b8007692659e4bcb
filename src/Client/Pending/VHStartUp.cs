/*
 * Runs the start of a session as a fixed list of steps, each awaited before the next because later
 * ones read what earlier ones left on the hub. SignIn obtains the session ticket, the server and
 * the token; LoadPlayer uses them to fill playerLoad; the remaining steps build the game data,
 * preload the surroundings and place the camera. Cancellation is looked at between steps, and a
 * failure is shown on the main screen and then rethrown.
 */
using System.Text.Json.Nodes;

namespace Vardholm.Client;

/// <summary>The shortest way into the game until src/Client/Startup has the whole one: signs the device in, makes a player if there is none, loads.</summary>
public sealed class VHStartUp : Component
{
    /// <summary>
    /// Cleared together with relinkAnotherAccount as the last act of SignIn, so a sign-in that
    /// throws leaves both as they were.
    /// </summary>
    public bool mustUnlinkAndRestart;

    /// <summary>The device leads to another account from the next start on.</summary>
    public bool relinkAnotherAccount;

    static GameManager Hub => GameManager.instance!;

    /// <summary>
    /// Stays silent once the start is cancelled, so listeners get no progress from an abandoned
    /// run.
    /// </summary>
    public void SetLoadingStep(string text)
    {
        if (!VHTask.CancellationToken.IsCancellationRequested)
            UIEventManager.TriggerEvent(Events.LoadingStep, text);
    }

    public async Task StartingUpGame(GameData gameData)
    {
        var cancelled = VHTask.CancellationToken;
        // No accounts, whether null or an empty array, ends the start here without an error.
        if (await Hub.accounts is not { Length: > 0 })
            return;
        // These are delegates, not running tasks: nothing starts until the loop calls it, so
        // playerLoad and InfoServer are read only after the steps that set them.
        Func<Task>[] steps =
        [
            SignIn,
            LoadPlayer,
            () =>
            {
                Hub.socket.Open();
                // Must come before SetupGameData, which is handed this cache, and after SignIn,
                // which sets InfoServer.
                Hub.cacheController = new(Hub.preferences, Hub.NetworkSettings, Hub.NetworkSettings.InfoServer!.versions);
                gameData.SetupGameData(Hub.playerLoad!, Hub.cacheController);
                Hub.actionController.CreatePools();
                return Hub.dataService.SyncAllData();
            },
            gameData.PreloadCitiesAndPlayersArroundMainCity,
            () =>
            {
                Hub.mapRegionCreator.Initialize();
                Hub.camController.GoToPosition(gameData.player.mainCityLoc);
                gameData.regions.RequestRegionLocsOnPreloadingBox(gameData.player.mainCityLoc, Hub.DownloadRegion);
                return Task.CompletedTask;
            },
        ];
        try
        {
            foreach (var step in steps)
                if (!cancelled.IsCancellationRequested)
                    await step();
        }
        catch (Exception e) when (!cancelled.IsCancellationRequested)
        {
            // Reached only while the run is not cancelled; after a cancellation the exception
            // passes straight to the caller and no loading error is shown.
            Hub.mainScreen.ThrowLoadingError("START", e.Message);
            throw;
        }
    }

    async Task SignIn()
    {
        var (account, session, network) = (Hub.playfabService, Hub.gameInfo, Hub.NetworkSettings);
        var login = Demand(await account.LoginWithCustomID()).Read<LoginResult>();
        (session.PlayfabId, session.SessionTicket) = (login.PlayFabId, login.SessionTicket);
        account.IsConnected = true;
        session.ServLoc = network.loc = (await account.SyncAllUserData())?.servLoc;
        await account.GetAccountInfo();
        network.InfoServer = Demand(await account.ExecutePCS(GameInfo.PCS_GET_MY_SERVER)).Read<ServLocValue>();
        network.SetupUrl(network.InfoServer);
        // A null first answer means a player is created and the token asked for again; if that
        // gives none either, the start fails here.
        session.Token = (await GetToken() ?? await CreatePlayer())?.token ?? throw new InvalidOperationException("The server gave no token.");
        mustUnlinkAndRestart = relinkAnotherAccount = false;
    }

    /// <summary>
    /// Turns a failed answer into an exception, whose message StartingUpGame then shows as the
    /// loading error.
    /// </summary>
    static AccountAnswer Demand(AccountAnswer answer) => answer.Failed ? throw new InvalidOperationException(answer.Message) : answer;

    /// <summary>
    /// Returns null instead of throwing when no answer comes, because SignIn takes null as its cue
    /// to create a player.
    /// </summary>
    static async Task<VHTocken?> GetToken() =>
        (await Hub.httpService.ISendRequest(VHApi.GetToken(Hub.gameInfo.SessionTicket), VHService.Base))?.Read<VHTocken>();

    static async Task<VHTocken?> CreatePlayer()
    {
        var template = await Load(VHApi.GetPlayerNameTemplate());
        var name = (string?)JsonNode.Parse(template.dataAsText)!["n"];
        await Load(VHApi.CreatePlayer(name, Hub.gameInfo.SessionTicket, new() { platform = "editor", version = Hub.NetworkSettings.versionNumber }));
        return await GetToken();
    }

    static async Task LoadPlayer()
    {
        var player = Json.Read<MyPlayer>((await Load(VHApi.GetPlayer())).dataAsText);
        Hub.gameInfo.MyPlayerId = player._id;
        var settings = await Load(VHApi.GetAllSettings());
        Hub.settingController.SetAllSettingsToGameSettings(Json.Read<Setting[]>(settings.dataAsText));
        Hub.playerLoad = player.ToMyPlayerData();
        Hub.playerLoad.SetupDefaultAvatarEtendardIfNotDefined();
    }

    /// <summary>
    /// Unlike GetToken, treats a missing answer as fatal, so callers can read the result without a
    /// null check.
    /// </summary>
    static async Task<VHResponseInfo> Load(VHRequestInfo request) =>
        await Hub.httpService.ISendRequest(request, VHService.Base) ?? throw new InvalidOperationException($"No answer to {request.endPoint}");
}
