namespace Vardholm.Client;

/// <summary>The own player's past seasons.</summary>
public sealed class PlayerSeasonData(List<PlayerSeason>? seasons = null)
{
    public readonly List<PlayerSeason> seasons = seasons ?? [];
}
