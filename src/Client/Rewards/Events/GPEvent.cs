namespace Vardholm.Client;

/// <summary>How a live event presents itself.</summary>
public sealed class GPEvent
{
    /// <summary>The name of the event.</summary>
    public string eventKey = "";
    public string eventNameKey = "VH_EVENTGP_CONQUEST_TITLE",
        eventDescriptionKey = "VH_EVENTGP_CONQUEST_DESC",
        eventStepKey = "VH_EVENTGP_CONQUEST_STEP";

    /// <summary>Begins the tracking key of its packs.</summary>
    public string trackingKey = "BUY_GPBCONQUEST";
    public string eventIcon = "event",
        eventVisualImage = "place-city-red";

    public static readonly GPEvent[] All = Json.Read<GPEvent[]>(Assets.Bytes("LiveEvents"));
}
