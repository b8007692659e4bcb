using SkiaSharp;

namespace Vardholm.Client;

/// <summary>The colours of the steps of a progressive bundle, from the plain to the precious.</summary>
public sealed record ProgBundlesColScriptable
{
    public SKColor[] colPackArray = [.. Theme.Rarity.Select(r => r.Light)];
}
