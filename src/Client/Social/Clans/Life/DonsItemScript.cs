/*
 * Builds the card of one gift: a lit picture with the giver at the bottom left and the reward at
 * the bottom right, and a name below. The giver is looked up by name in the player's clan. When
 * nobody is found, the clan's banner and name take the place of the face and the giver's name, or
 * empty ones if there is no clan.
 */
namespace Vardholm.Client;

/// <summary>A gift and who gave it. Those who have left the clan are the clan itself.</summary>
public sealed class DonsItemScript : Card
{
    public const float CardHeight = 340;

    public DonsItemScript(MessagerieInterneMsg letter)
    {
        var data = hub.gameData;
        var giver = data.GetAvatarFromNameInMyClan(letter.fr);
        Widget who =
            giver != null
                ? ClanWords.Face(giver, 96, 0, data.GetPrestigeFromNameInMyClan(letter.fr))
                : new Banner(Standard.Of(data.MyClan?.etendard ?? []), 118);
        (who.Anchor, who.Move) = (Anchor.BottomLeft, new(10, -10));
        Grow = 1;
        Add(
            new Column
            {
                Margin = 12,
                Gap = 8,
                Children =
                [
                    new Stack
                    {
                        // The light of the picture follows the length of the giver's name, so one
                        // giver has the same colour on each card: "Rolf" has 4 letters, 4 % 3 is
                        // 1, hence Rarity[2]. The index stays between 1 and 3.
                        Grow = 1,
                        Children =
                        [
                            new Stage("gift", 180) { Light = Theme.Rarity[1 + letter.fr.Length % 3] },
                            who,
                            new AutoRewardGenerator
                            {
                                TileSize = 96,
                                Anchor = Anchor.BottomRight,
                                Move = new(-8, -8),
                            }.Setup(letter.g!),
                        ],
                    },
                    new Label
                    {
                        Text = Markup.Plain(giver != null ? letter.fr : data.MyClan?.name ?? ""),
                        Style = Theme.Strong,
                        Align = .5f,
                    },
                ],
            }
        );
    }
}
