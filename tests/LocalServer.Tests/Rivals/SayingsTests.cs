/*
 * Holds twelve languages against English: a translation must have as many lines in each group, use
 * known placeholders and share no news item with the English originals. Shape turns the sayings
 * into a list of counts and Lines into one stream of texts, so that a single assertion can check
 * either. A second test looks up an answer by a word in Japanese or Russian script and lets it
 * judge a sentence.
 */
using System.Text.RegularExpressions;

namespace Vardholm.LocalServer.Tests;

public partial class SayingsTests
{
    [Theory]
    [InlineData("DE")]
    [InlineData("ES")]
    [InlineData("FR")]
    [InlineData("IT")]
    [InlineData("JA")]
    [InlineData("KO")]
    [InlineData("PL")]
    [InlineData("PT")]
    [InlineData("RU")]
    [InlineData("TR")]
    [InlineData("ZH")]
    [InlineData("ZHT")]
    public void Each_language_says_as_much_as_English(string language)
    {
        var (own, english) = (Sayings.In(language), Sayings.In("EN"));
        // NotSame compares references: handing out the English object for this language would pass
        // the shape check below.
        Assert.NotSame(english, own);
        Assert.Equal(Shape(english), Shape(own));
        Assert.All(
            Lines(own).SelectMany(line => Placeholder().Matches(line)),
            name => Assert.True(name.Value is "{player}" or "{city}" or "{place}", name.Value)
        );
        // Of the three names just {city} may stand in an idle line.
        Assert.DoesNotContain(own.Idle, line => line.Contains("{player}") || line.Contains("{place}"));

        var (news, originals) = (News.For(language, DateTime.MaxValue).ToList(), News.For("EN", DateTime.MaxValue).ToList());
        Assert.Equal(originals.Count, news.Count);
        Assert.Empty(news.Intersect(originals));
    }

    [Theory]
    [InlineData("JA", "助けてください", "助けて")]
    [InlineData("RU", "Спасибо!", "спасибо")]
    public void A_word_is_heard_in_its_own_script(string language, string text, string word)
    {
        // Find gives null if no answer knows the word, and the next line then throws.
        var answer = Array.Find(Sayings.In(language).Answers, answer => answer.Words.Contains(word))!;
        // The Russian text gives the set "спасибо" and an empty word. The Japanese text has no
        // exclamation mark and stays one long word, so 助けて must be found inside it.
        Assert.True(answer.Fits(text, new HashSet<string>(text.ToLowerInvariant().Split('!'))));
    }

    static int[] Shape(Sayings sayings) =>
        [
            sayings.Idle.Length,
            sayings.Greetings.Length,
            sayings.Advice.Length,
            sayings.Replies.Length,
            sayings.Defeats.Length,
            sayings.Victories.Length,
            .. sayings.Answers.Select(answer => answer.Lines.Length),
            .. sayings.Clans.Values.SelectMany(voice => new[] { voice.Idle.Length, voice.Defeats.Length, voice.Victories.Length }),
        ];

    static IEnumerable<string> Lines(Sayings sayings) =>
        [
            .. sayings.Idle,
            .. sayings.Greetings,
            .. sayings.Advice,
            .. sayings.Replies,
            .. sayings.Defeats,
            .. sayings.Victories,
            .. sayings.Answers.SelectMany(answer => answer.Lines),
            .. sayings.Clans.Values.SelectMany(voice => voice.Idle.Concat(voice.Defeats).Concat(voice.Victories)),
        ];

    [GeneratedRegex(@"\{\w+\}")]
    private static partial Regex Placeholder();
}
