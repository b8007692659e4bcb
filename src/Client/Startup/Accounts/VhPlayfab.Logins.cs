using System.Text.Json.Nodes;

namespace Vardholm.Client;

/// <summary>Logins, and the identities that lead to an account.</summary>
partial class VhPlayfab
{
    /// <summary>The game server, as the backend calls it: it knows accounts by the ids of their players.</summary>
    public const string GameServer = "game";

    string? TitleId => hub.networkData.playFabId;
    IDevice Device => hub.Scene.Device;

    /// <summary>
    /// A restart in place goes on with the account that was played, for as long as the backend knows its session: the device may lead to another
    /// account by now.
    /// </summary>
    public async Task<AccountAnswer> Login()
    {
        var session = hub.gameInfo;
        if (session.HaveSessionTicket)
        {
            var known = await backend.Call("GetAccountInfo");
            if (!known.Failed)
                return new(new JsonObject { ["PlayFabId"] = session.PlayfabId, ["SessionTicket"] = session.SessionTicket });
            if (known.ErrorCode != AccountAnswer.NotAuthenticated)
                return known;
            (session.SessionTicket, session.NextToken) = (null, null);
        }
        return await LoginWithCustomID();
    }

    /// <summary>The login of a desktop: by the device's own id.</summary>
    public Task<AccountAnswer> LoginWithCustomID() => LoginWithCustomID(Device.Id, create: true);

    public Task<AccountAnswer> LoginWithCustomID(string id, bool create) =>
        backend.Call(
            "LoginWithCustomID",
            new()
            {
                ["TitleId"] = TitleId,
                ["CustomId"] = id,
                ["CreateAccount"] = create,
            }
        );

    /// <summary>Asked once more at once after a failure.</summary>
    public async Task<AccountAnswer> LoginWithAndroidDeviceID()
    {
        var answer = await Login();
        return answer.Failed ? await Login() : answer;

        Task<AccountAnswer> Login() =>
            backend.Call(
                "LoginWithAndroidDeviceID",
                new()
                {
                    ["TitleId"] = TitleId,
                    ["AndroidDevice"] = Device.Model,
                    ["OS"] = Device.System,
                    ["AndroidDeviceId"] = Device.Id,
                    ["CreateAccount"] = true,
                }
            );
    }

    /// <summary>Which sign-ins lead to the account; kept in the session. False when it cannot be told.</summary>
    public async Task<bool> GetAccountInfo()
    {
        var answer = await backend.Call("GetAccountInfo");
        if (answer.Failed)
            return false;
        hub.mainScreen.Guard("PA_2_09_D", () => hub.gameInfo.AccountInfo = Links(answer.Data?["AccountInfo"]));
        return true;
    }

    static PlayFabAccountInfo Links(JsonNode? info) =>
        new()
        {
            LinkByGooglePlay = (string?)info?["GoogleInfo"]?["GoogleId"] is { Length: > 0 },
            LinkByFacebook = (string?)info?["FacebookInfo"]?["FacebookId"] is { Length: > 0 },
            SIWACustomID = (string?)info?["CustomIdInfo"]?["CustomId"],
        };

    /// <summary>Where the player comes from, as far as the account knows.</summary>
    public async Task GetPlayerProfile()
    {
        var answer = await backend.Call("GetPlayerProfile");
        var places = answer.Data?["PlayerProfile"]?["Locations"] as JsonArray;
        hub.vhTracking.country = (string?)places?.FirstOrDefault()?["CountryCode"] ?? "";
    }

    /// <summary>The accounts that another service knows by an id of its own, each once; none when they cannot be had.</summary>
    public async Task<IReadOnlyList<string>?> _GetPlayfabIdsFromGenericIds(string userId, string serviceName)
    {
        var generic = new JsonObject { ["ServiceName"] = serviceName, ["UserId"] = userId };
        var answer = await backend.Call("GetPlayFabIDsFromGenericIDs", new() { ["GenericIDs"] = new JsonArray(generic) });
        if (answer.Failed)
            return null;
        var pairs = answer.Data?["Data"] as JsonArray ?? [];
        return [.. pairs.Select(pair => (string?)pair?["PlayFabId"] ?? "").Where(id => id != "").Distinct()];
    }

    /// <summary>Logs in to the account of a social identity, without leaving the current one: the ticket is the caller's to use.</summary>
    public Task<AccountAnswer> LoginWith(SignInProvider provider, string token) =>
        backend.Call(provider.Login, new() { [provider.TokenMember] = token, ["CreateAccount"] = false });

    public Task<AccountAnswer> Link(SignInProvider provider, string token, bool force) =>
        backend.Call(provider.Link, new() { [provider.TokenMember] = token, ["ForceLink"] = force });

    public Task<AccountAnswer> Unlink(SignInProvider provider) => backend.Call(provider.Unlink);

    /// <summary>This device leads to the account of the ticket from now on, and to no other.</summary>
    public Task<AccountAnswer> LinkDevice(string ticket) =>
        backend.Call("LinkCustomID", new() { ["CustomId"] = Device.Id, ["ForceLink"] = true }, ticket);

    public Task<AccountAnswer> UnlinkCustomId() => backend.Call("UnlinkCustomID");

    public Task<AccountAnswer> UnlinkAdroidDeviceId() => backend.Call("UnlinkAndroidDeviceID");

    public Task<AccountAnswer> UnlinkIOSDeviceId() => backend.Call("UnlinkIOSDeviceID");
}
