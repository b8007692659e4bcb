namespace Vardholm.LocalServer.Tests;

/// <summary>What once cost players something, or gave them what was not theirs. Each test names the loss.</summary>
public class NothingLostTests
{
    /// <summary>Others gave 600 orders before a lost answer was asked for again: the box was paid twice. So was one with a long answer.</summary>
    [Fact]
    public async Task An_order_on_a_busy_server_is_carried_out_once()
    {
        await using var field = await Field.Start();
        var (_, other) = field.Server.Join("Borin");
        field.Me.Stock.Boxes.Chests = 5000;
        Task<(int, byte[] Body)> Buy() => Give("/player/inventory/genLoot", """{"id":4}""", "box");
        Task<(int, byte[] Body)> Open() => Give("/player/inventory/openLoot", """{"p":"c","all":true}""", "chests");
        Task<(int, byte[] Body)> Give(string path, string body, string key) => field.Server.Send("POST", path, body, field.Token, Service.Base, key);
        var (bought, opened) = (await Buy(), await Open());
        Assert.True(opened.Body.Length > 16 * 1024);

        for (int i = 0; i < 600; i++)
            await field.Server.Send("POST", "/city/rename", "{}", other, Service.Base, $"other{i}");
        field.Server.Clock.Advance(TimeSpan.FromMinutes(19));
        await field.Server.Restart();

        Assert.Equal(bought.Body, (await Buy()).Body);
        Assert.Equal(opened.Body, (await Open()).Body);
        Assert.Equal(440, field.Game.World.Players[field.Me.Id].Stock.Sapphires);
    }

    /// <summary>A disk that cannot be written said that the world was open in another window.</summary>
    [Fact]
    public async Task A_world_that_cannot_be_written_is_not_called_open()
    {
        var folder = Directory.CreateTempSubdirectory();
        // Nobody may write to a program that runs.
        File.CreateSymbolicLink(Path.Combine(folder.FullName, "world.lock"), Environment.ProcessPath!);
        var fault = await Assert.ThrowsAnyAsync<Exception>(() => GameServer.Start(new() { DataFolder = folder.FullName }));
        Assert.True(fault is IOException and not WorldInUseException or UnauthorizedAccessException, $"{fault}");
        folder.Delete(true);
    }

    /// <summary>A new account sent made-up counters and was paid 900 sapphires for battles, prestige and seasons it never had.</summary>
    [Fact]
    public async Task Made_up_feats_are_not_paid_but_true_ones_are()
    {
        await using var field = await Field.Start();
        var counters = field.Game.World.Accounts[field.Me.AccountId!].Achievements;
        foreach (var rule in Achievements.All)
            counters[rule.Id] = new(long.MaxValue, false);
        async Task<int> Claim()
        {
            int before = field.Me.Stock.Sapphires;
            Assert.Equal(200, (await field.Ask("/player/achievement/claimAchievement", Achievements.All.Select(rule => rule.Id))).Code);
            return field.Me.Stock.Sapphires - before;
        }

        // What any client can do in its first minute by looking around stays a matter of trust.
        Assert.InRange(await Claim(), 0, 60);
        Assert.Equal(0, await Claim());

        field.Game.Garrisons.Set(field.Home, 1000);
        foreach (var target in field.Neutrals)
            Assert.InRange((await field.March(field.Home, target, 300)).Code, 200, 200);
        field.Server.Pass(TimeSpan.FromHours(2));
        string[] won = ["WIN_ATT_3", "ATTARM_100", "CON_NEU", "CON_3"];
        Assert.Equal(won.Sum(id => Achievements.Find(id)!.Reward), await Claim());
    }

    /// <summary>Who had left 200 gifts untouched, as after some months away, never heard that his pass had ended or his league changed.</summary>
    [Fact]
    public async Task News_arrives_however_many_gifts_wait()
    {
        await using var field = await Field.Start();
        for (int i = 0; i < 200; i++)
            field.Game.Mail.Send(field.Me, Letter.ClanGift, "VH_DON_NOTIF_TITLE", new() { Saphirs = 5 });
        string[] news = ["VH_MAIL_LEAGUEUP", "VH_MAIL_PASSEND"];
        foreach (var text in news)
            field.Game.Mail.Send(field.Me, Letter.System, text);
        Assert.Equal(news, field.Me.Mail.Where(letter => !letter.IsClaimable).Select(letter => letter.Text));
    }

    /// <summary>For a moment the clock stood in 2099. The world stayed there for good, with 939 chests and a thousand letters.</summary>
    [Fact]
    public async Task A_clock_that_leaps_far_ahead_takes_the_world_with_it_only_if_it_stays_there()
    {
        await using var field = await Field.Start();
        var (today, letters) = (field.Game.Now, field.Me.Mail.Count);
        var leap = TimeSpan.FromDays(74 * 365);

        field.Server.Pass(leap);
        field.Server.Pass(TimeSpan.FromMinutes(5));
        Assert.Equal(today.AddMinutes(5), field.Game.Now);
        Assert.Single(field.Server.Log);
        await field.Server.Restart(away: -leap); // set right
        field.Server.Pass(TimeSpan.FromMinutes(5));
        Assert.Equal(today.AddMinutes(10), field.Game.Now);
        Assert.Equal(letters, field.Game.World.Players[field.Me.Id].Mail.Count);

        // Who was away for half a year is told, and opens the game once more.
        await field.Server.Restart(away: TimeSpan.FromDays(180));
        Assert.Equal(today.AddMinutes(10), field.Game.Now);
        await field.Server.Restart(away: TimeSpan.FromMinutes(1));
        Assert.Equal(today.AddDays(180), field.Game.Now, TimeSpan.FromMinutes(12));
    }
}
