/*
 * Holds a start and an end as text, each null until set.
 */
namespace Vardholm.Client;

public sealed class DateSettings
{
    public string? startDate;
    public string? endDate;
}
