/*
 * Checks how a web page is read into headings, texts and links, and how a deep link leads to such
 * a page. The second test gives the link to a running game and watches the server's calls to see
 * when the page is fetched.
 */
namespace Vardholm.Client.Tests;

public sealed class WebTests
{
    [Fact]
    public void A_page_is_its_headings_texts_and_links_and_never_its_scripts()
    {
        var page = WebPage.Read(
            """
            <title>No</title><script>alert("p")</script><h1>The <i>gates</i></h1>
            <p>Open at 5 &amp; not before.</p><a class="x" href="terms.html">Terms</a><p></p>
            """
        );
        // The title and the script leave nothing behind, the inner tag melts into its heading, the
        // entity becomes a plain sign and the empty paragraph gives no part.
        Assert.Equal(
            [
                new(WebPage.Kind.Heading, "The gates"),
                new(WebPage.Kind.Text, "Open at 5 & not before."),
                new(WebPage.Kind.Link, "Terms", "terms.html"),
            ],
            page.Parts
        );
    }

    [Theory]
    [InlineData("vardholm://x?wview=community", "community")]
    [InlineData("vardholm://x?a?wview=community", "")] // only what stands between the two
    [InlineData("vardholm://x?wview=../secret", "")]
    [InlineData("vardholm://x", "")]
    public void A_link_opens_a_page_once_the_player_is_on_the_map(string link, string page)
    {
        using var game = TestScene.WithHub();
        game.hub.accounts = Task.FromResult("http://server");
        game.hub.gameData.player = new() { _id = "me" };
        game.Step(2);
        game.Do(() => game.hub.deepLinkManager.OnDeepLinkActivated(link));
        game.Wait(4);
        // The link is kept but not followed yet: the tutorial is open and loading has not been
        // completed.
        Assert.DoesNotContain(game.server.Asked, call => call.Contains("/pages/"));
        game.hub.gameInfo.pFUserData.haveFinishedTutorial = true;
        game.hub.fsmController.SetTrigger(Triggers.LoadComplete);
        game.Wait(4);
        Assert.Equal(page != "", game.server.Asked.Contains($"GET /pages/{page}"));
    }
}
