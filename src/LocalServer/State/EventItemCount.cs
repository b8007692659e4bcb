/*
 * Immutable pair of counts that Purchases.EventItems keeps under string keys.
 */
using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

sealed record EventItemCount([property: JsonPropertyName("daily")] int Today, [property: JsonPropertyName("totalEvent")] int Total);
