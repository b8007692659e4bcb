using System.Security.Cryptography;

namespace Vardholm.LocalServer;

/// <summary>Makes a new world from a seed.</summary>
static class WorldMaker
{
    public static World Create(int seed, DateTime now) =>
        new()
        {
            Id = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(8)),
            Seed = seed,
            Secret = RandomNumberGenerator.GetBytes(32),
            SavedAt = now,
            Season = new() { Start = now.Date, End = now.Date.AddDays(28) },
        };
}
