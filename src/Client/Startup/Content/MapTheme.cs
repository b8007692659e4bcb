namespace Vardholm.Client;

/// <summary>
/// What an event's content says about the map. Things are dyed: three factors for the red, green and blue that they have. A picture that
/// carries the name of a thing is laid around it.
/// </summary>
public sealed class MapTheme
{
    /// <summary>By the biome's name.</summary>
    public Dictionary<string, BiomeTheme> biomes = [];
    public float[] bridge = [];
    public float[] treasure = [];

    public sealed class BiomeTheme
    {
        /// <summary>Colours of the ground that differ from the usual ones, by the names in <see cref="RegionValues"/>.</summary>
        public Dictionary<string, string> ground = [];

        /// <summary>From which height on there is snow, where that differs.</summary>
        public float? snowThreshold;
        public float lightMult = 1;

        /// <summary>How many times higher than usual the mountains stand.</summary>
        public float mountainElevationMultiplicator = 1;

        /// <summary>Dyes of what stands on the tiles, by the model's name.</summary>
        public Dictionary<string, float[]> props = [];

        /// <summary>The dye of what moves through the air.</summary>
        public float[] air = [];
    }
}
