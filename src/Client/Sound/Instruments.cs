namespace Vardholm.Client;

/// <summary>The band: each plays one note of a pitch for a time, and may ring on.</summary>
static class Instruments
{
    const int Rate = Wave.Rate;

    /// <summary>A plucked gut string: its shape runs round and round, and each round takes some of its brightness.</summary>
    public static float[] Lute(float hz, double seconds) => Pluck(hz, Math.Max(seconds, 1.1) + .5, brightness: 2600, ring: 2.6f);

    /// <summary>Longer strings, plucked softly.</summary>
    public static float[] Harp(float hz, double seconds) => Pluck(hz, Math.Max(seconds, 2) + 1, brightness: 1300, ring: 4.5f);

    /// <summary>Damped by the hand before the next harmony.</summary>
    public static float[] Bass(float hz, double seconds) => Pluck(hz, Math.Max(seconds, .8) + .25, brightness: 900, ring: 2.4f);

    static float[] Pluck(float hz, double seconds, float brightness, float ring)
    {
        const float dullness = .5f;
        float length = Rate / hz - dullness;
        int whole = (int)length;
        float rest = length - whole,
            tune = (1 - rest) / (1 + rest), // lets the string have a length between two frames
            keep = MathF.Pow(.001f, 1 / (hz * ring));
        // Pulled up at a fifth of its length and let go, with a little of the nail.
        var nail = new Dice((uint)(hz * 16));
        var round = new float[whole];
        for (int i = 0; i < whole; i++)
            round[i] = (i < whole / 5 ? .8f : -.2f) + .12f * (nail.Real() - .5f);
        round.Low(brightness + hz).Low(brightness + hz);
        float middle = round.Average(),
            before = 0,
            tunedIn = 0,
            tunedOut = 0;
        var wave = new float[(int)(seconds * Rate)];
        for (int i = 0, at = 0; i < wave.Length; i++)
        {
            float now = round[at] - middle;
            wave[i] = now;
            float dull = ((1 - dullness) * now + dullness * before) * keep;
            before = now;
            tunedOut = tune * dull + tunedIn - tune * tunedOut;
            tunedIn = dull;
            round[at] = tunedOut + middle;
            at = at + 1 == whole ? 0 : at + 1;
        }
        return wave.Soften(.001, .25).Level();
    }

    public static float[] Recorder(float hz, double seconds)
    {
        float[] tones = [1, .28f, .16f, .05f, .02f];
        var breath = Tone.Noise(seconds + .1, (uint)hz).Band(hz * 2, 3);
        float phase = 0;
        return Tone.Make(
                seconds + .1,
                t =>
                {
                    float sway = MathF.Sin(MathF.Tau * 5.1f * t) * Math.Clamp((t - .25f) * 2.5f, 0, 1),
                        slide = -.012f * MathF.Exp(-t * 40); // the tone starts a little low
                    phase += hz * (1 + slide + .0035f * sway) / Rate;
                    int i = (int)(t * Rate);
                    float air = i < breath.Length ? breath[i] * (.12f + .3f * MathF.Exp(-t * 25)) : 0;
                    return (Sum(phase, tones) * (1 + .07f * sway) + air) * (.82f + .18f * MathF.Exp(-t * 3));
                }
            )
            .Soften(.045, .12)
            .Level();
    }

    /// <summary>Three players who never quite agree.</summary>
    public static float[] Strings(float hz, double seconds)
    {
        var tones = Enumerable.Range(1, 14).Select(n => MathF.Exp(-n * hz / 1500) / n).ToArray();
        float[] apart = [-.0032f, .0004f, .0037f];
        var phases = new float[] { .1f, .43f, .77f };
        return Tone.Make(
                seconds + .6,
                t =>
                {
                    float sum = 0;
                    for (int p = 0; p < 3; p++)
                    {
                        phases[p] += hz * (1 + apart[p] + .0018f * MathF.Sin(MathF.Tau * (4.3f + p * .5f) * t + p)) / Rate;
                        sum += Sum(phases[p], tones);
                    }
                    return sum;
                }
            )
            .Soften(Math.Min(.4, seconds / 2), .6)
            .Level();
    }

    /// <summary>Grows brighter as it is blown harder.</summary>
    public static float[] Horn(float hz, double seconds)
    {
        var tones = new float[9];
        float phase = 0;
        return Tone.Make(
                seconds + .25,
                t =>
                {
                    float force = Math.Min(1, t / .12f) * (.75f + .25f * MathF.Exp(-t * 2.5f));
                    for (int n = 0; n < tones.Length; n++)
                        tones[n] = MathF.Pow(.3f + .32f * force, n);
                    phase += hz * (1 + .0025f * MathF.Sin(MathF.Tau * 4.7f * t) * Math.Clamp(t - .4f, 0, 1)) / Rate;
                    return Sum(phase, tones) * force;
                }
            )
            .Low(2600)
            .Soften(.05, .25)
            .Level();
    }

    public static float[] Bell(float hz, double seconds) =>
        Tone.Strike(
                Math.Max(seconds, 1.6),
                (hz, 1, .5f),
                (hz * 2.01f, .25f, .35f),
                (hz * 2.76f, .45f, .22f),
                (hz * 5.4f, .2f, .1f),
                (hz * 8.93f, .08f, .05f)
            )
            .Level();

    /// <summary>A hand on a skin: the pitch is only its tension.</summary>
    public static float[] Drum(float hz, double seconds)
    {
        float phase = 0;
        var slap = Tone.Noise(.5, 3).Band(900, 1.2f).Fade(.012);
        return Tone.Make(
                .5,
                t =>
                {
                    phase += hz * (1 + .7f * MathF.Exp(-t * 45)) / Rate;
                    return MathF.Sin(MathF.Tau * phase) * MathF.Exp(-t * 11) + .5f * slap[(int)(t * Rate)];
                }
            )
            .Soften(.001, .1)
            .Level();
    }

    public static float[] Tambourine(float hz, double seconds) => Tone.Noise(.16, 5).High(7000).Fade(.035).Soften(.002, .05).Level();

    /// <summary>The tones above a pitch at one moment. Each follows from the two below it.</summary>
    static float Sum(float phase, float[] tones)
    {
        var (sin, cos) = MathF.SinCos(MathF.Tau * (phase - MathF.Floor(phase)));
        float last = 0,
            now = sin,
            sum = 0;
        foreach (float strength in tones)
        {
            sum += strength * now;
            (last, now) = (now, 2 * cos * now - last);
        }
        return sum;
    }

    /// <summary>Makes all instruments equally loud, whether they strike or sing: their strongest moment counts, not their highest peak.</summary>
    static float[] Level(this float[] wave)
    {
        const int moment = Rate / 15;
        float strongest = 1e-9f;
        for (int from = 0; from + moment <= wave.Length; from += moment / 2)
        {
            float power = 0;
            for (int i = from; i < from + moment; i++)
                power += wave[i] * wave[i];
            strongest = MathF.Max(strongest, power);
        }
        return wave.Times(.2f / MathF.Sqrt(strongest / moment));
    }
}
