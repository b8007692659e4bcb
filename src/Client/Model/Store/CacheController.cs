namespace Vardholm.Client;

/// <summary>
/// Decides whether what the last run left on disk may be read: only if player, client version, data generation and environment are
/// still the same, and the server accepts this client.
/// </summary>
public sealed class CacheController
{
    public const string ID_GENERATION = "ID_GEN",
        LAST_ENV = "LAST_ENV",
        LAST_VERSION = "LAST_VERSION",
        LAST_PLAYER = "LAST_PLAYER";

    readonly Preferences preferences;
    readonly (string Env, string Generation, string Version, string Realm) now;
    readonly string? refusal;
    bool forceClean;

    /// <param name="versionServer">The client versions that the server accepts, by platform.</param>
    public CacheController(Preferences preferences, VHNetworkSettingsScriptable network, Dictionary<string, PFVersion> versionServer, string realm)
    {
        this.preferences = preferences;
        now = ($"{network.env}", GameSettings.idGeneration ?? "", network.versionNumber, realm);
        IsOtherRealm = !realm.EndsWith(preferences.Text(LAST_PLAYER)); // older versions noted the player alone
        refusal = Compare(versionServer);
        SaveLastInfo();
    }

    /// <summary>The last run was in another world, or as another player.</summary>
    public bool IsOtherRealm { get; }

    /// <summary>The account asks for a clean start; this run only.</summary>
    public void SetForceCleanCache(bool force) => forceClean = force;

    public bool LoadCache()
    {
        if (forceClean || refusal != null)
            Log.Info("CacheController/LoadCache : " + (refusal ?? "Clean start asked for"));
        return !forceClean && refusal == null;
    }

    string? Compare(Dictionary<string, PFVersion> versionServer)
    {
        var last = (Env: preferences.Text(LAST_ENV), Generation: preferences.Text(ID_GENERATION), Version: preferences.Text(LAST_VERSION));
        if (last.Env.Length == 0 || last.Generation.Length == 0 || last.Version.Length == 0)
            return "Doesn't have previous connection saved";
        if (last.Version != now.Version)
            return $"The last version is different than the current: {last.Version}, {now.Version}";
        if (
            !Version.TryParse(now.Version, out var version)
            || versionServer.GetValueOrDefault(VersionChecker.EDITORPLATFORM)?.versions.Contains(version) != true
        )
            return "The current version is different than the server";
        if (last.Generation != now.Generation)
            return "New IdGeneration";
        if (last.Env != now.Env)
            return "New Environment";
        return IsOtherRealm ? "Another player" : null;
    }

    void SaveLastInfo()
    {
        preferences.Set(LAST_ENV, now.Env);
        preferences.Set(ID_GENERATION, now.Generation);
        preferences.Set(LAST_VERSION, now.Version);
        preferences.Set(LAST_PLAYER, now.Realm);
    }
}
