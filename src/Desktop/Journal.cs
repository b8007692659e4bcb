using System.Text;
using Vardholm.Client;

namespace Vardholm.Desktop;

/// <summary>What happened, in log.txt of the data folder. The file of the run before stays as log.old.txt; a fault is also kept on its own.</summary>
sealed class Journal : IDisposable
{
    const long Longest = 10 << 20; // an endless fault must not fill the disk
    readonly Lock gate = new(); // the local server writes from its own threads
    readonly DataFolder folder;
    readonly FileStream? file;
    readonly HashSet<string> faults = [];

    public Journal(DataFolder folder)
    {
        this.folder = folder;
        var path = Path.Combine(folder.Path, "log.txt");
        try
        {
            Directory.CreateDirectory(folder.Path);
            if (File.Exists(path))
                File.Move(path, Path.Combine(folder.Path, "log.old.txt"), overwrite: true);
            file = new(path, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>On a full disk the line is lost, and nothing else.</summary>
    public void Write(string line)
    {
        lock (gate)
            try
            {
                if (file?.Length < Longest)
                    file.Write(Encoding.UTF8.GetBytes($"{DateTime.UtcNow:HH:mm:ss.fff} {line}\n"));
            }
            catch (IOException) { }
    }

    /// <summary>A fault of the game's own. The same one is written once.</summary>
    public void Fault(object who, Exception e)
    {
        var text = $"{who.GetType().Name}: {e}";
        lock (gate)
            if (!faults.Add(text))
                return;
        Write(text);
        var notes = string.Join("\n", Log.Notes.OrderBy(note => note.Key).Select(note => $"{note.Key}: {note.Value}"));
        folder.Write("crash.txt", Encoding.UTF8.GetBytes($"{DateTime.UtcNow:u}\n{text}\n\n{notes}\n"));
    }

    public void Dispose() => file?.Dispose();
}
