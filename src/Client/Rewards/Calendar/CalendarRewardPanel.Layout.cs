/*
 * Builds the calendar's two halves: the next gift with its button or countdown, and beside it the
 * days in rows of seven. Layout makes the frame once; ShowGift and ShowDays empty and refill the
 * halves whenever Setup runs. Both go by shownAsClaimable instead of asking the clock again, so
 * Setup sets it first and the two halves agree.
 */
namespace Vardholm.Client;

partial class CalendarRewardPanel
{
    readonly Stack gift = new() { Width = 420 };
    readonly Column rewardContent = new() { Grow = 1, Gap = 14 };

    public Widget Layout() =>
        new Row
        {
            Gap = 24,
            Components = [this],
            Children = [gift, rewardContent],
        };

    void ShowGift()
    {
        var look = Look(Days[Next]);
        // Days from the next gift to the great one of its week: 6 when Next is 0, 0 when Next is
        // 6, and 6 again when Next is 7.
        int great = Week - 1 - Next % Week;
        gift.DestroyChildren();
        gift.Add(new Card { Chosen = shownAsClaimable });
        gift.Add(
            new Column
            {
                Margin = 16,
                Gap = 12,
                Children =
                [
                    new Stage(look.image, 240)
                    {
                        Light = shownAsClaimable ? Theme.Rarity[2] : Theme.Blue,
                        Grow = 1,
                        Height = 40,
                    },
                    new Label
                    {
                        Text = Utils.texts.Format("VH_CALENDAR_DAY", Next + 1),
                        Style = Theme.Heading.At(46),
                        Align = .5f,
                    },
                    new Label
                    {
                        Text = look.amount == "" ? look.name : $"{look.name} · {look.amount}",
                        Style = Theme.Strong.At(34),
                        Align = .5f,
                    },
                    new Label
                    {
                        Text = great == 0 ? Utils.Text("VH_CALENDAR_GREAT") : Utils.texts.Format("VH_CALENDAR_UNTILGREAT", great),
                        Style = Theme.Small,
                        Align = .5f,
                    },
                    shownAsClaimable ? Claim() : Wait(),
                ],
            }
        );
    }

    GoldButton Claim() =>
        new()
        {
            Name = "ClaimDay",
            Components = [new Shortcut(Key.Enter)],
            Key = "VH_CLAIM",
            Size = ButtonSize.Large,
            Clicked = ClaimReward,
        };

    /// <summary>
    /// The countdown does not turn into the button by itself: OnUpdate sees that the claim test has
    /// changed, and Setup builds the gift anew.
    /// </summary>
    static Label Wait() =>
        new()
        {
            Style = Theme.Figure,
            Align = .5f,
            Height = Theme.ButtonLarge,
            Components = [new Ticker(() => Utils.texts.Format("VH_REFRESH", Utils.FormatDate2Infos(Left)))],
        };

    /// <summary>
    /// Held at zero, so that the countdown shows no negative time between the end of the wait and
    /// the next Setup.
    /// </summary>
    static TimeSpan Left => CalendarReward.TimeToNextClaim is var left && left > TimeSpan.Zero ? left : TimeSpan.Zero;

    void ShowDays()
    {
        rewardContent.DestroyChildren();
        // The days are numbered before they are cut into weeks, so the index runs on through the
        // rows: the second row begins at 7, not at 0.
        foreach (var week in Days.Index().Chunk(Week))
            rewardContent.Add(
                new Row
                {
                    Grow = 1,
                    Gap = 14,
                    Children = [.. week.Select(day => Day(day.Index, day.Item))],
                }
            );
    }

    /// <summary>A calendar that begins anew has no taken days.</summary>
    DayTile Day(int index, RewardData reward)
    {
        var look = Look(reward);
        // Indexes count from 0, so the great days are 6, 13, 20 and so on, shown as day 7, 14 and
        // 21.
        bool great = (index + 1) % Week == 0;
        // dailyRewardIndex is the last day taken, or -1 for none. At 2, days 0 to 2 are taken and
        // day 3 is next. The test on Next covers an index that stands on the last day: without it
        // the whole calendar would look taken, although day 0 comes next.
        return new(index + 1, look.image, look.amount)
        {
            Grow = great ? 1.35f : 1,
            Great = great,
            Taken = Next != 0 && me.dailyRewardIndex % Days.Length >= index,
            Now = index == Next && shownAsClaimable,
        };
    }

    /// <summary>Of the first thing in it.</summary>
    static RewardScriptable Look(RewardData reward) =>
        reward.GetRewardDict() is [var (key, amount), ..] && RewardScriptableDataBase.GetRewardScriptableFromID(key) is { } look
            ? look with
            {
                amount = AutoRewardPrefab.Quantity(look, amount),
            }
            : new("", "gift", "");
}
