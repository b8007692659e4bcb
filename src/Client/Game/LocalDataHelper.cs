namespace Vardholm.Client;

/// <summary>Forgets what this device knows: its preferences, the files that can be fetched again, or both.</summary>
public static class LocalDataHelper
{
    /// <summary>Who the player is outlives a season.</summary>
    static readonly string[] kept = ["VERSION", "FIRST_REGION_DATE", "TOCKEN", "USER_MAIL", "USER_ID"];

    public static void ResetAllPreferences()
    {
        hub.preferences.Clear();
        Log.Info("All preferences were reset");
    }

    public static void CleanLocalData() => hub.CleanCache();

    public static void CleanPrefsAndLocalData()
    {
        ResetAllPreferences();
        CleanLocalData();
    }

    public static void CleanLocalDataToANewSeason(bool loadLocalData)
    {
        if (loadLocalData)
            return;
        string[] values = [.. kept.Select(key => hub.preferences.Text(key))];
        hub.preferences.Clear();
        foreach (var (key, value) in kept.Zip(values))
            hub.preferences.Set(key, value);
        CleanLocalData();
    }
}
