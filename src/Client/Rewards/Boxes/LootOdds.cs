/*
 * Lists what a kind of box holds: the number of items, an icon for each item type, and a row for
 * each rarity from 1 to 4 with its chance and the number that is certain. All of it is read from
 * the kind in the constructor and not updated later, so the treasury panel makes a new one
 * whenever it shows a chosen box.
 */
namespace Vardholm.Client;

/// <summary>What a kind of box holds, and how likely each rarity is for one of its items.</summary>
public sealed class LootOdds : Stack
{
    public LootOdds(BoxKind kind)
    {
        // Works out from the number of items how many of each rarity are certain. A rarity missing
        // from the result counts as 0, and Chance then hides its line.
        var certain = Utils.CalculateGaranteed(kind.Items);
        // Range takes a start and a count, so (1, 4) gives rarities 1, 2, 3 and 4; rarity 0 has no
        // row.
        Add(
            new Column
            {
                Gap = 14,
                Children =
                [
                    new Label
                    {
                        Text = Utils.texts.Format(kind.HoldsKey, kind.Items),
                        Style = Theme.LightStrong,
                        Align = .5f,
                        Lines = 0,
                    },
                    new Row
                    {
                        Align = .5f,
                        Gap = 14,
                        Children = [.. kind.Types.Select(type => new Icon(Rules.Items.Icon(Rules.Items.Id(type, 0, 0)), 84))],
                    },
                    new Rule { Dark = true },
                    .. Enumerable.Range(1, 4).Select(rarity => Chance(rarity, certain.GetValueOrDefault(RewardData.rarities[rarity]))),
                ],
            }
        );
    }

    /// <param name="certain">So many are in the box whatever luck says.</param>
    static Row Chance(int rarity, int certain) =>
        new()
        {
            Gap = 14,
            Children =
            [
                new Drawing((c, size) => Brush.Gem(c, 20, size.Y / 2, 17, Theme.Rarity[rarity])) { Width = 40, Height = 46 },
                new Column
                {
                    Grow = 1,
                    Children =
                    [
                        new Label { Key = InventoryItemScriptableObject.IRarityID[rarity], Style = Theme.Light.In(Theme.Rarity[rarity].Light) },
                        new Label
                        {
                            Text = Utils.texts.Format("VH_HOLDS_CERTAIN", certain),
                            Style = Theme.LightStrong.At(24),
                            Active = certain > 0,
                        },
                    ],
                },
                new Label { Text = ShopItemProba.Of(rarity), Style = Theme.LightStrong.At(34) },
            ],
        };
}
