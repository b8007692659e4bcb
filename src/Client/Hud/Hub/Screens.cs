namespace Vardholm.Client;

/// <summary>Every screen over the map, the topmost last: a line for each.</summary>
public static class Screens
{
    public static Node[] All() =>
        [
            new CityActionPanelScript().Layout(),
            new CityInfosPanel().Layout(),
            new PveMaraudersInfoPanel().Layout(),
            new CityInformationsPanel().Layout(),
            new CityListPanelScript().Layout(),
            new CustoCityPanel().Layout(),
            new PlayerPanelScript().Layout(),
            new ParameterPanelScript().Layout(),
            new LinkAccountPanel().Layout(),
            new CreditsScript().Layout(),
            new ExitPanelScript().Layout(),
            new SelectTargetPanel().Layout(),
            new MovementPanel().Layout(),
            new ConfirmAttackPanel().Layout(),
            new ConfirmAttackMarauderPanel().Layout(),
            new BatailleRapportPanel().Layout(),
            new ExpeditionPanelScript().Layout(),
            new IdleRecruiterPanel().Layout(),
            new WatcherPanelScript().Layout(),
            new HarvesterPanel().Layout(),
            new LevelUpPanel().Layout(),
            new LeaderBoardOpenPanel().Layout(),
            new LeagueExplanationPanel().Layout(),
            new FeatsAndGifts().Layout(),
            new LootBoxPanelV2().Layout(),
            new ClanPanelSelectorScript().Layout(),
            new ClanQuestPopUp().Layout(),
            new ClanSheetPanelScript().Layout(),
            new PlayerSheetPanelScript().Layout(),
            new SeasonInfoPanelScript().Layout(),
            new EndSeasonRewardPanel().Layout(),
            new EndSeasonLeaderBoardPanel().Layout(),
            new LeagueNextLeaguePanel().Layout(),
            new ChatPanel().Layout(),
            new MessagerieInternePanelScript().Layout(),
            new BookmarkPanel().Layout(),
            new NewsPanelScript().Layout(),
            new ClosedScreens().Layout(),
            new AchievementRewardAnim().Layout(),
        ];
}
