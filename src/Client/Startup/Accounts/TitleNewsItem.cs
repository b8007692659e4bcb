namespace Vardholm.Client;

/// <summary>A news item of the game. Its body is JSON of its own.</summary>
public sealed class TitleNewsItem
{
    public string Title = "";
    public string NewsId = "";
    public string Body = "";
    public string Timestamp = "";

    public DateTime Date => WireDate.Read(Timestamp);
}
