/*
 * Converts a Loc to and from JSON in two shapes. As a value it is an array of two numbers, which
 * Read takes one by one through Next; as a property name it is the text "x,y". Both reading
 * methods throw a JsonException for a shape or number that they cannot use.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vardholm.Rules;

/// <summary>A location is an array of two integers; as the key of an object it is "x,y".</summary>
public class LocJson : JsonConverter<Loc>
{
    public override Loc Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.StartArray)
            throw new JsonException("A location is an array of two integers.");
        var loc = new Loc(Next(ref reader), Next(ref reader));
        // Further elements are passed over, so [3,4,5] gives (3,4). Skip jumps a nested array
        // whole, so that its closing bracket does not end the loop early.
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            reader.Skip();
        return loc;
    }

    public override void Write(Utf8JsonWriter writer, Loc value, JsonSerializerOptions options)
    {
        writer.WriteStartArray();
        writer.WriteNumberValue(value.X);
        writer.WriteNumberValue(value.Y);
        writer.WriteEndArray();
    }

    public override Loc ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var parts = reader.GetString()!.Split(',');
        if (
            parts.Length == 2
            && int.TryParse(parts[0], CultureInfo.InvariantCulture, out int x)
            && int.TryParse(parts[1], CultureInfo.InvariantCulture, out int y)
        )
            return new(x, y);
        throw new JsonException("A location as a key is \"x,y\".");
    }

    public override void WriteAsPropertyName(Utf8JsonWriter writer, Loc value, JsonSerializerOptions options) =>
        writer.WritePropertyName(string.Create(CultureInfo.InvariantCulture, $"{value.X},{value.Y}"));

    /// <summary>
    /// Moves one token on, then tests it: fractions and numbers beyond 32 bits are refused too.
    /// </summary>
    static int Next(ref Utf8JsonReader reader) =>
        reader.Read() && reader.TokenType == JsonTokenType.Number && reader.TryGetInt32(out int v)
            ? v
            : throw new JsonException("A location is an array of two integers.");
}
