using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public class GalleryTests
{
    public static TheoryData<string, Filling, int, int> All()
    {
        var all = new TheoryData<string, Filling, int, int>();
        foreach (var name in Gallery.Screens.Keys)
        {
            all.Add(name, Filling.Loaded, 1280, 720);
            all.Add(name, Filling.Empty, 1280, 960);
            all.Add(name, Filling.Long, 1680, 720);
        }
        return all;
    }

    [Theory, MemberData(nameof(All))]
    public void Every_screen_opens_without_a_fault(string name, Filling filling, int width, int height)
    {
        var scene = Gallery.Open(name, filling, new PictureRenderer(width, height));
        if (filling == Filling.Loaded)
            scene.Draw(); // the others are measured, not painted
        var faults = ScreenFaults.Of(scene, filling).ToList();
        scene.Quit();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }
}
