namespace Vardholm.Client;

/// <summary>How likely each rarity is for an item of a box.</summary>
public static class ShopItemProba
{
    /// <summary>One item in so many is of that rarity.</summary>
    public static int OneIn(int rarity) =>
        new[] { 1, GameSettings.rareItemPT, GameSettings.epicItemPT, GameSettings.mythicalItemPT, GameSettings.legendaryItemPT }[rarity];

    public static string Of(int rarity) => NumberFormat.Percent(SkillDatabase.Number(100f / OneIn(rarity)));

    /// <summary>All of them in one line.</summary>
    public static Widget Layout() =>
        new Plate
        {
            Height = 68,
            Children =
            [
                new Row
                {
                    Margin = 10,
                    Gap = 24,
                    Align = .5f,
                    Children = [ShopParts.Named("VH_SHOP_ODDS", Theme.Light), .. Enumerable.Range(1, 4).Select(Chance)],
                },
            ],
        };

    static Row Chance(int rarity) =>
        new()
        {
            Gap = 10,
            Children =
            [
                new Drawing((c, size) => Brush.Gem(c, size.X / 2, size.Y / 2, 15, Theme.Rarity[rarity])) { Width = 32 },
                ShopParts.Named(InventoryItemScriptableObject.IRarityID[rarity], Theme.Light),
                ShopParts.Line(Of(rarity), Theme.LightStrong),
            ],
        };
}
