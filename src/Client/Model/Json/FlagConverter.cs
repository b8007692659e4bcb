/*
 * Reads a bool from true or false, a whole number or text, and writes it as true or false. Parse
 * answers null for anything else, which MaybeConverter passes on as absent, while Read makes it
 * false.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vardholm.Client;

sealed class FlagConverter : JsonConverter<bool>
{
    public override bool Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Parse(ref reader) ?? false;

    public override void Write(Utf8JsonWriter writer, bool value, JsonSerializerOptions options) => writer.WriteBooleanValue(value);

    public static bool? Parse(ref Utf8JsonReader reader)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.True or JsonTokenType.False:
                return reader.GetBoolean();
            // 0 is false and 2 is true; 1.5 is no Int32 and ends in the default case.
            case JsonTokenType.Number when reader.TryGetInt32(out int number):
                return number != 0;
            case JsonTokenType.String when bool.TryParse(reader.GetString(), out bool written):
                return written;
            default:
                reader.Skip();
                return null;
        }
    }
}
