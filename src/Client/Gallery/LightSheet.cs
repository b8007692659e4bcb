/*
 * Sets one chest for each rarity beside a single bundle, all in one row on wood. Pack and Bundle
 * both put a RayLight first and the icon after it, but Pack leaves the look to a shader component
 * that is given the rarity, while Bundle sets tint and turning itself.
 */
namespace Vardholm.Client;

/// <summary>The glow behind packs of items by rarity, and the turning light of precious bundles.</summary>
static class LightSheet
{
    public static Widget Build() =>
        new Panel
        {
            Look = Looks.Wood,
            Children =
            [
                new Row
                {
                    // The rarities come from the enum, so a new value gets its chest here without
                    // a change.
                    Gap = 60,
                    Align = .5f,
                    Children = [.. Enum.GetValues<IRarity>().Select(Pack), Bundle()],
                },
            ],
        };

    static Panel Pack(IRarity rarity) =>
        new()
        {
            Width = 140,
            Height = 140,
            Children =
            [
                new RayLight { Scale = 2.6f, Components = [new ShaderBGItemsPack { rarity = rarity }] },
                new Panel { Children = [new Icon("chest", 130)] },
            ],
        };

    static Panel Bundle()
    {
        // Made before the panel, because Set is a call and cannot stand in an initializer.
        var light = new RayLight
        {
            Tint = Theme.Gold.Light,
            Width = 420,
            Height = 420,
        };
        light.Set("_RotationMul", .8f);
        return new()
        {
            Width = 420,
            Height = 420,
            Children = [light, new Panel { Children = [new Icon("bundle", 200)] }],
        };
    }
}
