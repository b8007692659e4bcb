/*
 * Builds the widget tree for founding a clan: the banner with a name plate on the left, and on the
 * right the reasons to found one, the name field, a line of requirements and the price button.
 * Widgets that change later are fields, because the other half of the class writes to them; Text
 * and Gain make the parts that stay as they are. Layout hangs the component itself on the outer
 * row.
 */
namespace Vardholm.Client;

partial class CreateClanPanelScript
{
    /// <summary>
    /// Starts with a banner of no parts; OnEnable puts in the player's own, once there is data to
    /// read it from.
    /// </summary>
    readonly ClanHall hall = new(Standard.Of([])) { Hangs = .86f, Grow = 1 };
    readonly Label plate = new()
    {
        Style = Theme.HeadingLight.At(40),
        Align = .5f,
        Margin = 36,
    };
    /// <summary>
    /// Limit holds only the upper bound, 15. The lower one, 3, is checked on the trimmed text in
    /// ShowFault and OnClickCreate.
    /// </summary>
    readonly Field inputTMP = new()
    {
        Name = "ClanName",
        HintKey = "VH_CLAN_YOURS",
        Height = 84,
        Style = Theme.Heading.At(36),
        Limit = LongestName,
    };
    /// <summary>
    /// One label for the fault, the missing price or level, and the name rule: ShowFault picks
    /// which of them it tells.
    /// </summary>
    readonly Label requierementTMP = new() { Style = Theme.Small, Lines = 2 };
    readonly PriceButton createBTN = new() { Name = "CreateClan", Size = ButtonSize.Large };

    public Widget Layout() =>
        new Row
        {
            Gap = 36,
            Components = [this],
            Children =
            [
                new Stack
                {
                    Grow = 1,
                    Children =
                    [
                        hall,
                        new Plate
                        {
                            Anchor = Anchor.Bottom,
                            Move = new(0, -18),
                            Height = 76,
                            Children = [plate],
                        },
                    ],
                },
                new Column
                {
                    Width = 640,
                    Gap = 14,
                    Align = .5f,
                    Children =
                    [
                        Text("VH_CLAN_RAISE", Theme.Heading.At(46), .5f),
                        Text("VH_CLAN_RAISETEXT", Theme.Body.At(30), .5f),
                        new Rule(),
                        new Row
                        {
                            Gap = 16,
                            Children =
                            [
                                Gain("temple", "VH_CLAN_TEMPLES"),
                                Gain("gift", "VH_CLAN_GIFTS"),
                                Gain("quest", "VH_CLAN_QUESTS"),
                                Gain("chat", "VH_HUD_CHAT"),
                            ],
                        },
                        new Rule(),
                        Text("VH_CLAN_YOURNAME", Theme.Strong, 0),
                        inputTMP,
                        requierementTMP,
                        createBTN,
                    ],
                },
            ],
        };

    static Label Text(string key, TextStyle style, float align) =>
        new()
        {
            Key = key,
            Style = style,
            Align = align,
            Lines = 0,
        };

    static Column Gain(string icon, string key) =>
        new()
        {
            Grow = 1,
            Gap = 4,
            Children = [new Icon(icon, 76) { Anchor = Anchor.Centre }, Text(key, Theme.Small, .5f)],
        };
}
