namespace Vardholm.Client;

/// <summary>One entry of a chat: who, when, and what. The own ones stand on the right.</summary>
public abstract class ChatItem : Stack
{
    protected const float FaceSize = 84;
    const float Longest = 640, // a comfortable line
        Pad = 18,
        HeadHeight = 40;
    static readonly TextStyle theirs = Theme.Body.At(30),
        mine = Theme.Light.At(30);

    protected ChatItem(MessageData message, ChatDisplay chat, Widget face, Widget content)
    {
        bool isMe = Utils.isMe(message.playerId);
        face.Anchor = Anchor.TopLeft;
        var what = new Row { Gap = 8, Children = [new Bubble { Mine = isMe, Children = [content] }] };
        if (!isMe)
            what.Add(Tools(message, chat));
        var said = new Column { Children = [isMe ? Time(message, 1) : Head(message), what] };
        Widget[] parts = isMe ? [new Stack { Grow = 1 }, said, face] : [face, said];
        Add(new Row { Gap = 26, Children = [.. parts] });
    }

    /// <summary>What the player is to read of an entry: translated if he asked for it, and without rude words if he wants none.</summary>
    public static string Words(MessageData message)
    {
        bool translated = message is { isTranslated: true, translatedText.Length: > 0 };
        var text = translated ? message.translatedText : message.text;
        return GameSettings.isCensured
            ? translated
                ? BadWords.Mask(text)
                : message.censoredText
            : text;
    }

    /// <summary>Of the whole row, before there is one.</summary>
    public static float HeightOf(MessageData message) =>
        Math.Max(FaceSize, HeadHeight + (message.type == MessageModel.SharedCity ? ClanChatItem.PlaceHeight : Text(message).Height + 2 * Pad));

    /// <summary>The time of day; for earlier days the date.</summary>
    public static string GetMessageDate(DateTime date) =>
        date.ToString(date.Date == Utils.dateNow.ToLocalTime().Date ? "t" : "d", Utils.texts.Culture);

    /// <summary>As wide as it needs; longer texts fill their lines evenly.</summary>
    protected static Label Text(MessageData message)
    {
        var style = Utils.isMe(message.playerId) ? mine : theirs;
        var text = Markup.Plain(Words(message).ReplaceLineEndings(" "));
        float length = Fonts.Width(text, style) + 2,
            lines = MathF.Ceiling(length / Longest),
            width = lines > 1 ? Math.Min(Longest, length / lines * 1.12f) : length;
        return new()
        {
            Text = text,
            Style = style,
            Lines = 0,
            Width = width,
            Height = Fonts.Height(text, width, style),
            Margin = Pad,
        };
    }

    static Row Head(MessageData message)
    {
        var head = new Row
        {
            Height = HeadHeight,
            Gap = 14,
            Children = [new Label { Text = Markup.Plain(NameOf(message)), Style = Theme.Strong.At(28) }, Time(message, 0)],
        };
        if (message is { isTranslated: true, translatedText.Length: > 0 })
            head.Add(new Label { Text = $"<sprite=check> {Utils.Text("VH_CHAT_TRANSLATED")}", Style = Theme.Small.In(Theme.Gain) });
        return head;
    }

    /// <summary>Places come without the name of who shares them.</summary>
    static string NameOf(MessageData message) => message.username != "" ? message.username : hub.gameData.GetPlayer(message.playerId)?.username ?? "";

    static Label Time(MessageData message, float align) =>
        new()
        {
            Text = GetMessageDate(message.date),
            Style = Theme.Small,
            Align = align,
            Height = HeadHeight,
        };

    static Row Tools(MessageData message, ChatDisplay chat)
    {
        var tools = new Row { Anchor = Anchor.Left, Opacity = .8f };
        if (ChatPanel.CanTranslate && message.type != MessageModel.SharedCity)
            tools.Add(
                new IconButton("language")
                {
                    Name = "Translate",
                    Clicked = () => chat.OnTrad(message),
                    Components = [new Hint { Key = "VH_CHAT_TRANSLATE" }],
                }
            );
        tools.Add(
            new IconButton("mute", 38)
            {
                Name = "Mute",
                Clicked = () => hub.uiManager.chatPanel.Mute(message.playerId, NameOf(message)),
                Components = [new Hint { Key = "VH_CHAT_MUTE" }],
            }
        );
        return tools;
    }

    /// <summary>Others show their sheet on a click; the way back from it leads to the chat.</summary>
    protected static Widget Face(MessageData message, Widget picture) =>
        Utils.isMe(message.playerId)
            ? picture
            : new Button
            {
                Name = "PlayerSheet",
                Clicked = () => Ways.OpenPlayer(message.playerId),
                Children = [picture],
            };
}
