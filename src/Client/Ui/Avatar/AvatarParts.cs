/*
 * Builds the game's own avatar parts in code, each with an id, a text key, the races it suits, its
 * layer and its painter. All joins the group methods, whose local helpers fix the layer and id
 * prefix and pass the rest to Part; mouths go through Mouth instead, since their ids also hold the
 * race. AvatarEtendardCreator reads All once into its catalogue, drops a later part whose id it
 * has already seen, and offers the rest in list order. So order counts: it decides the order of
 * choices in the editor and the typical face of a race.
 */
using SkiaSharp;
using static Vardholm.Client.RaceMask;

namespace Vardholm.Client;

/// <summary>Every part of an avatar. The ids are kept by servers: rename none, and add new ones at the end of their list.</summary>
static class AvatarParts
{
    /// <summary>
    /// Built anew on each call, so two calls give different objects with the same ids. Seeded
    /// avatars pick by position among the parts that suit a panther or a tiger, so adding, removing
    /// or moving one can change the face that a seed gives.
    /// </summary>
    public static IEnumerable<AvatarCustoScriptable> All =>
        [.. Backgrounds(), .. Clothes(), .. HumanHeads(), .. HumanHair(), .. CatHeads(), .. AllEyes()];

    /// <summary>The hooded shape of those who belong to nobody.</summary>
    public static readonly AvatarCustoScriptable Nobody = Part(AvatarLayer.Background, "bg", "neutral", None, Backdrops.Nobody);

    /// <summary>
    /// Single races, not masks of several: CatHeads makes a full set of mouths for each.
    /// </summary>
    static readonly RaceMask[] eachCat = [Panther, FemalePanther, Tiger, FemaleTiger, Lion, FemaleLion, Cheetah, FemaleCheetah];

    /// <summary>
    /// The second picture is called back, but backLayer decides where it lies: hair puts it behind,
    /// clothes in front. Giving one makes the part MULTILAYERIMAGE; without it MakeAvatar does not
    /// read backLayer. The colour gets full alpha, so 0x8a4a1c becomes 0xff8a4a1c, while 0 means
    /// none and cannot stand for black. A name must be unique within its category, or the catalogue
    /// drops the later part. The text key leaves the category out: eyes-green and cateyes-green
    /// share VH_PART_GREEN.
    /// </summary>
    static AvatarCustoScriptable Part(
        int layer,
        string category,
        string name,
        RaceMask race,
        PartPainter front,
        uint colour = 0,
        PartPainter? back = null,
        int backLayer = 0
    ) =>
        new()
        {
            _id = $"{category}-{name}",
            custoNameKey = "VH_PART_" + name.Replace('-', '_').ToUpperInvariant(),
            race = race,
            targetLayerImage0 = layer,
            targetLayerImage1 = backLayer,
            type = back == null ? CustoType.IMAGE : CustoType.MULTILAYERIMAGE,
            image0 = front,
            image1 = back,
            color = colour == 0 ? default : new SKColor(0xff000000 | colour),
        };

    /// <summary>
    /// Slate, being first, is the backdrop on the race tiles of the editor.
    /// </summary>
    static IEnumerable<AvatarCustoScriptable> Backgrounds()
    {
        return
        [
            Of("slate", Backdrops.Plain(0x47628f)),
            Of("moss", Backdrops.Plain(0x5a7a4a)),
            Of("rust", Backdrops.Plain(0x8a5a3a)),
            Of("plum", Backdrops.Plain(0x6a5486)),
            Of("dusk", Backdrops.Dusk),
            Of("night", Backdrops.Night),
            Of("forest", Backdrops.Forest),
            Of("mountains", Backdrops.Mountains),
            Of("sea", Backdrops.Sea),
            Of("wall", Backdrops.Wall),
            Of("flames", Backdrops.Flames),
            Of("snow", Backdrops.Snow),
            Of("rays", Backdrops.Rays),
            Of("pavilion", Backdrops.Stripes),
        ];

        // RaceMask.All is written out because a bare All would mean this class's own property, in
        // spite of the static using.
        static AvatarCustoScriptable Of(string name, PartPainter paint) => Part(AvatarLayer.Background, "bg", name, RaceMask.All, paint);
    }

