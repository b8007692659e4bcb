namespace Vardholm.Client;

public enum ReportType
{
    REPORT,
    ERROR,
    RESURECT,
    FAKE_NEUTRAL_ATTACK,
    FAKE_PVE_ATTACK,

    /// <summary>An army has arrived in another own city: neither kept nor counted as new.</summary>
    INTERNAL,
}
