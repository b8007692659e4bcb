namespace Vardholm.Client;

// What the rest of the client needs of seasons and leagues until src/Client/Ranking has it.

public sealed class SeasonController : Component
{
    public int myLeagueId;

    public bool IsBronze => myLeagueId == 0;
    public bool maraudersActive => MyLeague?.marauders ?? false;
    public float woundedArmyMultiplicator => MyLeague?.woundedArmyPriceMultiplicator ?? 1;

    LeagueSetting? MyLeague => GameSettings.leagueSettings.ElementAtOrDefault(myLeagueId);

    public void Init() { }
}

public sealed class LeaderBoardController : Component;

public sealed class EndSeasonPopup : Component
{
    public void Init() { }
}
