using SkiaSharp;

namespace Vardholm.Client;

/// <summary>What a banner shows: two colours, the cut of the cloth, the pattern, and an icon as its emblem.</summary>
public sealed record Standard(SKColor Main, SKColor Second, int Pattern = 0, int Shape = 0, string Emblem = "crown");
