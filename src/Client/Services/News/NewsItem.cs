/*
 * Builds the card of a news item from its title, its date and the picture and summary in its JSON
 * body. The button over the card and the ReadOn button call the same action, which the caller
 * supplies. DateOf also serves the full article, so both show the date alike.
 */
using System.Text.RegularExpressions;

namespace Vardholm.Client;

/// <summary>One item of the news in short. All of it can be clicked.</summary>
public sealed partial class NewsItem : Stack
{
    public NewsItem(TitleNewsItem item, bool isNew, Action open)
    {
        // A body that cannot be read gives empty texts rather than an error, so the card still has
        // its title and date.
        var data = TitleNewsData.Of(item);
        var picture = new Stack { Grow = 1, Children = [NewsPicture.Of(data.image)] };
        if (isNew)
            picture.Add(new Ribbon(Utils.Text("VH_NEWS_NEW")) { Anchor = Anchor.TopRight, Move = new(10, 18) });
        Grow = 1;
        Add(new Button { Name = "NewsItem", Clicked = open });
        Add(
            new Column
            {
                Gap = 8,
                Children =
                [
                    picture,
                    new Label
                    {
                        Text = item.Title,
                        Style = Theme.Heading.At(36),
                        Lines = 2,
                    },
                    new Label { Text = DateOf(item), Style = Theme.Small },
                    new Label
                    {
                        Text = data.summary,
                        Style = Theme.Body,
                        Lines = 3,
                    },
                    new PlainButton
                    {
                        Name = "ReadOn",
                        Key = "VH_NEWS_READ",
                        Size = ButtonSize.Small,
                        Anchor = Anchor.Left,
                        Clicked = open,
                    },
                ],
            }
        );
    }

    /// <summary>With the month in words, in the order of the language.</summary>
    public static string DateOf(TitleNewsItem item)
    {
        // The culture's long pattern loses its weekday and gets a day of two digits: "dddd, MMMM
        // d, yyyy" becomes "MMMM dd, yyyy", as in "March 05".
        var culture = Utils.texts.Culture;
        var withoutWeekday = Weekday().Replace(culture.DateTimeFormat.LongDatePattern, "");
        return item.Date.ToString(Day().Replace(withoutWeekday, "dd"), culture);
    }

    /// <summary>
    /// Takes the commas and blanks around the weekday too, so that none are left at either end.
    /// </summary>
    [GeneratedRegex(@",?\s*dddd,?\s*")]
    private static partial Regex Weekday();

    /// <summary>
    /// A lone d only: dd stays as it is, and so does the d after a quote, as in the Spanish 'de'.
    /// </summary>
    [GeneratedRegex("(?<![d'])d(?!d)")]
    private static partial Regex Day();
}
