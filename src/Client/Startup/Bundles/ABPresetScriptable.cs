using System.Globalization;

namespace Vardholm.Client;

/// <summary>What the names of bundles tell.</summary>
public static class ABPresetScriptable
{
    public readonly record struct BundleInfo(string name)
    {
        public string Kind => name.Split('.')[0];

        /// <summary>The second piece of the name; 0 without one.</summary>
        public uint Version => name.Split('.') is [_, var version, ..] ? uint.Parse(version, CultureInfo.InvariantCulture) : 0;
    }
}
