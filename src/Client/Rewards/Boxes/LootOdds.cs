namespace Vardholm.Client;

/// <summary>What a kind of box holds, and how likely each rarity is for one of its items.</summary>
public sealed class LootOdds : Stack
{
    public LootOdds(BoxKind kind) =>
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
                    .. Enumerable.Range(1, 4).Select(Chance),
                ],
            }
        );

    static Row Chance(int rarity) =>
        new()
        {
            Gap = 14,
            Children =
            [
                new Drawing((c, size) => Brush.Gem(c, 20, size.Y / 2, 17, Theme.Rarity[rarity])) { Width = 40, Height = 46 },
                new Label
                {
                    Key = InventoryItemScriptableObject.IRarityID[rarity],
                    Style = Theme.Light.In(Theme.Rarity[rarity].Light),
                    Grow = 1,
                },
                new Label { Text = ShopItemProba.Of(rarity), Style = Theme.LightStrong.At(34) },
            ],
        };
}
