/*
 * Builds one row for a request to join or for an invitation the clan has sent, with portrait,
 * name, figures and the buttons that fit. The received flag decides between Choice, to accept or
 * decline, and TakeBack, to cancel. The row's content is settled in the constructor: Shows tells
 * an owner whether it still fits the data, and the answering buttons only call the clan controller
 * and leave the row as it is.
 */
namespace Vardholm.Client;

/// <summary>A player who asks to join the own clan, or whom it has invited.</summary>
public sealed class PlayerInvitItemScript : Card
{
    const float RowHeight = 106;

    readonly PlayerInvitData player;
    /// <summary>
    /// Kept for Shows; the constructor picks the buttons from its own parameter.
    /// </summary>
    readonly bool received;

    static ClanController clans => hub.clanController;

    /// <param name="received">He asks; otherwise he was invited.</param>
    public PlayerInvitItemScript(PlayerInvitData player, bool received)
    {
        (this.player, this.received) = (player, received);
        Height = RowHeight;
        Add(
            new Row
            {
                Margin = 10,
                Gap = 14,
                Children =
                [
                    new Button
                    {
                        Name = "PlayerSheet",
                        Width = 104,
                        Clicked = () => Ways.OpenPlayer(player._id),
                        Children = [ClanWords.Face(ClanWords.FaceOf(player._id), 84, 0, player.pr)],
                    },
                    new Column
                    {
                        Grow = 1,
                        Anchor = new(0, .5f),
                        Children =
                        [
                            new Label { Text = Markup.Plain(player.u), Style = Theme.Strong.At(32) },
                            new Label
                            {
                                Text = ClanWords.Line(
                                    ClanWords.Power(player.lB),
                                    ClanWords.Templars(player.tP.Values.Sum()),
                                    ClanWords.Prestige(player.pr)
                                ),
                                Style = Theme.Small,
                            },
                        ],
                    },
                    .. received ? Choice(player._id) : [TakeBack(player._id)],
                ],
            }
        );
    }

    /// <summary>
    /// Compares by value, so it also matches when the same player arrives as a new object. The side
    /// counts too: a player who goes from asking to being invited needs other buttons, so his old
    /// row no longer matches.
    /// </summary>
    public bool Shows(PlayerInvitData other, bool asReceived) =>
        (other._id, other.u, other.lB, other.pr, asReceived) == (player._id, player.u, player.lB, player.pr, received);

    /// <summary>
    /// For a player who asks. Declining goes through RemoveInvitePlayerToJoinClan, while TakeBack
    /// cancels the clan's own invitation through CancelInvitePlayerToJoinClan; the two calls must
    /// not be swapped.
    /// </summary>
    static IEnumerable<Widget> Choice(string playerId) =>
        [
            new YesButton
            {
                Name = "AcceptPlayer",
                Key = "VH_CLAN_WELCOME",
                Icon = "check",
                Anchor = Anchor.Right,
                Clicked = () => clans.AcceptPlayerInvit(playerId),
            },
            new Medallion("cross", 72)
            {
                Name = "DeclinePlayer",
                Face = Theme.Walnut,
                Anchor = Anchor.Right,
                Clicked = () => clans.RemoveInvitePlayerToJoinClan(playerId),
            },
        ];

    static PlainButton TakeBack(string playerId) =>
        new()
        {
            Name = "CancelInvitation",
            Key = "VH_CLAN_TAKEBACK",
            Anchor = Anchor.Right,
            Clicked = () => clans.CancelInvitePlayerToJoinClan(playerId),
        };
}
