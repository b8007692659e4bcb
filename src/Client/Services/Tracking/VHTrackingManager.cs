using System.Text;

namespace Vardholm.Client;

/// <summary>
/// The one front for events that tell how the game is played. Until the player agrees, not one is kept or sent.
/// </summary>
public sealed partial class VHTrackingManager
{
    /// <summary>Preference: 1 once the player agreed.</summary>
    public const string Consent = "TRACKING_CONSENT";

    /// <summary>Marks an event that may be sent any number of times.</summary>
    const string Always = "Null";
    const string Engine = "engine",
        GameAnalytics = "GameAnalytics",
        Facebook = "Facebook";

    /// <summary>The service that finds out where players come from, and its event for money spent.</summary>
    internal const string Adjust = "Adjust",
        Revenue = "revenue";

    /// <summary>What each service calls an event, by the key that callers pass.</summary>
    readonly Dictionary<string, string[]> keys = [];

    /// <summary>What a tester's run has sent.</summary>
    public readonly List<string> debugTrackList = [];

    /// <summary>None in a build that has nobody to tell: then the player is not asked either.</summary>
    public IAnalytics? analytics;

    /// <summary>The device's advertising id. It is never asked for.</summary>
    public static string advertisingID => "";

    /// <summary>Of the player, once <see cref="VhPlayfab.GetPlayerProfile"/> has asked. It is sent to nobody.</summary>
    public string country = "";

    public bool IsAllowed => analytics != null && hub.preferences.Int(Consent) == 1;

    public void Init()
    {
        foreach (var line in Encoding.UTF8.GetString(Assets.Bytes("TrackingEvents")).Split('\n', StringSplitOptions.TrimEntries))
            if (line.Split(',') is [var key and not "Key", .. { Length: (int)TrackerEnum.ONCEKEY + 1 } names])
                keys[key] = names;
        if (!DevPanel.isProd)
            analytics ??= new ConsoleAnalytics();
    }

    public void Track(Tracker tracker, string key) => Track(tracker, key, (object?)null);

    public void Track(Tracker tracker, string key, float value) => Track(tracker, key, (object)value);

    /// <summary>Words are for one service only.</summary>
    public void Track(Tracker tracker, string key, string value) => Track(new(tracker.engineAnalytics, false, false, false), key, (object)value);

    void Track(Tracker tracker, string key, object? value)
    {
        if (!IsAllowed)
            return;
        if (!keys.TryGetValue(key, out var names))
        {
            CustomDebugClass.LogWarning($"VH Tracking : key {key} not found in the keys dictionnary", "Tracking");
            return;
        }
        var once = names[(int)TrackerEnum.ONCEKEY];
        if (once != Always && hub.preferences.Int(once) == 1)
        {
            Tell($"VH Tracking : Event {key} already sent");
            return;
        }
        Tell($"VH Tracking : Sending event {key}{(value == null ? "" : $" with value {value}")}");
        if (hub._modeTester)
            debugTrackList.Add(key);
        var data = hub.networkData;
        Send(data.enableEngineEvents && tracker.engineAnalytics, Engine, TrackerEnum.ENGINEANALYTICS);
        Send(data.enableGameAnalyticsEvents && tracker.gameAnalytics, GameAnalytics, TrackerEnum.GAMEANALYTICS);
        Send(data.enableFacebookEvents && tracker.facebook, Facebook, TrackerEnum.FACEBOOK);
        if (data.enableAdjustEvents && tracker.adjust && names[(int)TrackerEnum.ADJUST] is { Length: > 0 } token)
            analytics!.Event(Adjust, token, ("pid", hub.gameInfo.PlayfabId ?? ""));
        if (once != Always)
            hub.preferences.Set(once, 1);

        void Send(bool isOn, string service, TrackerEnum column)
        {
            if (isOn && names[(int)column] is { Length: > 0 } name)
                analytics!.Event(service, name, value == null ? [] : [(name, value)]);
        }
    }

    static void Tell(string text)
    {
        if (hub.verbose)
            CustomDebugClass.LogMessage(text, "Tracking");
    }

    public void TrackTutorial(string name, string value)
    {
        if (!IsAllowed)
            return;
        CustomDebugClass.LogMessage($"TutotrialTracking/Send/Onboarding/{name}={value}", "Tracking");
        analytics!.Event(Engine, name, ("Onboarding", value));
    }

    /// <summary>At the end of a run: tells the developers what a tester's run has sent.</summary>
    public void SendEventReport()
    {
        if (debugTrackList.Count == 0)
            return;
        var now = DateTime.Now;
        hub.postOffice.Keep(
            new()
            {
                to = ServiceAddresses.All.developerMail,
                subject = $"[Event Report] Rapport du {now:d} at {now:t}",
                text = string.Concat(debugTrackList.Select(key => $"{key} \n")),
            }
        );
        debugTrackList.Clear();
    }
}
