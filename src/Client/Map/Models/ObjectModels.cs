/*
 * Builds small models in code, each from a ModelMaker of its own that is painted, given shapes and
 * then finished. The paint and Sway set on the kit hold for the shapes that follow, so the order
 * of the calls decides how a shape looks. At draws a group around an origin of its own and puts it
 * in place. Army and FarArmy share their layout, so a change to the places or heights in one
 * should be matched in the other.
 */
using System.Numerics;
using static Vardholm.Client.TownMaker;

namespace Vardholm.Client;

/// <summary>Single things on the map: the bridge, an army on the march, a treasure, the star of a main city.</summary>
static class ObjectModels
{
    /// <summary>An arched bridge along z.</summary>
    public static Model Bridge()
    {
        const int planks = 6;
        const float half = 1.2f,
            wide = .3f;
        var kit = new ModelMaker(40);
        for (int i = 0; i < planks; i++)
        {
            float a = -half + 2 * half * i / planks,
                b = a + 2 * half / planks;
            kit.Paint(i % 2 == 0 ? 0xB98B57u : 0xA67A49).Quad(new(-wide, Y(a), a), new(-wide, Y(b), b), new(wide, Y(b), b), new(wide, Y(a), a));
            // Set anew for each plank, since the plank has changed the paint that both parapets
            // take.
            kit.Paint(Stone, .04f);
            Parapet(wide, wide + .08f, a, b);
            Parapet(-wide - .08f, -wide, a, b);
        }
        // Posts at the four ends. They stop at .28, which is .1 above the parapet, as that is down
        // to .18 there.
        foreach (float z in (ReadOnlySpan<float>)[-half, half])
        foreach (float x in (ReadOnlySpan<float>)[-.36f, .36f])
            kit.Paint(StoneDark).Box(x, -.1f, z, .14f, .38f, .14f);
        return kit.Finish("bridge", .5f);

        // A parabola: .28 in the middle, .08 at both ends.
        static float Y(float z) => .08f + .2f * (1 - z * z / (half * half));

        void Parapet(float left, float right, float a, float b)
        {
            // A parapet is two sides and a top. The sides reach down to -.1, so the bridge is
            // closed beneath the arch and no lower edge shows above y 0.
            const float low = -.1f;
            float ya = Y(a) + .1f,
                yb = Y(b) + .1f;
            kit.Quad(new(right, low, a), new(right, ya, a), new(right, yb, b), new(right, low, b));
            kit.Quad(new(left, low, b), new(left, yb, b), new(left, ya, a), new(left, low, a));
            kit.Quad(new(left, ya, a), new(left, yb, b), new(right, yb, b), new(right, ya, a));
        }
    }

    /// <summary>A rider with a large banner and two spearmen behind him, walking towards +z.</summary>
    public static Model Army()
    {
        const uint skin = 0xE3B48D,
            iron = 0xC9CDD3,
            horse = 0x8C5A36;
        var kit = new ModelMaker(50);
        Spearman(-.28f);
        Spearman(.28f);
        kit.Part().Paint(horse).Box(0, .24f, 0, .2f, .2f, .56f);
        foreach (float x in (ReadOnlySpan<float>)[-.07f, .07f])
        foreach (float z in (ReadOnlySpan<float>)[-.22f, .22f])
            kit.Box(x, 0, z, .055f, .26f, .06f);
        kit.At(0, .4f, .26f, () => kit.Box(0, 0, 0, .11f, .26f, .13f).Box(0, .17f, .1f, .1f, .11f, .2f), 0, 1, .35f);
        // The cloth is wider than the horse by .025 on either side and .02 higher, so that their
        // surfaces do not coincide.
        kit.PaintTeam(.85f).Box(0, .3f, 0, .25f, .16f, .3f);
        kit.Paint(iron).Cone(6, .12f, .1f, .44f, .72f);
        kit.Paint(skin).Lump(new(0, .81f, 0), new(.075f, .08f, .075f), 0, .1f);
        kit.Paint(iron).Cone(6, .095f, 0, .83f, .98f, false);
        Banner();
        return kit.Finish("army", .5f);

        void Spearman(float x) =>
            kit.Part()
                .At(
                    x,
                    0,
                    -.42f,
                    () =>
                    {
                        kit.Paint(0x4E4038).Box(-.045f, 0, 0, .06f, .16f, .07f).Box(.045f, 0, 0, .06f, .16f, .07f);
                        kit.PaintTeam(.95f).Cone(6, .12f, .085f, .15f, .38f);
                        kit.Paint(skin).Lump(new(0, .47f, 0), new(.075f, .08f, .075f), 0, .1f);
                        kit.Paint(iron).Cone(6, .085f, 0, .48f, .6f, false);
                        kit.Paint(WoodDark).Box(.15f, .05f, .03f, .02f, .75f, .02f);
                        // The shaft starts at .05 and is .75 long, so the tip sits at .8; change
                        // them together.
                        kit.Paint(iron).At(.15f, .8f, .03f, () => kit.Cone(4, .035f, 0, 0, .12f, false));
                    }
                );

        void Banner()
        {
            kit.Part().Paint(Gold).Box(.14f, .4f, -.02f, .035f, 1.5f, .035f);
            kit.Lump(new(.14f, 1.94f, -.02f), new(.06f, .08f, .06f), 0);
            // Set after the pole and its knob, so that only the cloth sways; it holds until it is
            // set back below.
            kit.Sway = .35f;
            ReadOnlySpan<float> back = [-.04f, -.3f, -.58f],
                aside = [.14f, .19f, .12f];
            for (int i = 0; i < 2; i++)
            {
                // Neighbouring strips share an edge: c of the first and d of the second are both
                // at height 1.2. The cloth narrows from .64 at the pole to .55 at its free end.
                Vector3 a = new(aside[i], 1.84f, back[i]),
                    b = new(aside[i + 1], 1.84f - .02f * i, back[i + 1]),
                    c = new(aside[i + 1], 1.2f + .07f * i, back[i + 1]),
                    d = new(aside[i], 1.2f, back[i]);
                // A quad faces by the order of its corners, so the back is a second one in
                // reverse.
                kit.PaintTeam(1.4f - .15f * i).Quad(a, b, c, d).Quad(d, c, b, a);
            }
            kit.Sway = 0;
        }
    }

