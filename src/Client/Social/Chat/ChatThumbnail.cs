/*
 * Keeps two rows on the map that take turns showing the latest chat lines. DisplayMessage filters
 * an incoming message, then refills the row that has waited longest. UpdateChat and UpdateMuted go
 * over the same rows when the word filter or the muted players change. While no row is active, the
 * quiet label stands in for them. Layout puts rows and label into the column and is to run once.
 */
namespace Vardholm.Client;

/// <summary>The latest lines of the chats on the map. A touch opens them.</summary>
public sealed class ChatThumbnail : Component
{
    /// <summary>The oldest line first.</summary>
    readonly List<ChatGlobalThumbnailItem> chatItems = [new(), new()];

    /// <summary>The last one shown, hidden by now or not. After old entries that came late all are told again.</summary>
    (long Id, string Who) newest;
    readonly Column lines = new() { Grow = 1, Align = .5f };
    readonly Label quiet = new()
    {
        Key = "VH_CHAT_QUIET",
        Style = Theme.Light.At(27).In(Theme.CreamSoft),
        Lines = 2,
    };

    public Widget Layout()
    {
        var news = new Badge();
        news.Add(new NotificationUI { notificationName = Badges.ClanMessages });
        lines.Add(quiet);
        foreach (var item in chatItems)
            lines.Add(item);
        return new PlateButton
        {
            Name = "Chat",
            Anchor = Anchor.Left,
            Width = 620,
            Height = 116,
            Components = [this],
            Clicked = OpenChat,
            Children =
            [
                new Row
                {
                    Margin = 16,
                    Gap = 16,
                    Children = [new Stack { Children = [new Icon("chat", 66), new Stack { Anchor = Anchor.TopRight, Children = [news] }] }, lines],
                },
            ],
        };
    }

    public void DisplayMessage(MessageData message, ChatType type)
    {
        // Of the clan's entries only spoken lines pass, not events or shared places. What is
        // dropped here leaves newest as it was.
        if (GameManager.Data is not { } data || data.IsMuted(message.playerId) || type == ChatType.Clan && message.type != MessageModel.Chat)
            return;
        // Ids are ticks, so two players can share one. With newest at (100, a), (100, b) passes,
        // while (90, c) and a repeated (100, a) do not.
        if (message.Id < newest.Id || (message.Id, message.playerId) == newest)
            return;
        newest = (message.Id, message.playerId);
        // Rows [A, B] become [B, A]: A is reused for the new line, and the column has to follow
        // the list's order.
        var oldest = chatItems[0];
        chatItems.RemoveAt(0);
        chatItems.Add(oldest);
        oldest.MoveTo(lines);
        oldest.SetData(message.playerId, message.username, message.text, message.censoredText, type);
        oldest.Active = true;
        quiet.Active = false;
    }

    /// <summary>The filter was switched.</summary>
    public void UpdateChat()
    {
        foreach (var item in chatItems)
            item.UpdateText();
    }

    public void UpdateMuted()
    {
        // Rows are only hidden here: after unmuting, a line stays away until its row is filled
        // again.
        foreach (var item in chatItems)
            if (GameManager.Data?.IsMuted(item.playerId) == true)
                item.Active = false;
        quiet.Active = !chatItems.Exists(item => item.Active);
    }

    public void OpenChat() => Ways.Open(Screen.Chat);
}
