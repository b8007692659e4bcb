/*
 * Shows one party of an order, with banner, portrait and valour in a row above the name. The
 * constructor fixes the layout for the left or the right side; Show then fills the same widgets
 * and can be called again for another player.
 */
namespace Vardholm.Client;

/// <summary>Who stands on one side of an order: banner, portrait, power and name.</summary>
public sealed class AttackSide : Stack
{
    /// <summary>As much as a lord has with his first city.</summary>
    const double NobodysValour = 10;

    readonly Banner flag = new(Standard.Of([]), 164);
    readonly Avatar face = new(Person.Of(), 164);
    readonly Label valour = new() { Style = Theme.Strong.At(34), Align = .5f },
        name = new() { Style = Theme.Heading.At(30) };

    /// <param name="helpers">Who stands by this side, beside its name.</param>
    public AttackSide(bool isRight, params Widget[] helpers)
    {
        Grow = 1;
        (name.Align, name.Grow) = (isRight ? 1 : 0, 1);
        Widget[] row = [flag, face, new Column { Align = .5f, Children = [new Icon("valour", 76) { Anchor = Anchor.Centre }, valour] }];
        Add(
            new Column
            {
                Gap = 14,
                Children =
                [
                    new Row
                    {
                        // The right side is a mirror image: banner, portrait, valour becomes
                        // valour, portrait, banner, pushed to the right edge. The row borrows the
                        // alignment of the name, which therefore has to be set before.
                        Gap = 24,
                        Align = name.Align,
                        Children = isRight ? [.. row.Reverse()] : row,
                    },
                    new Row
                    {
                        Gap = 10,
                        Height = 58,
                        Children = [name, .. helpers],
                    },
                ],
            }
        );
    }

    public void Show(PlayerData player)
    {
        (flag.Standard, face.Who) = (player.GetStandard(), player.GetAvatar());
        // The neutral owner is shown with level 0 and a valour of 10, whatever his data say;
        // prestige and name are still taken from them.
        bool isNobody = player._id == PlayerData.NeutralId;
        (face.Level, valour.Text) = (isNobody ? 0 : player.level, NumberFormat.Format(isNobody ? NobodysValour : player.valorPoint));
        face.Prestige = player.prestige;
        name.Text = Markup.Plain(player.username);
    }
}
