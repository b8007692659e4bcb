/*
 * Builds the last three looks of a city, each as an outer ring of walls, a ring of houses and a
 * raised inner castle. All of it goes into one ModelMaker, reached through town and kit alike, so
 * kit.At also moves what town adds inside it. What is added belongs to the step that Since named
 * last. Quarter spreads the houses over steps 0 to 3, and step 4 is left for the last towers or
 * flag.
 */
using static Vardholm.Client.TownMaker;

namespace Vardholm.Client;

partial class CityModels
{
    static Model[] Castle(TownMaker town, string name)
    {
        var kit = town.Ground(1.95f, Paving).Kit;
        town.Walls(8, 1.85f, .45f, .18f, Rock, (x, z) => town.Tower(x, z, .24f, .7f, .6f, 6, Rock));
        town.Adorn(8, 1.85f, 1, (x, z) => town.Flag(x, 1.35f, z, .95f));
        Quarter(town, 11, 1.37f, 1, [5, 6]);
        // Quarter leaves the step at 3, so it goes back to 0 here; otherwise the mound and the
        // inner castle would be missing from the first three steps.
        town.Since(0).Mound(8, 1.12f, .9f, .26f);
        kit.At(
            0,
            .24f,
            .05f,
            () =>
            {
                town.Walls(4, .95f, .6f, .15f, Rock, (x, z) => town.Tower(x, z, .22f, 1.1f, .7f, 6, Rock));
                town.Tower(0, .15f, .42f, 1.75f, 1.1f, 6, Rock);
                town.Flag(0, 3.05f, .15f, 1.8f);
                town.Since(4).Tower(.5f, .2f, .2f, 1.7f, .8f, 6, Rock);
            }
        );
        return town.Finish(name);
    }

    static Model[] Fortress(TownMaker town, string name)
    {
        var kit = town.Ground(2.1f, Paving).Kit;
        town.Walls(8, 2.0f, .7f, .28f, Basalt, (x, z) => town.Tower(x, z, .36f, 1, 0, 8, Basalt));
        town.Adorn(8, 2, 1, (x, z) => town.Roof(x, 1.28f, z, .57f, .85f));
        Quarter(town, 13, 1.5f, .98f, [6, 7]);
        town.Since(0).Mound(8, 1.32f, 1.06f, .34f);
        kit.At(
            0,
            .32f,
            0,
            () =>
            {
                town.Walls(6, 1.08f, .7f, .2f, Basalt, (x, z) => town.Tower(x, z, .24f, 1.2f, .75f, 6, Basalt));
                town.Tower(0, .05f, .52f, 1.9f, 1.25f, 8, Basalt);
                town.Flag(0, 3.35f, .05f, 1.9f);
                town.Since(4).Tower(.62f, .25f, .2f, 2, .85f, 6, Basalt);
                town.Tower(-.62f, .25f, .2f, 2, .85f, 6, Basalt);
            }
        );
        return town.Finish(name);
    }

    static Model[] Citadel(TownMaker town, string name)
    {
        var kit = town.Ground(2.25f, Paving).Kit;
        town.Walls(10, 2.15f, .52f, .2f, Marble, (x, z) => town.Tower(x, z, .27f, .95f, .75f, 8, Marble));
        town.Adorn(10, 2.15f, 1, (x, z) => town.Flag(x, 1.75f, z, .95f));
        Quarter(town, 15, 1.68f, .92f, [7, 8]);
        town.Since(0).Mound(10, 1.5f, 1.24f, .36f);
        kit.At(
            0,
            .35f,
            0,
            () =>
            {
                town.Walls(8, 1.22f, .5f, .14f, Marble, (x, z) => town.Tower(x, z, .17f, .9f, .6f, 6, Marble));
                kit.Part().Paint(0xE6DCC4).Cone(8, .9f, .8f, 0, .5f);
                // The palace stands on the cone's upper end at .5, and the enclosing At adds .35,
                // so the tip of the dome at 2.95 comes to 3.8 before Make enlarges the city.
                kit.At(0, .5f, 0, Palace);
                town.Flag(-.86f, .9f, -.86f, 1.5f);
                town.Since(4).Flag(.86f, .9f, -.86f, 1.5f);
            }
        );
        return town.Finish(name);

        void Palace()
        {
            kit.Part().Paint(Marble).Cone(8, .62f, .55f, 0, 1.1f);
            for (int i = 0; i < 6; i++)
            {
                var at = ModelMaker.OnRing(i + .48f, 6, .58f);
                town.Tower(at.X, at.Z, .15f, 1.2f + .15f * (i % 2), .6f, 6, Marble);
            }
            // A golden dome: no other city has one.
            kit.Part().Paint(Marble).Cone(8, .5f, .46f, 0, 1.75f);
            kit.Paint(Gold).Cone(8, .62f, .5f, 1.75f, 2.05f, false).Cone(8, .5f, .24f, 2.05f, 2.4f, false).Cone(8, .24f, 0, 2.4f, 2.95f, false);
        }
    }

    /// <summary>The town between two walls: it fills up from the gate to the back.</summary>
    static void Quarter(TownMaker town, int places, float radius, float size, int[] free)
    {
        // Turn gives 0 to 3, so the loop can stop before the last step. Of 13 places with 6 and 7
        // free, the other even ones stand from step 0, 1 comes at step 1, 3 and 9 at step 2, 5 and
        // 11 at step 3.
        for (int step = 0; step < Steps - 1; step++)
        {
            // A for loop has one variable for all its rounds; the copy keeps this round's step for
            // the lambda, whenever Ring calls it.
            int added = step;
            town.Since(step).Ring(places, radius, size, i => i % 3 == 0 ? Thatch : Team, i => !free.Contains(i) && Turn(i) == added);
        }

        // Half of the houses stand from the beginning, the others follow by threes.
        int Turn(int i) => i % 2 == 0 ? 0 : 1 + i / 2 % 3;
    }
}
