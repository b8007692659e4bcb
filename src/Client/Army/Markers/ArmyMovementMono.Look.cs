using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>What is to be seen of an army: a rider and spearmen, dust behind them, and a label above.</summary>
public sealed partial class ArmyMovementMono
{
    /// <summary>From this level of detail on the label tells only the size, and from the other on there is none.</summary>
    const int farInfo = 2,
        noInfo = 4;
    const float radius = 4;

    /// <summary>Nearer than this, times its size, an army hides another one.</summary>
    const float width = .6f;

    /// <summary>Attacks on the player come first, then whoever has a label already, lest labels jump about, then whoever arrives first.</summary>
    public static readonly Comparison<ArmyMovementMono> ByUrgency = (a, b) => a.Urgency.CompareTo(b.Urgency);

    static readonly Material mine = Model.Paint(Relation.Own.Color()),
        ally = Model.Paint(Relation.Ally.Color()),
        enemy = Model.Paint(Relation.Enemy.Color());

    readonly ArmyMovementInfo info = new();
    readonly ArmyMovementParticles ps = new();
    Material cloth = enemy;
    DateTime nextTimer;
    float left;

    static int Lod => hub.camController.lodValue.value;

    (bool, bool, DateTime, string) Urgency => (type != Type.ToEnemy, !IsLabelled, endDate, id);

    /// <summary>Larger from far away, or nobody would find it.</summary>
    static float Size => 1.2f + .3f * Lod;

    public Canvas? Canvas => info.Canvas;
    public bool IsLabelled => info.Opacity > 0;
    public Vector2 LabelSize => new(info.Box.Width, info.Box.Height);

    /// <summary>Where it is in this frame.</summary>
    public Vector3 Place { get; private set; }

    public bool IsInPicture => Scene.Renderer.Camera.Sees(Place, radius * Size, Scene.Renderer.Size);

    void ShowInfo(PlayerData? sender)
    {
        cloth =
            IsMyAttack ? mine
            : sender is { IsInMyClan: true } ? ally
            : enemy;
        info.SetInfo(IsMyAttack, armyCount, sender);
        ps.Setup(armyCount, ArmyMovementParticles.SizeOf(armyCount));
    }

    public void Locate()
    {
        left = MathF.Max(0, Left);
        Place = path!.At(left);
    }

    public bool IsHiddenBy(ArmyMovementMono other) =>
        cloth == other.cloth && Vector3.DistanceSquared(Place, other.Place) < width * width * Size * Size;

    /// <param name="inFull">Few enough armies are seen for their arrival to be read.</param>
    /// <param name="cities">Their names are not to be covered, unless by an attack on the player.</param>
    public void ShowLabel(bool shows, bool inFull, CityLabels? cities)
    {
        info.Near = inFull && Lod < farInfo;
        info.Opacity = shows && Lod < noInfo ? 1 : 0;
        if (!IsLabelled)
            return;
        if (info.Near && Utils.dateNow >= nextTimer)
        {
            info.Timer = isWaiting ? "<sprite=0>" : Utils.TimeUtils(endDate);
            nextTimer = Utils.dateNow.AddSeconds(1);
        }
        var above = Place + new Vector3(0, 2.1f * Size, 0);
        var corner = Scene.Renderer.Camera.ToScreen(above, Scene.Renderer.Size) / Canvas!.Density - new Vector2(info.Box.Width / 2, info.Box.Height);
        info.Move = corner;
        var place = SKRect.Create(corner.X, corner.Y, info.Box.Width, info.Box.Height);
        if (cities?.IsUnderHud(place) == true || type != Type.ToEnemy && cities?.Names(place) == true)
            info.Opacity = 0; // a moment later it has passed
    }

    /// <param name="closely">Few enough armies are seen for their details to matter.</param>
    public void Draw(ArmyCrowd crowd, bool closely)
    {
        crowd.Add(MapArt.Army.lodMesh[closely ? 0 : 1].Mesh, cloth, [path!.Place(left, Size)]);
        if (closely && !isWaiting)
            ps.Draw(crowd, path, left, path.Length / (float)(endDate - startDate).TotalSeconds, Size);
    }
}
