/*
 * Hands events to the socket's Hear method as if the server had sent them and checks what they
 * change in the clan lists and the player's data. No connection is needed for that; one test calls
 * Open without an address and looks for the message.
 */
using Vardholm.Client;

namespace Vardholm.Client.Tests.Net;

public sealed class VHSocketTests : IDisposable
{
    readonly TestScene test = TestScene.WithHub();

    public void Dispose() => test.Dispose();

    [Fact]
    public void Clan_changes_refresh_the_panels_and_only_removals_touch_the_lists()
    {
        var refreshed = test.Hear(Events.RefreshClanListPanel);
        var invitations = test.hub.clanController.invitDatas;
        invitations.Add(new("c1", "Riverfolk", 3, 50, []));
        test.hub.socket.Hear("clan:invitations:add", "c1");
        // c1 is already in the list, so the event brings nothing new and no refresh.
        Assert.Empty(refreshed);
        test.hub.socket.Hear("clan:invitations:add", "c2");
        test.hub.socket.Hear("clan:invitations:remove", "c9");
        // The unknown c2 and c9 each cause a refresh, but neither adds or removes an entry.
        Assert.Equal((2, 1), (refreshed.Count, invitations.Count));
        test.hub.socket.Hear("clan:invitations:remove", "c1");
        Assert.Empty(invitations);
    }

    [Fact]
    public void Zero_means_unchanged_and_what_cannot_be_read_is_dropped()
    {
        test.hub.gameData.player = new() { valorPoint = 5 };
        GameController.totalArmy = 70;
        test.hub.socket.Hear("data:update:player", """{"army":0,"lB":1500,"mP":3}""");
        test.hub.socket.Hear("data:update:player", "nonsense");
        test.hub.socket.Hear("attack:defender", null);
        // An army of 0 leaves the 70 as they were, while lB replaces the 5 points. The unreadable
        // text and the null change nothing and throw nothing.
        Assert.Equal((70, 1500), (GameController.totalArmy, test.hub.gameData.player.valorPoint));
    }

    [Fact]
    public void Without_an_address_the_player_is_told()
    {
        test.hub.socket.Open();
        Assert.Contains(Gallery.Labels(test.hub.popup.Node), label => label.Text == "No url for socket io");
        Assert.False(test.hub.socket.isOpen);
    }
}
