using System.Numerics;

namespace Vardholm.Client;

/// <summary>The dust that an army raises. It hangs over the road while the army marches on.</summary>
public sealed class ArmyMovementParticles
{
    /// <summary>Dust rises faster and faster, each puff between these two.</summary>
    static readonly Rising linearCurveMin = new(.2f, .015f, .92f),
        linearCurveMax = new(.33f, 0, .3f);

    ArmyParticlesSettingsSO settings = new();
    float speed;

    /// <summary>From 0 to 1: a tenth for each power of ten.</summary>
    public static float SizeOf(double army) => (float)Math.Clamp(Math.Floor(Math.Log10(army)) / 10, 0, 1);

    /// <param name="armySize">From 0 to 1.</param>
    public void Setup(double armyCount, float armySize)
    {
        var chosen = ArmyParticlesSettingsDataBaseSO.Of(armyCount, armySize);
        if (armyCount < chosen.armyArray[0] || armyCount >= chosen.armyArray[1])
            return;
        settings = chosen;
        speed = (float)Utils.GetTravelTimeMultiplicator((long)armyCount) / 10 * chosen.speedModifier * chosen.curveMultiplier;
    }

    /// <param name="left">Tiles from the army to its target.</param>
    /// <param name="pace">Tiles a second.</param>
    /// <param name="scale">Of the army.</param>
    public void Draw(ArmyCrowd crowd, ArmyWay way, float left, float pace, float scale)
    {
        double now = crowd.Scene.Clock.Game;
        double rate = settings.rateOverTime;
        // Each puff follows from its number: none has to be remembered.
        for (int i = (int)(now * rate); i >= 0 && now - i / rate < settings.lifetime[1]; i--)
        {
            float age = (float)(now - i / rate),
                life = Between(settings.lifetime, Noise.Unit(i, 0)),
                share = age / life;
            if (share >= 1)
                continue;
            float size = Between(settings.size, Noise.Unit(i, 1)) * MathF.Sin(MathF.Sqrt(share) * MathF.PI),
                rise = speed * life * float.Lerp(linearCurveMin.After(share), linearCurveMax.After(share), Noise.Unit(i, 2)),
                aside = Noise.Unit(i, 3) - .5f,
                behind = .1f + .4f * Noise.Unit(i, 4);
            var at = way.At(MathF.Min(way.Length, left + pace * age + behind * scale)) + ArmyWay.Lift;
            crowd.Add(
                FlatShapes.Puff,
                settings.Materials[i % settings.Materials.Length],
                [Matrix4x4.CreateScale(size * scale) * Matrix4x4.CreateTranslation(at + new Vector3(aside, .1f + rise, aside) * scale)]
            );
        }
    }

    static float Between(float[] ends, float share) => float.Lerp(ends[0], ends[1], share);

    /// <summary>Steady until <paramref name="Begins"/>, then ever faster until the end of a life, which is 1.</summary>
    readonly record struct Rising(float Begins, float Slowest, float Fastest)
    {
        /// <summary>The way since birth.</summary>
        public float After(float age)
        {
            float hurried = MathF.Max(0, age - Begins);
            return Slowest * age + (Fastest - Slowest) * hurried * hurried / (2 * (1 - Begins));
        }
    }
}
