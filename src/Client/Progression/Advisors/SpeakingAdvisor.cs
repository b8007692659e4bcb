namespace Vardholm.Client;

/// <summary>An advisor with something to say, and how long he still serves.</summary>
public sealed class SpeakingAdvisor : Stack
{
    readonly Label length = new() { Style = Theme.Figure };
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
                        Children = [new Icon("clock", 44), length],
                    },
                ],
            },
        ];
    }

    public void Say(string sayings) => saying.Key = Sayings.Any(sayings);

    public void ServeUntil(DateTime end) => length.Text = Utils.TimeUtils(end > Utils.dateNow ? end : Utils.dateNow);
}
