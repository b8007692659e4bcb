/*
 * Pairs a clan's id with a date under one-letter JSON keys.
 */
using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

sealed record ClanLeft([property: JsonPropertyName("c")] string ClanId, [property: JsonPropertyName("d")] DateTime Date);
