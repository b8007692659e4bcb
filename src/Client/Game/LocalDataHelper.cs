namespace Vardholm.Client;

/// <summary>Forgets what this device knows: its preferences, the files that can be fetched again, or both.</summary>
public static class LocalDataHelper
{
    /// <summary>Who the player is outlives a season.</summary>
    static readonly string[] kept = ["VERSION", "FIRST_REGION_DATE", "TOCKEN", "USER_MAIL", "USER_ID"];

    static GameManager Hub => GameManager.instance!;

    public static void ResetAllPreferences()
    {
        Hub.preferences.Clear();
        Log.Info("All preferences were reset");
    }

    public static void CleanLocalData() => Hub.CleanCache();

    public static void CleanPrefsAndLocalData()
    {
        ResetAllPreferences();
        CleanLocalData();
    }

    public static void CleanLocalDataToANewSeason(bool loadLocalData)
    {
        if (loadLocalData)
            return;
        string[] values = [.. kept.Select(key => Hub.preferences.Text(key))];
        Hub.preferences.Clear();
        foreach (var (key, value) in kept.Zip(values))
            Hub.preferences.Set(key, value);
        CleanLocalData();
    }
}
