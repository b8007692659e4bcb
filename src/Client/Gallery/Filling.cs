namespace Vardholm.Client;

/// <summary>What a screen of the gallery is shown with.</summary>
public enum Filling
{
    Loaded,
    Empty,

    /// <summary>The longest names and numbers that the game knows, and in English the longest words.</summary>
    Long,

    /// <summary>The server refuses what the screen asks.</summary>
    Failed,
}
