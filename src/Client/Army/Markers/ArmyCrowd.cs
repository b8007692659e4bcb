using System.Numerics;
using System.Runtime.InteropServices;

namespace Vardholm.Client;

/// <summary>Draws what all armies of a frame have in common in one go: hundreds of small drawings would cost more than the map.</summary>
public sealed class ArmyCrowd : Component
{
    readonly Dictionary<(Mesh, Material), List<Matrix4x4>> places = [];

    public void Add(Mesh mesh, Material material, ReadOnlySpan<Matrix4x4> at)
    {
        ref var all = ref CollectionsMarshal.GetValueRefOrAddDefault(places, (mesh, material), out _);
        (all ??= []).AddRange(at);
    }

    protected override void OnDraw()
    {
        foreach (var ((mesh, material), all) in places)
        {
            Scene.Renderer.Draw(mesh, material, CollectionsMarshal.AsSpan(all));
            all.Clear();
        }
    }
}
