/*
 * Reads and writes the plain values of the server's JSON without failing on a value of the wrong
 * kind. For numbers, flags and tile locations a static Parse does the work and returns null for
 * what it cannot read. Their Read methods turn that null into zero, false or the default location,
 * while MaybeConverter passes it on through a Parser delegate. A value of the wrong kind is
 * skipped whole, because System.Text.Json expects a converter to leave the reader on the value's
 * last token.
 */
using System.Globalization;
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vardholm.Client;

/// <summary>
/// Func cannot take the reader by ref, and a copy would leave the caller's reader where it was.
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
        // The value goes out as plain T, so the converter that the options hold for T writes it;
        // T? could lead back here without end.
        if (value is { } found)
            JsonSerializer.Serialize(writer, found, options);
        else
            writer.WriteNullValue();
    }
}

/// <summary>Numbers, also those written as text: the server sends both.</summary>
sealed class NumberConverter<T> : JsonConverter<T>
    where T : struct, INumber<T>, IMinMaxValue<T>
{
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Parse(ref reader) ?? T.Zero;

    /// <summary>
    /// NaN and infinity have no form in JSON and become 0; the invariant culture keeps the decimal
    /// separator a point.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
        writer.WriteRawValue(T.IsFinite(value) ? value.ToString(null, CultureInfo.InvariantCulture) : "0", skipInputValidation: true);

    public static T? Parse(ref Utf8JsonReader reader)
    {
        switch (reader.TokenType)
        {
            // The direct parse keeps the digits of a large long, which a double would round above
            // 2^53. For an int, 5.0 or 1e3 fails here and goes on to the next case.
            case JsonTokenType.Number when !reader.HasValueSequence && T.TryParse(reader.ValueSpan, CultureInfo.InvariantCulture, out var exact):
                return T.IsFinite(exact) ? exact : null;
            case JsonTokenType.Number:
                // For an int, 5.7 is cut to 5, while 3e9 lies above the largest int and gives
                // null.
                return Fit(reader.GetDouble());
            // The text "NaN" passes this parse, and Fit then turns it into null.
            case JsonTokenType.String when double.TryParse(reader.GetString(), NumberStyles.Float, CultureInfo.InvariantCulture, out double written):
                return Fit(written);
            default:
                reader.Skip();
                return null;
        }
    }

    /// <summary>A whole number may arrive as 5.0; one that does not fit is no value at all.</summary>
    static T? Fit(double value) =>
        double.IsFinite(value) && value >= double.CreateSaturating(T.MinValue) && value <= double.CreateSaturating(T.MaxValue)
            ? T.CreateTruncating(value)
            : null;
}

sealed class FlagConverter : JsonConverter<bool>
{
    public override bool Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Parse(ref reader) ?? false;

    public override void Write(Utf8JsonWriter writer, bool value, JsonSerializerOptions options) => writer.WriteBooleanValue(value);

    public static bool? Parse(ref Utf8JsonReader reader)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.True or JsonTokenType.False:
                return reader.GetBoolean();
            // A 2 counts as true; 1.5 is no int, so it falls to the default case and gives null.
            case JsonTokenType.Number when reader.TryGetInt32(out int number):
                return number != 0;
            case JsonTokenType.String when bool.TryParse(reader.GetString(), out bool written):
                return written;
            default:
                reader.Skip();
                return null;
        }
    }
}

sealed class TextConverter : JsonConverter<string>
{
    public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.String:
                return reader.GetString();
            // The token's own bytes become the text, so no digit is lost to rounding.
            case JsonTokenType.Number:
                return System.Text.Encoding.UTF8.GetString(reader.ValueSpan);
            default:
                reader.Skip();
                return null;
        }
    }

    public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteStringValue(value);
}

sealed class VersionTextConverter : JsonConverter<Version>
{
    public override Version? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        // TryParse wants at least two parts: "1.2" is read, "5" gives null.
        if (reader.TokenType == JsonTokenType.String)
            return Version.TryParse(reader.GetString(), out var version) ? version : null;
        reader.Skip();
        return null;
    }

    public override void Write(Utf8JsonWriter writer, Version value, JsonSerializerOptions options) => writer.WriteStringValue($"{value}");
}

/// <summary>A tile location is the array [x, y].</summary>
sealed class LocConverter : JsonConverter<Loc>
{
    public override Loc Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Parse(ref reader) ?? default;

    public override void Write(Utf8JsonWriter writer, Loc value, JsonSerializerOptions options)
    {
        writer.WriteStartArray();
        writer.WriteNumberValue(value.X);
        writer.WriteNumberValue(value.Y);
        writer.WriteEndArray();
    }

    public static Loc? Parse(ref Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.StartArray)
        {
            reader.Skip();
            return null;
        }
        int? x = null,
            y = null;
        // Parse leaves the reader on the last token of each element, so the end of a nested array
        // does not end this loop. ["3", 4.0, 9] gives (3, 4), the third being read and ignored;
        // [3] leaves y null and gives null.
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
