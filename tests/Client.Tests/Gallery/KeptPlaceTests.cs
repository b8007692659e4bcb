using Vardholm.Engine;

namespace Vardholm.Client.Tests;

/// <summary>The game reads from the server whenever it likes, and tells the open screen to show the store again.</summary>
public class KeptPlaceTests
{
    const float Place = 20;

    static readonly string[] refreshes =
    [
        .. typeof(Events)
            .GetFields()
            .Where(field => field.Name.StartsWith("Refresh", StringComparison.Ordinal))
            .Select(field => (string)field.GetRawConstantValue()!)
            .Except([Events.RefreshMovementMono, Events.RefreshQuickShowMission]) // these bring their news along
            .Except([Events.RefreshNewsTitle]), // only at the start, and for another language
    ];

    /// <summary>But for the fair, whose stalls always fit on its page.</summary>
    public static TheoryData<string> Screens =>
        [.. Gallery.Screens.Keys.Where(name => !name.StartsWith(nameof(ShopLiveOpsPanel), StringComparison.Ordinal))];

    [Theory, MemberData(nameof(Screens))]
    public void Every_list_stays_where_the_player_has_it(string name)
    {
        var scene = Gallery.Open(name, Filling.Loaded, new PictureRenderer(1280, 720));
        Lists().ForEach(list => list.Height = 2 * Place); // so that few rows can be scrolled, too
        scene.Step(1);
        Lists().ForEach(list => list.Position = Place);
        scene.Step(0); // from here on no time passes: the credits roll by themselves
        var before = Lists().ConvertAll(list => list.Position);
        if (before.Count > 0 && GameManager.Data != null)
            scene.Frames.Do(Read);
        scene.Step(0);
        var after = Lists().ConvertAll(list => list.Position);
        scene.Quit();
        Assert.Equal(before, after);

        List<Scroll> Lists() => [.. scene.First<Sharpness>()!.Node.Below().OfType<Scroll>()];
    }

    static void Read()
    {
        GameManager.instance!.FollowPlayer();
        foreach (string refresh in refreshes)
            UIEventManager.TriggerEvent(refresh);
    }
}
