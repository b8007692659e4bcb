using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Vardholm.LocalServer;

/// <summary>One JSON style for the wire and the saved world: short keys, places as [x, y], dates in UTC with milliseconds.</summary>
static class Json
{
    public static readonly JsonSerializerOptions Options = new()
    {
        PropertyNameCaseInsensitive = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { ShortenRewards } },
        Converters = { new LocJson(), new DateConverter() },
    };

    public static string Text(object value) => JsonSerializer.Serialize(value, Options);

    public static byte[] Bytes(object? value) => JsonSerializer.SerializeToUtf8Bytes(value, Options);

    public static T? Read<T>(ReadOnlySpan<byte> json) => JsonSerializer.Deserialize<T>(json, Options);

    /// <summary>For what a client sends. The reader lets null into a list whatever the list is of, so that is refused here.</summary>
    public static T? ReadCall<T>(ReadOnlySpan<byte> json)
    {
        var reader = new Utf8JsonReader(json);
        var lists = new Stack<bool>([false]);
        while (reader.Read())
            if (reader.TokenType is JsonTokenType.StartArray or JsonTokenType.StartObject)
                lists.Push(reader.TokenType == JsonTokenType.StartArray);
            else if (reader.TokenType is JsonTokenType.EndArray or JsonTokenType.EndObject)
                lists.Pop();
            else if (reader.TokenType == JsonTokenType.Null && lists.Peek())
                throw new JsonException("A list has no place for null.");
        return Read<T>(json);
    }

    /// <summary>Rewards have far more members than one of them uses, so zeros stay out.</summary>
    static void ShortenRewards(JsonTypeInfo type)
    {
        if (type.Type != typeof(RewardData) && type.Type != typeof(SkinReward) && type.Type != typeof(ItemDraw))
            return;
        foreach (var property in type.Properties)
        {
            property.Name = JsonNamingPolicy.CamelCase.ConvertName(property.Name);
            property.ShouldSerialize = (_, value) => value is not (null or 0 or 0.0);
        }
    }

    public static string Date(DateTime date) => date.ToString("yyyy-MM-dd'T'HH:mm:ss.fff'Z'", CultureInfo.InvariantCulture);

    sealed class DateConverter : JsonConverter<DateTime>
    {
        public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            reader.TokenType == JsonTokenType.String && reader.TryGetDateTimeOffset(out var date)
                ? date.UtcDateTime
                : throw new JsonException("Not a date.");

        public override void Write(Utf8JsonWriter writer, DateTime date, JsonSerializerOptions options) => writer.WriteStringValue(Date(date));
    }
}
