/*
 * Builds the panels over the map as one flat array, in which position decides what covers what:
 * city and attack panels first, then the rows of Screen, then dialogs and rewards.
 */
namespace Vardholm.Client;

/// <summary>What lies over the map, the topmost last. Of the screens one is open at a time; the rest comes and goes beside them.</summary>
public static class Screens
{
    /// <summary>
    /// Screen.All finds its rows by reflection, so a new public static field there appears here
    /// without a change. A panel that must cover the screens belongs after the spread, as
    /// ExitPanelScript does.
    /// </summary>
    public static Node[] All() =>
        [
            new CityActionPanelScript().Layout(),
            new CityInfosPanel().Layout(),
            new PveMaraudersInfoPanel().Layout(),
            new CityInformationsPanel().Layout(),
            new SelectTargetPanel().Layout(),
            new ConfirmAttackPanel().Layout(),
            new ConfirmAttackMarauderPanel().Layout(),
            .. Screen.All.Select(screen => screen.Layout()),
            new LinkAccountPanel().Layout(),
            new ExitPanelScript().Layout(),
            new LevelUpPanel().Layout(),
            new LeagueExplanationPanel().Layout(),
            new ClanFounded().Layout(),
            Shade.Behind(new ClanQuestPopUp().Layout()),
            new EndSeasonRewardPanel().Layout(),
            new EndSeasonLeaderBoardPanel().Layout(),
            Shade.Behind(new LeagueNextLeaguePanel().Layout()),
            new RatingPanelScript().Layout(),
            new HeroTipsPanelScript().Layout(),
            new PopUpPromo().Layout(),
            new RedeemPanelScript().Layout(),
            new AdvertCard().Layout(),
            new AchievementRewardAnim().Layout(),
        ];
}
