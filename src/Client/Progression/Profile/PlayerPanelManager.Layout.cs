/*
 * Arranges the player's profile: portrait and banner on the left; name, experience, possessions,
 * strengths, renaming and season bests on the right. Widgets whose content changes are fields, so
 * they can be refilled without laying out the page again; Layout connects their handlers and
 * places them through small builders. Look, Fact and Part each make one kind of card, and Who,
 * Realm, Strengths, NewName and Bests use the fields within them. Layout is meant to run once per
 * instance, since the fields are single widgets and the tip button gains a child with each run.
 */
namespace Vardholm.Client;

partial class PlayerPanelManager
{
    /// <summary>
    /// Starts without any parts, as the banner does with an empty standard; both are blank until
    /// they are given a look.
    /// </summary>
    readonly Avatar portrait = new(Array.Empty<AvatarCustoScriptable>(), 280) { Anchor = Anchor.Centre };
    readonly Banner banner = new(Standard.Of([]), 270) { Anchor = Anchor.Centre };
    /// <summary>
    /// Made without text; here they get their style and place alone. Figure and Gain return a new
    /// label at each call, because each one stands in a different card.
    /// </summary>
    readonly Label playerNameText =
            new()
            {
                Name = "ProfileName",
                Style = Theme.Heading.At(54),
                Grow = 1,
            },
        clanNameText = new() { Style = Theme.Body.In(Theme.InkSoft) },
        totalArmyTMP = Figure(),
        totalCitiesTMP = Figure(),
        totalGoldTMP = Figure(),
        valourTMP = Figure(),
        bestPowerTMP = new() { Style = Theme.Strong, Sprites = ["valour"] },
        playerArmyProdText = Gain(),
        playerGoldProdText = Gain(),
        warning = new() { Style = Theme.Small, Lines = 2 };
    readonly PlainButton prestigeTMP = new() { Name = "SeePrestige", Size = ButtonSize.Small };
    readonly Icon bestRankBadge = new("league-bronze", 120);
    readonly ProgressBar xpSlider = new() { Height = 48, Grow = 1 };

    /// <summary>What the last levels have opened.</summary>
    readonly InfoPanelScript tip = new();
    readonly IconButton tipButton = new("info", 48) { Name = "LevelTip", Height = 48 };
    readonly Hint tipHint = new();
    /// <summary>
    /// One bar for each group, in the same order; Strengths pairs them by index. An initialiser can
    /// read groups because it is static, and it has to stay so.
    /// </summary>
    readonly ProgressBar[] sliders = [.. groups.Select(group => new ProgressBar { Face = group.Face, Height = 30 })];
    readonly Field newNameIF = new()
    {
        Name = "NewName",
        Limit = 12,
        Grow = 1,
    };
    readonly PriceButton renameBTN = new() { Name = "Rename", Width = 270 };

    readonly RTTScript citySkinPreviewIMG = new() { Width = 110, Height = 110 };
    readonly PlainButton resetPlayerBtn = new()
    {
        Name = "StartAfresh",
        Key = "VH_RESET_BUTTON",
        Icon = "refresh",
        Size = ButtonSize.Small,
    };

    public Widget Layout()
    {
        // The handlers are instance methods, which field initialisers may not name, so they are
        // attached here.
        resetPlayerBtn.Clicked = StartAfresh;
        newNameIF.Changed = _ =>
        {
            // The old warning goes before the new name is looked at, so that a warning raised by
            // that check is not wiped out.
            Warn("");
            TypingNewNameToRenamePlayer();
        };
        renameBTN.Clicked = RenamePlayer;
        prestigeTMP.Clicked = ShowPrestige;
        tipButton.Add(tipHint);
        // LevelTip is read at the click and not now, so a tip set after the layout is the one
        // shown. The mark behind it silences the compiler and checks nothing at run time, so there
        // must be a tip by then.
        tipButton.Clicked = () => tip.OnOpenInfo(LevelTip!);
        var page = new Row
        {
            Gap = 32,
            Children =
            [
                new Column
                {
                    // The left column keeps its width, and the right one, with Grow, takes what is
                    // left of the row.
                    Width = 470,
                    Gap = 16,
                    Children = [Look(portrait, "EditAvatar", "VH_AVATAR", EditAvatar), Look(banner, "EditBanner", "VH_BANNER", EditBanner)],
                },
                new Column
                {
                    Grow = 1,
                    Gap = 18,
                    Children =
                    [
                        Who(),
                        Realm(),
                        new Row
                        {
                            Gap = 18,
                            Grow = 1,
                            Children =
                            [
                                Strengths(),
                                new Column
                                {
                                    Grow = 1,
                                    Gap = 18,
                                    Children = [NewName(), Bests()],
                                },
                            ],
                        },
                    ],
                },
            ],
        };
        // The tip is laid out beside the page in the stack and not inside it, so it takes no room
        // from the columns.
        return new Stack { Components = [this], Children = [page, tip.Layout()] };
    }

    static Label Figure() => new() { Style = Theme.Figure };

    static Label Gain() => new() { Style = Theme.Small.In(Theme.Gain) };

