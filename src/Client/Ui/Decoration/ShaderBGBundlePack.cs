namespace Vardholm.Client;

/// <summary>The light behind the button of a progressive bundle: each step has its colour, later ones have turning rays.</summary>
public sealed class ShaderBGBundlePack : Component
{
    const int Steps = 15,
        Plain = 5;
    public RayLight? image,
        spotlights;
    public ProgBundlesColScriptable colScriptable = new();

    public void ChangeCol(int value)
    {
        if (value is < 1 or > Steps)
            return;
        var colour = colScriptable.colPackArray[(value - 1) % colScriptable.colPackArray.Length];
        if ((image ?? Node as RayLight) is { } ground)
            (ground.Width, ground.Height, ground.Tint) = (170, 160, colour);
        if (spotlights == null)
            return;
        spotlights.Active = value > Plain;
        if (value <= Plain)
            return;
        (spotlights.Width, spotlights.Height, spotlights.Tint) = (170, 160, colour);
        spotlights.Set("_RotationMul", value == Plain + 1 ? .5f : .8f);
    }
}
