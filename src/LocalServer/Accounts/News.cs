namespace Vardholm.LocalServer;

/// <summary>The news of the title, each from its day on. The text of an item travels as JSON inside it.</summary>
static class News
{
    record Item(string Title, DateTime Date, string Image, string Summary, string News);

    static readonly Dictionary<string, Item[]> languages = DataFile.ReadLanguages<Item[]>("News");

    /// <param name="language">As clients note it with the account.</param>
    public static IEnumerable<object> For(string? language, DateTime now) =>
        (languages.GetValueOrDefault(language ?? "") ?? languages["EN"])
            .Where(item => item.Date <= now)
            .Select(item => new
            {
                item.Title,
                NewsId = item.Date.ToString("yyyyMMddHHmm"),
                Timestamp = item.Date,
                Body = Json.Text(
                    new
                    {
                        image = item.Image,
                        summary = item.Summary,
                        news = item.News,
                        reddit = "",
                        discord = "",
                    }
                ),
            });
}
