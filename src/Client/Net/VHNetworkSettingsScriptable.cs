namespace Vardholm.Client;

public enum TrackingMode
{
    sandbox,
    production,
}

/// <summary>Which servers this build talks to, and which version it is. Ships as "NetworkSettings"; loading fills in the player's server.</summary>
public sealed class VHNetworkSettingsScriptable
{
    public string versionNumber = typeof(VHNetworkSettingsScriptable).Assembly.GetName().Version!.ToString(3);
    public TrackingMode trackingMode;
    public int bundleCode;
    public string buildNumber = "";
    public Environnement env;
    public ServLocValue? InfoServer;
    public bool useTilesService;

    /// <summary>The player's server location: "EU", "US", "AS", or "VA" for the validation server.</summary>
    public string? loc;
    public string baseUrl = "";
    public string tilesUrl = "";
    public string globalUrl = "";

    /// <summary>Web hooks of the operators' team chat. Empty: reports stay in the log.</summary>
    public string mainChat = "",
        stageChat = "",
        loadingIssueChat = "";

    /// <summary>Outside services; empty: the account backend's own.</summary>
    public string geoUrl = "",
        translationUrl = "";

    public static VHNetworkSettingsScriptable Load(Environnement? environment = null)
    {
        var settings = Json.Read<VHNetworkSettingsScriptable>(Assets.Bytes("NetworkSettings"));
        settings.env = environment ?? settings.env;
        return settings;
    }

    public int TrackingModeValue => (int)trackingMode;

    /// <summary>The location as the loading screen names it.</summary>
    public string Loc =>
        string.IsNullOrEmpty(loc) ? "Error"
        : env == Environnement.prod ? loc
        : env switch
        {
            Environnement.dev => "Dev",
            Environnement.stage => "Stage",
            _ => "Beta",
        };

    public Uri GetUri(VHService service, string endPoint) =>
        new(
            service switch
            {
                VHService.Global => globalUrl + (env is Environnement.dev or Environnement.stage ? AddEnvironmentToEndPoint(endPoint) : endPoint),
                VHService.Tile when useTilesService => tilesUrl + endPoint,
                _ => baseUrl + endPoint,
            }
        );

    public string AddEnvironmentToEndPoint(string endPoint) => endPoint.EndsWith('/') ? $"{endPoint[..^1]}-{env}/" : $"{endPoint}-{env}";

    /// <summary>From now on requests go to the player's own server.</summary>
    public void SetupUrl(ServLocValue titleData)
    {
        (baseUrl, tilesUrl, globalUrl) = (titleData.urlApi ?? "", titleData.urlTile ?? "", titleData.urlGlobal ?? "");
        UIEventManager.TriggerEvent(Events.SetTextVersion);
    }
}
