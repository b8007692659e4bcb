/*
 * Loads one clan from scripted answers and checks what the store, the map and the badges make of
 * it. The constructor sets the player's clan and all answers first, then refreshes and settles, so
 * each test begins with a loaded clan. Most tests then change one answer, refresh again and
 * compare. The badges are shared by the tests' steps, so their counts also show whether news is
 * announced once or again.
 */
namespace Vardholm.Client.Tests;

public sealed class ClanDataTests : IDisposable
{
    /// <summary>
    /// Three members: "me" is named as leader by "a", "rolf" is marked connected and has two
    /// templars of type 3, and "gone" lacks "isCo" and so comes out as UNCONNECTED. Each of the
    /// first two owns one temple, and "asks" is waiting to be let in.
    /// </summary>
    const string Clan =
        """{"_id":"ours","u":"Order of Ash","a":"me","c":2,"m":[{"p":"me","u":"Aelis","isCo":true},{"p":"rolf","u":"Rolf","isCo":true,"l":31,"lB":50,"tP":{"3":2}},{"p":"gone","u":"Ysolt"}],"mA":["asks"],"tL":[{"id":"t1","p":"rolf"},{"id":"t2","p":"me"}]}""";

    readonly TestStore test = new();

    public ClanDataTests()
    {
        test.me.UpdateClanInfo("ours", "Order of Ash");
        test.server.Answer("/clan/myClan", Clan);
        test.server.Answer("/player/multi/", """[{"_id":"rolf","u":"Rolf","l":31,"lB":50}]""");
        test.server.Answer("/clan/ours/pendingPlayers", """[{"_id":"asks","u":"Wenna"}]""");
        test.server.Answer("/clan/ours/getInvitationsPlayers", "[]");
        test.store.RefreshMyClan();
        test.Settle();
    }

    ClanData Mine => test.store.MyClan!;

    public void Dispose() => test.Dispose();

    int Badge(string name) => test.hub.notifUI.GetNotification(name);

    [Fact]
    public void Members_have_their_roles_and_templars()
    {
        // Being leader goes before the connection mark, and a missing "tP" counts as 0 templars.
        // The clan's power of 50 and its two templars of type 3 both come from rolf alone.
        Assert.Equal(
            [("me", MemberData.Role.LEADER, 0), ("rolf", MemberData.Role.MEMBER, 2), ("gone", MemberData.Role.UNCONNECTED, 0)],
            Mine.members.Select(member => (member.id, member.role, member.GetTemplarNumber))
        );
        Assert.Equal((true, 50d, 2), (Mine.ImAdmin, Mine.Power, test.hub.clanController.templar(3)));
    }

    [Fact]
    public void The_hall_tells_the_same_valour_as_the_boards_though_the_members_are_known_of_old()
    {
        // Only the clan's answer changes to 900, while the one for "/player/multi/" still says 50.
        // The stored player must therefore take the value of the clan's answer, or hall and boards
        // would differ.
        test.server.Answer("/clan/myClan", Clan.Replace("\"lB\":50", "\"lB\":900"));
        test.store.RefreshMyClan();
        test.Settle();
        Assert.Equal((900d, 900d), (Mine.Power, test.store.GetPlayer("rolf")!.valorPoint));
    }

    [Fact]
    public void A_member_takes_his_temples_along()
    {
        // Temple t1 belongs to rolf and goes with him; t2 belongs to "me" and stays.
        Mine.RemoveMember("rolf");
        Assert.False(test.store.IsInMyClan("rolf"));
        Assert.Equal(["t2"], Mine.temples.Select(temple => temple.id));
    }

    [Fact]
    public void The_map_shows_at_once_who_comes_and_who_goes()
    {
        // Collects each event from here on, so its count tells how often the map was asked to
        // redraw. An unchanged refresh must add none.
        var map = test.test.Hear(Events.RefreshVisibleCities);
        var rolf = test.store.GetPlayer("rolf")!;
        Assert.True(rolf.IsInMyClan);
        test.store.RefreshMyClan();
        test.Settle();
        Assert.Empty(map);
        // The quotes and the small letter limit the replacement to the ids, in the member and in
        // his temple. Rolf is gone and a stranger has come, yet this makes one event, not two.
        // Leaving the clan makes the second.
        test.server.Answer("/clan/myClan", Clan.Replace("\"rolf\"", "\"wenna\""));
        test.store.RefreshMyClan();
        test.Settle();
        Assert.Equal((false, 1), (rolf.IsInMyClan, map.Count));
        test.server.Answer("/clan/leave/", "");
        test.test.Do(() => _ = test.hub.clanController.OnClickLeave());
        test.Settle();
        Assert.Equal(2, map.Count);
    }

