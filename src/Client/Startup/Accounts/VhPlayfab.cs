using System.Globalization;
using System.Text.Json.Nodes;

namespace Vardholm.Client;

/// <summary>The account: its logins, the values kept with it, the title's data and news, and the backend's functions.</summary>
public sealed partial class VhPlayfab
{
    const string Rating = "Rating",
        RatingValues = "RatingValues",
        TestAdjust = "TEST_ADJUST",
        KickedByLeague = "KICKED_BY_LEAGUE";

    /// <summary>Preference: the date of the newest item that the player has seen, in binary form.</summary>
    public const string LastNews = "LastNews";

    /// <summary>Kept with the account: the highest bundle of the series that was bought.</summary>
    public const string MaxBundleIdBought = "MAX_BUNDLE_ID_BOUGHT";

    readonly AccountBackend backend = new();

    public List<TitleNewsItem> titleNews = [];

    /// <summary>Since the first login of the run.</summary>
    public bool IsConnected { get; set; }

    /// <summary>Something is on its way to the backend or back.</summary>
    public bool IsWaiting => backend.IsWaiting;

    /// <summary>All that the account keeps, stored as the session's <see cref="GameInfo.pFUserData"/>. None when it cannot be had.</summary>
    public async Task<PFUserData?> SyncAllUserData()
    {
        var answer = await backend.Call("GetUserData");
        if (answer.Failed)
            return null;
        hub.mainScreen.Guard("PA_2_02_D", () => hub.gameInfo.pFUserData = Take(Newest(Unsaved, answer.Read<Dictionary<string, string?>>())));
        return hub.gameInfo.pFUserData;
    }

    PFUserData Take(Dictionary<string, string?> data)
    {
        SendUnsaved();
        var user = PFUserData.From(data);
        if (data.TryGetValue(KickedByLeague, out var kicked))
            hub.clanController.kickByLeague = kicked == "True";
        if (data.TryGetValue(MaxBundleIdBought, out var bundle))
            hub.bundlesManager.maxBundleIDBought = int.TryParse(bundle, out int id) ? id : 0;
        foreach (var used in new[] { Rating, RatingValues }.Where(data.ContainsKey))
            SetUserData(new() { [used] = null });
        if (user.languages != Utils.LanguageToUser_Lang(hub.Scene.Texts.Language))
            ChangeLanguageOnPlayfab(); // taken from the device, or the account was last played on another
        if (data.ContainsKey(TestAdjust))
            hub.vhTracking.Track(Tracker.All, TestAdjust);
        if (hub.verbose)
            Log.Info($"{user}");
        return user;
    }

    /// <summary>The player has been told.</summary>
    public void ForgetKickByLeague() => SetUserData(new() { [KickedByLeague] = "False" });

    /// <summary>A value that only the backend writes: empty when it is absent, none when it cannot be had.</summary>
    public async Task<string?> GetReadOnlyUserData(string key)
    {
        var answer = await backend.Call("GetUserReadOnlyData", Keys(key));
        return answer.Failed ? null : answer.Read<Dictionary<string, string>>().GetValueOrDefault(key, "");
    }

    /// <summary>Only the keys that exist; none at all when the title cannot be asked.</summary>
    public async Task<Dictionary<string, string>?> GetTitleData(params string[] keys)
    {
        var answer = await backend.Call("GetTitleData", Keys(keys));
        return answer.Failed ? null : answer.Read<Dictionary<string, string>>();
    }

    /// <summary>Moves the session to the validation server. False when the title's global settings are missing.</summary>
    public async Task<bool> GetPlayfabTitleDataByVA()
    {
        const string Server = VHAuthentification.SERVEUR_VALIDATION_KEY;
        hub.gameInfo.ServLoc = Server;
        var data = await GetTitleData(Server, PlayFabGlobalSettings.KEY) ?? [];
        if (data.TryGetValue(Server, out var record))
            hub.NetworkSettings.InfoServer = Json.Read<ServLocValue>(record);
        bool complete = data.TryGetValue(PlayFabGlobalSettings.KEY, out var settings);
        if (complete)
            hub.networkData.globalSettings = Json.Read<PlayFabGlobalSettings>(settings!);
        hub.NetworkSettings.loc = Server;
        return complete;
    }

    /// <summary>Runs a function of the backend. Its result is the answer's data, which may be none.</summary>
    public async Task<AccountAnswer> ExecutePCS(string function, JsonNode? parameter = null)
    {
        var answer = await backend.Call("ExecuteCloudScript", new() { ["FunctionName"] = function, ["FunctionParameter"] = parameter });
        return answer.Failed ? answer
            : answer.Data is JsonObject data ? new(data["FunctionResult"]?.DeepClone())
            : AccountAnswer.Unreachable;
    }

    public Task UpdateDisplayName(string userName) => backend.Call("UpdateUserTitleDisplayName", new() { ["DisplayName"] = userName });

    public async void UpdatePlayerStatistic(string name, int value) =>
        await backend.Call(
            "UpdatePlayerStatistics",
            new() { ["Statistics"] = new JsonArray(new JsonObject { ["StatisticName"] = name, ["Value"] = value }) }
        );

    /// <summary>Tells the backend which language the player reads, and asks for the news in it.</summary>
    public async void ChangeLanguageOnPlayfab()
    {
        var language = hub.Scene.Texts.Language;
        SetUserData(new() { [PFUserData.LANGUAGE] = Utils.LanguageToUser_Lang(language) });
        var token = await backend.Call("GetEntityToken");
        if (token.Failed)
            return;
        var told = backend.Call(
            "SetProfileLanguage",
            new()
            {
                ["Entity"] = token.Data?["Entity"]?.DeepClone(),
                ["Language"] = Utils.LanguageToIsoPlayfab(language),
                ["ExpectedVersion"] = 0,
            }
        );
        GetPlayFabNewsTitle();
        await told;
    }

    public async void GetPlayFabNewsTitle()
    {
        var answer = await backend.Call("GetTitleNews");
        if (answer.Failed)
            return;
        titleNews = answer.Read<List<TitleNewsItem>>();
        UIEventManager.TriggerEvent(Events.RefreshNewsTitle);
        hub.notifUI.SetNotification(Badges.News, newPlayfabNews());
    }

    /// <summary>Of the newest item when the player last looked; the earliest date there is if he never did.</summary>
    public DateTime LastSeenNews =>
        long.TryParse(hub.preferences.Text(LastNews), CultureInfo.InvariantCulture, out long seen) ? DateTime.FromBinary(seen) : default;

    /// <summary>Items that came after the newest one that the player has seen.</summary>
    public int newPlayfabNews() => titleNews.Count(item => item.Date > LastSeenNews);

    /// <summary>The newest first.</summary>
    public void OrderNews() => titleNews = [.. titleNews.OrderByDescending(item => item.Date)];

    static JsonObject Keys(params string[] keys) => new() { ["Keys"] = JsonNode.Parse(Json.Write(keys)) };
}
