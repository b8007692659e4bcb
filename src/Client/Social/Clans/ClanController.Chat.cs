namespace Vardholm.Client;

/// <summary>
/// What was said and done in the clan. It is kept here, each entry once, also over restarts; the chat and the feed show it
/// and are told of changes.
/// </summary>
partial class ClanController
{
    public const int MAX_CHAT_MSG_SAVE = 200;
    const string CHAT_MSG_FILENAME = "chat.bytes";

    /// <summary>Preference, with the clan's id behind it: the date of the last line read. It outlives the file, which goes with each season and version.</summary>
    const string readUntil = "ClanChatRead";
    const double followDelay = .1;

    bool isFollowing,
        wasKicked;

    /// <summary>None as long as the player has no clan.</summary>
    public ChatSaveData? data;

    /// <summary>In the order in which they came in.</summary>
    public IEnumerable<MessageData> Messages => data?.msgData.Values ?? (IEnumerable<MessageData>)[];

    /// <summary>Gives the new entries, oldest first. None means that all is different: another clan, those kept on disk, or old entries that came late.</summary>
    public Action<List<MessageData>>? OnMessages;

    /// <summary>Takes up what is known of the clan's chat, and asks for what came later.</summary>
    public void LoadMessages()
    {
        if (!me.IsInClan)
            return;
        var saved = store.LoadData<ChatSaveModel>(CHAT_MSG_FILENAME);
        if (saved?.clanId == me.clan_id)
        {
            data = saved.ToChatData();
            Set(saved.unread, Badges.ClanMessages);
            Log.Info($"ClanController: Load {data.msgData.Count} messages from cache");
        }
        else
            CleanMessage();
        UpdateMissingPlayers(
            data!.msgData.Values.Select(message => message.playerId),
            () =>
            {
                OnMessages?.Invoke([]);
                PullAllClanMessages();
            }
        );
    }

    /// <summary>Also after an interruption of the realtime channel.</summary>
    public void PullAllClanMessages()
    {
        if (data is { clanId.Length: > 0, msgData: var known })
            hub.socket.PullClanChatFeed(
                Utils.DateToString(known.Count > 0 ? known.GetAt(known.Count - 1).Value.date.ToUniversalTime() : DateTime.FromOADate(0))
            );
    }

    public void SaveMessage()
    {
        if (data == null)
            return;
        int unread = Count(Badges.ClanMessages);
        store.SaveData(data.ToSaveModel(MAX_CHAT_MSG_SAVE, unread), CHAT_MSG_FILENAME);
        if (data.msgData.Values.Where(IsTalkOfOthers).SkipLast(unread).LastOrDefault() is { } read)
            hub.preferences.Set(readUntil + data.clanId, Utils.DateToString(read.date.ToUniversalTime()));
    }

    /// <summary>Begins anew for the clan that the player is in now.</summary>
    public void CleanMessage()
    {
        data = new(me.clan_id);
        Set(0, Badges.ClanMessages);
        SaveMessage();
        OnMessages?.Invoke([]);
    }

    /// <summary>Entries show the face of their player, so he is fetched first.</summary>
    static void UpdateMissingPlayers(IEnumerable<string> players, Action callback) =>
        store.UpdatePlayers([.. store.GetMissingPlayers(players.Where(id => id.Length > 0).Distinct())], callback);

    /// <param name="messages">The newest first.</param>
    void OnReceiveClanMessage(MessageModel[] messages) =>
        UpdateMissingPlayers(
            messages.Select(message => message.p),
            () => ProcessClanMessages([.. messages.Reverse().Select(message => new MessageData(message))])
        );

    /// <summary>Adds the entries that are not known yet.</summary>
    /// <param name="messages">The oldest first.</param>
    void ProcessClanMessages(List<MessageData> messages)
    {
        // Who is in no clan hears of one when it takes him in; its past comes with the first pull.
        if (!me.IsInClan || data == null)
        {
            FollowEvents(false);
            return;
        }
        // The first answer tells the clan's past.
        bool isPast = messages.Count > 1 && data.msgData.Count == 0;
        long newest = data.msgData.Count > 0 ? data.msgData.GetAt(data.msgData.Count - 1).Key : 0;
        var fresh = messages.FindAll(message => data.msgData.TryAdd(message.Id, message));
        if (fresh.Count == 0)
            return;
        bool isLate = fresh[0].Id < newest;
        if (isLate)
            data.msgData = new(data.msgData.OrderBy(entry => entry.Key));
        // What was said before the player came, or has been read before, is no news.
        var coming = data.msgData.Values.LastOrDefault(message => message.type == MessageModel.Joined && Utils.isMe(message.playerId));
        long known = Math.Max(coming?.Id ?? 0, WireDate.Read(hub.preferences.Text(readUntil + data.clanId)).Ticks);
        if (!isPast || known > 0)
            Add(Badges.ClanMessages, fresh.Count(message => message.Id > known && IsTalkOfOthers(message)));
        OnMessages?.Invoke(isLate ? [] : fresh);
        if (!isPast && fresh.Exists(message => message.type < MessageModel.Chat))
            FollowEvents(fresh.Exists(message => message.type == MessageModel.Kicked && Utils.isMe(message.playerId)));
    }

    static bool IsTalkOfOthers(MessageData message) =>
        message.type >= MessageModel.Chat && !Utils.isMe(message.playerId) && !store.IsMuted(message.playerId);

    /// <summary>Members or temples have changed: the server tells how the clan stands now, once for all that comes in together.</summary>
    void FollowEvents(bool kicked)
    {
        wasKicked |= kicked;
        if (isFollowing)
            return;
        isFollowing = true;
        After(followDelay, AskHowItStands);
    }

    void AskHowItStands()
    {
        bool kicked = wasKicked;
        isFollowing = wasKicked = false;
        store.RefreshMyPlayer(() =>
        {
            if (kicked && !me.IsInClan)
                hub.popup.Tell(Utils.Text("VH_YOUCLANKICK"), VHPopUpType.WARNING);
        });
    }
}
