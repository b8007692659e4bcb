namespace Vardholm.Client;

/// <summary>How lines of a subject are treated.</summary>
public sealed record ListDebugConfig
{
    public string tag { get; init; } = "";

    /// <summary>The console shows them.</summary>
    public bool doLog { get; init; } = true;

    /// <summary>The log of the run keeps them.</summary>
    public bool saveInFile { get; init; } = true;
    public string color { get; init; } = "#C5C5C5";
    public bool bold { get; init; }
    public bool italic { get; init; }
    public int size { get; init; } = 24;
}