    /// <summary>
    /// The picture sits in a growing stack, which leaves the button its own height at the bottom of
    /// the card. The name is that of the button, the key that of its caption.
    /// </summary>
    static Card Look(Widget picture, string name, string key, Action? edit) =>
        new()
        {
            Grow = 1,
            Children =
            [
                new Column
                {
                    Margin = 12,
                    Gap = 8,
                    Children =
                    [
                        new Stack { Grow = 1, Children = [picture] },
                        new PlainButton
                        {
                            Name = name,
                            Key = key,
                            Icon = "quill",
                            Size = ButtonSize.Small,
                            Clicked = edit,
                        },
                    ],
                },
            ],
        };

    Column Who() =>
        new()
        {
            Gap = 10,
            Children =
            [
                new Row { Gap = 16, Children = [playerNameText, new Icon("clan", 52), clanNameText] },
                new Row { Gap = 14, Children = [xpSlider, tipButton] },
            ],
        };

    /// <summary>
    /// Five cards with equal Grow share the width evenly. Cities and valour have no gain to show
    /// and pass null.
    /// </summary>
    Row Realm() =>
        new()
        {
            Gap = 16,
            Children =
            [
                Fact("army", "VH_PRO_SOLDIERS", totalArmyTMP, playerArmyProdText),
                Fact("gold", "VH_PRO_GOLD", totalGoldTMP, playerGoldProdText),
                Fact("cities", "VH_HUD_CITIES", totalCitiesTMP, null),
                Fact("valour", "VH_PRO_VALOUR", valourTMP, null),
                CityLook(),
            ],
        };

    /// <summary>
    /// Repeats the Grow and Height of Fact so that it lines up with its neighbours; change both
    /// together.
    /// </summary>
    Card CityLook() =>
        new()
        {
            Grow = 1,
            Height = 190,
            Children =
            [
                new Column
                {
                    Margin = 8,
                    Align = .5f,
                    Children =
                    [
                        Middle(citySkinPreviewIMG),
                        new PlainButton
                        {
                            Name = "CitySkins",
                            Key = "VH_HUD_SKINS",
                            Size = ButtonSize.Small,
                            Clicked = () => Ways.Open(Screen.Custo),
                        },
                    ],
                },
            ],
        };

    /// <summary>
    /// Shows icon and figure, then the caption, then the gain if there is one: three lines for
    /// gold, two for cities. Without a gain an empty array is spread, so no blank line takes up
    /// room; the cast gives both branches a common type.
    /// </summary>
    static Card Fact(string icon, string key, Label figure, Label? gain) =>
        new()
        {
            Grow = 1,
            Height = 190,
            Children =
            [
                new Column
                {
                    Margin = 14,
                    Align = .5f,
                    Children =
                    [
                        Middle(new Row { Gap = 10, Children = [new Icon(icon, 56), figure] }),
                        Middle(new Label { Key = key, Style = Theme.Small }),
                        .. gain == null ? (Widget[])[] : [Middle(gain)],
                    ],
                },
            ],
        };

    /// <summary>
    /// Changes the anchor of the widget it is given and hands the same one back, so it can stand
    /// inside a list of children. It wraps nothing: a field such as totalArmyTMP gets its anchor
    /// through a row, but playerArmyProdText is itself altered.
    /// </summary>
    static T Middle<T>(T widget)
        where T : Widget
    {
        widget.Anchor = Anchor.Top;
        return widget;
    }

    /// <summary>
    /// Builds a row of icon, name and bar for each group. The fixed width of the names makes all
    /// bars begin at the same place, and the centred column around each bar keeps it at its own
    /// height in a taller row. A new entry in groups gets its row and bar without a change here.
    /// </summary>
    Card Strengths() =>
        Part(
            "VH_PRO_STRENGTHS",
            [
                .. groups.Select(
                    (group, i) =>
                        new Row
                        {
                            Grow = 1,
                            Gap = 14,
                            Children =
                            [
                                new Icon(group.Icon, 46),
                                new Label
                                {
                                    Key = group.Name,
                                    Style = Theme.Body,
                                    Width = 150,
                                },
                                new Column
                                {
                                    Grow = 1,
                                    Align = .5f,
                                    Children = [sliders[i]],
                                },
                            ],
                        }
                ),
            ]
        );

    Card NewName()
    {
        var card = Part("VH_PRO_RENAME", new Row { Gap = 14, Children = [newNameIF, renameBTN] }, warning);
        // Part makes cards that grow; this one goes back to the height of its content, so the card
        // of bests below takes the rest of the column.
        card.Grow = 0;
        return card;
    }

    /// <summary>The best that the seasons have brought.</summary>
    Card Bests() =>
        Part(
            "VH_PRO_BESTS",
            new Row
            {
                Gap = 24,
                Children =
                [
                    bestRankBadge,
                    new Column
                    {
                        Grow = 1,
                        Align = .5f,
                        Gap = 6,
                        Children = [bestPowerTMP, prestigeTMP],
                    },
                    resetPlayerBtn,
                ],
            }
        );

    /// <summary>
    /// Puts a heading above the given lines, in their order. The card grows by default, and a
    /// caller that wants otherwise sets Grow afterwards, as NewName does.
    /// </summary>
    static Card Part(string key, params Widget[] lines) =>
        new()
        {
            Grow = 1,
            Children =
            [
                new Column
                {
                    Margin = 22,
                    Gap = 14,
                    Children = [new Label { Key = key, Style = Theme.Heading }, .. lines],
                },
            ],
        };
}
