namespace Vardholm.Client;

/// <summary>Whom a player would get back by moving to another account.</summary>
public sealed class RestoredPlayerInfo
{
    public string playerName = "";
    public string leagueId = "";
    public int leagueIndex;

    public override string ToString() => $"[playerName: {playerName}, leagueId: {leagueId},leagueIndex: {leagueIndex}]";
}
