/*
 * Lays out the panel that shows a player's last season and lets him claim its reward. The widgets
 * that change are fields: Layout hangs them in the tree, and Fill later writes the season's values
 * into them. Setup switches between loadingPanel and mainPanel, depending on whether the season is
 * known yet. The claim button starts GetReward, which locks it while the answer is awaited.
 */
namespace Vardholm.Client;

partial class EndSeasonRewardPanel
{
    /// <summary>
    /// Its Close is null while the reward waits, and Back then clicks the claim button. Only a
    /// failed claim sets Close, which gives a way out.
    /// </summary>
    readonly Window window = new()
    {
        Width = 1500,
        Height = 880,
        Move = new(0, 36),
    };
    /// <summary>
    /// OnEnable opens it to .1 and no further, so each half moves aside by 45% of the width and a
    /// fringe stays in view. At .1 the pelmet is still fully down, as 1 - .1 * 10 is 0.
    /// </summary>
    readonly Curtain curtain = new();
    readonly Spinner loadingPanel = new();
    readonly Column mainPanel = new() { Gap = 20 };
    readonly Stage shield = new("league-bronze", 270) { Grow = 1, Height = 40 };
    /// <summary>
    /// Fill empties this before it adds the new badge, so refilling doesn't pile them up.
    /// </summary>
    readonly Stack badge = new() { Anchor = Anchor.BottomRight, Margin = 12 };
    readonly Avatar avatarUIParent = new(AvatarEtendardCreator.neutralAvatar, 172) { Width = 200 };
    readonly Icon clanIcon = new("clan", 40);
    readonly Label rankTMP = new() { Style = Theme.Heading.At(40), Align = .5f },
        dateTMP = new() { Style = Theme.Small, Align = .5f },
        yourNameTMP = new() { Style = Theme.Heading.At(52) },
        yourClanTMP = new() { Style = Theme.Body.At(32).In(Theme.InkSoft) },
        yourRankTMP = new() { Style = Theme.Figure.At(124), Align = .5f },
        yourLastSeasonP = new() { Style = Theme.Strong.At(32).In(Theme.Gain), Align = .5f },
        yourScoreTMP = Figure(),
        yourLevel = Figure(),
        yourPrestige = Figure();
    readonly AutoRewardGenerator rewardGenerator = new() { TileSize = 136, Grow = 1 };
    readonly GoldButton getRewardBTN = new()
    {
        Name = "ClaimSeason",
        Components = [new Shortcut(Key.Enter)],
        Key = "VH_SEASON_CLAIM",
        Size = ButtonSize.Large,
        Width = 400,
        Anchor = Anchor.Right,
    };

    /// <summary>
    /// Meant to run once, as it adds children to widgets held in fields.
    /// </summary>
    public Widget Layout()
    {
        // Set here because a field initialiser can't refer to the instance method GetReward.
        getRewardBTN.Clicked = () => Run(GetReward);
        shield.Add(badge);
        mainPanel.Add(
            new Row
            {
                Grow = 1,
                Gap = 24,
                Children = [League(), Deeds()],
            }
        );
        mainPanel.Add(
            new Well
            {
                Height = 172,
                Children =
                [
                    new Row
                    {
                        // The well's 172 less this margin on both sides leaves 136, just the
                        // TileSize of the rewards. Change the three together.
                        Margin = 18,
                        Gap = 18,
                        Children = [rewardGenerator, getRewardBTN],
                    },
                ],
            }
        );
        // Both may share one place, since Setup shows one and hides the other.
        window.Page = new Stack { Children = [loadingPanel, mainPanel] };
        // The curtain comes before the window, so it hangs behind it and never covers the result.
        return new Panel
        {
            Name = "EndSeasonRewardPanel",
            Active = false,
            Look = SplashPicture.Paint,
            Components = [this, new Door(FSMEvents.EventsName.OpenEndRewardPanel, FSMEvents.EventsName.CloseEndRewardPanel) { AtOnce = true }],
            Children = [curtain, window],
        };
    }

    /// <summary>
    /// Static, so that the field initialisers above can call it. The fixed width keeps the captions
    /// from shifting with the number of digits.
    /// </summary>
    static Label Figure() => new() { Style = Theme.Figure.At(44), Width = 130 };

    Card League() =>
        new()
        {
            Width = 440,
            Children =
            [
                new Column
                {
                    Margin = 14,
                    Gap = 6,
                    Children = [shield, rankTMP, dateTMP],
                },
            ],
        };

    Column Deeds() =>
        new()
        {
            Grow = 1,
            Gap = 20,
            Children =
            [
                new Row
                {
                    Gap = 28,
                    Children =
                    [
                        avatarUIParent,
                        new Column
                        {
                            Grow = 1,
                            Align = .5f,
                            Gap = 2,
                            Children = [yourNameTMP, new Row { Gap = 10, Children = [clanIcon, yourClanTMP] }],
                        },
                    ],
                },
                new Rule(),
                new Row
                {
                    Grow = 1,
                    Children =
                    [
                        new Column
                        {
                            // The rank's column takes 1.25 of 2.25 shares, about 56% of the room,
                            // for its large figure.
                            Grow = 1.25f,
                            Align = .5f,
                            Children = [yourRankTMP, yourLastSeasonP],
                        },
                        new Column
                        {
                            Grow = 1,
                            Gap = 20,
                            Align = .5f,
                            Children =
                            [
                                Fact("valour", yourScoreTMP, "VH_PRO_VALOUR"),
                                Fact("xp", yourLevel, "VH_CITIES_LEVEL"),
                                Fact("prestige", yourPrestige, "VH_LB_PRESTIGE"),
                            ],
                        },
                    ],
                },
            ],
        };

    /// <summary>
    /// Takes the label instead of a text, so that Fill can still write to the same label through
    /// its field.
    /// </summary>
    static Row Fact(string icon, Label value, string key) =>
        new() { Gap = 18, Children = [new Icon(icon, 62), value, new Label { Key = key, Style = Theme.Body.In(Theme.InkSoft) }] };
}
