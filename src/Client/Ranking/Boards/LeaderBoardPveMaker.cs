/*
 * Shows the valour board around the player next to a card that turns his place into a bonus for
 * two skills. Setup fills the card through PanelInfoFill and then the list. The card is built once
 * in Layout, and later answers only change the bar, the texts and the row of rates. It asks the
 * same question as the valour board around the player, so a fresh answer serves both.
 */
namespace Vardholm.Client;

/// <summary>Players by valour, beside what the own place adds to the rewards of marauder camps.</summary>
sealed class LeaderBoardPveMaker(LeaderBoardOpenPanel screen) : LeaderBoardMaker(screen, LeaderBoardType.MYPLAYER)
{
    readonly ProgressBar sliderBonus = new() { Face = Theme.Yellow, Height = 48 };
    readonly Label better = new() { Style = Theme.Body.In(Theme.InkSoft), Align = .5f };
    readonly Row rates = new();
    /// <summary>
    /// Kept as fields because Line places them in the card once and PanelInfoFill writes their
    /// texts anew for each answer.
    /// </summary>
    readonly Label saviorTMP = Reason(),
        saviorBonusTMP = Bonus(),
        reclaimerTMP = Reason(),
        reclaimerBonusTMP = Bonus();
    BoardView view = null!;

    protected override BoardView View => view;

    public Widget Layout()
    {
        view = new BoardView(Card()) { Components = [this] };
        return view;
    }

    protected override void Setup()
    {
        var entries = Entries;
        PanelInfoFill();
        int own = entries.ToList().FindIndex(TopPlayerLeaderBoardItem.IsMine);
        // The last argument is the index of the own entry, or 0 when the player is not among those
        // sent.
        view.List.ShowMany(entries.Count, TopLeaderBoardItem.RowHeight, i => new TopPlayerLeaderBoardItem(entries[i]), Math.Max(0, own));
    }

    void PanelInfoFill()
    {
        var brackets = GameSettings.marauders.rewardRatePerRank ?? [];
        // Without a bonus the card keeps what it showed before; the list is filled all the same.
        if (MarauderBonus.Of(Board, brackets) is not { } bonus)
            return;
        // Slider counts in percent and the bar in fractions: 75 becomes .75.
        sliderBonus.Value = bonus.Slider / 100;
        // Brackets hold fractions, so .5 becomes 50 to be comparable with bonus.Rate. Reversing
        // puts the last bracket at the left.
        ShowRates([.. brackets.Select(bracket => bracket.rate * 100).Reverse()], bonus.Rate);
        // Cut, not rounded: rank 24 of 200 entries gives 1 - 25 / 200 = .875 and shows 87. Rank 0
        // gives 100.
        better.Text = Scene.Texts.Format("VH_LB_BETTER", (int)(Board.myRatio * 100));
        saviorTMP.Text = Share(CampRules.Savior);
        // A percentage of a percentage, hence the division: a rate of 50 on a share of 20 would
        // give +10.
        saviorBonusTMP.Text = NumberFormat.Percent($"+{bonus.Rate * CampRules.Savior / 100}");
        reclaimerTMP.Text = Share(CampRules.Reclaimer);
        reclaimerBonusTMP.Text = NumberFormat.Percent($"+{bonus.Rate * CampRules.Reclaimer / 100}");

        string Share(int part) => $"{NumberFormat.Percent($"{part}")}  x{NumberFormat.Percent($"{bonus.Rate}")}";
    }

    /// <summary>Below the bar: what its parts are worth, the best at its end.</summary>
    void ShowRates(float[] all, float mine)
    {
        // Each answer builds the row anew, so the old labels have to go first.
        rates.DestroyChildren();
        foreach (var (i, rate) in all.Index())
        {
            // A stretching gap stands between labels but not before the first, so three rates get
            // two gaps and the outer ones sit at the ends of the bar.
            if (i > 0)
                rates.Add(new Stack { Grow = 1 });
            // The comparison is exact, so mine must come from the same calculation as the rates,
            // or no label is marked. Brackets with equal rates are all marked.
            rates.Add(new Label { Text = NumberFormat.Percent($"{rate}"), Style = rate == mine ? Theme.Strong.In(Theme.Gain) : Theme.Small });
        }
    }

    Card Card() =>
        new()
        {
            Width = 640,
            Children =
            [
                new Column
                {
                    Margin = 18,
                    Gap = 16,
                    Children =
                    [
                        new Place("place-camp")
                        {
                            Dusk = true,
                            Grow = 1,
                            Height = 40,
                        },
                        new Label
                        {
                            Key = "VH_LB_BONUS",
                            Style = Theme.Strong.At(34),
                            Align = .5f,
                        },
                        better,
                        new Column { Gap = 4, Children = [sliderBonus, rates] },
                        Line("shield", "VH_SKILL_NAME_13", saviorTMP, saviorBonusTMP),
                        Line("attack", "VH_SKILL_NAME_14", reclaimerTMP, reclaimerBonusTMP),
                    ],
                },
            ],
        };

    /// <summary>
    /// Takes the two labels from outside, so the caller can go on changing them after the line is
    /// built.
    /// </summary>
    static Well Line(string icon, string key, Label reason, Label bonus) =>
        new()
        {
            Height = 96,
            Children =
            [
                new Row
                {
                    Margin = 18,
                    Gap = 18,
                    Children =
                    [
                        new Icon(icon, 60),
                        new Label
                        {
                            Key = key,
                            Style = Theme.Strong.At(32),
                            Grow = 1,
                        },
                        reason,
                        bonus,
                    ],
                },
            ],
        };

    static Label Reason() => new() { Style = Theme.Body.In(Theme.InkSoft) };

    static Label Bonus() =>
        new()
        {
            Style = Theme.Figure.In(Theme.Gain),
            Width = 140,
            Align = 1,
        };
}
