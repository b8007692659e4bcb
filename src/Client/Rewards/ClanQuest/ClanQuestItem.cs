/*
 * Builds the card for one stop of the clan's quest: what it gives and, below, a check, a claim
 * button or a progress bar. The constructor settles the state once, from the player's record and
 * the quest manager. A claim only calls the manager, which then triggers a refresh event; the
 * panel answers it by building new cards.
 */
namespace Vardholm.Client;

/// <summary>A stop of the clan's quest: the player's share, taken, to be taken, or still to be reached.</summary>
public sealed class ClanQuestItem : Card
{
    public ClanQuestItem(int index, GamePlayEventStep step, long progress)
    {
        // wQ counts the stops the player has taken and is thus the index of the next one. At 2,
        // stops 0 and 1 are taken and only stop 2 can be ready.
        bool taken = index < me.wQ,
            ready = hub.questManager.CanTake(index);
        var gain = step.gain ?? new();
        var things = gain.GetRewardDict();
        Grow = 1;
        Chosen = ready;
        Opacity = taken ? .72f : 1;
        Add(
            new Column
            {
                Margin = 18,
                Gap = 12,
                Children =
                [
                    new AutoRewardGenerator
                    {
                        // Several things share the width, so their tiles are smaller. Only a lone
                        // thing is named beneath; otherwise the label stays empty.
                        TileSize = things.Count > 1 ? 94 : 128,
                        Align = .5f,
                        Grow = 1,
                    }.Setup(gain),
                    new Label
                    {
                        Text = things is [var (key, _)] ? RewardScriptableDataBase.GetRewardScriptableFromID(key)?.name ?? "" : "",
                        Style = Theme.Strong.At(30),
                        Align = .5f,
                    },
                    new Stack
                    {
                        Height = Theme.Button,
                        Children =
                        [
                            taken ? Taken()
                            : ready ? Claim()
                            : Progress(Math.Clamp(progress, 0, step.goal), step.goal),
                        ],
                    },
                ],
            }
        );
    }

    static Label Taken() =>
        new()
        {
            Text = "<sprite=check> " + Utils.Text("VH_CLANQUEST_TAKEN"),
            Style = Theme.Strong.In(Theme.Gain),
            Align = .5f,
        };

    /// <summary>
    /// No stop is passed along, since only the one at wQ gets this button.
    /// </summary>
    static YesButton Claim() =>
        new()
        {
            Name = "ClaimStop",
            Key = "VH_CLAIM",
            Clicked = () => hub.questManager.ClaimReward(),
        };

    /// <summary>
    /// The caller has limited the value to the goal, so the bar never overruns. A stop the clan has
    /// reached shows a full bar while the player still has an earlier one to take.
    /// </summary>
    static ProgressBar Progress(long value, long goal) =>
        new()
        {
            Value = (float)value / goal,
            Text = $"{value} / {goal}",
            Face = Theme.Yellow,
        };
}
