/*
 * Reads and writes arrays, lists and dictionaries so that one bad element does not cost the whole
 * collection. The serializer asks a factory's CanConvert, then CreateConverter closes a nested
 * generic converter over the element type. Reading goes value by value through LocConverter.Parse
 * or RecordConverter.Read, which must leave the reader on the last token of their value, since the
 * loops then step on with reader.Read. A value that is no array or object at all is skipped and
 * read as null, and Json.KeepDefaults makes a field ignore that null.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vardholm.Client;

/// <summary>
/// Arrays and lists. An unreadable record or location is left out; an unreadable number or text keeps its place, as 0 or empty,
/// because such lists run side by side.
/// </summary>
sealed class ListConverter : JsonConverterFactory
{
    /// <summary>
    /// Covers one-dimensional arrays and exactly List&lt;T&gt;; subclasses and interfaces such as
    /// IList&lt;T&gt; are not taken.
    /// </summary>
    public override bool CanConvert(Type type) => type.IsSZArray || Is(type, typeof(List<>));

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        type.IsSZArray ? Make(typeof(OfArray<>), type.GetElementType()!) : Make(typeof(OfList<>), type.GetGenericArguments());

    /// <summary>
    /// IsGenericType comes first because GetGenericTypeDefinition throws for a type that is not
    /// generic.
    /// </summary>
    internal static bool Is(Type type, Type generic) => type.IsGenericType && type.GetGenericTypeDefinition() == generic;

    /// <summary>
    /// Closes the open type by reflection: OfArray&lt;&gt; with int becomes OfArray&lt;int&gt;,
    /// made by its parameterless constructor.
    /// </summary>
    internal static JsonConverter Make(Type generic, params Type[] arguments) =>
        (JsonConverter)Activator.CreateInstance(generic.MakeGenericType(arguments))!;

    static List<T>? Read<T>(ref Utf8JsonReader reader, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.StartArray)
        {
            // Moves to the end of an object, so that the caller goes on after the whole value and
            // not inside it.
            reader.Skip();
            return null;
        }
        var found = new List<T>();
        // Read as int, [1, true, 3] gives 1, 0, 3, because an unreadable number comes back as
        // zero. Read as records, [{}, 5] gives one element, because the 5 comes back as null and
        // is dropped.
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
        {
            // Loc is a value type, so RecordConverter would return a broken one as the default
            // location, which looks real. Parse answers null instead, and the element can be left
            // out.
            if (typeof(T) == typeof(Loc))
            {
                if (LocConverter.Parse(ref reader) is T loc)
                    found.Add(loc);
            }
            else if ((RecordConverter.Read<T>(ref reader, options) ?? (typeof(T) == typeof(string) ? (T)(object)"" : default)) is { } element)
                found.Add(element);
        }
        return found;
    }

    static void Write<T>(Utf8JsonWriter writer, IReadOnlyList<T> values, JsonSerializerOptions options)
    {
        writer.WriteStartArray();
        // Goes through the serializer with the same options, so that the elements are written by
        // their registered converters.
        for (int i = 0; i < values.Count; i++)
            JsonSerializer.Serialize(writer, values[i], options);
        writer.WriteEndArray();
    }

    sealed class OfArray<T> : JsonConverter<T[]>
    {
        /// <summary>
        /// Null stays null here and does not become an empty array, so a field keeps the value it
        /// was made with.
        /// </summary>
        public override T[]? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Read<T>(ref reader, options)?.ToArray();

        public override void Write(Utf8JsonWriter writer, T[] value, JsonSerializerOptions options) => Write<T>(writer, value, options);
    }

    sealed class OfList<T> : JsonConverter<List<T>>
    {
        public override List<T>? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Read<T>(ref reader, options);

        public override void Write(Utf8JsonWriter writer, List<T> value, JsonSerializerOptions options) => Write<T>(writer, value, options);
    }
}

/// <summary>Objects whose keys are data. An entry whose key or value cannot be read is left out.</summary>
sealed class MapConverter : JsonConverterFactory
{
    /// <summary>
    /// Keys must be string or int, the two kinds that the nested converters can turn into property
    /// names.
    /// </summary>
    public override bool CanConvert(Type type) =>
        ListConverter.Is(type, typeof(Dictionary<,>))
        && (type.GetGenericArguments()[0] == typeof(string) || type.GetGenericArguments()[0] == typeof(int));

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
                // Within an object the reader stands on a property name here; the next Read moves
                // it to the value.
                var key = reader.GetString()!;
                reader.Read();
                // Assigned by index, because Add would throw on a repeated key; the last value
                // that is not null wins.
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
        /// <summary>
        /// JSON keys are text, so both directions go through this converter and only the keys are
        /// translated.
        /// </summary>
        readonly ByText<V> texts = new();

        public override Dictionary<int, V>? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (texts.Read(ref reader, type, options) is not { } found)
                return null;
            var map = new Dictionary<int, V>();
            foreach (var (key, value) in found)
            {
                // A key such as "abc" is dropped. "1" and "01" both mean 1, so only one of their
                // values stays.
                if (int.TryParse(key, out int number))
                    map[number] = value;
            }
            return map;
        }

        public override void Write(Utf8JsonWriter writer, Dictionary<int, V> map, JsonSerializerOptions options) =>
            texts.Write(writer, map.ToDictionary(e => $"{e.Key}", e => e.Value), options);
    }
}
