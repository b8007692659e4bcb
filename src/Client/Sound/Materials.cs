/*
 * Builds short one-sided effect sounds by arithmetic: Tone.Strike gives the ringing part, seeded
 * noise through filters the rubbing part, and Mix lays one over the other. The Tone filters change
 * the array they are given and hand it back, so a chain works in the order it is written. Seeds
 * are fixed, so equal arguments give equal samples.
 */
namespace Vardholm.Client;

/// <summary>What the things on the table are made of, as one hears it.</summary>
static class Materials
{
    public static float[] Wood(float hz)
    {
        var knock = Tone.Strike(.16, (hz, 1, .02f), (hz * 2.42f, .5f, .011f), (hz * 4.3f, .22f, .006f));
        var contact = Tone.Noise(.16, (uint)hz).Band(2400, 1.5f).Fade(.004);
        return Mix(knock, contact, .7f);
    }

    public static float[] Leather() => Tone.Noise(.14, 7).Band(260, 1.1f).Fade(.026).Soften(.003, .04).Times(3);

    /// <summary>A sheet that is turned: its rustle swells and breaks off.</summary>
    public static float[] Paper(double seconds)
    {
        var dice = new Dice(23);
        float crackle = 0;
        var rustle = Tone.Noise(seconds, 29).Band(2600, 1.2f, 5200).High(1200);
        for (int i = 0; i < rustle.Length; i++)
        {
            if (i % 180 == 0)
                crackle = .3f + .7f * dice.Real();
            float done = i / (float)rustle.Length;
            // The root puts the loudest moment a quarter of the way in: at done = .25 the sine is
            // at its top, at .5 it is down to about .8.
            rustle[i] *= crackle * MathF.Sin(MathF.PI * MathF.Sqrt(done)) * 1.6f;
        }
        return rustle.Low(7000).Soften(.01, .03);
    }

    public static float[] Coin(float hz) =>
        Tone.Strike(.35, (hz, 1, .06f), (hz * 1.34f, .7f, .05f), (hz * 1.89f, .45f, .035f), (hz * 2.63f, .3f, .02f)).Times(.5f);

    /// <summary>Steel on steel.</summary>
    public static float[] Blade(float hz)
    {
        var ring = Tone.Strike(.7, (hz, .8f, .16f), (hz * 1.51f, 1, .12f), (hz * 2.37f, .7f, .08f), (hz * 3.83f, .5f, .05f));
        var scrape = Tone.Noise(.7, 31).Band(3800, 2, 6500).Fade(.05);
        return Mix(ring, scrape, .8f).Times(.4f);
    }

    /// <summary>An old hinge: small jerks that come faster and faster.</summary>
    public static float[] Hinge(double seconds)
    {
        var creak = new float[(int)((seconds + .1) * Wave.Rate)];
        var jerk = Tone.Strike(.05, (410, 1, .006f), (1130, .6f, .004f), (1900, .3f, .003f));
        // Without the floor of .008 the gaps would add up to only .03 / .06 = .5 s, and a longer
        // creak would never end. The last jerk starts before the given seconds and lasts .05 s, so
        // it fits in the .1 s added to the array.
        for (double at = 0, gap = .03; at < seconds; at += gap, gap = Math.Max(gap * .94, .008))
        for (int i = 0, from = (int)(at * Wave.Rate); i < jerk.Length; i++)
            creak[from + i] += jerk[i] * (float)Math.Sin(Math.PI * (at + .02) / (seconds + .04));
        return creak.Times(.5f);
    }

    /// <summary>
    /// Adds into a itself and returns it. b must be at least as long as a, so callers give both
    /// parts the same seconds.
    /// </summary>
    static float[] Mix(float[] a, float[] b, float strength)
    {
        for (int i = 0; i < a.Length; i++)
            a[i] += b[i] * strength;
        return a;
    }
}
