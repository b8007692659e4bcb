namespace Vardholm.Client;

/// <summary>One channel: what was said in it, however much that is, and the line to write in.</summary>
public sealed partial class ChatDisplay(ChatType type) : Component
{
    const string RulesRead = "ChatRulesRead";

    /// <summary>Nearer to its end, the list follows what comes in.</summary>
    const float near = 60;

    readonly List<MessageData> messageList = [];

    /// <summary>Of each row, and the words it was measured with.</summary>
    readonly Dictionary<MessageData, (string Words, float Height)> heights = [];
    readonly HashSet<MessageData> asked = [];
    MessageData? arriving;

    IEnumerable<MessageData> fullMessageList => type == ChatType.Clan ? hub.clanController.Messages : hub.gameData.globalChat.Messages;

    bool IsAtEnd => scrollRect.End - scrollRect.Position < near;

    protected override void OnSetUp()
    {
        Draw();
        sendMsgBtn.Clicked = PostMessage;
        msgIF.Entered = _ => PostMessage();
        toLastMsgBtn.Clicked = GoToLastMessage;
        rulesBtn.Clicked = AcceptRules;
        Scene.Texts.Changed += Remeasure;
    }

    protected override void OnDestroy() => Scene.Texts.Changed -= Remeasure;

    protected override void OnEnable()
    {
        if (GameManager.Data == null)
            return;
        ShowRules();
        GoToLastMessage();
    }

    public void PostMessage()
    {
        var text = msgIF.Text.Trim();
        if (Spelling.IsBlank(text))
            return;
        hub.uiManager.chatPanel.PostMessage(text, type);
        msgIF.Text = "";
    }

    /// <summary>Takes what is new, the oldest first.</summary>
    public void ProcessData(IEnumerable<MessageData> messages)
    {
        foreach (var message in messages.Where(IsTalk))
        {
            message.censoredText = BadWords.Mask(message.text);
            hub.uiManager.chatThumbnail.DisplayMessage(message, type);
            if (!hub.gameData.IsMuted(message.playerId))
                Append(message);
        }
    }

    /// <summary>The clan's events have a page of their own.</summary>
    bool IsTalk(MessageData message) => message.type >= MessageModel.Chat || type == ChatType.Global && message.type == 0;

    void Append(MessageData message)
    {
        bool follows = IsAtEnd || Utils.isMe(message.playerId);
        messageList.Add(message);
        content.Append(HeightOf(message));
        nothing.Active = false;
        if (follows)
            (scrollRect.Position, arriving) = (float.MaxValue, message);
        else
            toLastMsgBtn.Badge.Count++;
    }

    /// <summary>Another clan: its talk begins anew.</summary>
    public void Clear()
    {
        messageList.Clear();
        heights.Clear();
        Draw();
        GoToLastMessage();
    }

    /// <summary>Somebody was muted or is heard again, or rude words are shown in another way.</summary>
    public void Reload()
    {
        CalculateMessageList();
        GoToLastMessage();
    }

    void CalculateMessageList()
    {
        messageList.Clear();
        messageList.AddRange(fullMessageList.Where(message => IsTalk(message) && !hub.gameData.IsMuted(message.playerId)));
        Draw();
    }

    void GoToLastMessage() => scrollRect.Position = float.MaxValue;

    void Draw()
    {
        content.Show(messageList.Select(HeightOf), Item);
        nothing.Active = messageList.Count == 0;
    }

    /// <summary>Letters that were missing have another width than the gaps in their place.</summary>
    void Remeasure()
    {
        heights.Clear();
        Redraw();
    }

    /// <summary>The player goes on reading where he was.</summary>
    void Redraw()
    {
        float at = scrollRect.Position;
        Draw();
        scrollRect.Position = at;
    }

    float HeightOf(MessageData message)
    {
        var words = ChatItem.Words(message);
        if (!heights.TryGetValue(message, out var known) || known.Words != words)
            heights[message] = known = (words, ChatItem.HeightOf(message));
        return known.Height;
    }

    Widget Item(int index)
    {
        var message = messageList[index];
        ChatItem item = type == ChatType.Clan ? new ClanChatItem(message, this) : new GlobalChatItem(message, this);
        if (message == arriving)
        {
            arriving = null;
            item.ComesFromTheSide(Utils.isMe(message.playerId) ? 1 : -1);
        }
        return item;
    }

    protected override void OnUpdate()
    {
        if (toLastMsgBtn.Active == IsAtEnd)
        {
            toLastMsgBtn.Active = !IsAtEnd;
            toLastMsgBtn.Badge.Count = 0;
            if (!IsAtEnd)
                toLastMsgBtn.Pops();
        }
        if (waiting.Active != hub.socket.HoldsWords)
            waiting.Active = hub.socket.HoldsWords;
    }

    /// <summary>Between the text and its translation, which is asked for once.</summary>
    public void OnTrad(MessageData message) => Run(() => Translate(message));

    async Task Translate(MessageData message)
    {
        if (message.translatedText == "")
        {
            if (!asked.Add(message))
                return;
            message.translatedText = await ChatPanel.TranslateText(message.text);
            asked.Remove(message);
            if (message.translatedText == "")
            {
                UIEventManager.TriggerEvent(Events.FloatingLine, Utils.Text("VH_CHAT_NOTRANSLATION"));
                return;
            }
        }
        message.isTranslated = !message.isTranslated;
        Redraw();
    }

    // ---- the rules of the hall that is open to all ----

    void AcceptRules()
    {
        hub.preferences.Set(RulesRead, 1);
        ShowRules();
    }

    void ShowRules()
    {
        bool unread = type == ChatType.Global && hub.preferences.Int(RulesRead) == 0;
        (rules.Active, talk.Active) = (unread, !unread);
    }
}
