/*
 * Puts a material of its own on the picture it sits on, and each ChangeColor call flips that
 * material's blend between 0 and 1.
 */
namespace Vardholm.Client;

/// <summary>Switches its picture between colours and grey.</summary>
public sealed class GreyScaleScript : Component
{
    const string Blend = "_Blend";
    Material? mat;

    protected override void OnStart()
    {
        var picture = (Picture)Node;
        mat = new Material("grey") { Values = { [Blend] = 0f } };
        if (picture.Image is { } image)
            mat.Values["_MainTex"] = image;
        picture.Material = mat;
    }

    public void ChangeColor()
    {
        // Until OnStart has made the material, a call changes nothing.
        if (mat == null)
            return;
        mat.Values[Blend] = mat.Values[Blend] is 1f ? 0f : 1f;
        ((Picture)Node).Repaint();
    }
}
