namespace Vardholm.Client;

/// <summary>The hall in which a sound is heard: eight echoes that feed each other, each a little darker than the one before.</summary>
/// <param name="share">How much of the hall is heard.</param>
/// <param name="decay">Seconds until an echo is gone.</param>
sealed class Room(float share, float decay)
{
    /// <summary>Pitch above which the walls swallow the sound.</summary>
    const float brightness = 4500;

    // No two lengths have a common divisor, or the hall would ring.
    static readonly int[] lengths = [1153, 1327, 1559, 1777, 1949, 2213, 2473, 2803];

    public void Fill(float[] left, float[] right, bool endless)
    {
        if (share <= 0)
            return;
        var echoes = lengths.Select(n => new float[n]).ToArray();
        var at = new int[lengths.Length];
        var dark = new float[lengths.Length];
        var gains = lengths.Select(n => MathF.Pow(.001f, n / (decay * Wave.Rate))).ToArray();
        var heard = new float[lengths.Length];
        float keep = MathF.Exp(-MathF.Tau * brightness / Wave.Rate);
        // An endless sound has been playing for ever: the first round only fills the hall.
        for (int round = endless ? 0 : 1; round < 2; round++)
        for (int i = 0; i < left.Length; i++)
        {
            float sum = 0;
            for (int e = 0; e < heard.Length; e++)
            {
                dark[e] = echoes[e][at[e]] * (1 - keep) + dark[e] * keep;
                heard[e] = dark[e] * gains[e];
                sum += heard[e];
            }
            sum /= heard.Length / 2f;
            for (int e = 0; e < heard.Length; e++)
            {
                echoes[e][at[e]] = heard[e] - sum + (e % 2 == 0 ? left[i] : right[i]);
                if (++at[e] == lengths[e])
                    at[e] = 0;
            }
            if (round == 0)
                continue;
            left[i] += share * (heard[0] - heard[2] + heard[4] - heard[6]);
            right[i] += share * (heard[1] - heard[3] + heard[5] - heard[7]);
        }
    }
}
