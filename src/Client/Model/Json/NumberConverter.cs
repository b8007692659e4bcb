/*
 * Reads numbers of one type from JSON numbers or text, and writes them independently of culture.
 * Parse tries the exact type first and otherwise goes through double and Fit; Read turns its null
 * into zero.
 */
using System.Globalization;
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vardholm.Client;

/// <summary>Numbers, also those written as text: the server sends both.</summary>
sealed class NumberConverter<T> : JsonConverter<T>
    where T : struct, INumber<T>, IMinMaxValue<T>
{
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Parse(ref reader) ?? T.Zero;

    /// <summary>
    /// JSON has no NaN or infinity, so these are written as 0.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) =>
        writer.WriteRawValue(T.IsFinite(value) ? value.ToString(null, CultureInfo.InvariantCulture) : "0", skipInputValidation: true);

    public static T? Parse(ref Utf8JsonReader reader)
    {
        switch (reader.TokenType)
        {
            // Parsing the bytes directly keeps all digits of a large long, which a double would
            // round. ValueSpan holds the number only when it is not split over buffers.
            case JsonTokenType.Number when !reader.HasValueSequence && T.TryParse(reader.ValueSpan, CultureInfo.InvariantCulture, out var exact):
                return T.IsFinite(exact) ? exact : null;
            // For int, 5.0 arrives here and gives 5, 5.7 is cut to 5, and 3000000000 is out of
            // range and gives null.
            case JsonTokenType.Number:
                return Fit(reader.GetDouble());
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
