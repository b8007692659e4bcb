using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client;

/// <summary>What is to be seen of an army: riders and spearmen, dust behind them, arrows along their way, and a label above.</summary>
public sealed partial class ArmyMovementMono
{
    /// <summary>From this level of detail on the label tells only the size, and from the other on there is none.</summary>
    const int farInfo = 2,
        noInfo = 4;
    const int puffs = 6;
    const float radius = 4;

    static readonly Material toEnemyPath_Mat = Arrows(new(1, .42f, .32f, 1)),
        toFriendPath_Mat = Arrows(new(1, .97f, .82f, 1)),
        dust = Cloth(new Vector3(.86f, .76f, .58f)),
        mine = Cloth(Relation.Own.Color()),
        ally = Cloth(Relation.Ally.Color()),
        enemy = Cloth(Relation.Enemy.Color());

    readonly ArmyMovementInfo info = new();
    readonly Matrix4x4[] cloud = new Matrix4x4[puffs];
    Material cloth = enemy;
    DateTime nextTimer;

    static Material Arrows(Vector4 color) =>
        new("flat")
        {
            Blended = true,
            TwoSided = true,
            Hides = false,
            Values = new() { ["_MainColor"] = color },
        };

    static Material Cloth(Vector3 color) => new("moving") { Values = new() { ["_MainColor"] = new Vector4(color, 1) } };

    ArmyCrowd Crowd => field ??= Scene.First<ArmyCrowd>()!;

    int Lod => gm.camController.lodValue.value;

    void ShowInfo(PlayerData? sender)
    {
        cloth =
            IsMyAttack || Utils.isMe(sender?._id) ? mine
            : sender is { IsInMyClan: true } ? ally
            : enemy;
        info.SetInfo(IsMyAttack, armyCount, sender);
    }

    protected override void OnLateUpdate()
    {
        if (path == null || info.Canvas is not { } canvas)
            return;
        info.Opacity = Lod < noInfo ? 1 : 0;
        info.Near = Lod < farInfo;
        if (Utils.dateNow >= nextTimer)
        {
            info.Timer = isWaiting ? "<sprite=0>" : Utils.TimeUtils(endDate);
            nextTimer = Utils.dateNow.AddSeconds(1);
        }
        var above = path.At(MathF.Max(0, Left)) + new Vector3(0, 2.1f * Size, 0);
        var place = Scene.Renderer.Camera.ToScreen(above, Scene.Renderer.Size) / canvas.Density;
        info.Move = place - new Vector2(info.Box.Width / 2, info.Box.Height);
    }

    /// <summary>Larger from far away, or nobody would find it.</summary>
    float Size => 1.2f + .3f * Lod;

    protected override void OnDraw()
    {
        if (path == null)
            return;
        var renderer = Scene.Renderer;
        path.Draw(renderer, type == Type.ToEnemy ? toEnemyPath_Mat : toFriendPath_Mat);
        float left = MathF.Max(0, Left);
        if (!renderer.Camera.Sees(path.At(left), radius * Size, renderer.Size))
            return;
        Crowd.Add(MapArt.Army.lodMesh[0].Mesh, cloth, [path.Place(left, Size)]);
        if (!isWaiting)
            DrawDust(left);
    }

    /// <summary>Puffs rise where the army has just been, and settle. Large armies raise more of it.</summary>
    void DrawDust(float left)
    {
        float most = .08f + .03f * MathF.Min(8, MathF.Log10(1 + (float)armyCount));
        for (int i = 0; i < puffs; i++)
        {
            float age = ((float)(Scene.Clock.Game % 1000) * .8f + i / (float)puffs) % 1,
                size = most * Size * MathF.Sin(MathF.Sqrt(age) * MathF.PI);
            var at = path!.At(MathF.Min(path.Length, left + (.15f + .35f * age) * Size)) + ArmyWay.Lift;
            float aside = (Noise.Unit(i, 0) - .5f) * .5f * Size;
            cloud[i] = Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(at + new Vector3(aside, .1f + .3f * age, aside));
        }
        Crowd.Add(MapEffectLook.Mote, dust, cloud);
    }
}
