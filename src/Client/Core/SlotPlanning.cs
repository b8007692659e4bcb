namespace Vardholm.Client;

/// <summary>A callback and the moment of server time at which it is due.</summary>
public sealed class SlotPlanning(Action? eventCallBack, DateTime endDateTime, string tag, float intervalTime, int nbCallbackToRepeat)
{
    public readonly Action? eventCallBack = eventCallBack;
    public readonly DateTime endDateTime = endDateTime;
    public readonly string tag = tag;

    /// <summary>Seconds between two repeats.</summary>
    public readonly float intervalTime = intervalTime;

    /// <summary>Repeats still to come after the next firing.</summary>
    public int nbCallbackToRepeat = nbCallbackToRepeat;

    public override string ToString() => $"{tag} at {Utils.DateToString(endDateTime)}";
}
