using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Vardholm.Client;

/// <summary>A nested record: absent when something else stands in its place.</summary>
sealed class RecordConverter<T> : JsonConverter<T>
    where T : class
{
    public override T? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => RecordConverter.Read<T>(ref reader, options);

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => JsonSerializer.Serialize(writer, value, options);
}

static class RecordConverter
{
    /// <summary>Texts, lists and maps have converters of their own, which cannot fail either.</summary>
    public static bool Handles(Type type) =>
        type.IsClass && type != typeof(string) && type != typeof(object) && !typeof(System.Collections.IEnumerable).IsAssignableFrom(type);

    public static JsonConverter For(Type type) => (JsonConverter)Activator.CreateInstance(typeof(RecordConverter<>).MakeGenericType(type))!;

    public static T? Read<T>(ref Utf8JsonReader reader, JsonSerializerOptions options)
    {
        if (reader.TokenType == JsonTokenType.StartObject || !Inner<T>.IsRecord)
            return Inner<T>.Converter.Read(ref reader, typeof(T), options);
        reader.Skip();
        return default;
    }

    /// <summary>Asked directly: the serializer's own entry would read each nested record twice.</summary>
    static class Inner<T>
    {
        public static readonly JsonConverter<T> Converter = (JsonConverter<T>)Json.Options.GetConverter(typeof(T));
        public static readonly bool IsRecord = Json.Options.GetTypeInfo(typeof(T)).Kind == JsonTypeInfoKind.Object;
    }
}
