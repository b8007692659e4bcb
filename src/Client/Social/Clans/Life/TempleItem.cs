/*
 * Builds the card of one temple: a picture of the place with the holder's banner, and below it an
 * icon, the skill with its bonus, and the holder with his soldiers. The holder is found first,
 * since both banner and name come from him. An inactive temple is greyed and dimmed, and a notice
 * replaces the holder's name.
 */
namespace Vardholm.Client;

/// <summary>A temple: who holds it with how many soldiers, and what it gives.</summary>
public sealed class TempleItem : Card
{
    public const float CardHeight = 328;

    /// <summary>
    /// These three are raw values, not what the labels show: army keeps the fraction that its label
    /// cuts off, and userName is set even when the card shows the notice instead.
    /// </summary>
    public readonly string userName;
    public readonly double army;
    public readonly float skillValue;

    /// <param name="inactive">Another temple of its kind counts already.</param>
    public TempleItem(TempleItemData temple, bool inactive)
    {
        var data = hub.gameData;
        // Three cases: without a holder id the temple counts as the player's own, a known id gives
        // that player, and an unknown id gives the neutral player.
        var holder = temple.p is { Length: > 0 } id ? data.GetPlayer(id) ?? PlayerData.neutral : data.player;
        int skill = temple.SkillDescriptionId;
        (userName, army) = (holder.username, temple.a);
        skillValue = SkillDatabase.TempleBonus(skill);
        Grow = 1;
        Add(
            new Column
            {
                Margin = 14,
                Gap = 8,
                Children =
                [
                    Picture(temple, holder, inactive),
                    new Row
                    {
                        Gap = 10,
                        Children =
                        [
                            new Icon(ClanWords.TempleIcon(skill), 68) { Grey = inactive },
                            Facts(
                                1.45f,
                                0,
                                new() { Text = SkillDatabase.GetName(skill), Style = Theme.Small },
                                new() { Text = SkillDatabase.Percent(skillValue), Style = Theme.Figure.In(inactive ? Theme.Neutral : Theme.Gain) }
                            ),
                            Facts(
                                1.95f,
                                1,
                                new() { Text = inactive ? Utils.Text("VH_CLAN_SECONDTEMPLE") : Markup.Plain(userName), Style = Theme.Small },
                                new() { Text = $"{NumberFormat.Format(Math.Truncate(army))} <sprite=army>", Style = Theme.Strong }
                            ),
                        ],
                    },
                ],
            }
        );
    }

    /// <summary>
    /// The mood comes from the coordinates, so a temple looks the same each time: (3, 8) gives 11 %
    /// 4 = 3. Math.Abs is needed because % keeps the sign in C#: a sum of -5 would give -1, which
    /// is no mood, but gives 1 this way.
    /// </summary>
    static Stack Picture(TempleItemData temple, PlayerData holder, bool inactive)
    {
        // Each place has its own light.
        var mood = (Vista.Mood)(Math.Abs(temple.loc.X + temple.loc.Y) % 4);
        var picture = new Stack
        {
            Grow = 1,
            Opacity = inactive ? .6f : 1,
            Children =
            [
                new Vista(mood, ("place-temple", .56f, .5f, .98f)),
                new Banner(Standard.Of(holder.GetEtendard()), 104) { Anchor = Anchor.TopLeft, Move = new(10, 0) },
            ],
        };
        // A location left at its default counts as none, and the card then has no button to show
        // it.
        if (temple.loc != default)
        {
            var show = ClanWords.Show(temple.loc, 60);
            (show.Anchor, show.Move) = (Anchor.BottomRight, new(-8, -8));
            picture.Add(show);
        }
        return picture;
    }

    /// <summary>
    /// Changes the alignment of the labels it is given, so each call needs labels of its own.
    /// </summary>
    static Column Facts(float grow, float align, Label above, Label below)
    {
        above.Align = below.Align = align;
        return new() { Grow = grow, Children = [above, below] };
    }
}
