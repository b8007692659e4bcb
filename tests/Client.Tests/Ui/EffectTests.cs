/*
 * Checks text and transition effects: the pulse of a label, a general timed effect, the
 * typewriter, a label fed by events and the clouds that cover the screen. Show attaches a
 * component to a node and puts the node into the scene, after which the tests step time by hand.
 * Callbacks write into a list, so that their order is checked as well as their number.
 */
using Vardholm.Engine;

namespace Vardholm.Client.Tests;

public sealed class EffectTests : IDisposable
{
    readonly TestScene test = new();

    public void Dispose() => test.Dispose();

    T Show<T>(T component, Node node)
        where T : Component
    {
        node.Add(component);
        test.scene.Add(node);
        return component;
    }

    static Label Text() => new() { Style = Theme.Body };

    /// <summary>
    /// GREATER compares with the value just before, not with the highest: after 1200 and 1150, 1180
    /// pulses. Its first value gives no pulse, while for DIFFERENT the first value already counts
    /// as a change.
    /// </summary>
    [Theory]
    [InlineData(UIFeedBackText.Comparaison.GREATER, "", "1 200,1 150,1 180", "--+")]
    [InlineData(UIFeedBackText.Comparaison.DIFFERENT, "", "5,5,3", "+-+")]
    public void A_label_pulses_when_its_value_grows_or_changes(UIFeedBackText.Comparaison compare, string start, string values, string pulses)
    {
        var target = new Panel();
        var label = Show(
            new UIFeedBackText
            {
                eventListen = "Gold",
                compare = compare,
                target = target,
                effectDuration = .15f,
            },
            target
        );
        string seen = start;
        // The plain spaces of the test data become no-break spaces, the form in which the values
        // group their thousands.
        foreach (var value in values.Replace(' ', '\u00a0').Split(','))
        {
            UIEventManager.TriggerEvent("Gold", value);
            // The effect lasts .15 seconds, so it is running after the first step of .1 and over
            // after the second.
            test.scene.Step(.1);
            seen += target.Scale > 1 ? "+" : "-";
            test.scene.Step(.1);
            Assert.Equal((1f, false), (target.Scale, label.isPlaying));
        }
        Assert.Equal(pulses, seen);
    }

    [Fact]
    public void An_effect_tells_its_end_but_not_its_last_value_and_forgets_who_launched_it()
    {
        var heard = new List<string>();
        var effect = Show(
            new FeedBackEffect
            {
                effectDuration = .25f,
                curve = Curve.Linear,
                onFinished = () => heard.Add("scene"),
            },
            new Node()
        );
        // Steps of .1 in .25 seconds give 0.4 and 0.8. The third step ends the effect and calls
        // the handlers without reporting 1.0, onFinished first.
        effect.LaunchAction(v => heard.Add($"{v:0.0}"), () => heard.Add("once"));
        for (int i = 0; i < 4; i++)
            test.scene.Step(.1);
        // Launched without callbacks, it must not call those of the launch before, so only "scene"
        // is added.
        effect.LaunchAction();
        for (int i = 0; i < 4; i++)
            test.scene.Step(.1);
        Assert.Equal(["0.4", "0.8", "scene", "once", "scene"], heard);
    }

    [Fact]
    public void The_typewriter_shows_tags_in_one_step_and_keeps_the_rest_unseen()
    {
        var label = Text();
        var writer = Show(new VHTextWriter { timePerChar = .1f, timebeforeAnim = .05f }, label);
        writer.SetAnimatedText("A<b>b</b> <color=#ff0000>c</color><sprite=gold>");
        Assert.Equal("", label.Text);
        test.scene.Step(.1);
        // The unseen rest is written fully transparent. The colour tag inside it is left out, as
        // it would make the c visible, and the sprite gets the clear colour itself.
        Assert.Equal("A<color=#00000000><b>b</b> c<sprite=gold color=#00000000></color>", label.Text);
        test.scene.Step(.1);
        Assert.StartsWith("A<b><color=#00000000>b", label.Text);
        test.scene.Step(.2);
        Assert.StartsWith("A<b>b</b><color=#00000000> c", label.Text);
        // A click ends the writing and puts back the full text with its own colour tags.
        writer.OnClick();
        Assert.Equal("A<b>b</b> <color=#ff0000>c</color><sprite=gold>", label.Text);
        // A "<" that opens no tag is plain text and must be written like any other sign.
        writer.SetAnimatedText("x < y");
        test.scene.Step(2);
        Assert.Equal(("x < y", false), (label.Text, writer.isWriting));
    }

    [Fact]
    public void An_event_label_shows_the_event_then_its_payloads()
    {
        var label = Text();
        Show(new UITMPEventScript { Event = "Name" }, label);
        Assert.Equal("Name", label.Text);
        UIEventManager.TriggerEvent("Name", "Aldwin");
        Assert.Equal("Aldwin", label.Text);
    }

    [Fact]
    public void Clouds_cover_and_uncover_and_answer_at_once_when_there_is_nothing_to_do()
    {
        var clouds = new CloudsTransition();
        test.scene.Add(new Canvas { Children = [clouds.Layout()] });
        var heard = new List<string>();
        // Nothing is covered yet, so Close answers at once. The second Show also answers at once,
        // because the first is still moving.
        clouds.Close(() => heard.Add("not covered"));
        clouds.Show(() => heard.Add("covered"), true);
        clouds.Show(() => heard.Add("busy"));
        test.scene.Step(.5);
        Assert.Equal(["not covered", "busy"], heard);
        Assert.True(clouds.blocker.Active && clouds.vh_Logo.Active);
        test.scene.Step(.6);
        Assert.Equal((true, 1f), (clouds.isOpen, clouds.blockerImg.Opacity));
        clouds.Show(() => heard.Add("is covered"));
        // The callback looks at the blocker when it runs: "uncovered" means it is called before
        // the blocker is switched off.
        clouds.Close(() => heard.Add(clouds.blocker.Active ? "uncovered" : "too late"));
        test.scene.Step(1.1);
        Assert.Equal(["not covered", "busy", "covered", "is covered", "uncovered"], heard);
        Assert.False(clouds.isOpen || clouds.blocker.Active || clouds.vh_Logo.Active);
    }
}
