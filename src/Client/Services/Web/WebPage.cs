/*
 * Reads HTML with regular expressions into a flat list of parts in page order. Elements finds the
 * headings, paragraphs and links, Plain reduces each to bare text, and parts left empty are
 * dropped.
 */
using System.Net;
using System.Text.RegularExpressions;

namespace Vardholm.Client;

/// <summary>A simple page: headings, paragraphs and links. All else that a page may hold is left out, scripts first of all.</summary>
public sealed partial record WebPage(IReadOnlyList<WebPage.Part> Parts)
{
    public enum Kind
    {
        Heading,
        Text,
        Link,
    }

    /// <param name="Address">Of a link.</param>
    public sealed record Part(Kind Kind, string Text, string Address = "");

    public static WebPage Read(string html) =>
        new([
            .. Elements()
                .Matches(html)
                .Select(element =>
                    element.Groups["tag"].Value.ToLowerInvariant() switch
                    {
                        "a" => new Part(Kind.Link, Plain(element), WebUtility.HtmlDecode(element.Groups["to"].Value)),
                        "p" => new(Kind.Text, Plain(element)),
                        _ => new(Kind.Heading, Plain(element)),
                    }
                )
                .Where(part => part.Text != ""),
        ]);

    /// <summary>
    /// Tags go before entities are decoded, so "&amp;lt;b&amp;gt;" survives as the text
    /// "&lt;b&gt;". Line breaks and runs of blanks become one space.
    /// </summary>
    static string Plain(Match element) => Blanks().Replace(WebUtility.HtmlDecode(Tags().Replace(element.Groups["text"].Value, "")), " ").Trim();

    /// <summary>
    /// Matches do not overlap: a link inside a paragraph is taken with it and becomes plain text,
    /// not a Link.
    /// </summary>
    [GeneratedRegex(
        """<(?<tag>h[1-3]|p|a)\b(?:[^>]*\bhref="(?<to>[^"]*)")?[^>]*>(?<text>.*?)</\k<tag>>""",
        RegexOptions.IgnoreCase | RegexOptions.Singleline
    )]
    private static partial Regex Elements();

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Tags();

    [GeneratedRegex(@"\s+")]
    private static partial Regex Blanks();
}
