/*
 * Builds a card for one suggested player, complete once the constructor has run: portrait, name, a
 * line of figures and an invite button. The portrait opens the player's sheet through Ways, while
 * the button only runs the action given by PlayerSuggestionPanel. That panel drops an invited
 * player by building new cards, so nothing here is updated later.
 */
namespace Vardholm.Client;

/// <summary>The portrait of a player who could be invited.</summary>
public sealed class PlayerClanSuggestionItem : Card
{
    /// <summary>
    /// PlayerSuggestionPanel hands this to CardRows together with the cards, so a change here
    /// reaches its list too.
    /// </summary>
    public const float CardHeight = 364;

    public PlayerClanSuggestionItem(PlayerSuggestion player, Action invite)
    {
        Grow = 1;
        // Banner parts are left out, as only a face is drawn here. If the player has no other
        // parts, face is empty and a random avatar, asked for with his name, takes its place.
        AvatarCustoScriptable[] face = [.. AvatarEtendardCreator.GetCustoScriptable(player.a).Where(part => !part.isEtendard)];
        Add(
            new Column
            {
                Margin = 14,
                Gap = 8,
                Children =
                [
                    new Button
                    {
                        Name = "PlayerSheet",
                        Grow = 1,
                        Clicked = () => Ways.OpenPlayer(player._id),
                        Children =
                        [
                            ClanWords.Face(
                                face.Length > 0 ? face : AvatarEtendardCreator.GetRandomAvatarCustoScriptable(player.u),
                                150,
                                player.l,
                                player.iv.pr
                            ),
                        ],
                    },
                    new Label
                    {
                        Text = Markup.Plain(player.u),
                        Style = Theme.Strong.At(32),
                        Align = .5f,
                    },
                    new Label
                    {
                        Text = ClanWords.Line(ClanWords.Power(player.lB), ClanWords.Templars(player.tP.Values.Sum())),
                        Style = Theme.Strong.At(26).In(Theme.InkSoft),
                        Align = .5f,
                    },
                    new YesButton
                    {
                        Name = "InvitePlayer",
                        Key = "VH_CLAN_INVITE",
                        Icon = "mail",
                        Size = ButtonSize.Small,
                        Clicked = invite,
                    },
                ],
            }
        );
    }
}
