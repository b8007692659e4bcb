/*
 * Plays the clan's chat through scripted server answers and socket events, then checks which lines
 * are kept and how many count as unread. The constructor puts the player into clan "ours" and
 * starts the controller. Each test then feeds entries through Hear or Receive and reads the result
 * from Heard and Unread. A restart is played by SaveMessage followed by Start, so whatever
 * outlives it must have come through the saved file.
 */
namespace Vardholm.Client.Tests;

/// <summary>What is kept of a clan's chat and feed.</summary>
public sealed class ClanChatTests : IDisposable
{
    readonly TestStore test = new();

    public ClanChatTests()
    {
        // These answers must stand before Start, since Init may ask for them. The refresh names
        // the same clan as UpdateClanInfo, so a refresh leaves the membership as it is.
        foreach (var list in (string[])["/player/multi/", "/player/invitations", "/player/requests"])
            test.server.Answer(list, "[]");
        test.server.Answer("/player/refresh", """{"cL":"ours","cLn":"Order of Ash"}""");
        test.me.UpdateClanInfo("ours", "Order of Ash");
        Start();
    }

    ClanController Clans => test.hub.clanController;
    IEnumerable<string> Heard => Clans.Messages.Select(message => message.text);
    int Unread => test.hub.notifUI.GetNotification(Badges.ClanMessages);

    public void Dispose() => test.Dispose();

    /// <summary>
    /// Also serves as the restart within a test: Init runs again on the same controller, and Settle
    /// lets the outstanding answers arrive before anything is checked.
    /// </summary>
    void Start()
    {
        Clans.Init();
        test.Settle();
    }

    /// <summary>The newest first, as the server sends them.</summary>
    void Receive(params int[] minutes) => Hear([.. minutes.Select(minute => Said(minute))]);

    void Hear(params MessageModel[] messages)
    {
        test.hub.socket.Hear("clan:chat:feed:emit", Json.Write(messages));
        test.Settle();
    }

    /// <summary>
    /// The minute is both the text and the distance from the scene's start, so the texts in Heard
    /// show the order by date directly.
    /// </summary>
    static MessageModel Said(int minute, int type = MessageModel.Chat, string player = "rolf") =>
        new()
        {
            t = type,
            p = player,
            u = player,
            m = $"{minute}",
            d = Utils.DateToString(TestScene.Start.AddMinutes(minute)),
        };

    [Fact]
    public void Each_entry_is_kept_once_in_order_and_over_restarts()
    {
        // The second batch repeats 3 and the third brings an older line late. 3 must not appear
        // twice, and 0 must move to the front although it arrived last.
        Receive(3, 2, 1);
        Receive(5, 4, 3);
        Receive(0);
        Assert.Equal(["0", "1", "2", "3", "4", "5"], Heard);
        Clans.SaveMessage();
        Start();
        Receive(6, 5);
        Assert.Equal(["0", "1", "2", "3", "4", "5", "6"], Heard);
    }

    [Fact]
    public void The_file_holds_the_last_entries_and_another_clan_begins_anew()
    {
        // Sends 229 down to 0. The last 200 are 30 to 229, so the first one left after the restart
        // is "30".
        Receive([.. Enumerable.Range(0, 230).Reverse()]);
        Clans.SaveMessage();
        Start();
        Assert.Equal(("30", 200), (Heard.First(), Heard.Count()));
        test.me.UpdateClanInfo("others", "Riverfolk");
        Start();
        Assert.Empty(Heard);
    }

