namespace Vardholm.Client;

/// <summary>What may be told to the state machine of the interface: <c>hub.fsmController.SetTrigger(Triggers.ExitClick)</c>.</summary>
public static class Triggers
{
    public const string AttackButton = "AttackButton";
    public const string AttackFromTarget = "AttackFromTarget";
    public const string AttackMarauderButton = "AttackMarauderButton";
    public const string ClickOnCity = "ClickOnCity";
    public const string ClickOnEnemyCity = "ClickOnEnemyCity";
    public const string ClickOnMarauder = "ClickOnMarauder";
    public const string ClickOnMyCity = "ClickOnMyCity";
    public const string EndSeason = "EndSeason";
    public const string ExitClick = "ExitClick";
    public const string ForceLoading = "ForceLoading";
    public const string Level = "Level";
    public const string LoadComplete = "LoadComplete";
    public const string OpenAchievementPanel = "OpenAchievementPanel";
    public const string OpenBookmark = "OpenBookmark";
    public const string OpenChatPanel = "OpenChatPanel";
    public const string OpenCityInformation = "OpenCityInformation";
    public const string OpenCityList = "OpenCityList";
    public const string OpenClanPanel = "OpenClanPanel";
    public const string OpenClanSheetPanel = "OpenClanSheetPanel";
    public const string OpenCredits = "OpenCredits";
    public const string OpenCusto = "OpenCusto";
    public const string OpenEndSeasonPanel = "OpenEndSeasonPanel";
    public const string OpenEventBundlePanel = "OpenEventBundlePanel";
    public const string OpenExitPopUp = "OpenExitPopUp";
    public const string OpenExpeditionPanel = "OpenExpeditionPanel";
    public const string OpenGameGuidePanel = "OpenGameGuidePanel";
    public const string OpenGamePlayEvent = "OpenGamePlayEvent";
    public const string OpenIdleRecruiter = "OpenIdleRecruiter";
    public const string OpenInternalMessage = "OpenInternalMessage";
    public const string OpenLeaderBoard = "OpenLeaderBoard";
    public const string OpenLootBoxPanel = "OpenLootBoxPanel";
    public const string OpenMvtAtt = "OpenMvtAtt";
    public const string OpenNewsPanel = "OpenNewsPanel";
    public const string OpenParameter = "OpenParameter";
    public const string OpenPlayerPanel = "OpenPlayerPanel";
    public const string OpenPlayerSheetPanel = "OpenPlayerSheetPanel";
    public const string OpenProgPackPanel = "OpenProgPackPanel";
    public const string OpenRapportCombat = "OpenRapportCombat";
    public const string OpenRatingPanel = "OpenRatingPanel";
    public const string OpenRecolterPanel = "OpenRecolterPanel";
    public const string OpenSeasonInfoPanel = "OpenSeasonInfoPanel";
    public const string OpenShopPanel = "OpenShopPanel";
    public const string OpenTemplierPanel = "OpenTemplierPanel";
    public const string OpenWatcherPanel = "OpenWatcherPanel";
    public const string QuickAttack = "QuickAttack";
}
