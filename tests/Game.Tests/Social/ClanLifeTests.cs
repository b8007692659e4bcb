/*
 * Leads three clients through the life of one clan, from its founding to the last departure, and
 * checks after each act that the others' screens follow. Until drives it all: it steps every
 * client in turn, and Act, Write and Soon are built on it, so the clients stand still outside it.
 * The scenes of the test build on one another, each starting from the screens and the membership
 * the one before has left.
 */
using System.Diagnostics;
using Vardholm.LocalServer;

namespace Vardholm.Game;

/// <summary>Three real clients on one server, over the real realtime channel.</summary>
[Collection("A clan")]
public sealed class ClanLifeTests : IDisposable
{
    /// <summary>
    /// Seconds that Soon allows, where an ordinary wait has 30.
    /// </summary>
    const double AtOnce = 1;

    /// <summary>What has just appeared moves to its place first.</summary>
    const double Motion = .4;

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("vardholm-clans");
    readonly GameServer server;
    readonly dynamic[] lords;

    public ClanLifeTests()
    {
        var options = new ServerOptions { DataFolder = folder.FullName, Seed = 1 };
        // Started on a pool thread, so that blocking on Result cannot hold up a continuation that
        // wants the test's own context.
        server = Task.Run(() => GameServer.Start(options)).Result;
        lords = [Lord.Join(server.Address), Lord.Join(server.Address), Lord.Join(server.Address)];
        Until(() => lords.Count(lord => (bool)lord.IsHome) == lords.Length, 120);
        // The server's level is set only for players with an account; Grow then gives the clients
        // the same 20.
        foreach (var player in server.Game.World.Players.Values.Where(player => player.AccountId != null))
            player.Level = 20;
        foreach (var lord in lords)
            lord.Grow(20);
    }

    public void Dispose()
    {
        // The clients go before the server they talk to, and the server before the folder that
        // holds its data.
        foreach (var lord in lords)
            lord.Dispose();
        Task.Run(async () => await server.DisposeAsync()).Wait();
        folder.Delete(recursive: true);
    }

    /// <summary>
    /// Asks first and steps afterwards, so a condition that already holds costs no step. When the
    /// time is up, the test fails with the text of all screens.
    /// </summary>
    void Until(Func<bool> done, double seconds = 30)
    {
        for (var watch = Stopwatch.StartNew(); !done(); Thread.Sleep(2))
        {
            Assert.True(watch.Elapsed.TotalSeconds < seconds, string.Join("\n", lords.Select(lord => (string)lord.Screen)));
            foreach (var lord in lords)
                lord.Step();
        }
    }

    /// <summary>The others see at once what somebody has done.</summary>
    void Soon(Func<bool> seen) => Until(seen, AtOnce);

    void Act(dynamic lord, params string[] taps)
    {
        foreach (var name in taps)
        {
            var standing = Stopwatch.StartNew();
            // Waits by stepping the clients rather than by sleeping, since the motion would not go
            // on otherwise. Two taps therefore take at least .8 seconds, which do not count
            // against the limit of a later Soon.
            Until(() => standing.Elapsed.TotalSeconds > Motion);
            lord.Tap(name);
            Until(() => lord.IsIdle);
        }
    }

    /// <summary>
    /// The tap on the field comes first, as Type names no field and writes wherever the client is
    /// typing.
    /// </summary>
    void Write(dynamic lord, string field, string text)
    {
        Act(lord, field);
        lord.Type(text);
        Until(() => lord.IsIdle);
    }

    [Fact]
    public void A_clan_is_founded_lived_in_and_left_and_everybody_sees_it_at_once()
    {
        const string Clan = "Order of Ash";
        var (ada, bela, cyan) = (lords[0], lords[1], lords[2]);
        string a = ada.Name,
            b = bela.Name,
            c = cyan.Name;

        Act(ada, "Clan", "Found a clan");
        Write(ada, "ClanName", Clan);
        Act(ada, "CreateClan");
        Act(ada, "EnterHall");
        Until(() => ada.Sees("Send gifts to all"));

        // Invited.
        Act(bela, "Clan", "Letters");
        // Bela already has her letters open, so the invitation must appear on a screen that is
        // showing, without being fetched by a tap.
        Act(ada, "InvitePlayers");
        Write(ada, "SearchPlayer", b);
        Act(ada, "InvitePlayer");
        Soon(() => bela.Sees(Clan));
        ada.TapBeside("Invite lords", "ExitClick");
        Act(bela, "AcceptInvitation");
        Soon(() => ada.Sees(b) && bela.Sees(a));

        // Asked, and welcomed.
        Act(cyan, "Clan");
        Write(cyan, "SearchClan", Clan);
        Act(cyan, "SearchClanButton", "JoinClan");
        Soon(() => ada.Sees("They want to join") && ada.Sees(c));
        Act(ada, "AcceptPlayer");
        Soon(() => cyan.Sees(a) && cyan.Sees(b) && bela.Sees(c));
        Assert.True(ada.IsAlliedWith(cyan.Id) && cyan.IsAlliedWith(bela.Id));

        foreach (var lord in new[] { ada, bela })
            Act(lord, "ClanChat");
        Write(bela, "ChatInput", "Well met");
        Act(bela, "SendMessage");
        // Only Ada and Bela have the chat open, so Cyan is asked whether she hears the message,
        // not whether she sees it.
        Soon(() => ada.Sees("Well met") && bela.Sees("Well met") && cyan.Hears("Well met"));
        string home = cyan.ShareHome();
        Soon(() => ada.Sees(home) && bela.Sees(home));
        foreach (var lord in new[] { ada, bela })
            Act(lord, "ExitClick", "Clan");

        Act(cyan, "SendGifts");
        Soon(() => cyan.Sees("Gifts sent today") && ada.Sees("Gifts") && bela.Sees("Gifts"));

        // A new leader.
        ada.TapBeside(b, "ManageMember");
        Act(ada, "GiveLead", "Yes");
        // Who leads is told by "Invite", which must appear for Bela and vanish for Ada.
        Soon(() => bela.Sees("Invite") && !ada.Sees("Invite"));

        // Sent away in the middle of a talk, and gone.
        Act(cyan, "ClanChat");
        // Asked before she is sent away, so that the refusal below shows a right that was taken,
        // not one she never had.
        Assert.True(cyan.MayWrite("VH_CHAT_TOCLAN"));
        bela.TapBeside(c, "ManageMember");
        Act(bela, "Kick", "Yes");
        Soon(() => cyan.Sees("Your clan has sent you away") && !ada.Sees(c) && !bela.Sees(c));
        Assert.False(cyan.MayWrite("VH_CHAT_TOCLAN"));
        Act(ada, "LeaveClan", "Yes");
        Soon(() => ada.Sees("Find a clan") && !bela.Sees(a));
        Assert.False(bela.IsAlliedWith(ada.Id));
    }
}
