/*
 * Checks how a player gets into a clan and out of it: what a clan offers him, how invitations are
 * counted as news, and what happens when the server refuses or the clan has changed. The tests set
 * the controller's lists or the server's answers, act through the controller, the socket or an
 * event, and then read the badges, the popup and the player's clan. Where a server call is
 * involved, Settle must run before the check.
 */
namespace Vardholm.Client.Tests;

/// <summary>The ways into a clan.</summary>
public sealed class JoinClanTests : IDisposable
{
    readonly TestStore test = new();

    ClanController Clans => test.hub.clanController;

    public void Dispose() => test.Dispose();

    /// <summary>
    /// A clan of 3 has room and one of 21 is full. An invitation beats both the closed door and the
    /// full house, a pending request blocks a second one, and a clan left an hour ago shows a wait
    /// and has no key.
    /// </summary>
    [Theory]
    [InlineData(true, 3, "", "VH_JOIN", true)]
    [InlineData(false, 3, "", "VH_APPLY", true)]
    [InlineData(true, 21, "", "VH_CLAN_FULL", false)]
    [InlineData(false, 21, "invited", "VH_JOIN", true)] // the leader keeps a place
    [InlineData(false, 3, "asked", "VH_CLAN_ASKED", false)]
    [InlineData(true, 3, "left", "", false)]
    public void A_clan_offers_what_is_possible(bool open, int members, string past, string key, bool can)
    {
        var clan = new ClanInvitData("c1", "Riverfolk", members, 50, []);
        if (past == "invited")
            Clans.invitDatas.Add(clan);
        if (past == "asked")
            Clans.requestDatas.Add(clan);
        if (past == "left")
            test.me.clanLeaveDates["c1"] = Utils.dateNow.AddHours(-1);
        // The clan given here knows nothing of the past. JoinWay must find the invitation, the
        // request or the date of leaving by the id "c1".
        var way = JoinWay.To(
            new()
            {
                id = "c1",
                isOpen = open,
                memberCount = members,
            }
        );
        Assert.Equal((key, can, past == "left"), (way.Key, way.Go != null, way.IsWait));
        // The row drops its button only during the wait. For a full clan or a pending request the
        // button is still there, although the way has no action.
        Assert.Equal(past == "left", new ClanInvitItemScript(clan, true).Below().All(node => node.Name != "AcceptInvitation"));
    }

    [Fact]
    public void An_invitation_is_news_until_it_is_read_or_withdrawn()
    {
        int badge() => test.hub.notifUI.GetNotification(Badges.ClanInvitations);
        test.server.Answer("/player/requests", "[]");
        test.server.Answer("/player/invitations", """[{"_id":"c1","u":"Riverfolk"}]""");
        test.hub.socket.Hear("clan:invitations:add", "c1");
        test.Settle();
        Assert.Equal(1, badge());
        Clans.ClearInvitClanNotif();
        // Forgets the list but not that it was read. The refresh brings the same invitation back,
        // so the list holds 1 while the badge stays at 0.
        Clans.invitDatas = []; // as at the next start
        Clans.RefreshInvitations();
        test.Settle();
        Assert.Equal((1, 0), (Clans.invitDatas.Count, badge()));
        // Withdrawing must also forget that it was read, or the new invitation from the same clan
        // would not count as news.
        test.hub.socket.Hear("clan:invitations:remove", "c1");
        test.hub.socket.Hear("clan:invitations:add", "c1");
        test.Settle();
        Assert.Equal(1, badge());
        test.hub.socket.Hear("clan:invitations:remove", "c1");
        Assert.Equal(0, badge());
    }

    [Fact]
    public void A_clan_that_has_closed_meanwhile_is_not_joined()
    {
        // The quest runs every day, so its badge would show if the client took the player for a
        // member too early.
        GameSettings.battleClanActiveDay = [.. Enumerable.Range(0, 7)];
        test.server.Answer("/clan/join/", "");
        // The join call itself succeeds, but the server then knows of no clan. The client must go
        // by this answer, leave the player without a clan and list "c1" among the requests.
        test.server.Answer("/clan/myClan", "null");
        test.server.Answer("/player/requests", """[{"_id":"c1","u":"Riverfolk"}]""");
        test.server.Answer("/player/invitations", "[]");
        Clans.AcceptClanInvit("c1");
        test.Settle();
        Assert.Equal(("", false), (test.me.clan_id, test.me.IsInClan));
        Assert.Equal(0, test.hub.notifUI.GetNotification(Badges.ClanQuestActive));
        Assert.Equal("c1", Assert.Single(Clans.requestDatas).clanId);
    }

    [Fact]
    public void Who_had_to_leave_with_his_league_is_told_once()
    {
        // The first event shows the message and must use up the flag, so that the second finds
        // nothing to tell.
        Clans.kickByLeague = true;
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.CheckClanKick));
        Assert.Contains(Utils.Text("VH_LEAGUE_LEAVECLAN_TEXT"), Gallery.Labels(test.hub.popup.Node).Select(label => label.Shows));
        test.hub.popup.Close();
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.CheckClanKick));
        Assert.False(test.hub.popup.PopupIsActive);
    }

    [Fact]
    public void A_refused_leave_changes_nothing()
    {
        test.me.UpdateClanInfo("ours", "Order of Ash");
        test.store.MyClan = new() { id = "ours", name = "Order of Ash" };
        // On a refusal both the player's clan id and the stored clan must stay. The same click,
        // once the server agrees, must clear both; doing just one would leave the two at odds.
        test.server.Answer("/clan/leave/", "", 409);
        test.test.Do(() => _ = Clans.OnClickLeave());
        test.Settle();
        Assert.Equal(("ours", true), (test.me.clan_id, test.store.MyClan != null));
        test.server.Answer("/clan/leave/", "");
        test.test.Wait(3); // or it passes for a double tap
        test.test.Do(() => _ = Clans.OnClickLeave());
        test.Settle();
        Assert.Equal(("", true), (test.me.clan_id, test.store.MyClan == null));
    }
}
