/*
 * Reads a text that may also arrive as a number, whose digits are taken as written, so 1.50
 * becomes "1.50" and not "1.5". Flags, objects and arrays are passed over and give null.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vardholm.Client;

sealed class TextConverter : JsonConverter<string>
{
    public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.String:
                return reader.GetString();
            case JsonTokenType.Number:
                return System.Text.Encoding.UTF8.GetString(reader.ValueSpan);
            default:
                reader.Skip();
                return null;
        }
    }

    public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteStringValue(value);
}