    [Fact]
    public void Only_what_is_said_while_the_player_belongs_to_the_clan_is_unread()
    {
        Receive(3, 2, 1);
        Assert.Equal(0, Unread);
        Receive(4);
        // The player's own line comes by the event for single messages and must not raise the
        // count. Of the five lines only 4 counts, because the first batch was said before this
        // client knew the chat.
        test.hub.socket.Hear("clan:chat:message:emit", Json.Write(Said(5, player: "me")));
        test.Settle();
        Assert.Equal(1, Unread);
        Clans.SaveMessage();
        // With the badge wiped, the 1 after Start can only be worked out again from what was
        // saved.
        test.hub.notifUI.SetNotification(Badges.ClanMessages, 0); // as at each start
        Start();
        Assert.Equal(1, Unread);
        Clans.ClearOpenMessageClanNotif();
        Assert.Equal((0, 0), (Unread, test.hub.notifUI.GetNotification(Badges.Clan)));
    }

    [Fact]
    public void The_first_words_in_a_young_clan_are_unread()
    {
        // The file holds nothing but the player's own arrival. That is enough to mark where his
        // membership began, so 3 and 4 count after the restart.
        Hear(Said(2, MessageModel.Joined, "me"));
        Clans.SaveMessage();
        Start();
        Receive(4, 3);
        Assert.Equal(2, Unread);
    }

    /// <summary>The leader let him in while he was away, and welcomed him.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void In_a_new_clan_all_since_the_player_came_is_unread(bool somebodyComesFirst)
    {
        if (somebodyComesFirst)
            Hear(Said(5, MessageModel.Joined));
        // Newest first: the player came at minute 2, so 3 and 4 are unread and 1 is not. An
        // arrival of somebody else at 5, heard beforehand, must not be taken for the start of his
        // own membership.
        Hear(Said(4), Said(3), Said(2, MessageModel.Joined, "me"), Said(1));
        Assert.Equal(2, Unread);
    }

    /// <summary>A new season, or another version of the game, begins without the file.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Without_the_file_only_what_was_not_read_is_unread(bool isNewcomer)
    {
        // The oldest line is either the player's own arrival or plain chat. He reads up to 3, then
        // 4 and 5 come in. Once the cache is gone the server repeats everything and adds 6, so 4,
        // 5 and 6 make three in both cases.
        var past = Said(1, isNewcomer ? MessageModel.Joined : MessageModel.Chat, isNewcomer ? "me" : "rolf");
        Hear(Said(3), Said(2), past);
        Clans.ClearOpenMessageClanNotif();
        Receive(5, 4);
        Clans.SaveMessage();
        test.hub.CleanCache();
        Start();
        Hear(Said(6), Said(5), Said(4), Said(3), Said(2), past);
        Assert.Equal(3, Unread);
    }

    /// <summary>After a night's sleep all that was said arrives within a moment.</summary>
    [Fact]
    public void Many_lines_of_a_clan_not_yet_known_ask_the_server_once()
    {
        // With an empty clan id, every line comes from a clan the client does not know. Asked is
        // cleared so that requests made by the constructor do not count.
        test.me.UpdateClanInfo("", "");
        test.server.Asked.Clear();
        for (int minute = 0; minute < 50; minute++)
            test.hub.socket.Hear("clan:chat:message:emit", Json.Write(Said(minute)));
        test.Settle();
        Assert.Single(test.server.Asked, call => call.Contains("/player/refresh"));
    }

    [Fact]
    public void Who_is_sent_away_is_told_at_once_and_waits_before_coming_back()
    {
        // The empty refresh answer confirms that the player has no clan any more, so the refresh
        // cannot bring back the one he was sent away from.
        test.store.MyClan = new() { id = "ours" };
        test.server.Answer("/player/refresh", "{}");
        test.server.Answer("/movement/to/", "[]");
        test.hub.socket.Hear("clan:chat:message:emit", Json.Write(Said(1, MessageModel.Kicked, "me")));
        test.Settle();
        Assert.Null(test.store.MyClan);
        Assert.True(test.me.isClanLeavedRecently("ours"));
        Assert.Contains(Utils.Text("VH_YOUCLANKICK"), Gallery.Labels(test.hub.popup.Node).Select(label => label.Shows));
        Assert.Empty(Heard);
    }
}
