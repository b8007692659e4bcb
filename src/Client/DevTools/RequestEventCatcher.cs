using System.Text;

namespace Vardholm.Client;

/// <summary>Times every request. What it found is written down when the game ends.</summary>
public sealed class RequestEventCatcher : Component
{
    public const string FileName = "requestlog.json";
    readonly List<StatRequest> requestList = [],
        endRequestList = [];
    double startTime;

    protected override void OnEnable()
    {
        UIEventManager.StartListening(Events.LaunchWebRequest, Launch, WhileShown);
        UIEventManager.StartListening(Events.EndWebRequest, End, WhileShown);
    }

    protected override void OnDisable()
    {
        if (endRequestList.Count > 0)
            GameManager.instance?.files.Write(FileName, Encoding.UTF8.GetBytes(Report()));
    }

    void Launch(string url)
    {
        if (requestList.Count + endRequestList.Count == 0)
            startTime = Scene.Clock.Now;
        requestList.Add(new(url, Scene.Clock.Now, Utils.dateNow));
    }

    void End(string url)
    {
        if (requestList.Find(request => request.Url == url) is not { } ended)
            return;
        requestList.Remove(ended);
        endRequestList.Add(ended with { End = Scene.Clock.Now });
    }

    string Report()
    {
        double seconds = endRequestList[^1].End - startTime;
        var text = new StringBuilder();
        Line($"requests : {endRequestList.Count} in {seconds} seconds");
        Line($"{endRequestList.Count / seconds} request by sec");
        foreach (var request in endRequestList)
            Line($"{request.Time:HH:mm:ss} :{request.Url} {request.Total}s");
        Line($"urlAPI;calls;avgRespTime;highest;fastestRep");
        foreach (var calls in endRequestList.GroupBy(request => request.Url))
            Line($"{calls.Key};{calls.Count()};{calls.Average(c => c.Total)};{calls.Max(c => c.Total)};{ShortestGap([.. calls])}");
        return text.ToString();

        void Line(FormattableString line) => text.Append(FormattableString.Invariant(line)).Append('\n');
    }

    /// <summary>Between the starts of two calls that ended one after the other; a huge number for a single call.</summary>
    static double ShortestGap(StatRequest[] calls) => calls.Zip(calls.Skip(1), (one, next) => next.Start - one.Start).Append(100_000).Min();

    sealed record StatRequest(string Url, double Start, DateTime Time)
    {
        public double End { get; init; }
        public double Total => End - Start;
    }
}
