namespace Vardholm.Client;

/// <summary>Whether a server takes this version of the client.</summary>
public static class VersionChecker
{
    public const string EDITORPLATFORM = "editor",
        IOSPLATFORM = "ios",
        ANDROIDPLATFORM = "android";

    public enum Action
    {
        NEEDUPDATE,
        SUGGESTUPDATE,
        LAUNCH,

        /// <summary>Newer than every listed version: it plays on the validation server.</summary>
        GOTOVA,
    }

    /// <summary>Every desktop system goes by the name "editor".</summary>
    public static Action Check(string version, Dictionary<string, PFVersion> versionDict)
    {
        if (!Version.TryParse(version, out var own))
            return Action.NEEDUPDATE;
        var known = versionDict[EDITORPLATFORM].GetOrderedVersion();
        if (known.Contains(own))
            return versionDict[EDITORPLATFORM].suggestUpdate && own != known[^1] ? Action.SUGGESTUPDATE : Action.LAUNCH;
        if (own > known[^1])
            return Action.GOTOVA;
        if (own > known[0])
            Log.Error("error on checkVersion");
        return Action.NEEDUPDATE;
    }
}
