/*
 * Checks the player that runs named clips on a node, one after another. Play starts a clip at
 * once, Queue lets one wait for the end of the current clip, and Completed reports the names that
 * the tests collect in heard. The clips turn or scale the figure, so their progress can be read
 * from it.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class ClipPlayerTests : IDisposable
{
    readonly TestScene test = new();
    readonly List<string> heard = [];
    readonly Panel figure = new();
    readonly ClipPlayer player;

    public ClipPlayerTests()
    {
        player = new()
        {
            Clips =
            {
                ["wave"] = p => p.Animate(.25, Ease.Linear, t => figure.Turn = t),
                ["idle"] = p => p.Animate(.25, Ease.Linear, t => figure.Scale = t),
            },
        };
        player.Completed += heard.Add;
        figure.Add(player);
        test.scene.Add(figure);
    }

    public void Dispose() => test.Dispose();

    /// <summary>
    /// With steps of .1 a clip of .25 seconds ends in the third step.
    /// </summary>
    void Step(int times)
    {
        for (int i = 0; i < times; i++)
            test.scene.Step(.1);
    }

    [Fact]
    public void One_clip_follows_the_other_and_the_last_goes_on()
    {
        player.Play("wave");
        player.Queue("idle", true);
        Step(4);
        Assert.Equal(["wave"], heard);
        Assert.Equal(("idle", 1f), (player.Current, figure.Turn));
        // A looping clip is still current after two more seconds and reports no end, not even when
        // Play replaces it.
        Step(20);
        Assert.Equal("idle", player.Current);
        player.Play("wave");
        Step(4);
        Assert.Equal(["wave", "wave"], heard);
    }

    [Fact]
    public void A_clip_that_is_hidden_half_way_or_does_not_exist_ends_too()
    {
        player.Play("wave");
        Step(1);
        figure.Active = false;
        Step(1);
        figure.Active = true;
        // Hiding has ended "wave" with a report, and an unknown name is reported at once without
        // becoming current.
        player.Play("dance");
        Assert.Equal(["wave", "dance"], heard);
        Assert.Equal("", player.Current);
    }

    [Fact]
    public void What_waits_is_not_played_once_its_object_is_gone()
    {
        player.Play("wave");
        player.Queue("idle", true);
        Step(1);
        // Destroying the figure ends the running clip with a report and drops the queued one.
        figure.Destroy();
        Step(2);
        Assert.Equal(["wave"], heard);
        Assert.Equal("", player.Current);
    }
}
