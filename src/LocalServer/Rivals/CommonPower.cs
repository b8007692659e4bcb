namespace Vardholm.LocalServer;

/// <summary>
/// The power that an average lord has when the world is so many hours old. Each computer player keeps to his own share of it, so the
/// board moves by itself, and a visitor climbs by doing better than the world, not by doing anything at all.
/// </summary>
static class CommonPower
{
    static readonly (double Hours, double Power)[] course =
    [
        (0, 30),
        (.08, 130),
        (.17, 375),
        (.33, 1_200),
        (1, 2_600),
        (24, 3_500),
        (48, 23_000),
        (72, 63_000),
        (120, 176_000),
        (168, 380_000),
        (240, 970_000),
        (336, 2_400_000),
        (504, 7_000_000),
        (672, 12_000_000),
        (26_280, 11_600_000_000), // for worlds from before each season had its own land
    ];

    static readonly (double, double)[] logarithms = [.. course.Select(point => (Time(point.Hours), Math.Log(point.Power)))];

    /// <summary>Straight in logarithms between the entries.</summary>
    public static double After(TimeSpan age) => Math.Exp(Polyline.At(logarithms, Time(Math.Max(0, age.TotalHours))));

    static double Time(double hours) => Math.Log(hours + .1);
}
