namespace Vardholm.Engine;

/// <summary>Random numbers that are the same for a seed on every machine and in every version.</summary>
public sealed class Dice(uint seed)
{
    uint state = seed * 747796405 + 2891336453;

    /// <summary>From 0 to below <paramref name="below"/>.</summary>
    public int Next(int below) => below <= 0 ? 0 : (int)((ulong)Draw() * (uint)below >> 32);

    /// <summary>From 0 to below 1.</summary>
    public float Real() => (Draw() >> 8) / 16777216f;

    uint Draw()
    {
        state = state * 747796405 + 2891336453;
        uint word = ((state >> (int)((state >> 28) + 4)) ^ state) * 277803737;
        return (word >> 22) ^ word;
    }
}