    static IEnumerable<AvatarCustoScriptable> Clothes()
    {
        return
        [
            Of("tunic-blue", Armours.Tunic(0x2f6fd0)),
            Of("tunic-green", Armours.Tunic(0x3f7a3a)),
            Of("tunic-red", Armours.Tunic(0xa8322c)),
            Of("jerkin", Armours.Jerkin),
            Of("mail", Armours.Mail),
            Of("scales", Armours.Scales),
            Of("plate", Armours.Plate, Armours.PlateShoulders),
            Of("plate-black", Armours.BlackPlate, Armours.BlackShoulders),
            Of("plate-golden", Armours.GoldenPlate, Armours.GoldenShoulders),
            Of("ranger", Armours.Ranger, Armours.Scarf),
            Of("fur", Armours.FurCoat, Armours.FurCollar),
            Of("habit", Armours.Habit),
            Of("robe", Armours.Robe, Armours.RobeClasp),
            Of("doublet", Armours.Doublet, Armours.Ruff),
            Of("ermine", Armours.RoyalCloak, Armours.Ermine),
        ];

        // Here the names turn round: back is the main picture on layer 2, and front goes in as
        // Part's back argument, on layer 16. The blue tunic has no front and stays IMAGE; plate
        // has one and becomes MULTILAYERIMAGE with PlateShoulders as image1.
        static AvatarCustoScriptable Of(string name, PartPainter back, PartPainter? front = null) =>
            Part(AvatarLayer.Armour, "arm", name, RaceMask.All, back, 0, front, AvatarLayer.ArmourFront);
    }

    /// <summary>
    /// One head and ten skins serve the whole Humans mask, while the six mouths are made once for
    /// Human and once for FemaleHuman, twelve in all.
    /// </summary>
    static IEnumerable<AvatarCustoScriptable> HumanHeads()
    {
        yield return Part(AvatarLayer.Shape, "head", "human", Humans, HumanFace.Head);
        // The tone travels as the part's colour, apart from the painter, so the same Bare painter
        // serves fair through ebony.
        foreach (
            var (name, colour, marks) in ((string, uint, PartPainter)[])
                [
                    ("fair", 0xf2bb8c, HumanFace.Bare),
                    ("pale", 0xf8d8bc, HumanFace.Bare),
                    ("honey", 0xdf9f68, HumanFace.Bare),
                    ("olive", 0xc98a5a, HumanFace.Bare),
                    ("umber", 0x9c6238, HumanFace.Bare),
                    ("ebony", 0x6a4228, HumanFace.Bare),
                    ("freckles", 0xf6cba4, HumanFace.Freckles),
                    ("warpaint-blue", 0xe6a878, HumanFace.WarPaint(0x2c62b0)),
                    ("warpaint-red", 0x8a5430, HumanFace.WarPaint(0xc03426)),
                    ("runes", 0xe8c8b0, HumanFace.Runes),
                ]
        )
            yield return Part(AvatarLayer.Skin, "skin", name, Humans, marks, colour);
        foreach (var race in (RaceMask[])[Human, FemaleHuman])
        foreach (
            var (name, paint) in ((string, PartPainter)[])
                [
                    ("calm", HumanFace.Mouth("M88 121 Q100 125 112 120")),
                    ("smile", HumanFace.Mouth("M86 117 Q100 130 114 117")),
                    ("stern", HumanFace.Mouth("M87 123 Q100 118 113 123")),
                    ("smirk", HumanFace.Mouth("M88 122 Q104 126 114 115")),
                    ("grin", HumanFace.Grin),
                    ("pipe", HumanFace.Pipe),
                ]
        )
            yield return Mouth(race, name, paint);
    }

    /// <summary>
    /// A mouth belongs to a single race, because AvatarCustomizator reads the race of a look back
    /// from it. The enum name of the race becomes part of the id, as in mouth-calm-femalehuman, so
    /// renaming a RaceMask member would change ids that servers keep. Hyphens are not replaced in
    /// the text key as they are in Part, so the names here are single words. The type is not set:
    /// the zero value of CustoType is IMAGE.
    /// </summary>
    static AvatarCustoScriptable Mouth(RaceMask race, string name, PartPainter paint) =>
        new()
        {
            _id = $"mouth-{name}-{race}".ToLowerInvariant(),
            custoNameKey = "VH_PART_" + name.ToUpperInvariant(),
            race = race,
            targetLayerImage0 = AvatarLayer.Mouth,
            image0 = paint,
        };

