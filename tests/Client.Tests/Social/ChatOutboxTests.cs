/*
 * Drives the outbox with a clock of its own and a list in place of the channel. A line counts as
 * delivered when the player's own words come back through Hear, and Begin marks a new channel,
 * after which unconfirmed lines go out again.
 */
namespace Vardholm.Client.Tests;

public sealed class ChatOutboxTests
{
    static readonly DateTime noon = new(2024, 3, 5, 12, 0, 0, DateTimeKind.Utc);
    readonly List<string> sent = [];
    readonly ChatOutbox box;
    double now;

    public ChatOutboxTests() => box = new((text, _) => sent.Add(text));

    void Say(string text) => box.Say(text, ChatType.Global, "me");

    void Pass(double seconds)
    {
        // The end is fixed first, as the loop moves the clock itself in steps of .1 seconds.
        for (double end = now + seconds; now < end; now += .1)
            box.Step(now);
    }

    void Echo(string text, string who = "me", double? at = null) =>
        box.Hear(
            new()
            {
                p = who,
                m = text,
                d = Utils.DateToString(noon.AddSeconds(at ?? now)),
            },
            ChatType.Global
        );

    [Fact]
    public void Lines_go_out_in_order_and_no_faster_than_the_server_takes_them()
    {
        Say("one");
        Say("two");
        Pass(1);
        Assert.Equal(["one"], sent);
        Pass(1);
        Assert.Equal(["one", "two"], sent);
    }

    [Fact]
    public void A_line_that_was_cut_off_is_said_again_and_one_that_arrived_is_not()
    {
        Say("arrived");
        Say("lost");
        Pass(90);
        box.Begin(now); // the channel was dead all the time and is back; the server tells what was said last
        Echo("arrived");
        // The same words from somebody else confirm nothing, so this line is sent a second time.
        Echo("lost", "somebody");
        Pass(5);
        Assert.Equal(["arrived", "lost", "lost"], sent);
        Echo("lost");
        Assert.True(box.IsEmpty);
    }

    /// <summary>A new channel tells what was said last before it counts as open.</summary>
    [Fact]
    public void Words_said_before_are_not_taken_for_the_same_ones_that_wait()
    {
        Say("yes");
        Echo("yes", at: -3600); // yesterday, as the first channel tells
        Pass(1);
        double first = now;
        Echo("yes");
        Say("yes");
        Pass(2); // cut off
        // Carries the time of the first yes, which is confirmed already. It must not confirm the
        // second, so that one is sent again and makes three.
        Echo("yes", at: first);
        box.Begin(now);
        Pass(3);
        Assert.Equal(["yes", "yes", "yes"], sent);
        Echo("yes");
        Assert.True(box.IsEmpty);
    }
}
