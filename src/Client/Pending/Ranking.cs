namespace Vardholm.Client;

// What the rest of the client needs of seasons and leagues until src/Client/Ranking has it.

public sealed class SeasonController : Component
{
    public int myLeagueId;
    public PlayerSeasonData playerLastSeasonsInfo = new();

    public string TimeLeftBeforeEndSeason =>
        GameSettings.dateFinSaison > Utils.dateNow ? Utils.FormatDate2Infos(GameSettings.dateFinSaison - Utils.dateNow) : "";

    /// <summary>Ranks far down rest their wounded.</summary>
    public bool CanHealWounded => true;
    public bool IsBronze => myLeagueId == 0;
    public bool maraudersActive => MyLeague?.marauders ?? false;
    public bool templarActive => MyLeague?.templar ?? false;
    public float woundedArmyMultiplicator => MyLeague?.woundedArmyPriceMultiplicator ?? 1;

    public LeagueScriptable myLeagueSO =>
        new(
            myLeagueId switch
            {
                0 => "bronze",
                1 => "silver",
                _ => "gold",
            }
        );

    public LeagueScriptable GetLeagueSO(int league) =>
        new(
            league == 0 ? "bronze"
            : league == 1 ? "silver"
            : "gold"
        );

    LeagueSetting? MyLeague => GameSettings.leagueSettings.ElementAtOrDefault(myLeagueId);

    public void Init() { }
}

/// <summary>How a league looks.</summary>
public sealed record LeagueScriptable(string id);

public sealed class LeaderBoardController : Component;

public sealed class EndSeasonPopup : Component
{
    public void Init() { }
}
