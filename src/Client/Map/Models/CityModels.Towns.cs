/*
 * Builds the first four looks of a city, each as a list of buildings at fixed places, sorted by
 * the growth step that adds them. What comes before the first Since belongs to step 0; a step then
 * holds until the next Since, so moving a call across one changes when its building appears. The
 * model of a later step keeps what the earlier ones added. Lengths are those before Make enlarges
 * the look: x = 1 ends up 1.62 from the middle in Hamlet and 1.551 in WalledTown.
 */
using static Vardholm.Client.TownMaker;

namespace Vardholm.Client;

partial class CityModels
{
    static Model[] Hamlet(TownMaker town, string name)
    {
        town.Ground(1.62f, Earth);
        town.Keep(.02f, .4f, .66f, 1.15f, 1.05f);
        town.Flag(.02f, 2.2f, .4f, 1.7f);
        town.House(-.88f, -.2f, .2f, 1.3f);
        town.House(.82f, -.32f, -.05f, 1.25f);
        town.House(-.36f, -.72f, 0, 1.1f, Thatch);
        town.Tree(-.62f, 1.05f, 1.2f);
        town.Tree(-1.3f, .2f);
        // The palisade of 8 closes in pairs as the hamlet grows: 1 and 7 stand at once, 2 and 6
        // follow at step 1, 3 and 5 at step 3, and 4 at step 4. Number 0 is left out throughout.
        town.Palisade(8, 1.56f, .38f, 1, 7);
        town.WoodenGate(-1.44f);
        town.Tree(.35f, -.72f, .9f);
        town.Since(1).House(-.92f, .6f, .2f, 1.2f, Thatch);
        town.Palisade(8, 1.56f, .38f, 2, 6);
        town.Since(2).House(1, .48f, 0, 1.25f);
        town.Since(3).Mill(.62f, 1.12f, 1.5f);
        town.Palisade(8, 1.56f, .38f, 3, 5);
        // Both towers and the last piece of the palisade come with step 4, as no other Since
        // follows.
        town.Since(4).Tower(-.6f, -1.42f, .19f, .6f, .55f, 5);
        town.Tower(.6f, -1.42f, .19f, .6f, .55f, 5);
        town.Palisade(8, 1.56f, .38f, 4);
        return town.Finish(name);
    }

    static Model[] Village(TownMaker town, string name)
    {
        town.Ground(1.75f, Earth);
        town.Walls(8, 1.66f, .34f, .14f, Stone, (x, z) => town.Tower(x, z, .18f, .5f, 0, 5), false);
        town.Adorn(8, 1.66f, 0, (x, z) => town.Roof(x, .64f, z, .3f, .62f));
        town.Keep(.1f, .45f, .76f, 1.4f, 1.2f);
        town.Flag(.1f, 2.6f, .45f, 1.7f);
        town.House(-.95f, -.5f, .2f, 1.2f);
        town.House(.95f, -.55f, -.1f, 1.2f, Thatch);
        town.House(1, .25f, 0, 1.2f);
        town.House(-.32f, -.85f, 0, 1.1f, Thatch);
        town.Tree(.5f, 1.15f, 1.2f);
        town.Tree(-1.3f, .75f, 1.2f);
        // From here on each step adds a single building, so two neighbouring steps differ by just
        // that one.
        town.Since(1).House(-1.02f, .22f, .2f, 1.2f, Thatch);
        town.Since(2).House(.85f, .98f, 0, 1.2f);
        town.Since(3).Church(-.55f, .8f, 1.05f);
        town.Since(4).House(.36f, -.9f, -.05f, 1.1f);
        return town.Finish(name);
    }

    static Model[] Town(TownMaker town, string name)
    {
        town.Ground(1.85f, Paving);
        town.Walls(6, 1.75f, .48f, .18f, Sandstone, (x, z) => town.Tower(x, z, .25f, .72f, 0, 6, Sandstone));
        town.Adorn(6, 1.75f, 0, (x, z) => town.Roof(x, .92f, z, .42f, .78f));
        town.Keep(0, .4f, .84f, 1.65f, 1.3f, Sandstone);
        town.Flag(0, 2.9f, .4f, 1.7f);
        town.House(-1.02f, -.5f, .2f, 1.2f);
        town.House(1.02f, -.5f, -.1f, 1.2f);
        town.House(-.46f, -.85f, .2f, 1.1f, Thatch);
        town.House(1.12f, .22f, 0, 1.2f, Thatch);
        town.House(-1.15f, .22f, .2f, 1.2f);
        town.Tree(.6f, 1.1f, 1.3f);
        town.Tree(.62f, -.1f);
        town.Since(1).House(.46f, -.85f, -.05f, 1.1f);
        town.Since(2).Church(-.75f, .85f, 1.1f);
        town.Since(3).House(.9f, .95f, 0, 1.25f);
        town.Since(4).Tower(.6f, .05f, .2f, 1.5f, .8f, 6, Sandstone);
        return town.Finish(name);
    }

    static Model[] WalledTown(TownMaker town, string name)
    {
        town.Ground(1.9f, Paving);
        town.Walls(8, 1.82f, .52f, .2f, Sandstone, (x, z) => town.Tower(x, z, .25f, .8f, .68f, 6, Sandstone));
        // Nine places without 4 and 5 give seven houses, all there from step 0: 0, 3 and 6 get
        // Thatch, the others Team.
        town.Ring(9, 1.22f, 1.15f, i => i % 3 == 0 ? Thatch : Team, i => i is < 4 or > 5);
        town.Keep(-.25f, .5f, .72f, 2.1f, 1.35f, Sandstone);
        town.Flag(-.25f, 3.4f, .5f, 1.8f);
        town.Keep(.42f, .28f, .62f, 1.3f, .9f, Sandstone);
        town.Tree(-.2f, -.45f, 1.1f);
        town.Tree(-1.25f, .9f, 1.2f);
        town.Since(1).Tower(-.72f, .15f, .19f, 1.3f, .75f, 6, Sandstone);
        town.Since(2).Church(.95f, .95f, 1.1f, Sandstone);
        town.Since(3).Tower(.8f, -.05f, .17f, 1.1f, .7f, 6, Sandstone);
        town.Since(4).Tower(.2f, 1f, .22f, 2.3f, .9f, 6, Sandstone);
        return town.Finish(name);
    }
}
