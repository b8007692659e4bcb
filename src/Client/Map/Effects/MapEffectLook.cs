using System.Numerics;

namespace Vardholm.Client;

/// <summary>How an effect on the map looks. Lengths in world units, times in seconds, turns in radians.</summary>
/// <param name="Icon">Hovers above; empty for none.</param>
/// <param name="Lasts">0: until somebody ends it, and everything in it repeats.</param>
public sealed record MapEffectLook(string Icon, Ramp Face, Vector3 Color, float Lasts = 0)
{
    /// <summary>The small things that fly.</summary>
    public int Motes { get; init; } = 14;
    public float MoteTime { get; init; } = 1.2f;
    public float Size { get; init; } = .3f;

    /// <summary>How far they fly, how high, and how fast they come down again.</summary>
    public float Reach { get; init; } = 2;
    public float Rise { get; init; } = 1.6f;
    public float Fall { get; init; }
    public float Spin { get; init; }

    /// <summary>Over how many lives they begin: 0 is a burst.</summary>
    public float Scatter { get; init; } = 1;

    public float RingTime { get; init; } = 1.2f;

    /// <summary>For effects that end.</summary>
    public int Rings { get; init; } = 1;

    /// <summary>A faceted puff; its colour is that of the effect.</summary>
    public static readonly Mesh Mote = MakeMote();

    /// <summary>Dust and clashing arms.</summary>
    public static readonly MapEffectLook Battle = new("attack", Theme.Red, new(.96f, .88f, .72f))
    {
        Motes = 26,
        MoteTime = .8f,
        Size = .36f,
        Reach = 2.6f,
        Rise = .9f,
    };

    /// <summary>Somebody looks around.</summary>
    public static readonly MapEffectLook Scout = new("scout", Theme.Blue, new(.55f, .82f, 1))
    {
        Motes = 8,
        Size = .14f,
        Spin = 3,
        RingTime = .9f,
    };

    /// <summary>Own soldiers come home.</summary>
    public static readonly MapEffectLook Internal = new("defend", Theme.Green, new(.66f, .95f, .5f))
    {
        Motes = 10,
        Size = .15f,
        Rise = 2.4f,
        Spin = 1.5f,
    };

    /// <summary>A treasure was taken.</summary>
    public static MapEffectLook Treasure(string icon, Ramp face, float lasts) =>
        new(icon, face, new(1, .84f, .36f), lasts)
        {
            Motes = 18,
            MoteTime = 1,
            Size = .13f,
            Rise = 5,
            Fall = 5,
            Scatter = .1f,
            RingTime = .6f,
        };

    /// <summary>A city has grown.</summary>
    /// <param name="size">From 1, a village, to 4.</param>
    public static MapEffectLook LevelUp(int size) =>
        new("level-up", Theme.Yellow, new(1, .84f, .36f), 3)
        {
            Motes = 14 + 10 * size,
            MoteTime = 1.7f,
            Size = .13f + .03f * size,
            Reach = 1.8f + .5f * size,
            Rise = 5 + 1.5f * size,
            Fall = 5 + size,
            Spin = 1.2f,
            Scatter = .3f,
            RingTime = .7f,
            Rings = size < 3 ? 2 : 3,
        };

    /// <summary>One more level of many.</summary>
    /// <param name="size">From 1, a village, to 4.</param>
    public static MapEffectLook OneLevel(int size) =>
        new("", Theme.Yellow, new(1, .88f, .45f), .6f)
        {
            Motes = 8 + 4 * size,
            MoteTime = .6f,
            Size = .14f + .04f * size,
            Reach = 2 + .4f * size,
            Rise = 3 + size,
            Fall = 3 + size,
            Scatter = 0,
            RingTime = .45f,
        };

    static Mesh MakeMote()
    {
        const float above = 2; // lumps are cut off at the ground
        var kit = new ModelMaker(8).PaintTeam();
        return kit.At(0, -above, 0, () => kit.Lump(new(0, above, 0), Vector3.One, .15f, 0)).Finish("mote", .1f, false).Mesh;
    }
}
