/*
 * Checks that a news timestamp is written with the day, month and year in the order and words of
 * the chosen language.
 */
namespace Vardholm.Client.Tests;

public sealed class NewsTests : IDisposable
{
    readonly TestScene test = new();

    public void Dispose()
    {
        // Set back while the scene still stands, so that the last case's language does not stay.
        test.scene.Texts.Language = "English";
        test.Dispose();
    }

    [Theory]
    [InlineData("English", "05 December 2026")]
    [InlineData("Spanish", "05 de diciembre de 2026")]
    [InlineData("German", "05. Dezember 2026")]
    [InlineData("Japanese", "2026年12月05日")]
    public void Its_date_is_written_in_the_order_of_the_language(string language, string date)
    {
        test.scene.Texts.Language = language;
        Assert.Equal(date, NewsItem.DateOf(new() { Timestamp = "2026-12-05T08:00:00.000Z" }));
    }
}
