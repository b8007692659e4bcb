namespace Vardholm.Client;

/// <summary>What a city is to the player, as its label shows it.</summary>
public enum CityType
{
    PLAYER,
    ENEMY,
    NEUTRAL,
    TEMPLE,
    FRIENDS,
}
