/*
 * Builds the row of one muted player, with a button to his sheet and one that lifts the muting. It
 * changes no data itself: the id goes to the callback, and BlockListPanel, which supplies it, then
 * builds the rows again.
 */
namespace Vardholm.Client;

public sealed class BlockListItem : Card
{
    /// <summary>
    /// The seal shows the first character in upper case. An empty text gets a question mark, since
    /// cutting one character from it would throw.
    /// </summary>
    public BlockListItem(MutedPlayers muted, Action<string> unmute)
    {
        Height = 116;
        Add(
            new Row
            {
                Margin = 18,
                Gap = 24,
                Children =
                [
                    new WaxSeal(muted.u == "" ? "?" : muted.u[..1].ToUpperInvariant(), 80) { Wax = Theme.Grey },
                    new Label
                    {
                        Text = Markup.Plain(muted.u),
                        Style = Theme.Strong.At(34),
                        Grow = 1,
                    },
                    new PlainButton
                    {
                        Name = "PlayerSheet",
                        Key = "VH_HUD_PROFILE",
                        Icon = "profile",
                        Clicked = () => Ways.OpenPlayer(muted.id),
                    },
                    new YesButton
                    {
                        Name = "Unmute",
                        Key = "VH_CHAT_UNMUTE",
                        Icon = "chat",
                        Clicked = () => unmute(muted.id),
                    },
                ],
            }
        );
    }
}
