using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Vardholm.Client;

/// <summary>
/// The one reader and writer of the game's JSON. A record's public fields are its members, under their own names.
/// A member that is missing, null or of the wrong type leaves the field as the record was made; unknown members are skipped.
/// Only text that is no JSON, or whose outermost value is of another kind, is an error: a <see cref="JsonException"/>.
/// </summary>
public static class Json
{
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyFields = true,
        IgnoreReadOnlyProperties = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters =
        {
            new TextConverter(),
            new FlagConverter(),
            new MaybeConverter<bool>(FlagConverter.Parse),
            new NumberConverter<int>(),
            new MaybeConverter<int>(NumberConverter<int>.Parse),
            new NumberConverter<long>(),
            new MaybeConverter<long>(NumberConverter<long>.Parse),
            new NumberConverter<float>(),
            new MaybeConverter<float>(NumberConverter<float>.Parse),
            new NumberConverter<double>(),
            new MaybeConverter<double>(NumberConverter<double>.Parse),
            new LocConverter(),
            new MaybeConverter<Loc>(LocConverter.Parse),
            new VersionTextConverter(),
            new ListConverter(),
            new MapConverter(),
            new BattleReportConverter(),
            new PlayerSeasonDataSerializer(),
        },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepDefaults } },
    };

    public static T Read<T>(string text) => Found(JsonSerializer.Deserialize<T>(text, Options));

    public static T Read<T>(ReadOnlySpan<byte> utf8) => Found(JsonSerializer.Deserialize<T>(utf8, Options));

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, Options);

    public static byte[] WriteUtf8<T>(T value) => JsonSerializer.SerializeToUtf8Bytes(value, Options);

    static T Found<T>(T? value) => value ?? throw new JsonException($"no {typeof(T).Name} in this JSON");

    /// <summary>Gives every field a setter that ignores an absent value, and a converter that answers "absent" instead of failing.</summary>
    static void KeepDefaults(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object)
            return;
        for (int i = 0; i < type.Properties.Count; i++)
        {
            var member = type.Properties[i];
            if (member.Set is not { } set)
                continue;
            if (member.PropertyType.IsValueType && Nullable.GetUnderlyingType(member.PropertyType) == null)
            {
                var maybe = type.CreateJsonPropertyInfo(typeof(Nullable<>).MakeGenericType(member.PropertyType), member.Name);
                maybe.Get = member.Get;
                type.Properties[i] = member = maybe;
            }
            else if (RecordConverter.Handles(member.PropertyType))
                member.CustomConverter = RecordConverter.For(member.PropertyType);
            member.Set = (record, value) =>
            {
                if (value != null)
                    set(record, value);
            };
        }
    }
}
