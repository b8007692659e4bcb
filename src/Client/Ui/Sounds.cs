namespace Vardholm.Client;

/// <summary>Effects by name, for the event "AUDIO_FX".</summary>
public static class Sounds
{
    public const string EachTap = "EachTap",
        EachTapButton = "EachTapButton",
        Popup = "Popup",
        PageTurn = "PageTurn",
        PlayerLevelUp = "PlayerLevelUp",
        Purchase = "Purchase",
        OpenBundle = "Open_WelcomBundle",
        OpenCityMenu = "Open_CityMenu",
        OpenAttack = "Open_Attack",
        OpenLeaderboard = "Open_Leaderboard",
        OpenAchievement = "Open_Achievement",
        MultiScout = "MultiScoot",
        Regroup = "Regroup",
        CityUpgradeDone = "CityUpgradeDone",
        Victory = "NotifVictory",
        Defeat = "NotifDefeat",
        Achievement = "NotifAchievement",
        Battle = "BattleFeedBack",
        CityTaken = "CityTaken",
        CityHeld = "CityHeld",
        CityLost = "CityLost",
        CampTaken = "CampTaken",
        Scouted = "Scouted";

    /// <summary>Steps of the scale that a growing city climbs.</summary>
    public const int GrowthSteps = 10;

    /// <summary>Each further level that is bought in one go sounds higher; from the top on it trills.</summary>
    public static string Growth(int levels) => $"Growth{(levels <= GrowthSteps ? levels : GrowthSteps - levels % 2)}";
}
