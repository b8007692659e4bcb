/*
 * Sets up sample games that show the news panel, one article of it, and an attack notice. Each
 * entry of Screens maps a name to a function that makes a SampleGame with a script to run on its
 * hub. Paper fills titleNews first, then opens the panel and steps the scene, so that the items
 * are there for the panel and the button can be looked up.
 */
namespace Vardholm.Client;

/// <summary>The herald's paper, and what he shouts over the map.</summary>
static class SampleNews
{
    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["NewsPanel"] = filling => Paper(filling, false),
        ["NewsPanel-Detail"] = filling => Paper(filling, true),
        ["NoticeToast"] = _ => new SampleGame(
            "",
            hub =>
                hub.notificationManager.Tell(
                    new()
                    {
                        title = Utils.texts.Format("VH_NOTICE_ATTACK_TITLE", "Gruk", "Highwatch", "4m 12s"),
                        text = Utils.texts.Format("VH_NOTICE_ATTACK", "Gruk", "Highwatch", "4m 12s"),
                        place = new(0, 0),
                    }
                )
        ),
    };

    static SampleGame Paper(Filling filling, bool detail) =>
        new(
            "",
            hub =>
            {
                // An empty filling leaves titleNews as it is.
                if (filling != Filling.Empty)
                    hub.playfabService.titleNews = [Item("season", 1, true), Item("marauders", 8, false), Item("wall", 15, false)];
                hub.fsmController.SetTrigger(Screen.News);
                hub.Scene.Step(.1);
                // With nothing called ReadOn in the scene, as may happen without articles, no
                // click follows.
                if (detail)
                    ((Button?)hub.Scene.Find("ReadOn"))?.Click();
            }
        );

    /// <summary>
    /// Only season has a title of its own; marauders and wall share the second. With talk false
    /// both page links are empty and externalLink is null, so the samples cover articles with and
    /// without links. The body is JSON inside a string, and daysAgo counts back from now.
    /// </summary>
    static TitleNewsItem Item(string image, int daysAgo, bool talk) =>
        new()
        {
            Title = image == "season" ? "The season of embers begins" : "Marauders in the snow",
            Timestamp = Utils.DateToString(Utils.dateNow.AddDays(-daysAgo)),
            Body = Json.Write(
                new TitleNewsData
                {
                    image = image,
                    summary = "New leagues, a new map, and a phoenix for the ten best clans. Nobody keeps last year's walls.",
                    news =
                        "The old map is rolled up, the new one still smells of ink. For thirty days all lords start from the same line.\n\n"
                        + "<b>What is new</b>\nTemples of the road let your clan march faster. And the shopkeeper has promised to smile.",
                    reddit = talk ? "https://vardholm.example/reddit" : "",
                    discord = talk ? "https://vardholm.example/discord" : "",
                    externalLink = talk ? new() { name = "See all rewards", link = "https://vardholm.example" } : null,
                }
            ),
        };
}
