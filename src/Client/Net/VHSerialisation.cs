using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vardholm.Client;

/// <summary>
/// The one way in which records become JSON and back: public fields and properties by their exact names, missing keys keep
/// the record's defaults, unknown ones are ignored. A type with a form of its own carries a [JsonConverter].
/// </summary>
public static class VHSerialisation
{
    public static JsonSerializerOptions Options { get; } =
        new()
        {
            IncludeFields = true,
            NumberHandling = JsonNumberHandling.AllowReadingFromString,
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            Converters = { new LocSerializer() },
        };

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, Options);

    /// <summary>Throws a <see cref="JsonException"/> when the text is no such record, also for an empty one.</summary>
    public static T Read<T>(string json) =>
        JsonSerializer.Deserialize<T>(json, Options) ?? throw new JsonException($"No {typeof(T).Name} in the answer");

    /// <summary>None when the text is no such record.</summary>
    public static T? TryRead<T>(string json)
        where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json, Options);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
