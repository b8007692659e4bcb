/*
 * Answers GET /setting with name and value pairs whose values are all text. All copies the sent
 * settings and replaces what depends on the clock, the season, the fair or the player, while
 * Skills rebuilds one entry for the player's league. Nothing is kept between requests, so each
 * answer is computed anew.
 */
using System.Text.Json.Nodes;

namespace Vardholm.LocalServer;

/// <summary>The settings as clients read them: names and texts, the table's values and those that follow the calendar.</summary>
sealed class SettingCalls(Game game) : ICalls
{
    public void Declare(Routes routes) => routes.Get("/setting", call => Answer.Ok(All(call.Me).Select(s => new { name = s.Key, value = s.Value })));

    Dictionary<string, string> All(Player player)
    {
        // Next is worked out on each read; one copy keeps the dates and the shop below on the same
        // fair.
        var (season, fair) = (game.World.Season, game.Fairs.Next);
        var (startDate, endDate) = (fair.StartDate, fair.EndDate);
        // A copy, so the shared Sent stays as it is. Each entry below replaces the one of the same
        // name or adds it.
        return new(game.Settings.Sent)
        {
            ["skills"] = Skills(player),
            ["idGeneration"] = game.World.Id,
            ["seasonNumber"] = season.Number.ToString(),
            ["dateDebutSaison"] = Json.Date(season.Start),
            ["dateFinSaison"] = Json.Date(season.End),
            ["promoBundle"] = PromoOffers.Now(game.Now).ToJsonString(Json.Options),
            ["gamePlayEventsDates"] = Json.Text(Calendar.Weeks(game.Now, game.Settings.GamePlayEvents.Length)),
            ["addressableLiveOpsDate"] = Json.Text(new { startDate, endDate }),
            ["treasureSpawnList"] = Json.Text(game.Fairs.Treasures),
            ["shopLiveOps"] = Json.Text(
                new
                {
                    name = fair.Name,
                    content = fair.Content,
                    currency = fair.Currency,
                    startDate,
                    endDate,
                }
            ),
        };
    }

    /// <summary>What everybody has of a skill depends on the league.</summary>
    string Skills(Player player)
    {
        // Parsed anew for each call, so one player's values never reach another's answer.
        var skills = JsonNode.Parse(game.Settings.Sent["skills"])!.AsObject();
        // The keys have to be whole numbers, since int.Parse throws on anything else.
        foreach (var (id, rule) in skills)
            rule!["baseValue"] = game.Bonuses.Rule(player, int.Parse(id)).BaseValue;
        return skills.ToJsonString(Json.Options);
    }
}
