/*
 * Reads each report of a mixed JSON list into the class that its mrd field calls for, and writes a
 * report by its runtime type.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vardholm.Client;

/// <summary>Tells the reports of a mixed list apart: those of marauder camps carry the camp's level.</summary>
sealed class BattleReportConverter : JsonConverter<BattleReport>
{
    public override BattleReport? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.StartObject)
        {
            // Anything but an object, such as a number or a whole array, is passed over and yields
            // null.
            reader.Skip();
            return null;
        }
        using var report = JsonDocument.ParseValue(ref reader);
        bool hasCamp = report.RootElement.TryGetProperty("mrd", out var camp) && camp.TryGetInt32(out int level) && level != -1;
        // Passing the same options on does not recurse: this converter applies to BattleReport
        // itself, not to the derived classes.
        return hasCamp ? report.Deserialize<PveBattleReport>(options) : report.Deserialize<PvpBattleReport>(options);
    }

    public override void Write(Utf8JsonWriter writer, BattleReport report, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, report, report.GetType(), options);
}
