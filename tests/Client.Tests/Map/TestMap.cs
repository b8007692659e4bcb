using System.Diagnostics;

namespace Vardholm.Client.Tests;

/// <summary>A filled store and a map that takes regions.</summary>
public sealed class TestMap : IDisposable
{
    readonly TestStore game = new();

    /// <summary>Of the scene. The runner's own would wait for work that nobody needs any more.</summary>
    readonly SynchronizationContext frames = SynchronizationContext.Current!;

    public TestMap()
    {
        server.Answer("/tile/city/by-box/", "[]");
        hub.mapRegionCreator.Initialize();
    }

    public GameManager hub => game.hub;
    public GameData store => game.store;
    public FakeServer server => game.server;
    public TestScene test => game.test;

    public void Dispose() => game.Dispose();

    public void Settle() => game.Settle();

    public void Build(params TestRegion[] regions)
    {
        SynchronizationContext.SetSynchronizationContext(frames);
        int wanted = hub.mapRegionCreator.regionList.Count + regions.Length;
        foreach (var region in regions)
            hub.mapRegionCreator.CreateRegion(region.Data);
        Until(() => hub.mapRegionCreator.regionList.Count == wanted);
        game.Settle();
    }

    /// <summary>Frames until other threads have done their part.</summary>
    public void Until(Func<bool> done)
    {
        SynchronizationContext.SetSynchronizationContext(frames);
        for (var watch = Stopwatch.StartNew(); !done(); Thread.Sleep(1))
        {
            Assert.True(watch.Elapsed.TotalSeconds < 60, string.Join('\n', test.log));
            test.Step();
        }
    }

    /// <summary>Moves the camera.</summary>
    public void Look(Loc at, int lod, float range = 60)
    {
        SynchronizationContext.SetSynchronizationContext(frames);
        hub.camController.lodValue.SetValue(lod);
        hub.mapDrawer.OnFocusChanged(Hex.World(at), range + lod);
        game.Settle();
    }
}
