using System.Globalization;

namespace Vardholm.Client;

/// <summary>Writes the server's list of tuning values into <see cref="GameSettings"/>, at the start and after each pause.</summary>
public sealed partial class SettingController(Preferences preferences)
{
    /// <summary>The player's choice: 1, the default, hides bad words in the chat.</summary>
    public const string Censure = "Censure";

    /// <summary>Settings whose new value is announced by "NetworkDebug".</summary>
    static readonly HashSet<string> announced =
    [
        "proceduralLastCreationDate",
        "rewardMultiplicator",
        "pointBase",
        "goldPerHour",
        "xpMultiplicator",
        "pointMultiplicator",
        "armyPerHour",
        "travelTileTimeInSecond",
        "battleReportCacheDuration",
        "accelFactor",
        "armyMultiplicator",
        "gridSize",
        "idGeneration",
        "accelCost",
        "goldMultiplicator",
    ];

    public bool verbose;

    /// <summary>
    /// In the order of the list: a later entry wins. A value that cannot be read ends it with an error that names the setting;
    /// what came before it stays.
    /// </summary>
    public void SetAllSettingsToGameSettings(Setting[] settings)
    {
        foreach (var (name, value) in settings.Select(s => (s.name, s.value)))
        {
            if (verbose)
                Log.Info($"{name} : {value}");
            if (!readers.TryGetValue(name, out var read))
                continue;
            try
            {
                read(value ?? throw new FormatException("no value"));
            }
            catch (Exception e)
            {
                throw new FormatException($"Setting {name}: {e.Message}", e);
            }
            if (announced.Contains(name))
                UIEventManager.TriggerEvent(Events.NetworkDebug, $"{name}: {typeof(GameSettings).GetField(name)!.GetValue(null)}");
        }
        GameSettings.isCensured = preferences.Int(Censure, 1) == 1;
    }

    /// <summary>Asks the server anew. False when it does not tell.</summary>
    public async Task<bool> Refresh()
    {
        var answer = await hub.httpService.ISendRequest(VHApi.GetAllSettings(), VHService.Base);
        if (answer is not { vhCode.code: 200 } || answer.Read<Setting[]>() is not { } settings)
            return false;
        SetAllSettingsToGameSettings(settings);
        return true;
    }

    static void SetCustomPacks(string value) =>
        GameSettings.customPacks = [.. Json.Read<CustomPackBuffer[]>(value).Select(b => b.IsValid(out var pack) ? pack : null).OfType<CustomPack>()];

    /// <summary>The order of the text counts, not its keys.</summary>
    static void SetGems(string value)
    {
        var gems = Json.Read<Dictionary<int, GemsSetting>>(value).Values;
        GameSettings.gemPricePerRarity = [.. gems.Select(g => g.gemPrice)];
        GameSettings.swapGemPricePerRarity = [.. gems.Select(g => g.gemSwapPrice)];
        GameSettings.gemSkydustRewardPerRarity = [.. gems.Select(g => g.skydust)];
        GameSettings.gemShop = [.. gems.Select(g => g.gemOffer ?? new())];
    }

    static void SetLiveOpsDate(string value)
    {
        GameSettings.addressableLiveOpsDate = Json.Read<DateSettings>(value);
        hub.liveOpsContentServices.Init();
    }

    static int Int(string value) => int.Parse(value, CultureInfo.InvariantCulture);

    static long Long(string value) => long.Parse(value, CultureInfo.InvariantCulture);

    static float Float(string value) => float.Parse(value, NumberStyles.Float, CultureInfo.InvariantCulture);

    static double Double(string value) => double.Parse(value, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>A text without a zone is local time.</summary>
    static DateTime Date(string value) =>
        DateTime.Parse(value, CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal | DateTimeStyles.AdjustToUniversal);
}
