using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>What happened in the clan: who came and went, and which temples were won and lost.</summary>
public sealed class ClanNotifPanel : Component
{
    /// <summary>Preference: the date of the newest event that the player has seen.</summary>
    const string seenKey = "ClanFeedSeen";

    readonly Thread thread = new();
    readonly ListPage list = new()
    {
        Grow = 1,
        NewestLast = true,
        EmptyIcon = "bell",
        EmptyKey = "VH_CLAN_NOEVENTS",
    };

    static IEnumerable<MessageData> Events => hub.clanController.Messages.Where(message => message.type < MessageModel.Chat);

    public Widget Layout() => new Stack { Components = [this], Children = [thread, list] };

    /// <summary>At the end of loading.</summary>
    public void Init()
    {
        hub.clanController.OnMessages += OnMessages;
        OnMessages([]);
    }

    protected override void OnEnable()
    {
        list.Rewind();
        if (GameManager.Data != null)
            SetUpItem();
    }

    void OnMessages(List<MessageData> fresh)
    {
        if (Node.Shown)
            SetUpItem();
        else
            ShowNews();
    }

    void SetUpItem()
    {
        var events = Events.ToList();
        thread.Active = events.Count > 0;
        list.Show(events.Select(message => new NotifClanItem(message)));
        if (events.Count > 0)
            hub.preferences.Set(seenKey, Utils.DateToString(events[^1].date.ToUniversalTime()));
        ShowNews();
    }

    static void ShowNews()
    {
        var seen = WireDate.Read(hub.preferences.Text(seenKey)).AddMilliseconds(1);
        hub.notifUI.SetNotification(Badges.ClanFeed, Events.Any(message => message.date.ToUniversalTime() > seen) ? 1 : 0);
    }

    /// <summary>The golden thread that ties the events together.</summary>
    sealed class Thread : Widget
    {
        protected override void Draw(SKCanvas c, Vector2 size)
        {
            Brush.Line(c, 72, 10, 72, size.Y, 9, Theme.Gold.Rim);
            Brush.Line(c, 72, 10, 72, size.Y, 5, Theme.Gold.Mid);
        }
    }
}
