/*
 * Shows the web view with a canned community page, whose key in Said must match the path that the
 * panel builds from the name given to Open.
 */
namespace Vardholm.Client;

/// <summary>A page of the server.</summary>
static class SampleWeb
{
    const string Page = """
        <h1>Community</h1>
        <h2>Find company</h2><p>A clan is the shortest way to friends: its members see each other's armies and answer calls for help. From level 9 on,
        "Clan" below the map shows those near you.</p>
        <h2>Be a good neighbour</h2><p>Send your clan a gift each day: it costs you nothing.</p>
        <a href="terms">Terms of use</a>
        """;

    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["WebView"] = _ => new SampleGame("", Open) { Said = { ["/pages/community"] = (Page, "") } },
    };

    static void Open(GameManager hub)
    {
        // Set before the panel opens, because loading a page awaits this address.
        hub.accounts = Task.FromResult("http://server");
        hub.webViewPanel.Open("community");
    }
}
