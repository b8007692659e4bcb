using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>One JSON style for the wire and the saved world: short keys, places as [x, y], dates in UTC with milliseconds.</summary>
static class Json
{
    public static readonly JsonSerializerOptions Options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        PropertyNameCaseInsensitive = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        Converters = { new LocConverter(), new DateConverter() },
    };

    public static string Text(object value) => JsonSerializer.Serialize(value, Options);

    public static byte[] Bytes(object? value) => JsonSerializer.SerializeToUtf8Bytes(value, Options);

    public static T? Read<T>(ReadOnlySpan<byte> json) => JsonSerializer.Deserialize<T>(json, Options);

    public static string Date(DateTime date) => date.ToString("yyyy-MM-dd'T'HH:mm:ss.fff'Z'", CultureInfo.InvariantCulture);

    sealed class LocConverter : JsonConverter<Loc>
    {
        public override Loc Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            JsonSerializer.Deserialize<int[]>(ref reader, options) is [var x, var y] ? new(x, y) : throw new JsonException("A place is [x, y].");

        public override void Write(Utf8JsonWriter writer, Loc loc, JsonSerializerOptions options)
        {
            writer.WriteStartArray();
            writer.WriteNumberValue(loc.X);
            writer.WriteNumberValue(loc.Y);
            writer.WriteEndArray();
        }
    }

    sealed class DateConverter : JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.String && reader.TryGetDateTimeOffset(out var date)
                ? date.UtcDateTime
                : throw new JsonException("Not a date.");

        public override void Write(Utf8JsonWriter writer, DateTime date, JsonSerializerOptions options) => writer.WriteStringValue(Date(date));
    }
}
