namespace Vardholm.Client;

/// <summary>Switches that the account backend publishes for everybody.</summary>
public sealed class PlayFabGlobalSettings
{
    public const string KEY = "GLOBAL_SETTINGS";

    public bool enableRating = true;

    /// <summary>The page that the rating panel opens; empty for none.</summary>
    public string promptURL = "";
    public bool enableFeaturingRating = true;
}
