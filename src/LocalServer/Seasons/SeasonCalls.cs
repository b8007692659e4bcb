/*
 * Tells clients about the seasons that the world has kept. The same handler serves three paths and
 * goes by the body: a list of queries gets the leaders of each season asked for, anything else
 * gets the boards of all of them. It relies on the season's board having been filled in before the
 * season was stored, as Heralds does.
 */
using System.Text.Json;

namespace Vardholm.LocalServer;

/// <summary>The seasons that have ended.</summary>
sealed class SeasonCalls(Game game) : ICalls
{
    const string Region = "EU";
    const int MostQueries = 20;

    public void Declare(Routes routes)
    {
        // Test environments name themselves in the path.
        foreach (var path in new[] { "/getSeason", "/getSeason-dev", "/getSeason-stage" })
            routes.Open(path, Find, Service.Global, reads: true);
    }

    Answer Find(Call call)
    {
        var body = call.Read<JsonElement>();
        // Seasons are added at the end of the list, so reversing it puts the newest first.
        if (body.ValueKind != JsonValueKind.Array)
            return Answer.Ok(game.World.PastSeasons.AsEnumerable().Reverse().Select(Board));
        // Numbers that are not found drop out, so the answer can be shorter than the list of
        // queries; the rest keep their order.
        return Answer.Ok(
            from query in body.Deserialize<Query[]>(Json.Options)!.Take(MostQueries)
            let season = game.World.PastSeasons.Find(season => season.Number == query.N)
            where season != null
            select Podium(query, season)
        );
    }

    /// <summary>
    /// Server and league are handed back as the query gave them, and only the number picks the
    /// season.
    /// </summary>
    static object Podium(Query query, Season season) =>
        new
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

    object Board(Season season)
    {
        // Taken from the strongest result that a player still holds for this season, or 0 when
        // there is none.
        int league = League(season);
        // The board goes out as JSON text inside a string, not as a nested object.
        return new
        {
            _id = $"{Region}-{league}-{season.Number}",
            num = season.Number,
            server = Region,
            leagueId = league,
            leagueIndex = league,
            start = season.Start,
            end = season.End,
            count = season.Board!.Count,
            leaderboardPlayer = Json.Text(season.Board),
            leaderboardClan = "",
        };
    }

    /// <summary>All leagues share one land, which has that of its strongest player.</summary>
    int League(Season season) =>
        game.World.Players.Values.SelectMany(player => player.Seasons)
            .Where(result => result.Number == season.Number)
            .MaxBy(result => result.Power)
            ?.League
        ?? 0;

    record Query(string Sl, int N, int Li, int Lid);
}