    /// <summary>
    /// Holds two layers, hair and beards, which the editor offers as two categories. Bald and
    /// shaven are ordinary parts with the Bare painter, so they can be picked and stored by id like
    /// the others.
    /// </summary>
    static IEnumerable<AvatarCustoScriptable> HumanHair()
    {
        // No alpha here, as Part adds it; the eye colours in AllEyes carry their own.
        const uint Brown = 0x6b3a1c,
            Black = 0x2b1c14,
            Blond = 0xd98a2b,
            Red = 0xc0561f,
            Grey = 0xd2ccc0,
            Straw = 0xe8c878;
        // The first entry that suits a race is the one on its tile: short-brown for Human,
        // flowing-blond for FemaleHuman.
        return
        [
            Of("short-brown", Human, Hair.Cut(Hair.Short), Brown),
            Of("short-black", Human, Hair.Cut(Hair.Short), Black),
            Of("knot-red", Human, Hair.Cut(Hair.Knot), Red),
            Of("knot-black", Human, Hair.Cut(Hair.Knot), Black),
            Of("curls-straw", Human, Hair.Cut(Hair.Curls), Straw),
            Of("curls-brown", Human, Hair.Cut(Hair.Curls), Brown),
            Of("sides-grey", Human, Hair.Cut(Hair.Sides), Grey),
            Of("crest-red", Human, Hair.Cut(Hair.Crest), Red),
            Of("bald", Human, HumanFace.Bare, Brown),
            Of("long-black", Human, Hair.Cut(Hair.Curtain), Black, Hair.Long),
            Of("braids-red", Human, Hair.Braids, Red),
            Of("crown", Human, Hair.Crown, Brown),
            Of("flowing-blond", FemaleHuman, Hair.Cut(Hair.Curtain), Blond, Hair.Long),
            Of("flowing-brown", FemaleHuman, Hair.Cut(Hair.Curtain), Brown, Hair.Long),
            Of("fringe-black", FemaleHuman, Hair.Cut(Hair.Fringe), Black, Hair.Long),
            Of("fringe-red", FemaleHuman, Hair.Cut(Hair.Fringe), Red, Hair.Long),
            Of("bob-brown", FemaleHuman, Hair.Cut(Hair.Bob), Brown),
            Of("bob-grey", FemaleHuman, Hair.Cut(Hair.Bob), Grey),
            Of("locks-black", FemaleHuman, Hair.Cut(Hair.Curls), Black, Hair.Long),
            Of("bun-straw", FemaleHuman, Hair.Bun, Straw),
            Of("plaits-blond", FemaleHuman, Hair.Braids, Blond),
            Of("circlet", FemaleHuman, Hair.Circlet, Blond, Hair.Long),
            Of("diadem", FemaleHuman, Hair.Crown, Black, Hair.Long),
            Of("helmet", Humans, Hair.Helmet, Black),
            Of("hood", Humans, Hair.Hood, Brown),
            Beard("shaven", HumanFace.Bare),
            Beard("stubble", Hair.Stubble),
            Beard(
                "full",
                Hair.Beard(
                    "M56 86 C60 104 72 108 84 104 C92 100 108 100 116 104 C128 108 140 104 144 86 C146 124 130 158 100 166 C70 158 54 124 56 86 Z",
                    "M90 117 Q100 123 110 117"
                )
            ),
            Beard(
                "goatee",
                Hair.Beard(
                    "M78 112 C88 102 96 106 100 108 C104 106 112 102 122 112 C114 118 108 116 100 114 C92 116 86 118 78 112 Z "
                        + "M90 128 H110 C110 146 104 152 100 154 C96 152 90 146 90 128 Z"
                )
            ),
            Beard(
                "moustache",
                Hair.Beard("M62 118 C76 122 84 102 100 109 C116 102 124 122 138 118 C132 130 112 128 100 117 C88 128 68 130 62 118 Z")
            ),
            Beard(
                "long",
                Hair.Beard(
                    "M54 80 C60 104 74 110 86 104 C94 100 106 100 114 104 C126 110 140 104 146 80 C156 130 136 176 118 196 H82 C64 176 44 130 54 80 Z",
                    "M90 117 Q100 123 110 117"
                )
            ),
            Beard("braided", Hair.BraidedBeard),
        ];

        // Hair with a back, such as flowing-blond, is MULTILAYERIMAGE: its front names layer 12
        // and Hair.Long layer 1. Bob-brown gives no back and stays IMAGE.
        static AvatarCustoScriptable Of(string name, RaceMask race, PartPainter front, uint colour, PartPainter? back = null) =>
            Part(AvatarLayer.Hair, "hair", name, race, front, colour, back, AvatarLayer.HairBack);
        // Made for Human alone, so these leave the beard category empty for women and cats. No
        // colour is passed, so the part's color stays at its default.
        static AvatarCustoScriptable Beard(string name, PartPainter paint) => Part(AvatarLayer.Beard, "beard", name, Human, paint);
    }

