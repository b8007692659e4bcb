using System.Numerics;
using static Vardholm.Client.TownMaker;

namespace Vardholm.Client;

/// <summary>
/// The seven looks of a growing city, one for each 25 levels, from a village around a tower to a citadel. Within each it grows in small steps.
/// They face -z; the map turns them so that the gate looks at the player.
/// </summary>
static partial class CityModels
{
    /// <summary>From one look to the next.</summary>
    public const int Steps = 5;

    /// <summary>Everything is built for this size and then enlarged to fill its tile and the ones around, the small looks the most.</summary>
    const float Size = 1.62f,
        Growth = -.023f;

    /// <summary>What tells the looks apart from above, besides their height: earth, sandstone, grey rock, dark rock, marble.</summary>
    const uint Earth = 0xFFE2AC,
        Paving = 0xFFF0CC,
        Sandstone = 0xFFDFAA,
        Rock = 0xE2E4EA,
        Basalt = 0xA7A2B4,
        Marble = 0xFBF7EE;

    /// <summary>Roofs and flags of towns without a lord.</summary>
    public static readonly Vector3 Unruled = ModelMaker.Rgb(0xB98A62);

    /// <summary>What is seen from afar must be larger to be seen at all.</summary>
    public const float FarSize = 1.5f;

    static readonly Func<TownMaker, string, Model[]>[] looks = [Hamlet, Village, Town, WalledTown, Castle, Fortress, Citadel];

    public static int Count => looks.Length;

    /// <summary>Each step of a look.</summary>
    /// <param name="fine">For near views; the other one stands in from the middle distance on.</param>
    public static Model[] Make(int look, bool fine)
    {
        var town = new TownMaker(new(look + 1), fine);
        Model[] steps = [];
        town.Kit.At(0, 0, 0, () => steps = looks[look](town, $"city{look}"), 0, Size + look * Growth);
        return steps;
    }

    /// <summary>One chunky castle for every city seen from far away: its large roofs tell whose it is.</summary>
    public static Model MakeFar()
    {
        var kit = new ModelMaker(8);
        kit.At(0, 0, 0, Build, 0, FarSize);
        return kit.Finish("cityFar");

        void Build()
        {
            kit.Paint(Earth).Cone(6, 1.95f, 1.85f, -.02f, .04f);
            kit.Paint(Stone).Cone(6, 1.75f, 1.65f, 0, .55f, false);
            kit.Paint(0xE8B98A).Cone(6, 1.6f, 1.5f, 0, .42f);
            for (int i = 0; i < 6; i++)
            {
                var at = ModelMaker.OnRing(i, 6, 1.68f);
                kit.Part()
                    .At(
                        at.X,
                        0,
                        at.Z,
                        () =>
                        {
                            kit.Paint(Stone).Cone(4, .3f, .28f, 0, .95f, false);
                            kit.PaintTeam().Cone(4, .42f, 0, .9f, 1.5f, false);
                        }
                    );
            }
            kit.Part().Paint(Stone).Cone(6, .75f, .68f, .3f, 1.6f, false);
            kit.PaintTeam().Cone(6, 1, 0, 1.5f, 2.9f, false);
        }
    }

    /// <summary>The same for towns that nobody rules: nothing to mistake for a castle.</summary>
    public static Model MakeFarVillage()
    {
        var town = new TownMaker(new(9), false);
        town.Kit.At(0, 0, 0, Build, 0, FarSize);
        return town.Kit.Finish("villageFar").Unclaimed(Unruled);

        void Build()
        {
            town.Ground(1.4f, Earth);
            town.Keep(.1f, .45f, .72f, .9f, .95f);
            town.House(-.6f, -.25f, .2f, 1.6f, Thatch);
            town.House(.72f, -.35f, 0, 1.6f, Thatch);
        }
    }
}
