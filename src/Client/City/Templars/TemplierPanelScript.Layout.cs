/*
 * Builds the templar window: tabs on top, the own templars with the purchase on the left, the best
 * contributors on the right. The types array ties the tabs to the kinds of templars, so both
 * directions of the lookup rest on its order. Layout connects the handlers and arranges the
 * widgets, while UpdatePanelInfo fills them for the chosen kind. Side, Line and Contributor are
 * small builders that keep the cards and labels alike.
 */
namespace Vardholm.Client;

partial class TemplierPanelScript
{
    /// <summary>In the order of their tabs.</summary>
    public static readonly TemplierType[] types =
    [
        TemplierType.Recruiter,
        TemplierType.Striker,
        TemplierType.Guardian,
        TemplierType.Rusher,
        TemplierType.Prosperous,
    ];

    /// <summary>
    /// Made from types in the same order, so the index of a tab is also the index of its kind. A
    /// kind added to the array gets its tab here without further work.
    /// </summary>
    readonly Tabs tabs = new(
        types.Select(type => new Tab(SkillDatabase.skillIcone[(int)type]) { Name = $"{type}", Key = $"VH_SKILL_NAME_{(int)type}" })
    );
    readonly Stage skill = new("", 190) { Grow = 1 };
    /// <summary>
    /// These stay without text until UpdatePanelInfo runs, which writes all four anew for each
    /// kind.
    /// </summary>
    readonly Label own = Line(Theme.Heading),
        clan = Line(Theme.Heading),
        next = Line(Theme.Body),
        skydust = Line(Theme.Strong);
    readonly ListPage contributors = new()
    {
        Grow = 1,
        EmptyIcon = "templar",
        EmptyKey = "VH_TEMPLAR_NOBODY",
    };
    readonly PlainButton templesBtn = new()
    {
        Name = "ClanTemples",
        Key = "VH_CLAN_TEMPLES",
        Icon = "temple",
        Anchor = Anchor.Right,
    };
    readonly YesButton buyBtn = new() { Name = "BuyTemplar", Size = ButtonSize.Large };

    public Widget Layout()
    {
        // Index 2, for example, stands for Guardian. SetupOnglet may refuse the change during a
        // purchase and then sets the chosen tab back.
        tabs.Changed = index => SetupOnglet(types[index]);
        buyBtn.Clicked = BuyBySkydust;
        templesBtn.Clicked = GoToClanPanel;
        return new Window
        {
            Name = "TemplierPanel",
            Width = 1500,
            Active = false,
            TitleKey = "VH_CITY_TEMPLARS",
            Close = Ways.Close,
            Back = backButton,
            Components = [this, new Door(Screen.Templier)],
            Page = new Column
            {
                Gap = 20,
                Children =
                [
                    tabs,
                    new Row
                    {
                        Grow = 1,
                        Gap = 24,
                        Children =
                        [
                            Side(0, skill, own, clan, next, ShopParts.Named("VH_TEMPLAR_END", Theme.Strong), buyBtn, skydust),
                            Side(690, new Label { Key = "VH_TEMPLAR_BEST", Style = Theme.Heading }, contributors, templesBtn),
                        ],
                    },
                ],
            },
        };
    }

    /// <param name="width">0: all that is left.</param>
    static Card Side(float width, params Widget[] rows) =>
        new()
        {
            Width = width,
            Grow = width == 0 ? 1 : 0,
            Children =
            [
                new Column
                {
                    // The left card is made with width 0 and grows; the right one keeps its 690.
                    Margin = 22,
                    Gap = 16,
                    Children = [.. rows],
                },
            ],
        };

    /// <summary>
    /// Static because field initialisers call it, and those cannot use the instance.
    /// </summary>
    static Label Line(TextStyle style) =>
        new()
        {
            Style = style,
            Align = .5f,
            Lines = 2,
            Sprites = ["skydust"],
        };

    /// <summary>
    /// The count is passed in and not read from the member, because for the player himself CountOf
    /// takes the fresher number from his own data.
    /// </summary>
    static Card Contributor(MemberData member, int count) =>
        new()
        {
            Height = 96,
            Children =
            [
                new Row
                {
                    Margin = 8,
                    Gap = 16,
                    Children =
                    [
                        new Banner(Standard.Of(member.etendard), 80),
                        new Label
                        {
                            Text = Markup.Plain(member.name),
                            Style = Theme.Strong,
                            Grow = 1,
                        },
                        new Label { Text = $"{count}", Style = Theme.Figure },
                        new Icon("templar", 52),
                    ],
                },
            ],
        };
}
