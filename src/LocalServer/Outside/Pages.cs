/*
 * Finds a page by name and language and renders it as a small HTML document. The texts are loaded
 * once into a static dictionary, Find picks the language and the page, and the two Write methods
 * build the markup, encoding titles, headings and texts on the way.
 */
using System.Net;

namespace Vardholm.LocalServer;

/// <summary>What the operators have to say to everybody, also to a browser, in the reader's language.</summary>
static class Pages
{
    const string Style =
        "body { max-width: 40em; margin: 3em auto; padding: 0 1em; font: 18px/1.6 serif; background: #211a14; color: #e9dcc3 } h1 { color: #e2b04a }";

    record Part(string Text, string Heading = "");

    record Page(string Title, Part[] Parts);

    /// <summary>
    /// Language code in upper case, then page name. "EN" must be there, because Find looks it up on
    /// every call.
    /// </summary>
    static readonly Dictionary<string, Dictionary<string, Page>> languages = DataFile.ReadLanguages<Dictionary<string, Page>>("Pages");

    /// <param name="language">As browsers name it: fr, zh-TW.</param>
    public static string? Find(string name, string language)
    {
        // "fr-CA" becomes "FR" and "zh-CN" becomes "ZH"; only zh-TW has a code of its own.
        var code = language.StartsWith("zh-TW", StringComparison.OrdinalIgnoreCase) ? "ZHT" : language.Split('-')[0].ToUpperInvariant();
        // An unknown language falls back to English, but a page missing in a known language gives
        // null, which the caller turns into a 404.
        return languages.GetValueOrDefault(code, languages["EN"]).GetValueOrDefault(name) is { } page ? Write(page) : null;
    }

    static string Write(Page page) =>
        $"""
            <!doctype html>
            <meta charset="utf-8">
            <title>{Html(page.Title)}</title>
            <style>{Style}</style>
            <h1>{Html(page.Title)}</h1>
            {string.Concat(page.Parts.Select(Write))}
            """;

    static string Write(Part part) => (part.Heading == "" ? "" : $"<h2>{Html(part.Heading)}</h2>") + $"<p>{Html(part.Text)}</p>";

    static string Html(string text) => WebUtility.HtmlEncode(text);
}
