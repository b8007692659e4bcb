/*
 * Builds the biomes of the game: ground colours, props, crags and what flies in the air. Each
 * biome has a method that chooses its colours and a Flora, and Build turns both into a BiomeSO
 * with the same prop ids for all. A map can therefore name a prop id without knowing the biome,
 * and only the models differ. Make puts the results in the order that region codes refer to.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Makes the game's own biomes.</summary>
static class BiomeMaker
{
    /// <summary>What makes a biome differ from the others; all place the same kinds of things on the same prop ids.</summary>
    sealed record Flora(
        MeshSO[] Pines,
        MeshSO[] Leafy,
        MeshSO[] Lone,
        int TreesOnTile,
        uint Rock,
        uint Bush,
        uint Flower,
        uint Crop,
        uint OtherCrop,
        params Airborne[] Air
    );

    /// <summary>The code of a region is its place in this list; nobody uses 0.</summary>
    public static BiomeDB Make()
    {
        // One object serves as the base biome and as codes 0 and 1. Desert is 2, snow 3 and autumn
        // 4, so a new biome belongs at the end: inserting one would give existing codes another
        // country. Codes outside the list get the base biome.
        var temperate = Temperate();
        return new(temperate, [temperate, temperate, Desert(), Snow(), Autumn()]);
    }

    static BiomeSO Temperate()
    {
        // These also join the lone tree in groves and on the tiles for single trees, because Build
        // mixes both lists there.
        MeshSO[] oaks = [TreeModels.Leafy(1, 0x6FA63E), TreeModels.Leafy(2, 0x83B548, 1.15f), TreeModels.Leafy(3, 0x5C9440)];
        return Build(
            "temperate",
            new()
            {
                grassColor = C(0x8DB255),
                lightGrassColor = C(0xA9C763),
                forestColor = C(0x5F8F45),
                fieldColor = C(0xD9B85A),
                earthColor = C(0xB08A5C),
                beachColor = C(0xE8D6A0),
                baseMountainColor = C(0x9DA266),
                mountainColor = C(0xC2B096),
                snowColor = C(0xF8FAFC),
                snowThreshold = .70f,
                waterColor = C(0x62CBC2),
            },
            new(GreenPines(), oaks, [TreeModels.Leafy(8, 0x93BF52, 1.3f)], 5, 0x9A958C, 0x6FA344, 0xE8788A, 0xE7C25A, 0xD8AC45, new Birds(7))
        );
    }

    static BiomeSO Desert()
    {
        // Cacti stand in for pines and for lone trees, palms for leafy ones, so the ids of a pine
        // wood show cacti here. With 2 trees on a tile, Build asks for 3 on those tiles and 2 on
        // leafy, mixed and grove tiles.
        MeshSO[] cacti = [TreeModels.Cactus(1), TreeModels.Cactus(2)],
            palms = [TreeModels.Palm(1), TreeModels.Palm(2)];
        return Build(
            "desert",
            new()
            {
                grassColor = C(0xE0BE7A),
                lightGrassColor = C(0xEBCF92),
                forestColor = C(0xCDAE6E),
                fieldColor = C(0xC9B65A),
                earthColor = C(0xC99A62),
                beachColor = C(0xF0DFB0),
                baseMountainColor = C(0xDDA06A),
                mountainColor = C(0xCC8352),
                snowColor = C(0xEDBE8C),
                snowThreshold = .80f,
                waterColor = C(0x63CBBE),
            },
            new(cacti, palms, cacti, 2, 0xBE8356, 0xA9A257, 0xE0684F, 0xA9BA55, 0x98AB4A, new Flakes(0xFBEBC4, .09f, 80, new(2.6f, -.25f, -3.4f), 3))
        );
    }

    static BiomeSO Snow()
    {
        // Used for both pines and leafy trees, so that every kind of wood is made of snowy pines
        // and no id is left without a model. The flakes below sink 1.3 a second through a height
        // of 9, so one at middle pace starts again from the top after about seven seconds.
        MeshSO[] pines = [TreeModels.Pine(3, 0x3B6A5E, 0x6F978C, true), TreeModels.Pine(4, 0x35615A, 0x628C83, true, .85f)];
        return Build(
            "snow",
            new()
            {
                grassColor = C(0xE3ECF0),
                lightGrassColor = C(0xF2F6F8),
                forestColor = C(0xBFD0D4),
                fieldColor = C(0xC9CDB8),
                earthColor = C(0xA99F93),
                beachColor = C(0xD5DAD6),
                baseMountainColor = C(0xC4D0D6),
                mountainColor = C(0xA3B0BC),
                snowColor = C(0xFFFFFF),
                snowThreshold = .46f,
                waterColor = C(0x7FC4D4),
            },
            new(
                pines,
                pines,
                [TreeModels.Pine(5, 0x4C7A66, 0x86A898, true)],
                5,
                0x8F9AA3,
                0xA8BDBB,
                0x7FA0C8,
                0xCDBF86,
                0xBDB07A,
                new Flakes(0xFFFFFF, .1f, 220, new(.3f, -1.3f, -.5f), 1)
            )
        );
    }

    static BiomeSO Autumn()
    {
        // Given as leafy and as lone trees alike, so groves and single trees draw on the same four
        // colours.
        MeshSO[] trees =
        [
            TreeModels.Leafy(4, 0xD9822B),
            TreeModels.Leafy(5, 0xC4512D, 1.15f),
            TreeModels.Leafy(6, 0xE3AE3A),
            TreeModels.Leafy(7, 0xA93F2E),
        ];
        return Build(
            "autumn",
            new()
            {
                grassColor = C(0xC6A64E),
                lightGrassColor = C(0xD9BC62),
                forestColor = C(0xA07A3C),
                fieldColor = C(0xDDB04C),
                earthColor = C(0xA67B50),
                beachColor = C(0xE5D0A0),
                baseMountainColor = C(0xB0975C),
                mountainColor = C(0xBFA68C),
                snowColor = C(0xF8F4EC),
                snowThreshold = .74f,
                waterColor = C(0x5FB8B4),
            },
            new(GreenPines(), trees, trees, 5, 0x9B9184, 0xB98A3A, 0xD0503A, 0xE2B84E, 0xCF9E3C, Leaves(0xF08A2C), Leaves(0xD8492A), Leaves(0xF6C544))
        );
    }

    /// <summary>
    /// A Flakes has one colour, so mixed leaves need one for each, 36 leaves apiece. The colour is
    /// also the seed of their places: two with the same colour would fly exactly on top of each
    /// other.
    /// </summary>
    static Flakes Leaves(uint color) => new(color, .16f, 36, new(.8f, -.6f, -1.2f), 2.5f);

    /// <summary>
    /// Makes new models at each call, so the temperate and the autumn biome each hold their own
    /// pair.
    /// </summary>
    static MeshSO[] GreenPines() => [TreeModels.Pine(1, 0x2F6B45, 0x5C9A55), TreeModels.Pine(2, 0x2A6148, 0x4F8E57, false, .85f)];

    /// <summary>
    /// What is common to all biomes is decided here; a change to a count or an id range affects
    /// each of them.
    /// </summary>
    static BiomeSO Build(string name, RegionValues ground, Flora flora)
    {
        // Made once and used both on land and in the sea.
        MeshSO[] rocks = [GroundModels.Rock(1, flora.Rock), GroundModels.Rock(2, flora.Rock, 1.1f), GroundModels.Rock(3, flora.Rock, .5f)];
        // Hills and crags take their colours from the ground, so that they blend with the land
        // around them. The numbers still carry the opaque alpha in their top byte, unlike the
        // plain rgb values in a Flora.
        uint grass = (uint)ground.grassColor,
            rock = (uint)ground.mountainColor,
            snow = (uint)ground.snowColor;
        // With 5 a pine tile gets 6, leafy and mixed ones 5 and a grove 3. The lower bound of 2
        // keeps a grove from becoming empty where the number is only 2.
        int trees = flora.TreesOnTile;
        // The second bush has the same flower colour in all biomes, and the third field swaps the
        // two crops. The last entry has no props and is marked as kept free; its upper end is
        // inclusive, hence the - 1.
        BiomeAsset[] spread =
        [
            .. PropSpreader.Spread(PropIds.Pines, flora.Pines, trees + 1),
            .. PropSpreader.Spread(PropIds.Leafy, flora.Leafy, trees, 1.1f),
            .. PropSpreader.Spread(PropIds.Mixed, [.. flora.Pines, .. flora.Leafy], trees, 1.05f),
            .. PropSpreader.Spread(PropIds.Grove, [.. flora.Leafy, .. flora.Lone], Math.Max(2, trees - 2)),
            .. PropSpreader.Spread(PropIds.Bushes, [GroundModels.Bush(1, flora.Bush, flora.Flower), GroundModels.Bush(2, flora.Bush, 0xF4E3B0)], 2),
            .. PropSpreader.Spread(PropIds.Rocks, rocks, 2),
            .. PropSpreader.Single(
                PropIds.Boats,
                PropIds.SeaVariants,
                GroundModels.Boat(1, 0xF4EAD2),
                GroundModels.Boat(2, 0xE8B25A),
                GroundModels.Boat(3, 0xD9705A)
            ),
            .. PropSpreader.Spread(PropIds.SeaRocks, rocks, 2, variants: PropIds.SeaVariants),
            .. PropSpreader.Single(
                PropIds.Hill,
                PropIds.Variants,
                GroundModels.Hill(1, grass),
                GroundModels.Hill(2, grass),
                GroundModels.Hill(3, grass)
            ),
            .. PropSpreader.Spread(PropIds.LoneTree, [.. flora.Lone, .. flora.Leafy], 1, 1.25f),
            .. PropSpreader.Single(
                PropIds.Fields,
                PropIds.Variants,
                GroundModels.Field(1, flora.Crop, flora.OtherCrop),
                GroundModels.Field(2, flora.Crop, flora.OtherCrop),
                GroundModels.Field(3, flora.OtherCrop, flora.Crop)
            ),
            new(PropIds.Clearing, PropIds.Clearing + PropIds.ClearingVariants - 1, pve: true),
        ];
        // The layouts are made from the finished spread and stand before it in the list. Of the
        // six crags, the first three and the last three get different snow values: for the
        // temperate threshold of .70 these are 2 - .84 = 1.16 and .525.
        return new()
        {
            name = name,
            regionMatValues = ground,
            assetList = [.. TileLayouts.Of(name, spread), .. spread],
            psList = flora.Air,
            crags =
            [
                .. Enumerable
                    .Range(0, 6)
                    .Select(i => GroundModels.Crag(i + 1, rock, snow, i < 3 ? 2 - ground.snowThreshold * 1.2f : ground.snowThreshold * .75f)),
            ],
        };
    }

    /// <summary>
    /// SKColor reads the top byte as alpha, so without the added bits a plain rgb number would be
    /// fully transparent.
    /// </summary>
    static SKColor C(uint rgb) => new(rgb | 0xff000000);
}
