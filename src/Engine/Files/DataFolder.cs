namespace Vardholm.Engine;

/// <summary>The player's files. A file is replaced as a whole or not at all.</summary>
public sealed class DataFolder(string path)
{
    const string Unfinished = ".new";

    public string Path => path;

    /// <summary>The last writing was refused: the disk is full, or not the player's.</summary>
    public bool Refuses { get; private set; }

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
        return [.. Directory.GetFiles(target).Where(f => !f.EndsWith(Unfinished)).Select(f => System.IO.Path.GetRelativePath(path, f)).Order()];
    }

    string Full(string name)
    {
        var full = System.IO.Path.GetFullPath(name, System.IO.Path.GetFullPath(path));
        var inside = System.IO.Path.GetFullPath(path) + System.IO.Path.DirectorySeparatorChar;
        if (!full.StartsWith(inside, StringComparison.Ordinal))
            throw new ArgumentException($"{name} lies outside the data folder");
        return full;
    }
}
