using System.Text.Json;

namespace Vardholm.LocalServer;

/// <summary>Past seasons. Before the first has ended, the boards of today stand in.</summary>
sealed class SeasonCalls(Game game) : ICalls
{
    const int Leagues = 6,
        MostQueries = 20;
    static readonly string[] Regions = ["EU", "US"];

    public void Declare(Routes routes)
    {
        // Test environments name themselves in the path.
        foreach (var path in new[] { "/getSeason", "/getSeason-dev", "/getSeason-stage" })
            routes.Open(path, Find, Service.Global, reads: true);
    }

    Answer Find(Call call)
    {
        var body = call.Read<JsonElement>();
        if (body.ValueKind == JsonValueKind.Array)
            return Answer.Ok(body.Deserialize<Query[]>(Json.Options)!.Take(MostQueries).Select(Podium));
        var last = Season(null);
        return Answer.Ok(Regions.SelectMany(region => Enumerable.Range(0, Leagues).Select(league => Board(last, region, league))));
    }

    object Podium(Query query)
    {
        var season = Season(query.N);
        return new
        {
            server = query.Sl,
            leagueId = query.Lid,
            leagueIndex = query.Li,
            num = query.N,
            league = query.Li,
            start = season.Start,
            end = season.End,
            count = season.Board!.Count,
            leaders = season.Leaders,
        };
    }

    static object Board(Season season, string region, int league) =>
        new
        {
            _id = $"{region}-{league}-{season.Number}",
            num = season.Number,
            server = region,
            leagueId = league,
            leagueIndex = league,
            start = season.Start,
            end = season.End,
            count = season.Board!.Count,
            leaderboardPlayer = Json.Text(season.Board),
            leaderboardClan = "",
        };

    Season Season(int? number)
    {
        if (game.World.PastSeasons.FindLast(season => number == null || season.Number == number) is { } past)
            return past;
        var (board, leaders) = game.Ranking.Final();
        var before = game.World.Season.Start;
        return new()
        {
            Number = number ?? game.World.Season.Number - 1,
            Start = before.AddDays(-LocalServer.Season.Days),
            End = before,
            Board = board,
            Leaders = leaders,
        };
    }

    record Query(string Sl, int N, int Li, int Lid);
}
