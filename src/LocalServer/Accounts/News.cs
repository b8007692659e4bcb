namespace Vardholm.LocalServer;

/// <summary>The news of the title, from Data/News.json. The text of an item travels as JSON inside it.</summary>
static class News
{
    record Item(string Title, DateTime Date, string Summary, string News);

    public static readonly object[] Items =
    [
        .. DataFile
            .Read<Item[]>("News.json")
            .Select(item => new
            {
                item.Title,
                NewsId = item.Date.ToString("yyyyMMddHHmm"),
                Timestamp = item.Date,
                Body = Json.Text(
                    new
                    {
                        image = "",
                        summary = item.Summary,
                        news = item.News,
                        reddit = "",
                        discord = "",
                    }
                ),
            }),
    ];
}
