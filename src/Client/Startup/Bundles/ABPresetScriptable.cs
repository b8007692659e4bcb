using System.Globalization;

namespace Vardholm.Client;

/// <summary>Where bundles are served from, and what their names tell.</summary>
/// <param name="url">Ends with a slash.</param>
public sealed record ABPresetScriptable(string url)
{
    public IReadOnlyList<BundleInfo> AllBundles { get; } = [];

    public readonly record struct BundleInfo(string name)
    {
        /// <summary>The second piece of the name; 0 without one.</summary>
        public uint Version => name.Split('.') is [_, var version, ..] ? uint.Parse(version, CultureInfo.InvariantCulture) : 0;

        public uint Crc => 0;
    }
}
