using System.Numerics;

namespace Vardholm.Client;

/// <summary>The treasure on the map: an open chest in a ring of light, under a sign of what is in it.</summary>
public sealed class TreasureScript : Component
{
    const float popUp = .3f,
        size = 1.5f,
        signHeight = 2.4f;

    readonly Material body = new("moving"),
        halo = FlatShapes.Paint(default);
    readonly Seal seal = new("", 72);
    readonly Panel sign;
    MeshSO mesh = MapArt.Treasure;
    Vector3 at;
    double born;

    public TreasureScript()
    {
        var button = new Button { Name = "TreasureSign", Clicked = () => hub.harvestManager.OnClicTreasure(false) };
        button.Add(seal);
        sign = new()
        {
            Anchor = Anchor.TopLeft,
            Active = false,
            Children = [button],
        };
    }

    /// <summary>What is in a treasure of the server's list: the highest kinds hold the currency of the event.</summary>
    public static (string Icon, Ramp Face) Sign(int kind) =>
        kind switch
        {
            <= 0 => ("gold", Theme.Yellow),
            1 => ("army", Theme.Green),
            2 => ("sapphire", Theme.Blue),
            _ => (hub.liveOpsContentServices.GetIconHarvest(), Theme.Red),
        };

    public void Setup(int kind, Vector3 at)
    {
        (this.at, born) = (at, Scene.Clock.Game);
        (seal.Icon, seal.Face) = Sign(kind);
        mesh = kind <= 2 ? MapArt.Treasure : hub.liveOpsContentServices.GetMapContent().currency3DRecolter;
        Node.Active = true;
    }

    /// <summary>It bursts into what was in it.</summary>
    /// <param name="automatic">The harvester is quicker.</param>
    public void LaunchFX(bool automatic)
    {
        var look = MapEffectLook.Treasure(seal.Icon, seal.Face, automatic ? 1.2f : 1.8f);
        Node.Parent!.Add(new Node { Components = [new MapEffect(look, at)] });
    }

    protected override void OnSetUp() => Scene.Find("MapLabels", true)?.Add(sign);

    protected override void OnEnable() => sign.Active = true;

    protected override void OnDisable() => sign.Active = false;

    /// <summary>The sign hovers over the chest.</summary>
    protected override void OnLateUpdate()
    {
        if (sign.Canvas is not { } canvas)
            return;
        var over = Scene.Renderer.Camera.ToScreen(at + new Vector3(0, signHeight, 0), Scene.Renderer.Size) / canvas.Density;
        sign.Scale = Ease.OutBack(Shown);
        sign.Move = over - new Vector2(sign.Box.Width / 2, sign.Box.Height + 10 * Wave);
    }

    float Age => (float)(Scene.Clock.Game - born);
    float Shown => Math.Clamp(Age / popUp, 0, 1);

    /// <summary>Up and down between 0 and 1.</summary>
    float Wave => MathF.Abs(Age * 1.5f % 2 - 1);

    protected override void OnDraw()
    {
        var place = Matrix4x4.CreateTranslation(at);
        Scene.Renderer.Draw(
            mesh.lodMesh[0].Mesh,
            body,
            [Matrix4x4.CreateScale(size * Ease.OutBack(Shown)) * Matrix4x4.CreateRotationY(2.6f) * place]
        );
        halo.Values["_MainColor"] = new Vector4(1, .86f, .42f, .25f + .6f * Wave);
        float wide = 1.1f + .25f * (1 - Wave);
        Scene.Renderer.Draw(FlatShapes.Ring, halo, [Matrix4x4.CreateScale(wide, 1, wide) * Matrix4x4.CreateTranslation(at with { Y = .2f })]);
    }
}
