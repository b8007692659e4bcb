using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>A movement as clients read it. All arrays run in the order of the legs.</summary>
sealed record MovementRecord(
    [property: JsonPropertyName("_id")] string Id,
    [property: JsonPropertyName("fP")] string Player,
    [property: JsonPropertyName("fC")] IEnumerable<string>? From,
    [property: JsonPropertyName("iA")] bool Hasty,
    [property: JsonPropertyName("fD")] DateTime Start,
    [property: JsonPropertyName("tC")] IEnumerable<string> To,
    [property: JsonPropertyName("tD")] DateTime Arrival,
    // The sender reads its armies in the first, everybody else in the second.
    [property: JsonPropertyName("fA")] IEnumerable<long> Sent,
    [property: JsonPropertyName("fRA")] IEnumerable<long> Seen,
    [property: JsonPropertyName("path")] IEnumerable<Loc[]> Paths,
    [property: JsonPropertyName("t")] int Kind,
    [property: JsonPropertyName("mrd")] int Camp
)
{
    public static MovementRecord Of(Movement m)
    {
        var armies = m.Legs.Select(l => l.Army).ToList();
        return new(
            m.Id,
            m.Player,
            m.Kind == MovementKind.Homeward ? null : m.Legs.Select(l => l.From!),
            m.Hasty,
            m.Start,
            m.Legs.Select(l => l.To).OfType<string>(),
            m.Arrival,
            armies,
            armies,
            m.Legs.Select(l => l.Path),
            (int)m.Kind,
            m.Camp
        );
    }
}
