/*
 * Carries a city's level and name from the server; ToData makes a missing name an empty one.
 */
namespace Vardholm.Client;

public sealed class ReportCity
{
    public int l;
    public string? n;

    public ReportCityData ToData(int type) =>
        new()
        {
            level = l,
            name = n ?? "",
            type = type,
        };
}
