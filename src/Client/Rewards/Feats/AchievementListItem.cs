/*
 * Builds one row of the achievement panel: seal, title, description, a hidden tip, category icon,
 * reward and, at the right end, one of three widgets. A claim button shows while the achievement
 * is done but unpaid, a visit button while an undone one links to a social page, and a progress
 * bar otherwise. Touching the row flips IsOpen, which shows the tip and changes the height. Its
 * content is fixed when it is built; the panel makes new rows on a refresh and sets IsOpen again.
 */
namespace Vardholm.Client;

/// <summary>One achievement: how far it is, what it pays, and a tip when it is touched.</summary>
public sealed class AchievementListItem : Button
{
    /// <summary>
    /// Heights of the row without and with its tip; the tip gets the 44 between them.
    /// </summary>
    const float closed = 120,
        open = 164;
    /// <summary>
    /// Indexed by the number of the achievement's category, so the order must follow that enum, and
    /// a value outside 0 to 2 throws.
    /// </summary>
    static readonly string[] categories = ["temple", "chat", "attack"];

    readonly Label tips;

    public AchievementListItem(Achievement achievement, Action claim)
    {
        bool claimable = achievement.done && !achievement.rewarded;
        (Id, Height) = (achievement.id, closed);
        tips = new()
        {
            Text = "<sprite=info> " + Utils.Text(achievement.Look.achHelp),
            Style = Theme.Small.In(Theme.Mine),
            Active = false,
        };
        Clicked = () => IsOpen = !IsOpen;
        Add(new Card { Chosen = claimable });
        Add(
            new Row
            {
                Margin = 14,
                Gap = 20,
                Children =
                [
                    new Seal(achievement.Look.iconType, 92) { Face = FeatColour.Of(achievement.Look.achColor), Anchor = Anchor.Left },
                    new Column
                    {
                        Grow = 1,
                        Align = .5f,
                        Children =
                        [
                            new Label { Text = achievement.Title, Style = Theme.Strong.At(34) },
                            new Label { Text = achievement.Description, Style = Theme.Body.In(Theme.InkSoft) },
                            tips,
                        ],
                    },
                    new Icon(categories[(int)achievement.Look.category], 44) { Anchor = Anchor.Left },
                    new Label
                    {
                        Text = $"{achievement.reward} <sprite=sapphire>",
                        Style = Theme.Strong.At(36),
                        Align = 1,
                        Width = 110,
                    },
                    claimable ? Claim(claim) : Progress(achievement),
                ],
            }
        );
    }

    public string Id { get; }

    /// <summary>It shows its tip.</summary>
    public bool IsOpen
    {
        // The tip's own Active is the state, so no second flag can drift from what is shown.
        get => tips.Active;
        set => (tips.Active, Height) = (value, value ? open : closed);
    }

    static YesButton Claim(Action claim) =>
        new()
        {
            Name = "ClaimFeat",
            Key = "VH_CLAIM",
            Width = 260,
            Anchor = Anchor.Right,
            Clicked = claim,
        };

    static Widget Progress(Achievement achievement)
    {
        // A link counts only while the goal is open. Link 3 on an undone achievement gives the
        // visit button; link 0, or 3 once it is done, gives the bar.
        if (!achievement.done && Page(achievement.Look.socialNetworklink) is { } visit)
            return new PlainButton
            {
                Key = "VH_OPEN",
                Width = 260,
                Anchor = Anchor.Right,
                Clicked = visit,
            };
        return new ProgressBar
        {
            Value = achievement.weight,
            Text = $"{NumberFormat.Format(achievement.value)} / {NumberFormat.Format(achievement.targetValue)}",
            Face = achievement.done ? Theme.Green : Theme.Yellow,
            Width = 260,
            Anchor = Anchor.Right,
        };
    }

    static Action? Page(int link)
    {
        var pages = hub.uiManager;
        return link switch
        {
            1 => pages.OpenDiscord,
            2 => pages.OpenFacebook,
            3 => pages.OpenTwitch,
            4 => pages.OpenInsta,
            5 => pages.OpenTwitter,
            _ => null,
        };
    }
}
