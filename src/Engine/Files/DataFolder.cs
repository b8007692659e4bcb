namespace Vardholm.Engine;

/// <summary>The player's files. A file is replaced as a whole or not at all.</summary>
public sealed class DataFolder(string path)
{
    const string Unfinished = ".new";

    /// <summary>From the root on, and without the "/" that a shell adds at the end.</summary>
    public string Path { get; } = System.IO.Path.TrimEndingDirectorySeparator(System.IO.Path.GetFullPath(path));

    /// <summary>The last writing was refused: the disk is full, or not the player's.</summary>
    public bool Refuses { get; private set; }

    /// <summary>For the player alone, also where homes are open to all users of the machine: the ids in it are the keys to his realms.</summary>
    public void MakePrivate()
    {
        const UnixFileMode own = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        if (OperatingSystem.IsWindows()) // homes are closed there
            return;
        try
        {
            Directory.CreateDirectory(Path, own);
            File.SetUnixFileMode(Path, own); // it may be older than this rule
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Whoever writes there next says so.
        }
    }

    /// <summary>None when the file is missing or cannot be read.</summary>
    public byte[]? Read(string name)
    {
        try
        {
            return File.ReadAllBytes(Full(name));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public bool Has(string name) => File.Exists(Full(name));

    /// <summary>Beside it first, then renamed. False when the disk refuses; then the file is as it was.</summary>
    public bool Write(string name, ReadOnlySpan<byte> data)
    {
        var target = Full(name);
        var beside = target + Unfinished;
        if (Read(name) is { } known && data.SequenceEqual(known))
            return !(Refuses = false); // no need to wait for the disk
        try
        {
            Directory.CreateDirectory(System.IO.Path.GetDirectoryName(target)!);
            using (var file = File.Create(beside))
            {
                file.Write(data);
                file.Flush(flushToDisk: true);
            }
            File.Move(beside, target, overwrite: true);
            return !(Refuses = false);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return !(Refuses = true);
        }
    }

    /// <summary>Keeps a file that cannot be used, under another name. False: that cannot be done either.</summary>
    public bool SetAside(string name)
    {
        var target = Full(name);
        int number = 1;
        while (File.Exists($"{target}.broken{number}"))
            number++;
        try
        {
            File.Move(target, $"{target}.broken{number}");
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    public void Delete(string name)
    {
        var target = Full(name);
        if (File.Exists(target))
            File.Delete(target);
    }

    /// <summary>The names of the files directly in a folder, for <see cref="Read"/>.</summary>
    public IReadOnlyList<string> List(string folder)
    {
        var target = Full(folder);
        if (!Directory.Exists(target))
            return [];
        return [.. Directory.GetFiles(target).Where(f => !f.EndsWith(Unfinished)).Select(f => System.IO.Path.GetRelativePath(Path, f)).Order()];
    }

    string Full(string name)
    {
        var full = System.IO.Path.GetFullPath(name, Path);
        if (!full.StartsWith(Path + System.IO.Path.DirectorySeparatorChar, StringComparison.Ordinal))
            throw new ArgumentException($"{name} lies outside the data folder");
        return full;
    }
}
