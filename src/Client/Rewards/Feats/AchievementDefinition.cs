namespace Vardholm.Client;

/// <summary>How the achievements of one tag look and where they stand.</summary>
public sealed class AchievementDefinition
{
    public string tag = "",
        iconType = "",
        achHelp = "";

    /// <summary>Six hexadecimal digits.</summary>
    public string achColor = "";

    /// <summary>Lower comes first.</summary>
    public int priority;

    /// <summary>The page to visit: 0 none, 1 Discord, 2 Facebook, 3 Twitch, 4 Instagram, 5 Twitter.</summary>
    public int socialNetworklink;
    public AchievementCategory category;

    /// <summary>Nobody can visit a page that this build does not know.</summary>
    public bool CanBeDone => socialNetworklink == 0 || Pages(ServiceAddresses.All)[socialNetworklink - 1] != "";

    static string[] Pages(ServiceAddresses all) => [all.discord, all.facebook, all.twitch, all.instagram, all.twitter];

    public static readonly Dictionary<string, AchievementDefinition> ByTag = Json.Read<AchievementDefinition[]>(Assets.Bytes("Achievements"))
        .ToDictionary(look => look.tag);
}

public enum AchievementCategory
{
    Strategy,
    Social,
    Conquest,
}
