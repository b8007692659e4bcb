/*
 * Pairs a city of a battle with its tile; two pairs are equal only when they share the same city
 * object, as ReportCityData defines no equality.
 */
namespace Vardholm.Client;

public sealed record ReportTileData(ReportCityData city, Loc loc);
