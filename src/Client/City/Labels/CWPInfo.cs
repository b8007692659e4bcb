using SkiaSharp;

namespace Vardholm.Client;

/// <summary>What a city says of itself on the map. Its army is told apart: it never rests.</summary>
public sealed record CWPInfo
{
    public string cityName { get; init; } = "";
    public int cityLevel { get; init; }

    /// <summary>Of whoever rules it.</summary>
    public SKColor color { get; init; }
    public CrestShape shape { get; init; }
    public bool isMain { get; init; }

    /// <summary>The icon of what a temple strengthens; it has no level.</summary>
    public string temple { get; init; } = "";

    /// <summary>Icons behind the name: bookmarked, walled, guarded.</summary>
    public IReadOnlyList<string> marks { get; init; } = [];

    /// <summary>The banner of whoever holds court there, where it is to be seen.</summary>
    public Standard? etendard { get; init; }
}
