namespace Vardholm.Client;

/// <summary>Tells friend from foe without colours.</summary>
public enum CrestShape
{
    /// <summary>The player's own.</summary>
    Shield,

    /// <summary>A clan-mate's.</summary>
    Disc,

    /// <summary>An enemy's.</summary>
    Diamond,

    /// <summary>Nobody's.</summary>
    Square,

    /// <summary>A temple.</summary>
    Star,
}
