/*
 * Turns a biome's colours and thresholds into shader values once, in the constructor, and hands
 * them to six variants of the ground shader. After that the indexer only picks a material by
 * ground kind and by whether realms are shown.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The materials of a biome's ground: for each kind one, and one more that shows the realms.</summary>
sealed class GroundLook
{
    readonly Material[] plain,
        realms;

    public GroundLook(RegionValues values)
    {
        var colors = new Values
        {
            ["noise"] = values.noise ?? NoisePicture.Image,
            ["cGrass"] = Color(values.grassColor),
            ["cLight"] = Color(values.lightGrassColor),
            ["cForest"] = Color(values.forestColor),
            ["cField"] = Color(values.fieldColor),
            ["cBeach"] = Color(values.beachColor),
            ["cFoot"] = Color(values.baseMountainColor),
            ["cRock"] = Color(values.mountainColor),
            ["cSnow"] = Color(values.snowColor),
            ["cShallow"] = Color(values.waterColor),
            ["cFoam"] = Color(values.waveColor),
            ["snowFrom"] = values.snowThreshold,
            ["bright"] = values.lightMult,
        };
        // The indexer casts GroundKind to a position, so both arrays must keep the order of that
        // enum: water, land, mixed. Mixed ground names no kind of its own to the shader.
        plain = [New("WATER"), New("LAND"), New()];
        realms = [New("WATER", "REALMS"), New("LAND", "REALMS"), New("REALMS")];

        Material New(params string[] variants) => new("ground", variants) { Values = colors };
    }

    public Material this[GroundKind kind, bool showsRealms] => (showsRealms ? realms : plain)[(int)kind];

    static Vector3 Color(SKColor c) => ModelMaker.Rgb((uint)c);
}
