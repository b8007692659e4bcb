/*
 * Builds the card that offers to speed up all eligible marches together. Count, army size and
 * price are taken once in the constructor, so MovementPanel makes a new card at each rebuild. A
 * click hands the same dictionary to the confirmation, which from then on removes marches from it.
 */
namespace Vardholm.Client;

/// <summary>The first row of the list: speeds up every march that can be.</summary>
public sealed class SpeedUpReport : Card
{
    public SpeedUpReport(Dictionary<string, PvpMovementData> movements, AccelMovementConfPanel confirmation)
    {
        // Counts armies, not entries: a regroup of 4 and two single marches show as 6, while the
        // price below is for 3, since a regroup is paid for as one march.
        int mvtsCount = movements.Values.Sum(m => m.isRegroup ? m.mvtsCount : 1);
        (Name, Height, Chosen) = ("SpeedUpAll", 126, true);
        // The button is blocked only when not even one march can be paid for; the price for all is
        // checked on the click in the dialog.
        Add(
            new Row
            {
                Margin = 20,
                Gap = 22,
                Children =
                [
                    new Icon("speed-up", 84),
                    new Column
                    {
                        Grow = 1,
                        Align = .5f,
                        Gap = 2,
                        Children =
                        [
                            new Label { Key = "VH_ACCEL_ALL", Style = Theme.Strong.At(34) },
                            new Label
                            {
                                Text = Utils.texts.Format("VH_ACCEL_ALL_WHAT", mvtsCount, NumberFormat.Format(movements.Values.Sum(m => m.fromArmy))),
                                Style = Theme.Small,
                            },
                        ],
                    },
                    new PriceButton
                    {
                        Name = "SpeedUpAllButton",
                        Width = 260,
                        Text = SpeedUp.PriceText(movements.Count),
                        Blocked = !SpeedUp.CanPay,
                        Clicked = () => confirmation.Offer(movements),
                    },
                ],
            }
        );
    }
}