    /// <summary>
    /// Covers three layers: head shapes, furs and mouths. Lion gets manes, each with a colour of
    /// its own, while the other cats share the eared shapes, which pass none. Furs lie on the layer
    /// that human skins use; the race mask and the id prefix tell the two apart.
    /// </summary>
    static IEnumerable<AvatarCustoScriptable> CatHeads()
    {
        // Without Lion, whose shapes are the six manes below. Adding it would put round, and no
        // longer mane-brown, first in the lion's list and so on its tile.
        const RaceMask Eared = Panthers | Tigers | FemaleLion | Cheetahs;
        // Passed to each Mane call, so a change here alters all six manes.
        const string Lock = "M76 44 C80 24 94 14 108 16 C104 22 110 26 124 26 C122 38 114 48 100 54 C92 52 82 50 76 44 Z";
        // Race tiles take the first part that suits: round and black for Panther, mane-brown and
        // tawny for Lion, calm for the mouth. The mouths at the end come to eight races times
        // five, forty parts.
        return
        [
            Shape("round", Eared, CatHead.Eared(CatHead.Round)),
            Shape("pointed", Eared, CatHead.Eared(CatHead.Pointed)),
            Shape("tufted", Eared, CatHead.Eared(CatHead.Pointed, CatHead.Tufts)),
            Shape("notched", Eared, CatHead.Eared(CatHead.Notched)),
            Shape("ringed", Eared, CatHead.Eared(CatHead.Round, CatHead.Rings)),
            Shape("mane-brown", Lion, CatHead.Mane(18, 22, .5f, Lock), 0x8a4a1c),
            Shape("mane-black", Lion, CatHead.Mane(18, 22, .5f, Lock), 0x35231a),
            Shape("mane-wild-red", Lion, CatHead.Mane(13, 40, .1f, Lock), 0xb5501c),
            Shape("mane-wild-golden", Lion, CatHead.Mane(13, 40, .1f, Lock), 0xd9952c),
            Shape("mane-cropped", Lion, CatHead.Mane(24, 12, 0, Lock, .84f), 0x6b3a1c),
            Shape("mane-grey", Lion, CatHead.Mane(18, 22, .5f, Lock), 0xb8b0a4),
            Fur("black", Panthers, CatFur.Plain, 0x3a3440),
            Fur("smoke", Panthers, CatFur.Rosettes, 0x5a5668),
            Fur("jaguar", Panthers, CatFur.Rosettes, 0xdb9a3e),
            Fur("snow-leopard", Panthers, CatFur.Rosettes, 0xd8dce0),
            Fur("spotted", Panthers, CatFur.Spots, 0xc98a48),
            Fur("midnight", Panthers, CatFur.Paint(0x4fb0d8), 0x2c3450),
            Fur("tiger", Tigers, CatFur.Stripes, 0xe88a2c),
            Fur("white-tiger", Tigers, CatFur.Stripes, 0xe8e6e0),
            Fur("golden-tiger", Tigers, CatFur.Stripes, 0xe8b860),
            Fur("red-tiger", Tigers, CatFur.Stripes, 0xc0561f),
            Fur("blue-tiger", Tigers, CatFur.Stripes, 0x7a8a9c),
            Fur("tawny", Lion | FemaleLion, CatFur.Plain, 0xdba050),
            Fur("cream", FemaleLion, CatFur.Plain, 0xecd0a0),
            Fur("sand", FemaleLion, CatFur.Spots, 0xd0a870),
            Fur("umber-lion", FemaleLion, CatFur.Plain, 0x9a6438),
            Fur("painted", FemaleLion, CatFur.Paint(0xc03426), 0xdba050),
            Fur("cheetah", Cheetahs, CatFur.Tears(), 0xe6b45c),
            Fur("king-cheetah", Cheetahs, CatFur.Tears(broad: true), 0xd89a44),
            Fur("snow-cheetah", Cheetahs, CatFur.Tears(), 0xe8e2d4),
            .. eachCat.SelectMany(race =>
                new[]
                {
                    Mouth(race, "calm", CatMouth.Calm),
                    Mouth(race, "smile", CatMouth.Smile),
                    Mouth(race, "fanged", CatMouth.Fanged),
                    Mouth(race, "roar", CatMouth.Roar),
                    Mouth(race, "old", CatMouth.Old),
                }
            ),
        ];

        // Shares the head prefix with the shape in HumanHeads, so no cat shape may be named human.
        static AvatarCustoScriptable Shape(string name, RaceMask race, PartPainter paint, uint colour = 0) =>
            Part(AvatarLayer.Shape, "head", name, race, paint, colour);
        // The id holds no race, so a fur name can be used only once across the cats: white-tiger
        // becomes fur-white-tiger.
        static AvatarCustoScriptable Fur(string name, RaceMask race, PartPainter paint, uint colour) =>
            Part(AvatarLayer.Skin, "fur", name, race, paint, colour);
    }

