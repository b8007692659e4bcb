using System.Diagnostics;
using Vardholm.Desktop;
using Vardholm.LocalServer;

namespace Vardholm.Game;

/// <summary>Two real clients live through seasons on one server, whose days pass at will.</summary>
[Collection("A season")]
public sealed class SeasonTests : IDisposable
{
    /// <summary>Seconds from the end of a season to the results, on a busy machine.</summary>
    const double Change = 25;

    /// <summary>What may differ between a game that went on and one that was just started.</summary>
    static readonly List<string> differs =
    [
        ".SessionTicket", // each login has its own
        ".Token",
        ".achievementToSend", // the account hears of them once a minute
        ".bookmarks", // cleared with the old land, and written so since
        "regionList", // as they came, and drawn as far as they were looked at
        "Addressable", // what had to be fetched lies there now
        "cacheController.refusal", // the files of the old land are dropped once
        "isOnNewLand", // a land is new once
        ".pastRequest",
        ".Asked", // more often by whoever has to fetch the new land
        ".tip", // drawn by lot
        "_idleLastPotValueChanged", // a time
    ];

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("vardholm-season");
    readonly WorldClock clock = new();
    readonly GameServer server;
    readonly dynamic fickle;
    dynamic keen;
    dynamic[] here;

    public SeasonTests()
    {
        var options = new ServerOptions
        {
            DataFolder = folder.FullName,
            Seed = 1,
            Clock = clock,
        };
        server = Task.Run(() => GameServer.Start(options)).Result;
        here = [keen = Lord.Join(server.Address, () => clock.Now), fickle = Lord.Join(server.Address, () => clock.Now)];
        Until(() => here.All(lord => (bool)lord.IsHome), 120);
    }

    public void Dispose()
    {
        keen.Dispose();
        fickle.Dispose();
        Task.Run(async () => await server.DisposeAsync()).Wait();
        folder.Delete(recursive: true);
    }

    Vardholm.LocalServer.Player Record(dynamic lord) => server.Game.World.Players[(string)lord.Id];

    void Until(Func<bool> done, double seconds = 60)
    {
        for (var watch = Stopwatch.StartNew(); !done(); Thread.Sleep(2))
        {
            Assert.True(watch.Elapsed.TotalSeconds < seconds, string.Join("\n", here.Select(lord => (string)lord.Screen)));
            foreach (var lord in here)
                lord.Step();
        }
    }

    /// <summary>Whoever is here plays, sleeps through most of the season, and stays over its end.</summary>
    void PlaySeason(int number)
    {
        const double Last = 6;
        foreach (var lord in here)
            Record(lord).Attention.Minutes = 60;
        Assert.Equal(number, server.Game.World.Season.Number);
        clock.Skip(server.Game.World.Season.End - clock.Now - TimeSpan.FromSeconds(Last));
        Until(() => here.All(lord => (bool)lord.Sees("The season is over")));
        Until(() => here.All(lord => (bool)lord.Sees($"Season {number} has ended")), Change);
    }

    /// <summary>From the results over the reward to the new home.</summary>
    void GoHome(dynamic lord)
    {
        Tap(lord, "ClaimSeason");
        Until(() => lord.Sees("Click to"));
        while (lord.Sees("Click to")) // go on, or turn an item
            Tap(lord, "CloseReward");
        Tap(lord, "NewSeason");
        while (!(bool)lord.IsHome)
            Tap(lord, "ToArms");
        Assert.Equal(1, lord.Cities);
    }

    void Tap(dynamic lord, string name)
    {
        lord.Tap(name);
        Until(() => lord.IsIdle);
        var standing = Stopwatch.StartNew();
        Until(() => standing.Elapsed.TotalSeconds > 1);
    }

    [Fact]
    public void Three_seasons_are_lived_by_two_of_whom_one_stays_away_for_a_while()
    {
        PlaySeason(23);
        foreach (var lord in here)
            GoHome(lord);

        here = [keen];
        PlaySeason(24);
        GoHome(keen);

        // His machine has slept since.
        here = [keen, fickle];
        Until(() => fickle.Sees("A new season"));
        Tap(fickle, "ToArms");
        Until(() => fickle.IsHome);
        Assert.Equal((2, 1), (Record(keen).Seasons.Count, Record(fickle).Seasons.Count));
        PlaySeason(25);
        foreach (var lord in here)
            GoHome(lord);
        Assert.Equal((3, 2), (Record(keen).Seasons.Count, Record(fickle).Seasons.Count));
        Assert.Equal([23, 24, 25], server.Game.World.PastSeasons.Select(season => season.Number));
    }

    /// <summary>Whoever stays over a season's end has the same game before him as one who starts the program now.</summary>
    [Fact]
    public void A_restart_in_place_leaves_nothing_that_a_fresh_start_would_not_have()
    {
        here = [keen];
        PlaySeason(23);
        Rest();
        Dictionary<string, string> stayed = keen.Knowledge;
        here = [keen = Lord.Join(server.Address, () => clock.Now, (string)keen.Leave())];
        Until(() => keen.Sees("Season 23 has ended"));
        Rest();
        Dictionary<string, string> fresh = keen.Knowledge;
        string[] differences =
        [
            .. stayed
                .Keys.Union(fresh.Keys)
                .Where(path => stayed.GetValueOrDefault(path) != fresh.GetValueOrDefault(path) && !differs.Exists(path.Contains))
                .Select(path => $"{path}: {stayed.GetValueOrDefault(path, "-")} | {fresh.GetValueOrDefault(path, "-")}"),
        ];
        Assert.True(differences.Length == 0, string.Join('\n', differences));
    }

    void Rest()
    {
        var standing = Stopwatch.StartNew();
        Until(() => standing.Elapsed.TotalSeconds > 6);
    }
}
