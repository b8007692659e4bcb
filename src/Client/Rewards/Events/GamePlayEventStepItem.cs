/*
 * Shows one step as a numbered seal beside a card with the title, the rewards, and either a claim
 * button or a bar. The constructor reads the manager once and derives from it whether the step is
 * taken, ready or neither; Seal, Claim and Progress turn that into widgets. The item does not
 * listen for changes, so it stays as built until the panel replaces it, which the refresh event at
 * the end of a claim brings about.
 */
namespace Vardholm.Client;

/// <summary>One goal of a live event, with what it gives.</summary>
public sealed class GamePlayEventStepItem : Stack
{
    public GamePlayEventStepItem(string titleKey, GamePlayEventStep step, int index)
    {
        var events = hub.gamePlayEventLiveOpsManager;
        // The index counts from 0, the manager's numbers from 1. With lastIndexChecked at 2,
        // indexes 0 and 1 are taken; with indexComplete at 3, index 2 is ready. The -1 for none
        // matches no step. Only one step is ready at a time, so a later one that is also reached
        // shows a full bar until its turn comes.
        bool taken = index < events.lastIndexChecked,
            ready = index + 1 == events.indexComplete;
        // A counter of 7 shows as 3 / 3 on a goal of 3. The goal must not be negative, since
        // Math.Clamp throws when the upper bound is below the lower.
        long value = Math.Clamp(events.Counter, 0, step.goal);
        Grow = 1;
        Add(
            new Row
            {
                Gap = 20,
                Children =
                [
                    Seal(index + 1, taken, ready),
                    new Card
                    {
                        Grow = 1,
                        Chosen = ready,
                        Opacity = taken ? .7f : 1,
                        Children =
                        [
                            new Row
                            {
                                Margin = 16,
                                Gap = 16,
                                Children =
                                [
                                    new Column
                                    {
                                        Grow = 1,
                                        Align = .5f,
                                        Gap = 8,
                                        Children =
                                        [
                                            new Label { Key = titleKey, Style = Theme.Strong.At(32) },
                                            ready ? Claim(events) : Progress(value, step.goal, taken),
                                        ],
                                    },
                                    new AutoRewardGenerator { TileSize = 96, Anchor = Anchor.Right }.Setup(step.gain ?? new()),
                                ],
                            },
                        ],
                    },
                ],
            }
        );
    }

    static Stack Seal(int number, bool taken, bool ready) =>
        new()
        {
            Width = 96,
            Children =
            [
                new Seal(taken ? "check" : "", 84)
                {
                    // Taken is asked first and so wins over ready.
                    Face =
                        taken ? Theme.Green
                        : ready ? Theme.Yellow
                        : Theme.Smoke,
                },
                new Label
                {
                    Text = taken ? "" : $"{number}",
                    Style = Theme.OnMap.At(40),
                    Align = .5f,
                },
            ],
        };

    /// <summary>
    /// The click carries no step number: the manager claims whatever indexComplete holds at that
    /// moment. The button therefore belongs only on the step that is ready.
    /// </summary>
    static YesButton Claim(GamePlayEventLiveOpsManager events) =>
        new()
        {
            Name = "ClaimStep",
            Key = "VH_CLAIM",
            Size = ButtonSize.Small,
            Clicked = () => events.Claim().Alone(),
        };

    /// <summary>
    /// Relies on the caller to have limited the value to the goal. The cast keeps the fraction, so
    /// 6 of 12 fills half the bar and not none of it.
    /// </summary>
    static ProgressBar Progress(long value, long goal, bool taken) =>
        new()
        {
            Value = (float)value / goal,
            Text = $"{NumberFormat.Format(value)} / {NumberFormat.Format(goal)}",
            Face = taken ? Theme.Green : Theme.Yellow,
            Height = 44,
        };
}
