/*
 * Lays out the news window, whose page holds the list and the article in one place, with one of
 * them visible at a time. Layout has to run before the other half of the class refreshes or opens
 * anything, since it creates the list, the paper and the note for no news. Refresh later fills the
 * slots and sets the pages, while Article builds the full view of an item anew whenever one is
 * opened.
 */
namespace Vardholm.Client;

partial class NewsPanelScript
{
    readonly Window window = new() { Name = "NewsPanel", Active = false };
    readonly PageTurner pages = new() { Width = 420 };
    readonly Row slots = new() { Gap = 40, Grow = 1 };
    /// <summary>
    /// Hidden at first; OpenDetailedNews fills it and shows it in place of the list.
    /// </summary>
    readonly Panel article = new() { Active = false };
    /// <summary>
    /// Empty until Layout has run. Refresh and CloseDetailedNews use them without a check.
    /// </summary>
    Widget list = null!,
        paper = null!,
        nothing = null!;

    public Widget Layout()
    {
        paper = new Sheet
        {
            Folds = 0,
            Children =
            [
                new Column
                {
                    Margin = 32,
                    Gap = 14,
                    Children =
                    [
                        new Label
                        {
                            Key = "VH_NEWS_PAPER",
                            Style = Theme.Heading.At(52),
                            Align = .5f,
                        },
                        new Rule(),
                        slots,
                    ],
                },
            ],
        };
        // Shares a stack with the paper. Refresh shows this one when there are no items and the
        // paper otherwise.
        nothing = new Column
        {
            Gap = 16,
            Width = 680,
            Anchor = Anchor.Centre,
            Children = [new Icon("news", 140) { Anchor = Anchor.Centre }, new Prose("VH_NEWS_NONE")],
        };
        list = new Column { Gap = 18, Children = [new Stack { Grow = 1, Children = [paper, nothing] }, Foot()] };
        window.Close = Ways.Close;
        window.Page = new Stack { Children = [list, article] };
        // The script becomes a component of the window it has built, so showing the window is what
        // sets OnEnable going.
        window.Add(this);
        window.Add(new Door(Screen.News));
        return window;
    }

    /// <summary>The game's own pages elsewhere, as far as there are any.</summary>
    Row Foot()
    {
        var pagesOfOurs = ServiceAddresses.All;
        // A function rather than a value, so that the manager is looked up at the click and not
        // while the window is being laid out.
        var screens = () => hub.uiManager;
        (string Address, string Icon, string Name, Action Open)[] ways =
        [
            (pagesOfOurs.facebook, "profile", "Facebook", () => screens().OpenFacebook()),
            (pagesOfOurs.instagram, "camera", "Instagram", () => screens().OpenInsta()),
            (pagesOfOurs.twitter, "quill", "Twitter", () => screens().OpenTwitter()),
            (pagesOfOurs.discord, "chat", "Discord", () => screens().OpenDiscord()),
            (pagesOfOurs.twitch, "watch-ad", "Twitch", () => screens().OpenTwitch()),
            (pagesOfOurs.reddit, "reports", "Reddit", () => screens().OpenReddit()),
        ];
        // An empty address drops its medallion. When all six are empty the label is hidden as
        // well, and the foot keeps just the page turner.
        var known = ways.Where(way => way.Address != "").ToList();
        var foot = new Row { Gap = 16 };
        foot.Add(
            new Label
            {
                Active = known.Count > 0,
                Key = "VH_NEWS_MEET",
                Style = Theme.Heading.At(30),
                Anchor = Anchor.Left,
            }
        );
        foreach (var (_, icon, name, open) in known)
            foot.Add(
                new Medallion(icon, 68)
                {
                    Name = name,
                    Clicked = open,
                    Components = [new Hint { Text = name }],
                }
            );
        // An empty widget that grows takes up the free width and pushes the page turner to the far
        // end.
        foot.Add(new Stack { Grow = 1 });
        foot.Add(pages);
        return foot;
    }

    /// <summary>
    /// Picture and talk stand on the left, title, date and text on the right. The text has a scroll
    /// of its own, so a long one leaves the title and the link button in place.
    /// </summary>
    Sheet Article(TitleNewsItem item, TitleNewsData data)
    {
        var left = new Column
        {
            Width = 760,
            Gap = 28,
            Align = .5f,
            Children = [new Stack { Height = 480, Children = [NewsPicture.Of(data.image)] }],
        };
        // Needs both addresses; an item that gives one of the two gets no talk row.
        if (data.HasTalk)
            left.Add(Talk(data));
        var right = new Column
        {
            Grow = 1,
            Gap = 14,
            Children =
            [
                new Label
                {
                    Text = item.Title,
                    Style = Theme.Heading.At(46),
                    Lines = 2,
                },
                new Label { Text = NewsItem.DateOf(item), Style = Theme.Small },
                new Rule(),
                new Scroll
                {
                    Grow = 1,
                    Bar = Looks.ScrollBar,
                    Children =
                    [
                        new Column
                        {
                            Children =
                            [
                                new Label
                                {
                                    Text = data.news,
                                    Style = Theme.Body.At(30),
                                    Lines = 0,
                                },
                            ],
                        },
                    ],
                },
            ],
        };
        // A missing link object, a null link and an empty one all leave the button out. The name
        // is not looked at, so a link without a name still gets its button.
        if (data.externalLink is { link.Length: > 0 } way)
            right.Add(
                new YesButton
                {
                    Name = "ExternalLink",
                    Text = way.name,
                    Icon = "share",
                    Size = ButtonSize.Large,
                    Clicked = () => Go(way.link),
                }
            );
        return new()
        {
            Folds = 0,
            Children =
            [
                new Row
                {
                    Margin = 36,
                    Gap = 40,
                    Children = [left, right],
                },
            ],
        };
    }

    /// <summary>
    /// Called after HasTalk has been checked, so both buttons have an address to open.
    /// </summary>
    Row Talk(TitleNewsData data) =>
        new()
        {
            Gap = 16,
            Children =
            [
                new Label
                {
                    Key = "VH_NEWS_TALK",
                    Style = Theme.Strong,
                    Grow = 1,
                    Anchor = new(0, .5f),
                },
                Way("Reddit", "reports", data.reddit),
                Way("Discord", "chat", data.discord),
            ],
        };

    /// <summary>
    /// The name is shown as it stands and not looked up as a key, since it is the same in all
    /// languages.
    /// </summary>
    PlainButton Way(string name, string icon, string address) =>
        new()
        {
            Name = name,
            Text = name,
            Icon = icon,
            Clicked = () => Go(address),
        };
}
