namespace Vardholm.Client;

/// <summary>A page of the server.</summary>
static class SampleWeb
{
    const string Page = """
        <h1>Community</h1><p>Invite friends into your clan from the map, share places with them in the clan chat, and send a gift each day: it costs you
        nothing.</p><a href="terms">Terms of use</a>
        """;

    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["WebView"] = _ => new SampleGame("", Open) { Said = { ["/pages/community"] = (Page, "") } },
    };

    static void Open(GameManager hub)
    {
        hub.accounts = Task.FromResult("http://server");
        hub.webViewPanel.Open("community");
    }
}
