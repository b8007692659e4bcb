/*
 * Ties three numbers to short JSON keys, so the properties can be renamed without changing the
 * format.
 */
using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

sealed record TemplarSetting(
    [property: JsonPropertyName("sdP")] int SkydustPrice,
    [property: JsonPropertyName("mP")] float PriceMultiplicator,
    [property: JsonPropertyName("mB")] float Bonus
);
