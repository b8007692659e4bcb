/*
 * Draws one clan as a card in the list: banner on the left, name, facts and description beside it,
 * and at the bottom the languages with the button to join. JoinWay decides from the clan's data
 * what that button is, and the card only places it. The card keeps no state and does not follow
 * later changes, so ClanListPanelScript makes new cards at each refresh.
 */
namespace Vardholm.Client;

/// <summary>A clan that the player could join.</summary>
public sealed class ClanListItemScript : Card
{
    public ClanListItemScript(SimpleClanData clan)
    {
        // Asked once and used twice, so that the button and the highlight of the card rest on the
        // same answer.
        var way = JoinWay.To(clan);
        var go = way.Button(ButtonSize.Small);
        // Cards in a row share its width, three to a full row in the clan list.
        Grow = 1;
        // A clan that has invited the player stands out from the others.
        Chosen = way.Invited;
        Add(
            new Row
            {
                Margin = 16,
                Gap = 26,
                Children =
                [
                    new Button
                    {
                        // The banner is the way to the clan's own page; joining is left to the
                        // button below, so looking at a clan commits the player to nothing.
                        Name = "ClanSheet",
                        Anchor = Anchor.Top,
                        Clicked = () => Ways.OpenClan(clan.id),
                        Children = [new Banner(Standard.Of(clan.etendard), 184)],
                    },
                    new Column
                    {
                        Grow = 1,
                        Gap = 4,
                        Children =
                        [
                            new Label { Text = Markup.Plain(clan.name), Style = Theme.Heading.At(30) },
                            new Label
                            {
                                Text = ClanWords.Line(ClanWords.Power(clan.clanPower), ClanWords.Members(clan.memberCount)),
                                Style = Theme.Strong.At(26),
                            },
                            new Label
                            {
                                Text = Markup.Plain(clan.description),
                                Style = Theme.Small,
                                Lines = 3,
                            },
                            new Stack { Grow = 1 },
                            new Row
                            {
                                Gap = 12,
                                Children =
                                [
                                    new Label
                                    {
                                        // Takes the width that the button leaves, and may wrap to
                                        // a second line because a language name can be long.
                                        Text = ClanWords.Languages(clan.clanLanguage),
                                        Style = Theme.Small,
                                        Lines = 2,
                                        Grow = 1,
                                    },
                                    go,
                                ],
                            },
                        ],
                    },
                ],
            }
        );
    }
}
