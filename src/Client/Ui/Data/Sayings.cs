namespace Vardholm.Client;

/// <summary>What the people of the game say in passing.</summary>
public static class Sayings
{
    static readonly Dictionary<string, string[]> all = Json.Read<Dictionary<string, string[]>>(Assets.Bytes("Sayings"));

    /// <summary>The key of one of somebody's lines.</summary>
    public static string Any(string who) => all[who] is var lines ? lines[Random.Shared.Next(lines.Length)] : "";
}
