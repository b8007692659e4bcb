namespace Vardholm.Client;

public abstract partial class BattleReportData
{
    /// <summary>The kind of a report that was kept on disk follows from its code.</summary>
    protected void SetKind(int code)
    {
        errorType = code;
        reportType = code switch
        {
            < 1 => ReportType.REPORT,
            4 => ReportType.RESURECT,
            _ => ReportType.ERROR,
        };
    }

    /// <summary>A report without an attacker's city is written with a nameless one, since the form has no gap for it.</summary>
    protected void WriteAttacker(ReportTextWriter text)
    {
        WriteCity(text, fromCityData);
        text.Record(fromPlayerData?.ToSerializeString());
    }

    protected void ReadAttacker(ReportTextReader text)
    {
        fromCityData = ReadCity(text);
        fromPlayerData = ReadPlayer(text);
    }

    protected static void WriteCity(ReportTextWriter text, ReportCityData? city) =>
        text.Add(city?.name ?? "").Add(city?.level ?? 0).Add(city?.type ?? -1);

    protected static ReportCityData ReadCity(ReportTextReader text) =>
        new()
        {
            name = text.Text(),
            level = text.Int(),
            type = text.Int(),
        };

    protected static ReportPlayerData? ReadPlayer(ReportTextReader text) =>
        text.Record() is { Length: > 0 } player ? ReportPlayerData.FromSerializeString(player) : null;

    /// <summary>A line that cannot be read gives an empty report.</summary>
    protected static T Read<T>(string line, Action<T, ReportTextReader> fill)
        where T : BattleReportData, new()
    {
        try
        {
            var report = new T();
            fill(report, new(line));
            return report;
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            return new();
        }
    }
}
