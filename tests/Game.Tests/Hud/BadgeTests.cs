/*
 * Follows the badges on the clan, event and mission buttons through a day and over midnight. The
 * test prepares the clan on the server, restarts so that the client reads it, then clicks through
 * the panels while Shows waits for each badge to take its text. The steps build on one another,
 * since what has been seen decides what is still counted.
 */
using Vardholm.Client;
using Vardholm.LocalServer;

namespace Vardholm.Game.Hud;

public sealed class BadgeTests : IDisposable
{
    /// <summary>A Thursday without a fair. The clans' quest begins on Friday.</summary>
    readonly LiveGame game = new(date: new(2027, 1, 28, 23, 50, 0, DateTimeKind.Utc));

    public void Dispose() => game.Dispose();

    Button Find(string name) => (Button)game.Scene.Find(name, true)!;

    Tab Tab(string key) => game.Scene.Find("ClanPanel", true)!.Below().OfType<Tab>().First(tab => tab.Key == key);

    /// <summary>
    /// Waits at most 20 seconds of game time. The assertion after it makes a late badge fail with
    /// the text it really had.
    /// </summary>
    void Shows(Node button, string sign)
    {
        var (badge, late) = (button.Below(true).OfType<Badge>().Single(), game.After(20));
        game.Pass(() => badge.Text == sign || late());
        Assert.Equal(sign, badge.Text);
    }

    void Click(Button button)
    {
        game.Do(button.Click);
        game.Pass(game.After(.5));
    }

    [Fact]
    public void News_of_clan_event_and_mission_are_shown_until_they_are_seen_and_a_new_day_brings_new_ones()
    {
        game.Load();
        var world = game.Server.Game;
        world.Run(() =>
        {
            var player = world.World.Players[game.Hub.gameData.player._id];
            player.Level = 20;
            world.Newcomers.Create(new AccountDesk(world, new(world)).Create(Identity.CustomId, "other device"), "Aelis");
            var clan = world.Clans.Found(player, "Order of Ash");
            world.Clans.Enter(world.World.Players.Values.Single(other => other.Name == "Aelis"), clan);
        });
        game.Do(game.Hub.RestartGame);
        game.Load();
        var (clan, live, mission) = (Find("Clan"), Find("Event"), Find("Mission"));

        foreach (var (button, sign) in new[] { (mission, "!"), (live, "1") })
        {
            Shows(button, sign);
            Click(button);
            Shows(button, "");
        }
        // Opening the panel does not clear this badge, unlike the two above; it goes only when the
        // gifts are sent.
        Shows(clan, "1");
        Click(clan);
        Shows(Tab("VH_HUD_CLAN"), "1");
        Click(Find("SendGifts"));
        Shows(clan, "");

        // The game began at 23:50, so about ten minutes must pass until Friday.
        game.Pass(() => game.Hub.questManager.IsClanQuestActive(), 10);
        Shows(live, "1");
        // One of the two belongs to the quest's tab. Opening that tab uses it up, which leaves the
        // 1 expected further down.
        Shows(clan, "2");
        Shows(Tab("VH_CLAN_QUEST"), "1");
        Click(Tab("VH_CLAN_QUEST"));
        Click(Tab("VH_HUD_CLAN"));
        game.Do(game.Hub.FollowPlayer);
        game.Pass(game.After(1));
        Shows(clan, "1");

        // Changed on the server only, so the client can learn of it only by loading again.
        world.Run(() => world.World.Clans[game.Hub.gameData.player.clan_id].QuestProgress = 1000);
        game.Do(game.Hub.RestartGame);
        game.Load();
        Assert.Equal(1, game.Hub.notifUI.GetNotification(Badges.ClanQuest)); // from the start, not only once the clan is read again
    }
}
