using System.Globalization;
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vardholm.Client;

/// <summary>A matrix as sixteen numbers in quotes, "m00" to "m33": the row, then the column. The last column holds the place.</summary>
sealed class MatrixJson : JsonConverter<Matrix4x4>
{
    const int Side = 4;

    public override void Write(Utf8JsonWriter writer, Matrix4x4 value, JsonSerializerOptions options)
    {
        writer.WriteStartObject();
        for (int i = 0; i < Side * Side; i++)
            writer.WriteString(Name(i), value[i % Side, i / Side].ToString(CultureInfo.InvariantCulture));
        writer.WriteEndObject();
    }

    public override Matrix4x4 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var members = JsonSerializer.Deserialize<Dictionary<string, string>>(ref reader) ?? throw new JsonException();
        var matrix = new Matrix4x4();
        for (int i = 0; i < Side * Side; i++)
            matrix[i % Side, i / Side] = float.TryParse(members.GetValueOrDefault(Name(i)), CultureInfo.InvariantCulture, out float number)
                ? number
                : throw new JsonException($"{Name(i)} is no number");
        // Flat and endless things cannot stand on the map.
        return Matrix4x4.Invert(matrix, out _) ? matrix : throw new JsonException("The matrix has no size");
    }

    static string Name(int i) => $"m{i / Side}{i % Side}";
}
