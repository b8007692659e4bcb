/*
 * Lets arrays and lists survive elements that cannot be read. CreateConverter picks OfArray or
 * OfList, and both share the static Read and Write, so the two kinds follow the same rules. Read
 * returns null when the value is no array, and an empty list for an empty array.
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
    public override bool CanConvert(Type type) => type.IsSZArray || Is(type, typeof(List<>));

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        type.IsSZArray ? Make(typeof(OfArray<>), type.GetElementType()!) : Make(typeof(OfList<>), type.GetGenericArguments());

    internal static bool Is(Type type, Type generic) => type.IsGenericType && type.GetGenericTypeDefinition() == generic;

    /// <summary>
    /// The nested converters need a parameterless constructor, or CreateInstance throws.
    /// </summary>
    internal static JsonConverter Make(Type generic, params Type[] arguments) =>
        (JsonConverter)Activator.CreateInstance(generic.MakeGenericType(arguments))!;

    static List<T>? Read<T>(ref Utf8JsonReader reader, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.StartArray)
        {
            // Without this, the members of an object in the array's place would be taken for what
            // follows it.
            reader.Skip();
            return null;
        }
        var found = new List<T>();
        // Each pass must consume exactly one element; nested arrays are read to their own end, so
        // the EndArray seen here is that of this list.
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
        {
            // Only Parse can tell a broken location from the default one. For [[1, 2], "x", [3,
            // 4]] two locations remain.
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
        for (int i = 0; i < values.Count; i++)
            JsonSerializer.Serialize(writer, values[i], options);
        writer.WriteEndArray();
    }

    sealed class OfArray<T> : JsonConverter<T[]>
    {
        /// <summary>
        /// The length is known only at the end, so a list is filled first and then copied.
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