    [Fact]
    public void A_leader_whom_somebody_has_joined_meanwhile_is_told_why_he_stays()
    {
        // The 409 stands for the server's refusal. The clan must stay in the store, and the popup
        // must give the reason.
        test.server.Answer("/clan/delete/", "", 409);
        test.test.Do(() => _ = test.hub.clanController.OnClickDelete());
        test.Settle();
        Assert.NotNull(test.store.MyClan);
        Assert.Contains(Gallery.Labels(test.hub.popup.Node), label => label.Text == Utils.Text("VH_CLAN_LEADERSTAYS"));
    }

    [Fact]
    public void A_request_to_join_is_news_once_until_it_is_withdrawn_and_survives_a_failed_refresh()
    {
        Assert.Equal((1, 1), (Badge(Badges.ClanApplicants), Badge(Badges.Clan)));
        // A refused list is not an empty one: the known applicant stays and his badge is neither
        // cleared nor counted twice. Only the successful empty answer further down takes both
        // badges back to 0.
        test.server.Answer("/clan/ours/pendingPlayers", "", 409);
        test.store.RefreshMyClan();
        test.Settle();
        Assert.Equal(["asks"], Mine.playerReceivedInvits.Keys);
        Assert.Equal(1, Badge(Badges.ClanApplicants));
        test.server.Answer("/clan/ours/pendingPlayers", "[]"); // withdrawn
        test.test.Wait(3);
        test.store.RefreshMyClan();
        test.Settle();
        Assert.Equal((0, 0), (Badge(Badges.ClanApplicants), Badge(Badges.Clan)));
    }

    [Fact]
    public void A_new_members_page_hears_of_the_clan_even_if_only_the_leader_may_see_invitations()
    {
        // Starts without a local clan, as for somebody who has just joined. Both lists are
        // refused, and the event for the page must still come, or the page would wait for data
        // this member may not see.
        test.store.DeleteMyLocalClan();
        test.server.Answer("/clan/ours/pendingPlayers", "", 409);
        test.server.Answer("/clan/ours/getInvitationsPlayers", "", 409);
        var heard = test.test.Hear(Events.RefreshClanInfoPanel);
        test.store.RefreshMyClan();
        test.Settle();
        Assert.NotEmpty(heard);
    }

    [Fact]
    public void An_unreadable_clan_keeps_nobody_waiting()
    {
        // The answer cannot be read as a clan. The callback must run all the same, because others
        // wait for it, and the clan loaded before must be kept.
        bool wentOn = false;
        test.hub.gameInfo.SetGameIsLoad();
        test.server.Answer("/clan/myClan", "nonsense");
        test.store.RefreshMyClan(() => wentOn = true);
        test.Settle();
        Assert.True(wentOn && test.store.IsInMyClan("rolf"));
    }

    [Fact]
    public void Who_joins_while_the_clan_s_quest_runs_hears_of_it()
    {
        // All seven days are active, so the result does not depend on the weekday on which the
        // test runs.
        GameSettings.battleClanActiveDay = [.. Enumerable.Range(0, 7)];
        test.me.AcceptJoinClan("ours");
        Assert.Equal(1, Badge(Badges.ClanQuestActive));
        // An empty player carries no clan, which ends the membership and must take the quest's
        // badge along.
        test.me.UpdateMyPlayer(new());
        Assert.Equal(0, Badge(Badges.ClanQuestActive));
    }

    [Fact]
    public void Who_is_sent_away_loses_the_clan_with_the_next_refresh()
    {
        // The constructor made him a member of "ours"; this answer names no clan. The store must
        // drop the clan, and the date of leaving must be noted just as if he had left by himself.
        test.me.UpdateMyPlayer(new());
        Assert.Null(test.store.MyClan);
        Assert.True(test.me.isClanLeavedRecently("ours"));
    }
}
