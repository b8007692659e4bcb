/*
 * Makes a converter for T? out of a parse method, which has to consume the value even when it
 * answers null.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vardholm.Client;

/// <summary>
/// A delegate of its own, because Func cannot take the reader by ref.
/// </summary>
delegate T? Parser<T>(ref Utf8JsonReader reader)
    where T : struct;

/// <summary>Absent instead of an error when the value cannot be read.</summary>
sealed class MaybeConverter<T>(Parser<T> parse) : JsonConverter<T?>
    where T : struct
{
    public override T? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => parse(ref reader);

    public override void Write(Utf8JsonWriter writer, T? value, JsonSerializerOptions options)
    {
        if (value is { } found)
            JsonSerializer.Serialize(writer, found, options);
        else
            writer.WriteNullValue();
    }
}
