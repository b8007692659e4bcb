using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The label of a camp: its level and how many marauders live there. It gives way to those of cities.</summary>
public sealed class PveMarauders : Component
{
    /// <summary>From this level of detail on, camps are too small for words.</summary>
    const int farAway = 3;

    /// <summary>From the middle of a camp to its label.</summary>
    static readonly Vector3 edge = new(1.4f, 0, 0);

    readonly CampLabel label = new();
    CityLabels? labels;
    Vector3 middle;
    bool isAbove;

    public static PveMarauders Make()
    {
        var made = new PveMarauders();
        _ = new Node { Components = [made] };
        return made;
    }

    public void Setup(MaraudersData camp, int lod)
    {
        middle = camp.worldPos;
        label.Fill(camp.level, lod < farAway - 1 ? camp.power : 0);
        label.Active = lod < farAway;
        labels?.Rearrange();
    }

    /// <summary>Under the camp, or else above it; where neither is free, it tells only the level.</summary>
    public void FindRoom(LabelPlan plan, List<SKRect> taken)
    {
        if (!label.Active)
            return;
        var size = label.SizeOf(true);
        SKRect below = plan.Room(middle - edge, size),
            above = plan.Room(middle + edge, size);
        above.Offset(0, -size.Y);
        bool isCrowded = taken.Exists(below.IntersectsWith);
        isAbove = isCrowded && !taken.Exists(above.IntersectsWith);
        label.TellsArmy = isAbove || !isCrowded;
        taken.Add(isAbove ? above : below);
    }

    protected override void OnEnable()
    {
        labels ??= Scene.First<CityLabels>(true);
        labels?.Take(label);
        labels?.Add(this);
    }

    protected override void OnDisable()
    {
        labels?.Remove(this);
        label.Active = false;
    }

    protected override void OnDestroy() => label.Destroy();

    protected override void OnLateUpdate()
    {
        if (label is not { Active: true, Canvas: { } canvas })
            return;
        var at = Scene.Renderer.Camera.ToScreen(isAbove ? middle + edge : middle - edge, Scene.Renderer.Size) / canvas.Density;
        labels?.Fade(label, at - new Vector2(label.Box.Width / 2, isAbove ? label.Box.Height : 0), true);
    }
}
