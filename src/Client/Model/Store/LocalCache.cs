using System.Text;
using System.Text.Json;

namespace Vardholm.Client;

/// <summary>
/// The reports and letters of earlier runs, so that the next start shows them at once and asks only for newer ones.
/// A file is written whole or not at all; one that cannot be read counts as missing.
/// </summary>
public sealed class LocalCache(DataFolder files)
{
    const string Folder = "files",
        Battles = Folder + "/battleReport.json",
        CampBattles = Folder + "/pveBattleReport.json",
        Letters = Folder + "/internalMessages_4_1.json";

    /// <summary>Traffic logs of this run, and what other services keep.</summary>
    static readonly string[] kept = ["gameInfo.json", "event-queue-a.json", "event-queue-b.json", "Socket.txt", "HttpRequest.txt"];

    public void Clean()
    {
        foreach (var name in files.List(Folder))
            if (!kept.Contains(Path.GetFileName(name)))
                files.Delete(name);
        Log.Info("Cache was successfully clean");
    }

    /// <param name="reports">Newest first.</param>
    public void Save(IEnumerable<PvpBattleReportData> reports) => SaveLines(Battles, reports, report => report.ToSerializeString());

    public void Save(IEnumerable<PveBattleReportData> reports) => SaveLines(CampBattles, reports, report => report.ToSerializeString());

    public List<PvpBattleReportData> LoadPvpBattleReports() => LoadLines(Battles, PvpBattleReportData.FromSerializeString);

    public List<PveBattleReportData> LoadPveBattleReports() => LoadLines(CampBattles, PveBattleReportData.FromSerializeString);

    public void SaveLetters(List<MessagerieInterneMsg> letters, DateTime newest) =>
        files.Write(
            Letters,
            Json.WriteUtf8(
                new LetterFile
                {
                    lastDateMessage = Utils.DateToString(newest),
                    msgs = [.. letters.OrderByDescending(letter => WireDate.Read(letter.d))],
                }
            )
        );

    public (List<MessagerieInterneMsg> Letters, DateTime Newest) LoadLetters() =>
        Load<LetterFile>(Letters) is { } file ? (file.msgs, WireDate.Read(file.lastDateMessage)) : ([], default);

    /// <summary>Keeps one object under a name of its own.</summary>
    public void SaveData<T>(T value, string name) => files.Write($"{Folder}/{name}", Json.WriteUtf8(value));

    public T? LoadData<T>(string name)
        where T : class => Load<T>($"{Folder}/{name}");

    T? Load<T>(string path)
        where T : class
    {
        if (files.Read(path) is not { Length: > 0 } saved)
            return null;
        try
        {
            return Json.Read<T>(saved);
        }
        catch (JsonException e)
        {
            Log.Warning($"{path} cannot be read: {e.Message}");
            return null;
        }
    }

    /// <summary>Arrivals in own cities last only for the run.</summary>
    void SaveLines<T>(string path, IEnumerable<T> reports, Func<T, string> write)
        where T : BattleReportData
    {
        var lines = Newest(reports.Where(report => report.reportType != ReportType.INTERNAL && report._id.Length > 0)).Select(write);
        files.Write(path, Encoding.UTF8.GetBytes(string.Join('\n', lines)));
    }

    List<T> LoadLines<T>(string path, Func<string, T> read)
        where T : BattleReportData
    {
        var lines = files.Read(path) is { } saved ? Encoding.UTF8.GetString(saved).Split('\n') : [];
        return [.. Newest(lines.Select(read).Where(report => report._id.Length > 0)).OrderByDescending(report => report.endDate)];
    }

    static IEnumerable<T> Newest<T>(IEnumerable<T> reports)
        where T : BattleReportData => reports.GroupBy(report => report.Pile).SelectMany(pile => pile.Take(GameSettings.battleReportMaxLoading));

    sealed class LetterFile
    {
        public string lastDateMessage = "";
        public List<MessagerieInterneMsg> msgs = [];
    }
}
