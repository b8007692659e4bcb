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

    readonly Tabs tabs = new(
        types.Select(type => new Tab(SkillDatabase.skillIcone[(int)type]) { Name = $"{type}", Key = $"VH_SKILL_NAME_{(int)type}" })
    );
    readonly Icon skill = new("", 150);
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
        tabs.Changed = index => SetupOnglet(types[index]);
        buyBtn.Clicked = BuyBySkydust;
        templesBtn.Clicked = GoToClanPanel;
        return new Window
        {
            Name = "TemplierPanel",
            Width = 1500,
            Active = false,
            TitleKey = "VH_CITY_TEMPLARS",
            Close = () => hub.fsmController.SetTrigger(Triggers.ExitClick),
            Back = backButton,
            Components = [this, new Door(FSMEvents.EventsName.OpenTemplierPanel, FSMEvents.EventsName.CloseTemplierPanel)],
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
                            new Column
                            {
                                Grow = 1,
                                Gap = 20,
                                Align = .5f,
                                Children = [skill, own, clan, next, buyBtn, skydust],
                            },
                            new Column
                            {
                                Width = 640,
                                Gap = 12,
                                Children = [new Label { Key = "VH_TEMPLAR_BEST", Style = Theme.Heading }, contributors, templesBtn],
                            },
                        ],
                    },
                ],
            },
        };
    }

    static Label Line(TextStyle style) =>
        new()
        {
            Style = style,
            Align = .5f,
            Lines = 2,
            Sprites = ["skydust"],
        };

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