    /// <summary>The same in a third of the triangles, for when there are very many.</summary>
    public static Model FarArmy()
    {
        const uint skin = 0xE3B48D,
            iron = 0xC9CDD3;
        var kit = new ModelMaker(51);
        // One box does for body and legs, with the horse's back at .44 as in Army.
        kit.Paint(0x8C5A36).Box(0, .14f, 0, .17f, .3f, .54f).At(0, .4f, .26f, () => kit.Box(0, 0, 0, .11f, .3f, .15f), 0, 1, .6f);
        kit.PaintTeam(.85f).Cone(4, .2f, .12f, .3f, .72f, false, .5f);
        Head(0, .72f, 0);
        foreach (float x in (ReadOnlySpan<float>)[-.28f, .28f])
        {
            kit.At(x, 0, -.42f, () => kit.PaintTeam(.95f).Cone(4, .13f, .09f, .1f, .4f, false, .5f));
            Head(x, .4f, -.42f);
        }
        kit.Paint(Gold).Cone(3, .035f, .03f, .4f, 1.95f, false);
        Vector3 a = new(0, 1.84f, -.04f),
            b = new(.02f, 1.82f, -.54f),
            c = new(.02f, 1.28f, -.54f),
            d = new(0, 1.2f, -.04f);
        kit.Sway = .35f;
        kit.PaintTeam(1.5f).Quad(a, b, c, d).Quad(d, c, b, a);
        return kit.Finish("far army", .5f);

        void Head(float x, float y, float z) =>
            kit.At(x, y, z, () => kit.Paint(skin).Cone(4, .07f, .08f, 0, .1f, false, .5f).Paint(iron).Cone(4, .1f, 0, .1f, .25f, false, .5f));
    }

    /// <summary>An open chest full of gold.</summary>
    public static Model Treasure()
    {
        const uint wood = 0x8A5226,
            lid = 0x9A5F2E;
        var kit = new ModelMaker(60);
        kit.Paint(wood).Box(0, 0, 0, .8f, .36f, .5f);
        kit.Paint(Gold).Box(-.3f, 0, 0, .07f, .375f, .52f).Box(.3f, 0, 0, .07f, .375f, .52f).Box(0, .2f, -.26f, .14f, .16f, .03f);
        // Centres at .38 leave the lumps nearly half sunk below the rim at .36. The ranges keep
        // them between the walls: .28 + .1 is less than .4.
        for (int i = 0; i < 9; i++)
            kit.Paint(i % 3 == 0 ? 0xFFE27A : Gold).Lump(new(kit.Random(-.28f, .28f), .38f, kit.Random(-.15f, .12f)), new(.1f, .07f, .1f), .1f);
        // The lid is drawn from the upper back edge of the chest, its hinge, so it turns about
        // that edge.
        kit.At(0, .36f, .25f, Lid, 0, 1, 1.1f);
        return kit.Finish("treasure", .5f);

        void Lid()
        {
            const int staves = 5;
            for (int i = 0; i < staves; i++)
            {
                Vector3 a = Bow(-.4f, i),
                    b = Bow(-.4f, i + 1),
                    c = Bow(.4f, i + 1),
                    d = Bow(.4f, i);
                kit.Paint(i == 2 ? Gold : lid).Quad(a, b, c, d).Quad(d, c, b, a);
            }

            static Vector3 Bow(float x, int stave)
            {
                // Half an ellipse: from the hinge at z 0, over a height of .2, to z -.5, which is
                // the depth of the chest.
                var (sin, cos) = MathF.SinCos(MathF.PI * stave / staves);
                return new(x, sin * .2f, -.25f + cos * .25f);
            }
        }
    }

    /// <summary>Upright, facing both ways.</summary>
    public static Model Star()
    {
        // Must be even, because outer and inner corners alternate: ten make five points, and
        // Corner(10) falls on Corner(0).
        const int corners = 10;
        var kit = new ModelMaker();
        for (int i = 0; i < corners; i++)
        {
            Vector3 a = Corner(i),
                b = Corner(i + 1);
            kit.Paint(i % 2 == 0 ? 0xFFE08Au : 0xE8A62E).Triangle(a, b, new(0, 0, -.12f)).Triangle(b, a, new(0, 0, .12f));
        }
        // The star is centred on its origin and its lower points reach about -.34, so a ground at
        // y 0 would cut through it.
        return kit.Finish("star", .01f, onGround: false);

        static Vector3 Corner(int i)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / corners + MathF.PI / 2);
            return new Vector3(cos, sin, 0) * (i % 2 == 0 ? .42f : .18f);
        }
    }
}
