/*
 * The saving of the world is tested at two levels. SaveFile alone is given worlds, cut-off files
 * and the states between the steps of a write, and must load the newest one that can be read. Then
 * whole servers meet a blocked file and a value that cannot be written, and must save by
 * themselves once the trouble is gone. Each test has a folder of its own, deleted afterwards.
 */
using System.Collections.Concurrent;

namespace Vardholm.LocalServer.Tests;

public class SaveFileTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("vardholm-save").FullName;
    readonly List<string> log = [];

    /// <summary>
    /// A new one at each use, so every load has to rely on the disk and not on what an earlier
    /// write remembered.
    /// </summary>
    SaveFile File => new(folder, log.Add);

    /// <summary>
    /// The seed is the mark by which a test tells which save was loaded.
    /// </summary>
    static byte[] World(int number) =>
        Json.Bytes(
            new World
            {
                Id = $"w{number}",
                Seed = number,
                Secret = [],
            }
        );

    string InFolder(string name) => Path.Combine(folder, name);

    public void Dispose() => Directory.Delete(folder, true);

    [Fact]
    public void The_newest_readable_save_counts_and_a_broken_one_is_kept_aside()
    {
        Assert.Null(File.Load());
        for (int i = 1; i <= 5; i++)
            File.Write(World(i));
        // Five writes leave the newest and two older ones: 5, 4 and 3.
        Assert.Equal(3, Directory.GetFiles(folder).Length);
        Assert.Equal(5, File.Load()!.Seed);

        System.IO.File.WriteAllBytes(InFolder("world.json"), World(5)[..20]);
        Assert.Equal(4, File.Load()!.Seed);
        Assert.Single(log);
        Assert.Equal(20, new FileInfo(InFolder("world.json.broken1")).Length);
        File.Write(World(6));
        Assert.Equal(6, File.Load()!.Seed);

        System.IO.File.WriteAllBytes(InFolder("world.json"), World(6)[..30]);
        // World 5 was put aside and never became an older save, so behind the broken 6 comes 4.
        // The second broken file gets its own number and does not replace the first.
        Assert.Equal(4, File.Load()!.Seed);
        Assert.Equal((20, 30), (new FileInfo(InFolder("world.json.broken1")).Length, new FileInfo(InFolder("world.json.broken2")).Length));
    }

    /// <summary>The states that a crash can leave, step by step of a write.</summary>
    [Fact]
    public void A_crash_while_writing_costs_that_save_at_most()
    {
        File.Write(World(1));
        File.Write(World(2));
        System.IO.File.WriteAllBytes(InFolder("world.json.new"), World(3)[..50]);
        Assert.Equal(2, File.Load()!.Seed);

        // The older saves move up first and world.json last, so after each step the newest whole
        // save is still found under one of the names.
        System.IO.File.Move(InFolder("world.1.json"), InFolder("world.2.json"));
        Assert.Equal(2, File.Load()!.Seed);
        System.IO.File.Move(InFolder("world.json"), InFolder("world.1.json"));
        Assert.Equal(2, File.Load()!.Seed);
        File.Write(World(4));
        Assert.Equal(4, File.Load()!.Seed);
        Assert.Empty(log);
    }

    [Fact]
    public async Task On_a_full_disk_the_world_goes_on_and_is_saved_when_there_is_room()
    {
        var troubles = new ConcurrentQueue<WorldTrouble>();
        Directory.CreateDirectory(InFolder("world.json.new")); // in the way, as a full disk is
        await using var server = await GameServer.Start(
            new()
            {
                DataFolder = folder,
                Log = _ => throw new IOException("No space left"),
                Troubled = troubles.Enqueue,
            }
        );
        // Marks the world as changed, so that a save is tried. As the log throws too, the trouble
        // can only be heard through Troubled.
        server.Game.Run(() => server.Game.Touched = true);
        await Until(() => troubles.Contains(WorldTrouble.DiskFull));
        Directory.Delete(InFolder("world.json.new"));
        // Nothing is touched again: the server has to retry on its own.
        await Until(() => System.IO.File.Exists(InFolder("world.json")));
    }

    /// <summary>Even at the end of the server, when no later save would mend it.</summary>
    [Fact]
    public async Task The_world_is_saved_again_after_any_other_fault()
    {
        await using var server = await TestServer.Start();
        var (me, _) = server.Join("Aelis");
        server.Game.Run(() => me.Stock.Gold = double.NaN); // cannot be written
        // Waits until a save has really failed; mended earlier, the fault might never have been
        // met.
        await Until(() => server.Log.Count > 0);
        server.Game.Run(() => me.Stock.Gold = 7);
        await server.Restart();
        Assert.Equal(7, server.Game.World.Players[me.Id].Stock.Gold);
    }

    /// <summary>
    /// Saves run on real time beside the test, so this looks every 50 ms and gives up after 60
    /// seconds.
    /// </summary>
    static async Task Until(Func<bool> done)
    {
        for (var end = DateTime.UtcNow.AddSeconds(60); !done(); await Task.Delay(50))
            Assert.True(DateTime.UtcNow < end, "It never came.");
    }
}
