namespace Vardholm.Client;

/// <summary>What a news item says, as the JSON of its body.</summary>
public sealed class TitleNewsData
{
    public string image = "";
    public string summary = "";
    public string news = "";

    /// <summary>Pages on which the item is talked about.</summary>
    public string reddit = "";
    public string discord = "";
    public ExternalLinkTitle? externalLink;

    public sealed class ExternalLinkTitle
    {
        public string name = "";
        public string link = "";
    }

    public bool HasTalk => !string.IsNullOrEmpty(reddit) && !string.IsNullOrEmpty(discord);

    /// <summary>An item whose body cannot be read still has its title.</summary>
    public static TitleNewsData Of(TitleNewsItem item)
    {
        try
        {
            return Json.Read<TitleNewsData>(item.Body);
        }
        catch (System.Text.Json.JsonException e)
        {
            Log.Warning($"News \"{item.Title}\": {e.Message}");
            return new();
        }
    }
}
