using System.Numerics;

namespace Vardholm.Client;

/// <summary>A light that circles over a city for each level bought, until the server has confirmed them.</summary>
public sealed class LvlUpCharge : Component
{
    const float turnsEachSecond = .55f,
        appears = .3f;

    readonly Material glow = Model.Paint(new(1.5f, 1.15f, .35f));
    Vector3 city;
    float scale,
        start;
    double born;

    public static LvlUpCharge Make()
    {
        var made = new LvlUpCharge();
        _ = new Node { Components = [made] };
        return made;
    }

    /// <param name="number">How many were there before: each has its own place in the circle.</param>
    public void Setup(Vector3 city, int number, float scale)
    {
        (this.city, this.scale) = (city, scale);
        start = number * 2.4f; // the golden angle fills the circle evenly, whatever their number
        born = Scene.Clock.Game;
    }

    protected override void OnDraw()
    {
        float age = (float)(Scene.Clock.Game - born),
            size = scale * Ease.OutBack(MathF.Min(1, age / appears));
        var (sin, cos) = MathF.SinCos(start + age * turnsEachSecond * MathF.Tau);
        var place = city + new Vector3(cos * 1.7f, 1.3f + .35f * MathF.Sin(start + age * 4), sin * 1.7f);
        Scene.Renderer.Draw(MapEffectLook.Mote, glow, [Matrix4x4.CreateScale(size) * Matrix4x4.CreateTranslation(place)]);
    }
}
