/*
 * Looks up a page by name and reader's language and checks its text in that language; a name that
 * climbs out with ".." must give null.
 */
namespace Vardholm.LocalServer.Tests;

public class PageTests
{
    [Theory]
    [InlineData("terms", "fr-FR", "Conditions d&#39;utilisation")]
    [InlineData("maintenance", "zh-TW", "城門已關閉")]
    [InlineData("community", "da", "<h1>Community</h1>")]
    [InlineData("../Codes", "en", null)]
    public void Pages_speak_the_language_of_their_reader(string name, string language, string? heading)
    {
        var page = Pages.Find(name, language);
        if (heading == null)
            Assert.Null(page);
        else
            Assert.Contains(heading, page);
    }
}
