/*
 * Holds a season's result with its leaders, and reads its start and end texts into dates on
 * demand.
 */
namespace Vardholm.Client;

/// <summary>The published result of a season.</summary>
public sealed class SeasonData
{
    public string? server;
    public int leagueId;
    public int leagueIndex;
    public int num;
    public int league;
    public string? start;
    public string? end;
    public int count;
    public SeasonLeaderData[] leaders = [];

    /// <summary>
    /// When the text cannot be read the current time stands in, so repeated calls may differ.
    /// </summary>
    public DateTime dateStart => WireDate.TryRead(start, out var date) ? date : Utils.dateNow;
    public DateTime dateEnd => WireDate.TryRead(end, out var date) ? date : Utils.dateNow;

    public override string ToString() => $"num {num}, start {start}, end {end}, count {count}, leaderCount {leaders.Length}";
}