    /// <summary>
    /// Humans share one list and cats another, whatever the species or sex; both lie on the Eyes
    /// layer, where the race mask separates them.
    /// </summary>
    static IEnumerable<AvatarCustoScriptable> AllEyes()
    {
        // Alpha is included because these go straight to the eye painters and not through Part's
        // colour argument, which would add it.
        const uint Brown = 0xff3a2412,
            Blue = 0xff2f7fd0,
            Green = 0xff3f9a4a,
            Grey = 0xff6b7a88,
            Amber = 0xfff0a820,
            Red = 0xffd8402c,
            Violet = 0xff9a5ad0;
        // The two colours are given apart for the sake of odd: blue and brown for humans, blue and
        // amber for cats.
        return
        [
            Human("brown", Brown, Brown),
            Human("blue", Blue, Blue),
            Human("green", Green, Green),
            Human("grey", Grey, Grey, Eyes.Look.Narrow),
            Human("narrow", Brown, Brown, Eyes.Look.Narrow),
            Human("odd", Blue, Brown),
            Human("scar", Green, Green, Eyes.Look.Scar),
            Human("patch", Brown, Brown, Eyes.Look.Patch),
            Cat("amber", Amber, Amber),
            Cat("green", Green, Green),
            Cat("blue", Blue, Blue),
            Cat("red", Red, Red, Eyes.Look.Narrow),
            Cat("narrow", Amber, Amber, Eyes.Look.Narrow),
            Cat("violet", Violet, Violet),
            Cat("odd", Blue, Amber),
            Cat("scar", Amber, Amber, Eyes.Look.Scar),
            Cat("patch", Green, Green, Eyes.Look.Patch),
        ];

        // Colours and look are bound into the painter here; the part's own color stays at its
        // default.
        static AvatarCustoScriptable Human(string name, uint left, uint right, Eyes.Look look = Eyes.Look.Calm) =>
            Part(AvatarLayer.Eyes, "eyes", name, Humans, Eyes.Human(left, right, look));
        // The prefix keeps ids apart: under eyes, the cats' green would clash with the human one,
        // which comes first, and be dropped from the catalogue.
        static AvatarCustoScriptable Cat(string name, uint left, uint right, Eyes.Look look = Eyes.Look.Calm) =>
            Part(AvatarLayer.Eyes, "cateyes", name, Cats, Eyes.Cat(left, right, look));
    }
}
