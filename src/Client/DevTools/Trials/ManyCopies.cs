/*
 * Makes an array of random transforms once, in the constructor, and hands the first part of it to
 * a single draw call. OnUpdate changes only how long that part is and which variant is drawn, so
 * copies already on the map keep their places.
 */
using System.Numerics;

namespace Vardholm.Client;

/// <summary>How many models one call can draw: the space bar adds fifty, C gives them their next colour.</summary>
public sealed class ManyCopies : Component
{
    const int most = 1023,
        step = 50;
    const float area = 20;
    readonly IReadOnlyList<MeshSO> colours = SeenTrials.Tree.variants;
    readonly Matrix4x4[] toDraw = new Matrix4x4[most];
    int index = step,
        colour;

    public ManyCopies(Vector3 middle)
    {
        var dice = Random.Shared;
        for (int i = 0; i < most; i++)
            toDraw[i] =
                Matrix4x4.CreateScale(.5f + dice.NextSingle())
                * Matrix4x4.CreateRotationY(dice.NextSingle() * MathF.Tau)
                * Matrix4x4.CreateTranslation(middle + new Vector3(Aside(), 0, Aside()));

        // From -20 to 20, which spreads the copies over a square of 40 by 40.
        float Aside() => (dice.NextSingle() * 2 - 1) * area;
    }

    protected override void OnUpdate()
    {
        // The count goes 50, 100 and on to 1000, then stops at 1023, the length of the array.
        foreach (char key in Scene.Input.Typed)
            if (key == ' ')
                index = Math.Min(index + step, most);
            else if (key is 'c' or 'C')
                colour = (colour + 1) % colours.Count;
    }

    protected override void OnDraw() => Scene.Renderer.Draw(colours[colour].lodMesh[0].Mesh, colours[colour].material, toDraw.AsSpan(0, index));
}
