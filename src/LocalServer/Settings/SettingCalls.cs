namespace Vardholm.LocalServer;

/// <summary>The settings as clients read them: names and texts, the table's values and those that follow the calendar.</summary>
sealed class SettingCalls(Game game) : ICalls
{
    public void Declare(Routes routes) => routes.Get("/setting", _ => Answer.Ok(All().Select(s => new { name = s.Key, value = s.Value })));

    IEnumerable<KeyValuePair<string, string>> All()
    {
        var season = game.World.Season;
        return game.Settings.Sent.Concat(
            new Dictionary<string, string>
            {
                ["idGeneration"] = game.World.Id,
                ["seasonNumber"] = season.Number.ToString(),
                ["dateDebutSaison"] = Json.Date(season.Start),
                ["dateFinSaison"] = Json.Date(season.End),
                ["gamePlayEventsDates"] = Json.Text(Calendar.Weeks(game.Now, game.Settings.GamePlayEvents.Length)),
            }
        );
    }
}
