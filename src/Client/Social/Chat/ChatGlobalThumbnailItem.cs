/*
 * Shows a speaker's name beside his words in a row that can be filled again and again. SetData
 * takes a message in and ends in UpdateText, which picks the plain or the masked wording by the
 * player's setting. Both wordings stay stored, so UpdateText can be called alone once the filter
 * is switched.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>One line of the chats on the map: who says what. The colour of the words tells the chat.</summary>
public sealed class ChatGlobalThumbnailItem : Stack
{
    static readonly SKColor names = new(0xffeac99a);
    readonly Label who = new() { Style = Theme.LightStrong.At(27).In(names) },
        what = new() { Style = Theme.Light.At(27), Grow = 1 };
    string msgText = "",
        msgCensored = "";

    public ChatGlobalThumbnailItem()
    {
        // Hidden until filled. SetData does not change this, so its caller must make the row
        // active.
        Active = false;
        Add(new Row { Gap = 12, Children = [who, what] });
    }

    public string playerId { get; private set; } = "";

    public void SetData(string playerId, string playerName, string msg, string msgCensored, ChatType type)
    {
        (this.playerId, msgText, this.msgCensored) = (playerId, msg, msgCensored);
        // Clan lines take the name from the game data by id, and fall back on playerName if that
        // finds nobody.
        string name = type == ChatType.Clan && GameManager.Data?.GetPlayer(playerId) is { } member ? member.username : playerName;
        who.Text = Markup.Plain(name);
        what.Style = Theme.Light.At(27).In(GetColorByType(type));
        UpdateText();
    }

    public void UpdateText() => what.Text = Markup.Plain(GameSettings.isCensured ? msgCensored : msgText);

    static SKColor GetColorByType(ChatType type) =>
        type switch
        {
            ChatType.Clan => Theme.GainLight,
            ChatType.Private => Theme.LossLight,
            _ => Theme.Cream,
        };
}
