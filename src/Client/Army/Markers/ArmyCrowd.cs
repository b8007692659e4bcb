using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>
/// Draws all armies on the map. Where many march close together, the most urgent one stands for those it would hide, and what is left is
/// drawn in one go: so hundreds of armies cost little more than a few.
/// </summary>
public sealed class ArmyCrowd : Component
{
    /// <summary>The share of a label that no other one may cover.</summary>
    const float legible = .6f;

    /// <summary>Among more armies than this nobody sees their details.</summary>
    const int few = 20,
        many = 2 * few;

    readonly List<ArmyMovementMono> all = [],
        standing = [];
    readonly List<SKRect> labels = [];
    readonly Dictionary<(Mesh, Material), List<Matrix4x4>> places = [];
    readonly ArmyRoads roads = new();
    CityLabels? cities;
    int seen;

    protected override void OnStart() => cities = Scene.First<CityLabels>(true);

    public void Join(ArmyMovementMono army) => all.Add(army);

    public void Leave(ArmyMovementMono army)
    {
        all.Remove(army);
        roads.Forget();
    }

    /// <summary>An army goes another way.</summary>
    public void Reroute() => roads.Forget();

    protected override void OnLateUpdate()
    {
        standing.Clear();
        labels.Clear();
        if (all.Count == 0 || all[0].Canvas is not { } canvas)
            return;
        var plan = new LabelPlan(canvas, hub.camController);
        all.Sort(ArmyMovementMono.ByUrgency);
        foreach (var army in all)
        {
            army.Locate();
            if (!standing.Exists(army.IsHiddenBy))
                standing.Add(army);
            var room = plan.Room(army.Place, army.LabelSize * legible);
            bool speaks = !labels.Exists(room.IntersectsWith);
            if (speaks)
                labels.Add(room);
            army.ShowLabel(speaks, seen < many, cities);
        }
    }

    protected override void OnDraw()
    {
        roads.Draw(Scene.Renderer, all);
        standing.RemoveAll(army => !army.IsInPicture);
        seen = standing.Count;
        foreach (var army in standing)
            army.Draw(this, standing.Count <= few);
        foreach (var ((mesh, material), same) in places.OrderBy(group => group.Key.Item2.Blended)) // dust veils who is in it
        {
            Scene.Renderer.Draw(mesh, material, CollectionsMarshal.AsSpan(same));
            same.Clear();
        }
    }

    /// <summary>Something of an army, for this picture.</summary>
    public void Add(Mesh mesh, Material material, ReadOnlySpan<Matrix4x4> at)
    {
        ref var same = ref CollectionsMarshal.GetValueRefOrAddDefault(places, (mesh, material), out _);
        (same ??= []).AddRange(at);
    }

    protected override void OnDestroy() => roads.Forget();
}
