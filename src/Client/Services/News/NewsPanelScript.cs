/*
 * Runs the news window: it turns the pages, opens and closes an article and remembers which news
 * has been seen. Closing an article refreshes the list, and opening the window goes the same way
 * before the newest date is stored.
 */
using System.Globalization;

namespace Vardholm.Client;

/// <summary>The herald's paper: two items a page, each with a page of its own.</summary>
public sealed partial class NewsPanelScript : Component
{
    const int pageLength = 2;

    /// <summary>When the paper was last opened, the newest item was of this date.</summary>
    DateTime seen;

    static VhPlayfab news => hub.playfabService;

    protected override void OnSetUp()
    {
        pages.Turned = Refresh;
        UIEventManager.StartListening(Events.RefreshNewsTitle, _ => NewPaper(), Life);
    }

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        // Read before MarkSeen stores the newest date; afterwards no item would be later than it,
        // and the ribbons would be lost.
        seen = news.LastSeenNews;
        // Back to the first page. The count of 1 is provisional, as Refresh sets the real one.
        pages.Show(0, 1);
        CloseDetailedNews();
        MarkSeen();
    }

    /// <summary>The language is another one.</summary>
    void NewPaper()
    {
        // A hidden window needs nothing now, because OnEnable rebuilds the list when it is next
        // shown.
        if (!Node.Shown)
            return;
        CloseDetailedNews();
        MarkSeen();
    }

    static void MarkSeen()
    {
        // Relies on the order that Refresh has just given the list, with the newest item first.
        if (news.titleNews.Count > 0)
            hub.preferences.Set(VhPlayfab.LastNews, news.titleNews[0].Date.ToBinary().ToString(CultureInfo.InvariantCulture));
        hub.notifUI.SetNotification(Badges.News, 0);
    }

    void Refresh()
    {
        news.OrderNews();
        var items = news.titleNews;
        // Rounds up: 5 items give (5 + 1) / 2 = 3 pages, and none give 0.
        pages.Show(pages.Page, (items.Count + pageLength - 1) / pageLength);
        int first = pages.Page * pageLength;
        slots.DestroyChildren();
        for (int i = first; i < first + pageLength; i++)
        {
            if (items.ElementAtOrDefault(i) is not { } item)
            {
                // Fills the gap on a half-empty last page, so that a single item keeps to its
                // half.
                slots.Add(new Stack { Grow = 1 });
                continue;
            }
            var slot = new NewsItem(item, item.Date > seen, () => OpenDetailedNews(item));
            slots.Add(slot);
            slot.ComesIn(i - first);
        }
        (paper.Active, nothing.Active) = (items.Count > 0, items.Count == 0);
    }

    void OpenDetailedNews(TitleNewsItem item)
    {
        // The title is the item's own text, so the key is cleared; CloseDetailedNews sets it
        // again.
        window.TitleKey = "";
        window.Title = item.Title;
        window.Back = CloseDetailedNews;
        list.Active = false;
        article.DestroyChildren();
        article.Add(Article(item, TitleNewsData.Of(item)));
        article.Unveils();
    }

    void CloseDetailedNews()
    {
        window.TitleKey = "VH_HUD_NEWS";
        window.Back = null;
        (article.Active, list.Active) = (false, true);
        Refresh();
    }

    void Go(string address) => Scene.Device.Open(address);
}
