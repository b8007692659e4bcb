using System.Text.Json;

namespace Vardholm.Client;

/// <summary>The final board of a season, for one region and league.</summary>
public sealed class PassedLeaderboard
{
    public string? _id;
    public int num;

    /// <summary>The region.</summary>
    public string? server;
    public int leagueId;
    public int leagueIndex;
    public string? start;
    public string? end;
    public int count;

    /// <summary>A board as JSON text.</summary>
    public string? leaderboardPlayer;

    public DateTime startDate => WireDate.TryRead(start, out var date) ? date : default;
    public DateTime endDate => WireDate.TryRead(end, out var date) ? date : default;

    /// <summary>Read anew each time; an unreadable board is an empty one.</summary>
    public LeaderBoardData playerLeaderboardData
    {
        get
        {
            try
            {
                return Json.Read<LeaderBoardData>(leaderboardPlayer ?? "{}");
            }
            catch (JsonException)
            {
                return new();
            }
        }
    }
}
