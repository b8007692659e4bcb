namespace Vardholm.Client;

/// <summary>Ready-made functions for the setters of <see cref="EventVar{T}"/>.</summary>
public static class EventVarHelper
{
    public static int Adder(int a, int b) => a + b;

    public static float Adder(float a, float b) => a + b;

    public static double Adder(double a, double b) => a + b;

    public static int[] Adder(int[] a, int[] b) => [.. a, .. b];

    /// <summary>Appends to the first list and returns it.</summary>
    public static List<int>? Adder(List<int>? a, List<int>? b)
    {
        if (a == null)
            return b;
        if (b != null)
            a.AddRange(b);
        return a;
    }

    public static bool Comparer(int a, int b) => a == b;

    public static bool Comparer(float a, float b) => a == b;

    public static bool Comparer(double a, double b) => a == b;
}
