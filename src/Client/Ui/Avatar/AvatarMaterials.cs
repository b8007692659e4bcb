/*
 * Turns lists of parts into named values on a Material. A caller gets one from NewAvatar or
 * NewEtendard and passes it with the parts to the matching Make method, which overwrites its
 * values in place. MakeAvatar finds the value by layer number, MakeEtendard by the pair of type
 * and layer. Both put the shared clear image where a part has no picture.
 */
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>Puts the parts of avatars and banners into the materials that draw them.</summary>
public static class AvatarMaterials
{
    /// <summary>From back to front; a part names its layer × 2.</summary>
    public static readonly string[] layers =
    [
        "_MainTex",
        "_ArmorBackTex",
        "_ShapeTex",
        "_SkinTex",
        "_MouthTex",
        "_EyesTex",
        "_HairTex",
        "_BeardTex",
        "_ArmorFrontTex",
    ];

    static readonly SKImage clear = SKImage.Create(new(1, 1));

    public static Material NewAvatar() => new("avatar");

    public static Material NewEtendard() => new("banner");

    /// <summary>A later part of a layer replaces an earlier one.</summary>
    public static void MakeAvatar(Material material, IEnumerable<AvatarCustoScriptable> parts)
    {
        // Reset first, or a layer without a part in the new look would keep the picture of the
        // last one.
        foreach (var layer in layers)
            material.Values[layer] = clear;
        foreach (var part in parts)
        {
            // Halving gives the index: armour with a front has layers 2 and 16, so it fills
            // layers[1] and layers[8]. COLOR parts are passed over.
            if (part.type is CustoType.IMAGE or CustoType.MULTILAYERIMAGE)
                material.Values[layers[part.targetLayerImage0 / 2]] = part.image0 ?? clear;
            if (part.type is CustoType.MULTILAYERIMAGE)
                material.Values[layers[part.targetLayerImage1 / 2]] = part.image1 ?? clear;
        }
    }

    /// <summary>
    /// Nothing is reset here: a value that no part addresses keeps what the material held. Pairs
    /// without a case, such as an image on layer 0, are ignored.
    /// </summary>
    public static void MakeEtendard(Material material, IEnumerable<AvatarCustoScriptable> parts)
    {
        foreach (var part in parts)
        {
            switch (part.type, part.targetLayerImage0)
            {
                case (CustoType.COLOR, 0):
                    material.Values["_PatternColor1"] = part.color;
                    break;
                case (CustoType.COLOR, 1):
                    material.Values["_PatternColor2"] = part.color;
                    break;
                case (CustoType.COLOR, 2):
                    material.Values["_MainColor"] = part.color;
                    break;
                case (CustoType.IMAGE, 1):
                    material.Values["_PatternTex"] = part.image0 ?? clear;
                    break;
                case (CustoType.IMAGE, 2):
                    material.Values["_MainTex"] = part.image0 ?? clear;
                    break;
            }
        }
    }
}
