namespace Vardholm.Client;

/// <summary>The columns of the table of events, after its key.</summary>
public enum TrackerEnum
{
    GAMEANALYTICS,
    ENGINEANALYTICS,
    ADJUST,
    FACEBOOK,
    ONCEKEY,
}
