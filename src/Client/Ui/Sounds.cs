namespace Vardholm.Client;

/// <summary>Effects by name, for the event "AUDIO_FX".</summary>
public static class Sounds
{
    public const string EachTap = "EachTap",
        EachTapButton = "EachTapButton";
}
