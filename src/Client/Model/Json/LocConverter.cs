/*
 * Turns an array such as [3, -7] into a Loc, with Parse giving null unless both of its first two
 * elements are readable numbers. Read replaces that null by the default location.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vardholm.Client;

/// <summary>Reads what the server sends, where a broken location is none instead of an error.</summary>
sealed class LocConverter : LocJson
{
    public override Loc Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Parse(ref reader) ?? default;

    public static Loc? Parse(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.StartArray)
        {
            reader.Skip();
            return null;
        }
        int? x = null,
            y = null;
        // Runs on past the second element because the reader must end on EndArray: [3, 7, 9] gives
        // 3 and 7.
        for (int i = 0; reader.Read() && reader.TokenType != JsonTokenType.EndArray; i++)
        {
            var number = NumberConverter<int>.Parse(ref reader);
            if (i == 0)
                x = number;
            else if (i == 1)
                y = number;
        }
        return x is { } a && y is { } b ? new Loc(a, b) : null;
    }
}
