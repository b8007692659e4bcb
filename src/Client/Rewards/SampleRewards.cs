namespace Vardholm.Client;

/// <summary>Rewards to look at in the gallery.</summary>
static class SampleRewards
{
    public static readonly Dictionary<string, Func<Filling, Widget>> Screens = new()
    {
        ["AchievementRewardAnim"] = _ =>
            Won(() =>
                new()
                {
                    gold = 25_000,
                    saphirs = 150,
                    skillPoint = 2,
                }
            ),
        ["AchievementRewardAnim-Five"] = _ =>
            Won(() =>
                new()
                {
                    gold = 1_250_000,
                    chest = 3,
                    bigLootCase = 1,
                    fExAcc = 2,
                    tpGua = 1,
                }
            ),
        ["AchievementRewardAnim-Gem"] = _ =>
            Won(() =>
                new()
                {
                    gems =
                    [
                        new()
                        {
                            l = 1,
                            r = 2,
                            b = Skills.Striker,
                        },
                    ],
                }
            ),
        ["AchievementRewardAnim-Item"] = _ => Won(() => new() { items = [Items.Id(7, 2, 0)] }),
        ["AchievementRewardAnim-ItemTurned"] = _ => Won(() => new() { items = [Items.Id(7, 2, 0)] }, clicks: 1),
    };

    static SampleGame Won(Func<RewardData> reward, int clicks = 0) =>
        new(
            "",
            hub =>
            {
                hub.rewardList.SetupReward(reward());
                for (; clicks > 0; clicks--)
                    hub.rewardList.rewardAnim.OnClickClose();
            }
        );
}
