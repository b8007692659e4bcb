namespace Vardholm.Client;

/// <summary>Sounds laid over each other on two sides. On an endless tape what reaches beyond the end goes on at the beginning.</summary>
sealed class Tape(double seconds, bool endless = false)
{
    readonly float[] left = new float[(int)(seconds * Wave.Rate)],
        right = new float[(int)(seconds * Wave.Rate)];

    /// <param name="side">-1 left, 0 middle, 1 right.</param>
    public Tape Add(double at, float[] sound, float strength = 1, float side = 0)
    {
        float angle = (side + 1) * MathF.PI / 4,
            toLeft = strength * MathF.Cos(angle) * 1.4142f,
            toRight = strength * MathF.Sin(angle) * 1.4142f;
        int place = (int)(at * Wave.Rate);
        foreach (float value in sound)
        {
            if (endless)
                place %= left.Length;
            else if (place >= left.Length)
                break;
            left[place] += value * toLeft;
            right[place++] += value * toRight;
        }
        return this;
    }

    /// <summary>The sound in a room, at its final strength.</summary>
    public Wave Finish(Room room, float peak = .9f)
    {
        room.Fill(left, right, endless);
        Centre(left);
        Centre(right);
        float loudest = Math.Max(left.Max(MathF.Abs), right.Max(MathF.Abs)),
            factor = peak / MathF.Max(loudest, 1e-6f);
        if (!endless)
        {
            left.Soften(.001, .02);
            right.Soften(.001, .02);
        }
        return new(left.Times(factor), right.Times(factor));
    }

    /// <summary>A sound that does not swing around zero clicks when it starts and wears out the loudspeaker.</summary>
    static void Centre(float[] side)
    {
        float middle = side.Average();
        for (int i = 0; i < side.Length; i++)
            side[i] -= middle;
    }
}
