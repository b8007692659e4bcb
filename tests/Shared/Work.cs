using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Vardholm;

/// <summary>Measures what work costs, not how long a busy machine lets it wait.</summary>
static partial class Work
{
    const int ThreadTime = 3;

    /// <summary>The milliseconds of the quickest run.</summary>
    public static double Best(int runs, Action run) => Enumerable.Range(0, runs).Min(_ => Time(run));

    /// <summary>Milliseconds that the processor spent on this thread; where the system does not count them, those on the wall.</summary>
    public static double Time(Action run)
    {
        double start = Now();
        run();
        return Now() - start;
    }

    static double Now() =>
        OperatingSystem.IsLinux() && GetTime(ThreadTime, out var time) == 0
            ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
            : Stopwatch.GetTimestamp() * 1e3 / Stopwatch.Frequency;

    [DllImport("libc", EntryPoint = "clock_gettime")]
    static extern int GetTime(int clock, out Moment time);

    struct Moment
    {
        public nint Seconds,
            Nanoseconds;
    }
}
