using System.Diagnostics;

namespace Vardholm.Desktop;

/// <summary>What a stretch of play costs. Frames that had nothing new to show are not drawn and not counted.</summary>
sealed class Meter(IStage stage)
{
    readonly List<double> frames = [];
    readonly Stopwatch time = Stopwatch.StartNew();
    readonly TimeSpan processor = Environment.CpuUsage.TotalTime;
    readonly int painted = stage.Painted;

    public void Frame(double seconds) => frames.Add(seconds * 1000);

    public Measurement Read()
    {
        frames.Sort();
        double seconds = time.Elapsed.TotalSeconds;
        return new(
            Round(Part(.5)),
            Round(Part(.95)),
            Round(frames.Count / seconds),
            Round((Environment.CpuUsage.TotalTime - processor).TotalSeconds / seconds * 100),
            (int)(Environment.WorkingSet >> 20),
            Round((stage.Painted - painted) / seconds)
        );
    }

    double Part(double share) => frames.Count == 0 ? 0 : frames[(int)(share * (frames.Count - 1))];

    static double Round(double value) => Math.Round(value, 2);
}

/// <summary>Frame times in milliseconds without waiting, the processor in percent of one core, memory in megabytes.</summary>
sealed record Measurement(double FrameMedian, double FrameP95, double FramesPerSecond, double Processor, int Memory, double PanelsPainted);
