using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// Something that happens at a place of the map: rings run over the ground, small things fly up, and an icon tells what it is. Destroy its
/// node to end it.
/// </summary>
public sealed class MapEffect(MapEffectLook look, Vector3 at) : Component
{
    const float ringHeight = .2f,
        iconHeight = 2.6f,
        appearing = .25f;

    readonly Material flying = Model.Paint(look.Color),
        lying = FlatShapes.Paint(default);
    readonly Matrix4x4[] places = new Matrix4x4[look.Motes];
    Panel? sign;
    double born;

    float Age => (float)(Scene.Clock.Game - born);

    protected override void OnCreate()
    {
        born = Scene.Clock.Game;
        if (look.Icon != "")
            Scene.Find("MapLabels", true)?.Add(sign = Sign());
        if (look.Lasts > 0)
            After(look.Lasts, Node.Destroy);
    }

    Panel Sign() =>
        new()
        {
            Anchor = Anchor.TopLeft,
            Scale = 0, // until it has found its place
            Children = [new Seal(look.Icon, 72) { Face = look.Face }],
        };

    protected override void OnDestroy() => sign?.Destroy();

    /// <summary>The icon grows, hovers, and shrinks at the end.</summary>
    protected override void OnLateUpdate()
    {
        if (sign?.Canvas is not { } canvas)
            return;
        float shown = MathF.Min(1, Age / appearing);
        if (look.Lasts > 0)
            shown = MathF.Min(shown, Math.Clamp((look.Lasts - Age) / appearing, 0, 1));
        var over = Scene.Renderer.Camera.ToScreen(at + new Vector3(0, iconHeight, 0), Scene.Renderer.Size) / canvas.Density;
        sign.Scale = Ease.OutBack(shown);
        sign.Move = over - new Vector2(sign.Box.Width / 2, sign.Box.Height + MathF.Sin(Age * 3) * 5);
    }

    protected override void OnDraw()
    {
        for (int i = 0; i < places.Length; i++)
            places[i] = Mote(i);
        Scene.Renderer.Draw(MapEffectLook.Mote, flying, places);
        float time = Age / look.RingTime;
        if (look.Lasts > 0 && time > look.Rings)
            return;
        float run = time % 1;
        lying.Values["_MainColor"] = new Vector4(look.Color, (1 - run) * .9f);
        float size = .6f + run * look.Reach * 1.5f;
        Scene.Renderer.Draw(FlatShapes.Ring, lying, [Matrix4x4.CreateScale(size, 1, size) * Matrix4x4.CreateTranslation(at with { Y = ringHeight })]);
    }

    /// <summary>Each flies on a way of its own, again and again: where it is follows from the time alone.</summary>
    Matrix4x4 Mote(int i)
    {
        float life = Age / look.MoteTime - Noise.Unit(new(i, 0), 1) * look.Scatter;
        if (life < 0 || look.Lasts > 0 && life > 1)
            return default;
        float t = life % 1,
            turn = Noise.Unit(new(i, 0), 2) * MathF.Tau + look.Spin * t,
            out_ = look.Reach * (.35f + .65f * Noise.Unit(new(i, 0), 3)) * (look.Lasts > 0 ? 1 - (1 - t) * (1 - t) : .7f + .3f * t),
            up = look.Rise * (.5f + Noise.Unit(new(i, 0), 4)) * t - look.Fall * t * t,
            size = look.Size * (.6f + .7f * Noise.Unit(new(i, 0), 5)) * MathF.Sin(MathF.Sqrt(t) * MathF.PI);
        var (sin, cos) = MathF.SinCos(turn);
        return Matrix4x4.CreateScale(size)
            * Matrix4x4.CreateFromYawPitchRoll(turn + t * 3, t * 4, 0)
            * Matrix4x4.CreateTranslation(at + new Vector3(cos * out_, .15f + MathF.Max(0, up), sin * out_));
    }
}
