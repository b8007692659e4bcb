namespace Vardholm.Client;

/// <summary>A finished sound: two sides, values from -1 to 1.</summary>
public sealed record Wave(float[] Left, float[] Right)
{
    /// <summary>Frames a second, of all sounds.</summary>
    public const int Rate = 44100;

    public double Seconds => Left.Length / (double)Rate;
}
