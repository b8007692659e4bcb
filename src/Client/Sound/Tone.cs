namespace Vardholm.Client;

/// <summary>Building blocks of all sounds: one-sided, made of sums and never of recordings.</summary>
static class Tone
{
    const int Rate = Wave.Rate;

    public static float[] Make(double seconds, Func<float, float> at)
    {
        var wave = new float[(int)(seconds * Rate)];
        for (int i = 0; i < wave.Length; i++)
            wave[i] = at(i / (float)Rate);
        return wave;
    }

    /// <summary>A struck body: tones that die away each at its own pace. Pitch, strength, seconds until it is down to a third.</summary>
    public static float[] Strike(double seconds, params (float Hz, float Strength, float Decay)[] tones)
    {
        var wave = new float[(int)(seconds * Rate)];
        foreach (var (hz, strength, decay) in tones)
        {
            // A turning point needs no sine for each frame.
            var (sin, cos) = MathF.SinCos(MathF.Tau * hz / Rate);
            float fade = MathF.Exp(-1 / (decay * Rate)),
                x = strength,
                y = 0;
            for (int i = 0; i < wave.Length; i++)
            {
                wave[i] += y;
                (x, y) = ((x * cos - y * sin) * fade, (x * sin + y * cos) * fade);
            }
        }
        return wave.Soften(.0005, .01);
    }

    public static float[] Noise(double seconds, uint seed)
    {
        var dice = new Dice(seed);
        return Make(seconds, _ => dice.Real() * 2 - 1);
    }

    /// <summary>Rises and falls: no click at the ends.</summary>
    public static float[] Soften(this float[] wave, double attack, double release)
    {
        int rise = Math.Min((int)(attack * Rate), wave.Length),
            fall = Math.Min((int)(release * Rate), wave.Length);
        for (int i = 0; i < rise; i++)
            wave[i] *= i / (float)rise;
        for (int i = 0; i < fall; i++)
            wave[^(i + 1)] *= i / (float)fall;
        return wave;
    }

    /// <summary>Dies away; <paramref name="decay"/> seconds until it is down to a third.</summary>
    public static float[] Fade(this float[] wave, double decay)
    {
        float left = 1,
            factor = (float)Math.Exp(-1 / (decay * Rate));
        for (int i = 0; i < wave.Length; i++, left *= factor)
            wave[i] *= left;
        return wave;
    }

    /// <summary>Keeps what lies around a pitch, which may move from the beginning to the end.</summary>
    public static float[] Band(this float[] wave, float hz, float sharpness, float? endHz = null)
    {
        float low = 0,
            band = 0,
            end = endHz ?? hz;
        for (int i = 0; i < wave.Length; i++)
        {
            float at = hz * MathF.Pow(end / hz, i / (float)wave.Length);
            float step = 2 * MathF.Sin(MathF.PI * MathF.Min(at, Rate / 6f) / Rate);
            low += step * band;
            band += step * (wave[i] - low - band / sharpness);
            wave[i] = band / sharpness;
        }
        return wave;
    }

    /// <summary>Keeps what lies below a pitch.</summary>
    public static float[] Low(this float[] wave, float hz)
    {
        float keep = MathF.Exp(-MathF.Tau * hz / Rate),
            last = 0;
        for (int i = 0; i < wave.Length; i++)
            wave[i] = last = wave[i] * (1 - keep) + last * keep;
        return wave;
    }

    /// <summary>Keeps what lies above a pitch.</summary>
    public static float[] High(this float[] wave, float hz)
    {
        float keep = MathF.Exp(-MathF.Tau * hz / Rate),
            low = 0;
        for (int i = 0; i < wave.Length; i++)
        {
            low = wave[i] * (1 - keep) + low * keep;
            wave[i] -= low;
        }
        return wave;
    }

    public static float[] Times(this float[] wave, float factor)
    {
        for (int i = 0; i < wave.Length; i++)
            wave[i] *= factor;
        return wave;
    }
}
