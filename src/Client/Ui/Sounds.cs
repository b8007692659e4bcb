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
        Achievement = "NotifAchievement";
}
