/*
 * Reads and writes dictionaries whose property names are the keys. ByText does the work on the
 * JSON itself, and ByNumber wraps it to translate keys between text and int. When something other
 * than an object is found, it is skipped and both return null.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vardholm.Client;

/// <summary>Objects whose keys are data. An entry whose key or value cannot be read is left out.</summary>
sealed class MapConverter : JsonConverterFactory
{
    public override bool CanConvert(Type type) =>
        ListConverter.Is(type, typeof(Dictionary<,>))
        && (type.GetGenericArguments()[0] == typeof(string) || type.GetGenericArguments()[0] == typeof(int));

    /// <summary>
    /// Only the value type is passed on, since the key type is already fixed by the choice of
    /// ByText or ByNumber.
    /// </summary>
    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        type.GetGenericArguments()[0] == typeof(int)
            ? ListConverter.Make(typeof(ByNumber<>), type.GetGenericArguments()[1])
            : ListConverter.Make(typeof(ByText<>), type.GetGenericArguments()[1]);

    sealed class ByText<V> : JsonConverter<Dictionary<string, V>>
    {
        public override Dictionary<string, V>? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType != JsonTokenType.StartObject)
            {
                reader.Skip();
                return null;
            }
            var found = new Dictionary<string, V>();
            while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
            {
                // GetString is not null here, because a token in this place is a property name.
                var key = reader.GetString()!;
                reader.Read();
                // Only null leaves an entry out: a record that is no object gives null, while an
                // unreadable int arrives as 0 and is kept.
                if (RecordConverter.Read<V>(ref reader, options) is { } value)
                    found[key] = value;
            }
            return found;
        }

        public override void Write(Utf8JsonWriter writer, Dictionary<string, V> map, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            foreach (var (key, value) in map)
            {
                writer.WritePropertyName(key);
                JsonSerializer.Serialize(writer, value, options);
            }
            writer.WriteEndObject();
        }
    }

    sealed class ByNumber<V> : JsonConverter<Dictionary<int, V>>
    {
        readonly ByText<V> texts = new();

        public override Dictionary<int, V>? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            // The type passed on is that of the int dictionary, which does no harm because ByText
            // does not look at it.
            if (texts.Read(ref reader, type, options) is not { } found)
                return null;
            var map = new Dictionary<int, V>();
            foreach (var (key, value) in found)
            {
                // Keys that are no int, or too large for one, are dropped with their values.
                if (int.TryParse(key, out int number))
                    map[number] = value;
            }
            return map;
        }

        /// <summary>
        /// Different ints give different texts, so ToDictionary meets no duplicate key.
        /// </summary>
        public override void Write(Utf8JsonWriter writer, Dictionary<int, V> map, JsonSerializerOptions options) =>
            texts.Write(writer, map.ToDictionary(e => $"{e.Key}", e => e.Value), options);
    }
}
