/*
 * Shows one clan invitation or one request to join as a letter with banner, facts and seal. The
 * received flag picks both the heading and the bottom row: Choice to accept or decline, TakeBack
 * to withdraw. The buttons only pass the order to the clan controller and change nothing here.
 * When an order to decline or withdraw succeeds, the controller raises RefreshNoClanInvitPanel,
 * and it is for the listeners to draw the letters anew.
 */
namespace Vardholm.Client;

/// <summary>A letter from a clan that invites the player, or his own to a clan that he would like to join.</summary>
public sealed class ClanInvitItemScript : Stack
{
    const float LetterHeight = 278;

    static ClanController clans => hub.clanController;

    public ClanInvitItemScript(ClanInvitData clan, bool received)
    {
        Height = LetterHeight;
        // The invitation carries no banner, so it is looked up among the known clans, where the
        // controller puts the clan of each fetched letter. A clan that is not found gives an empty
        // list of parts instead of an error.
        var banner = hub.gameData.GetSimpleClanData(clan.clanId)?.etendard ?? [];
        Add(
            new Sheet
            {
                Folds = 1,
                Children =
                [
                    new Row
                    {
                        Margin = 26,
                        Gap = 24,
                        Children =
                        [
                            new Button
                            {
                                Name = "ClanSheet",
                                Anchor = Anchor.Left,
                                Clicked = () => Ways.OpenClan(clan.clanId),
                                Children = [new Banner(Standard.Of(banner), 216)],
                            },
                            new Column
                            {
                                Grow = 1,
                                Gap = 8,
                                Children =
                                [
                                    new Label { Key = received ? "VH_CLAN_LETTERFROM" : "VH_CLAN_LETTERTO", Style = Theme.Small },
                                    new Label { Text = Markup.Plain(clan.clanName), Style = Theme.Heading.At(36) },
                                    new Label { Text = Facts(clan), Style = Theme.Strong.At(28) },
                                    new Stack { Grow = 1 },
                                    received ? Choice(clan) : TakeBack(clan),
                                ],
                            },
                        ],
                    },
                ],
            }
        );
        // The seal bears the first character of the name. Taking it from an empty name would
        // throw, so such a letter goes without a seal.
        if (clan.clanName != "")
            Add(new WaxSeal(clan.clanName[..1], 92) { Anchor = Anchor.TopRight, Move = new(-24, 22) });
    }

    /// <summary>
    /// Line drops empty facts, so the spacing stays even whatever the clan has to show.
    /// </summary>
    static string Facts(ClanInvitData clan) =>
        ClanWords.Line(ClanWords.Power(clan.clanPower), ClanWords.Members(clan.memberCount), ClanWords.Languages(clan.clanLanguage));

    /// <summary>
    /// Declining needs the whole invitation for the controller, while accepting needs the clan's id
    /// alone.
    /// </summary>
    static Row Choice(ClanInvitData clan) =>
        new()
        {
            Gap = 14,
            Children =
            [
                Accept(clan.clanId),
                new PlainButton
                {
                    Name = "DeclineInvitation",
                    Key = "VH_CLAN_DECLINE",
                    Clicked = () => clans.DeclineClanInvit(clan),
                },
            ],
        };

    /// <summary>
    /// When JoinWay.WaitFor has something for this clan, its button takes the place of the accept
    /// button; only a null leads to the YesButton that joins.
    /// </summary>
    static ActionButton Accept(string clanId)
    {
        var button =
            JoinWay.WaitFor(clanId)?.Button(ButtonSize.Normal)
            ?? new YesButton
            {
                Name = "AcceptInvitation",
                Key = "VH_CLAN_JOINTHEM",
                Icon = "check",
                Clicked = () => clans.AcceptClanInvit(clanId),
            };
        // Set after the choice so that either button fills the row beside the decline button.
        button.Grow = 1;
        return button;
    }

    /// <summary>
    /// The label grows and so pushes the withdraw button to the end of the row.
    /// </summary>
    static Row TakeBack(ClanInvitData clan) =>
        new()
        {
            Gap = 14,
            Children =
            [
                new Label
                {
                    Key = "VH_CLAN_NOANSWER",
                    Style = Theme.Body.In(Theme.InkSoft),
                    Grow = 1,
                },
                new PlainButton
                {
                    Name = "WithdrawRequest",
                    Key = "VH_CLAN_TAKEBACK",
                    Clicked = () => clans.RemoveClanDemand(clan.clanId),
                },
            ],
        };
}
