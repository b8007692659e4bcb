/*
 * Holds one goal of a live event as plain data, which the manager compares with the player's
 * counter and the panel displays.
 */
namespace Vardholm.Client;

/// <summary>A counter value to reach, and what it gives.</summary>
public sealed class GamePlayEventStep
{
    /// <summary>
    /// Measured against the whole counter, not from the previous step: after a goal of 3, a goal of
    /// 6 needs three more.
    /// </summary>
    public long goal;
    /// <summary>
    /// May be null; GamePlayEventStepItem then shows an empty RewardData in its place.
    /// </summary>
    public RewardData? gain;

    /// <summary>
    /// Builds a new array at each read, so a change to one result does not show in the next.
    /// </summary>
    public static GamePlayEventStep[] TestClanQuest =>
        [
            new()
            {
                goal = 3,
                gain = new() { fAcc = 5 },
            },
            new()
            {
                goal = 6,
                gain = new() { sd = 20 },
            },
            new()
            {
                goal = 9,
                gain = new() { armyHour = 72 },
            },
            new()
            {
                goal = 12,
                gain = new()
                {
                    chest = 1,
                    box = 1,
                    lootCase = 1,
                },
            },
            new()
            {
                goal = 15,
                gain = new() { goldHour = 72 },
            },
        ];
}
