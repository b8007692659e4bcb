using System.Globalization;

namespace Vardholm.Client;

/// <summary>
/// What goes over the wire, a line each, without credentials: to the game's console, and with the verbose switch on also to a file
/// that is begun anew at each start.
/// </summary>
public sealed class TrafficLog : IDisposable
{
    const string Dash = " | ";
    readonly StreamWriter? file;
    readonly LogType1 type;
    readonly GameInfo session;

    public TrafficLog(DataFolder folder, string name, LogType1 type, GameInfo session)
    {
        (this.type, this.session) = (type, session);
        var path = Path.Combine(folder.Path, "files", name);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            file = new(path) { AutoFlush = true };
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Write($"{name} cannot be written: {e.Message}", type);
        }
    }

    public static bool Verbose => GameManager.instance is { verbose: true };

    public static string Now => Utils.dateNow.ToString(CultureInfo.CurrentCulture);

    /// <param name="details">For the file only.</param>
    public void Write(string[] fields, string? details = null)
    {
        var line = Secrets.Hide(string.Join(Dash, fields), session);
        Log.Write(line, type);
        if (!Verbose || file == null)
            return;
        file.Write(line);
        if (details != null)
            file.Write(Dash + Secrets.Hide(details, session));
        file.Write("\n\n");
    }

    public void Dispose() => file?.Dispose();
}
