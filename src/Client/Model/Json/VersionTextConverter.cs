/*
 * Reads a version from text; text that Version.TryParse refuses, such as "5" with its single part,
 * gives null, as does a value of another kind, which is skipped whole.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vardholm.Client;

sealed class VersionTextConverter : JsonConverter<Version>
{
    public override Version? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType == JsonTokenType.String)
            return Version.TryParse(reader.GetString(), out var version) ? version : null;
        reader.Skip();
        return null;
    }

    public override void Write(Utf8JsonWriter writer, Version value, JsonSerializerOptions options) => writer.WriteStringValue($"{value}");
}
