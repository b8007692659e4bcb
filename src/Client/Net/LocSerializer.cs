/*
 * Converts a Loc to and from a JSON array of two whole numbers, refusing other shapes with a
 * JsonException.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vardholm.Client;

/// <summary>A place travels as [x, y].</summary>
sealed class LocSerializer : JsonConverter<Loc>
{
    public override Loc Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.StartArray)
            throw new JsonException("A place must be [x, y]");
        // Arguments are evaluated left to right, so the first number becomes X.
        var place = new Loc(Next(ref reader), Next(ref reader));
        // [3, 4, 5] fails here, [3] already in Next; the reader must end on the closing bracket.
        if (!reader.Read() || reader.TokenType != JsonTokenType.EndArray)
            throw new JsonException("A place has two numbers");
        return place;
    }

    public override void Write(Utf8JsonWriter writer, Loc place, JsonSerializerOptions options)
    {
        writer.WriteStartArray();
        writer.WriteNumberValue(place.X);
        writer.WriteNumberValue(place.Y);
        writer.WriteEndArray();
    }

    /// <summary>
    /// The token type is checked first because TryGetInt32 throws another exception on a
    /// non-number; for 1.5 it gives false.
    /// </summary>
    static int Next(ref Utf8JsonReader reader) =>
        reader.Read() && reader.TokenType == JsonTokenType.Number && reader.TryGetInt32(out int n)
            ? n
            : throw new JsonException("A place has two numbers");
}
