/*
 * Builds the temple in its three states from shared pieces. Each public method hands Build a
 * drawing that lays Steps first and then adds what tells the state apart; Build adds the flags,
 * scales it all and finishes the model. Heights are fixed numbers that must agree between Steps,
 * Dome and the drawings.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>A round temple on steps, in three states.</summary>
static class TempleModels
{
    const uint Marble = 0xF1ECDF,
        MarbleLow = 0xD9D2C2,
        Basalt = 0x77707C,
        BasaltLow = 0x5D5666;

    /// <summary>An open ruin with a crystal, owned by nobody.</summary>
    public static Model Ruin(float size) =>
        Build(
            "templeRuin",
            size,
            kit =>
            {
                // Columns 1 and 6 are broken off at .55 of the full height.
                Steps(kit, Marble, MarbleLow, i => i is 1 or 6 ? .55f : 1);
                kit.Part().Paint(Marble).Cone(12, .62f, .55f, .4f, .62f);
                kit.Part().Paint(0x8FE3F0).At(0, 1.15f, 0, () => kit.Cone(5, .0001f, .24f, -.5f, .1f, false).Cone(5, .24f, 0, .1f, .6f, false));
            }
        );

    /// <summary>Bright, with a golden orb.</summary>
    public static Model Friendly(float size) =>
        Build(
            "templeFriendly",
            size,
            kit =>
            {
                Steps(kit, Marble, MarbleLow, _ => 1);
                Dome(kit, Marble, MarbleLow, 1);
                // The orb reaches down to 2.42, just into the dome that ends at 2.46.
                kit.Paint(TownMaker.Gold).Lump(new(0, 2.62f, 0), new(.18f, .2f, .18f), 0, .1f);
            }
        );

    /// <summary>Dark and spiked.</summary>
    public static Model Hostile(float size) =>
        Build(
            "templeHostile",
            size,
            kit =>
            {
                Steps(kit, Basalt, BasaltLow, _ => 1);
                Dome(kit, Basalt, BasaltLow, .8f);
                for (int i = 0; i < 6; i++)
                {
                    // The spikes start at 1.5, sunk .06 into the slab under the dome.
                    var at = ModelMaker.OnRing(i, 6, 1.22f);
                    kit.Paint(0x2E2934).At(at.X, 1.5f, at.Z, () => kit.Cone(3, .1f, 0, 0, .7f, false));
                }
            }
        );

    static Model Build(string name, float size, Action<ModelMaker> temple)
    {
        var kit = new ModelMaker(20);
        // Works on the same kit, so the flags become part of the temple and are scaled with it.
        var flags = new TownMaker(kit);
        kit.At(
            0,
            0,
            0,
            () =>
            {
                temple(kit);
                // About 1.77 from the middle: on the lowest step, whose top is at .12, and clear
                // of the next one with radius 1.6.
                flags.Flag(-1.35f, .12f, -1.15f, 2);
                flags.Flag(1.35f, .12f, -1.15f, 2);
            },
            0,
            size
        );
        return kit.Finish(name);
    }

    static void Steps(ModelMaker kit, uint stone, uint low, Func<int, float> column)
    {
        // Each step starts at the height where the one below ends; the columns stand on the last,
        // at .4.
        kit.Paint(low).Cone(12, 1.9f, 1.85f, -.02f, .12f).Cone(12, 1.6f, 1.55f, .12f, .26f).Cone(12, 1.32f, 1.28f, .26f, .4f);
        for (int i = 0; i < 8; i++)
        {
            var at = ModelMaker.OnRing(i + .5f, 8, 1.05f);
            kit.Part().At(at.X, .4f, at.Z, () => kit.Paint(stone, .03f).Cone(6, .12f, .1f, 0, column(i)));
        }
    }

    static void Dome(ModelMaker kit, uint stone, uint low, float shade)
    {
        // Edges of the three rings, hence four entries each.
        ReadOnlySpan<float> radius = [1.1f, .96f, .66f, .26f],
            height = [1.56f, 1.96f, 2.28f, 2.46f];
        // The slab starts at 1.38, just below the tops of whole columns at .4 + 1. The team paint
        // comes after it and so colours only the rings.
        kit.Part().Paint(stone).Cone(12, 1.28f, 1.28f, 1.38f, 1.56f).PaintTeam(shade);
        for (int i = 0; i < 3; i++)
            kit.Cone(12, radius[i], radius[i + 1], height[i], height[i + 1], i == 2);
        kit.Paint(low).Cone(10, .7f, .66f, .4f, 1.4f, false);
    }
}
