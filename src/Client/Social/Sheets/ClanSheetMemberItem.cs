/*
 * Builds the card of one clan member in its constructor: a button with the face, then name and
 * remark, then the location if there is one. The role steers it: UNCONNECTED dims the card,
 * disables the button and replaces the power by a text, while LEADER marks the card as chosen.
 * ClanSheetPanelScript makes new cards at each Setup with a clan, so a card does not update
 * itself.
 */
namespace Vardholm.Client;

/// <summary>A member on the sheet of a clan.</summary>
public sealed class ClanSheetMemberItem : Card
{
    public const float CardHeight = 126;

    public ClanSheetMemberItem(ClanSheetMemberData member)
    {
        bool isBack = member.role != MemberData.Role.UNCONNECTED,
            leads = member.role == MemberData.Role.LEADER;
        (Grow, Chosen, Opacity) = (1, leads, isBack ? 1 : .6f);
        var row = new Row
        {
            Margin = 14,
            Gap = 12,
            Children =
            [
                new Button
                {
                    // Return() runs at the click, not when the card is built, so it notes the clan
                    // and origin that hold at that moment.
                    Name = "PlayerSheet",
                    Width = 108,
                    Interactable = isBack,
                    Clicked = () => Ways.OpenPlayer(member.id, hub.uiManager.clanSheetPanel.Return()),
                    Children = [ClanWords.Face(member.avatar, 92, isBack ? member.level : 0, member.prestige)],
                },
                new Column
                {
                    Grow = 1,
                    Anchor = new(0, .5f),
                    Children =
                    [
                        new Label { Text = Markup.Plain(member.username), Style = Theme.Strong },
                        new Label { Text = Remark(member, isBack, leads), Style = Theme.Small },
                    ],
                },
            ],
        };
        if (isBack && member.loc != default)
            row.Add(ClanWords.Show(member.loc, 68));
        Add(row);
    }

    static string Remark(ClanSheetMemberData member, bool isBack, bool leads) =>
        !isBack ? Utils.Text("VH_UNRECONNECTED")
        : leads ? ClanWords.Line($"<sprite=prestige> {Utils.Text("VH_LEADER")}", ClanWords.Power(member.power))
        : ClanWords.Power(member.power);
}
