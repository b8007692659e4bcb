using System.Numerics;

namespace Vardholm.Client;

/// <summary>The label over a camp: its level and how many marauders live there.</summary>
public sealed class PveMarauders : Component
{
    /// <summary>From this level of detail on, camps are too small for words.</summary>
    const int farAway = 3;

    readonly CampLabel label = new();
    Vector3 foot;

    public static PveMarauders Make()
    {
        var made = new PveMarauders();
        _ = new Node { Components = [made] };
        return made;
    }

    public void Setup(MaraudersData camp, int lod)
    {
        foot = camp.worldPos - new Vector3(1.4f, 0, 0);
        label.Show(camp.level, lod < farAway - 1 ? camp.power : 0);
        label.Active = lod < farAway;
    }

    protected override void OnEnable()
    {
        if (label.Parent == null)
            Scene.Find("MapLabels", true)?.Add(label);
    }

    protected override void OnDisable() => label.Active = false;

    protected override void OnDestroy() => label.Destroy();

    protected override void OnLateUpdate()
    {
        if (label is { Active: true, Canvas: { } canvas })
            label.Move = Scene.Renderer.Camera.ToScreen(foot, Scene.Renderer.Size) / canvas.Density - new Vector2(label.Box.Width / 2, 0);
    }
}
