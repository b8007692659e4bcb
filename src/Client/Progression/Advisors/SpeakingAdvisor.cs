/*
 * Stacks an advisor's portrait, a speech bubble and a clock with the time left of his service. The
 * bubble has no text of its own until Say gives it a key, while the clock's ticker gets its text
 * from Left.
 */
namespace Vardholm.Client;

/// <summary>An advisor with something to say, and how long he still serves.</summary>
public sealed class SpeakingAdvisor : Stack
{
    readonly Label saying = new()
    {
        Style = Theme.Body,
        Lines = 0,
        Align = .5f,
        Margin = 18,
    };

    public SpeakingAdvisor(Advisor who)
    {
        Grow = 1;
        Children =
        [
            new Column
            {
                Gap = 16,
                Children =
                [
                    new AdvisorPortrait(who, 300) { Anchor = Anchor.Top },
                    new Bubble
                    {
                        Under = true,
                        Move = new(0, 6),
                        Children = [saying],
                    },
                    new Stack { Grow = 1 },
                    new Row
                    {
                        Gap = 12,
                        Align = .5f,
                        Children = [new Icon("clock", 44), new Label { Style = Theme.Figure, Components = [new Ticker(() => Left(who))] }],
                    },
                ],
            },
        ];
    }

    /// <summary>
    /// Sayings.Any turns the name of a group of sayings into the key that the label shows.
    /// </summary>
    public void Say(string sayings) => saying.Key = Sayings.Any(sayings);

    static string Left(Advisor who)
    {
        // An end that has passed is replaced by the present moment, so the time left does not run
        // below zero.
        var end = ShopDetail_Advisor.End(who);
        return Utils.TimeUtils(end > Utils.dateNow ? end : Utils.dateNow);
    }
}
