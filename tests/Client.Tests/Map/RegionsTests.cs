/*
 * Checks how Regions gets region files, keeps them on disk and finds neighbours. The fake server
 * reads the wanted centre from the request and answers with a small file for it. Regions asked for
 * wait in turn, and OnNewRegionLoaded reports each centre into the loaded list, so tests compare
 * that list with the number of downloads. Settle must run before either is read.
 */
namespace Vardholm.Client.Tests;

/// <summary>Reading, downloading and keeping region files.</summary>
public sealed class RegionsTests : IDisposable
{
    const string Download = "/tile/getRegion/";
    static readonly Loc near = new(76, 75),
        far = new(151, -76);
    readonly TestStore game = new();
    readonly List<Loc> loaded = [];

    public RegionsTests()
    {
        Regions = new(game.test.files);
        Regions.OnNewRegionLoaded += region => loaded.Add(region.Centre);
        game.server.Answer(Download, body => (200, FileOf(Json.Read<Loc>(body))));
    }

    public void Dispose() => game.Dispose();

    Regions Regions { get; }
    int Downloads => game.server.Asked.Count(call => call.Contains(Download));

    static byte[] FileOf(Loc centre) => new TestRegion(centre).Land(centre, 3).Data.ToFile();

    [Fact]
    public void Regions_are_downloaded_in_turn_and_then_read_from_disk()
    {
        // The region near is asked for twice but downloaded and reported once, and the others keep
        // their turn.
        foreach (var region in (Loc[])[near, far, near, default])
            Regions.DownloadRegionAtLoc(region);
        game.Settle();
        Assert.Equal([near, far, default], loaded);
        Assert.Equal(3, Downloads);

        // The saved list tells a new Regions what lies on disk, so far is loaded without a fourth
        // download.
        Regions.SaveRegionList();
        var later = new Regions(game.test.files);
        later.OnNewRegionLoaded += region => loaded.Add(region.Centre);
        later.DownloadRegionAtLoc(far);
        game.Settle();
        Assert.Equal([near, far, default, far], loaded);
        Assert.Equal(3, Downloads);
    }

    [Fact]
    public void A_damaged_file_is_fetched_again()
    {
        Regions.DownloadRegionAtLoc(near);
        game.Settle();
        var path = Regions.GetFilePathFromRegion(near);
        var file = game.test.files.Read(path)!;
        // In turn: the last byte cut off, an empty file, the last four bytes doubled, and the
        // whole file of another region.
        byte[][] damaged = [file[..^1], [], [.. file, .. file[^4..]], FileOf(far)];
        foreach (var damage in damaged)
        {
            game.test.files.Write(path, damage);
            // Forgets that the region is in memory, so that the damaged file is read.
            Regions.ramRegionLocs.Clear();
            Regions.DownloadRegionAtLoc(near);
            game.Settle();
            Assert.Equal(file, game.test.files.Read(path));
        }
        Assert.Equal(1 + damaged.Length, loaded.Count);
        Assert.Equal(1 + damaged.Length, Downloads);
    }

    [Fact]
    public void A_failed_download_is_not_kept_and_tried_again_while_the_others_go_on()
    {
        bool isUp = false;
        // The pattern with var matches any body and just names the region. The lambda reads isUp
        // at each call, so near fails until the test sets it.
        game.server.Answer(
            Download,
            body => Json.Read<Loc>(body) is var region && (isUp || region != near) ? (200, FileOf(region)) : (500, "sorry"u8.ToArray())
        );
        Regions.DownloadRegionAtLoc(near);
        Regions.DownloadRegionAtLoc(far);
        game.Settle();
        Assert.Equal([far], loaded);
        Assert.Null(game.test.files.Read(Regions.GetFilePathFromRegion(near)));

        isUp = true;
        // The failed region is tried again by itself within these four seconds; nobody asks for it
        // a second time.
        game.test.Wait(4);
        game.Settle();
        Assert.Equal([far, near], loaded);
    }

    /// <summary>Rounded towards zero, regions of the third ring would seem cut off.</summary>
    [Fact]
    public void Neighbours_stay_neighbours_on_the_small_grid()
    {
        var steps = RegionGrid.Dirs.Select(RegionGrid.Reduce).ToArray();
        foreach (var region in RegionGrid.Centres(6))
            Assert.Equal(steps, RegionGrid.Dirs.Select(d => RegionGrid.Reduce(region + d) - RegionGrid.Reduce(region)));
    }

    [Fact]
    public void Neighbours_are_those_within_the_set_distance()
    {
        Regions.serverRegion.UnionWith(RegionGrid.Centres(2));
        // Centres begins with the middle, which is no neighbour of itself. Distance 0 still gives
        // the six regions that touch it.
        Assert.Equal(RegionGrid.Centres(1).Skip(1).ToHashSet(), Regions.GetNeighborRegion([default], 0));
        // Two rings make 1 + 6 + 12 = 19 regions. From this one in the outer ring the farthest is
        // four steps away, which leaves the other 18.
        Assert.Equal(18, Regions.GetNeighborRegion([RegionGrid.Dirs[0] * 2], 4).Count); // as the server says: all, or some road would lead out of them
    }
}
