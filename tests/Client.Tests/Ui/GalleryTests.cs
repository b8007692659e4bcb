/*
 * Opens the screens listed in Gallery.Screens under four combinations of filling, size and
 * language, and fails with the list of layout faults found. All supplies the cases, so a screen
 * added to the gallery is tested without a change here.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public class GalleryTests
{
    public static TheoryData<string, Filling, int, int, string> All()
    {
        var all = new TheoryData<string, Filling, int, int, string>();
        foreach (var name in Gallery.Screens.Keys)
        {
            all.Add(name, Filling.Loaded, 1280, 720, "English");
            all.Add(name, Filling.Loaded, 1280, 720, "French");
            all.Add(name, Filling.Empty, 1280, 960, "English");
            all.Add(name, Filling.Long, 1680, 720, "English");
        }
        return all;
    }

    [Theory, MemberData(nameof(All))]
    public void Every_screen_opens_without_a_fault(string name, Filling filling, int width, int height, string language)
    {
        var scene = Gallery.Open(name, filling, new PictureRenderer(width, height), language);
        if (filling == Filling.Loaded && language == "English")
            scene.Draw(); // the others are measured, not painted
        // ToList completes the check while the scene is still open. Quitting before the assertion
        // closes the scene even when faults are found.
        var faults = ScreenFaults.Of(scene, filling).ToList();
        scene.Quit();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }
}
