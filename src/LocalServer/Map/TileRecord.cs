using System.Text.Json.Serialization;

namespace Vardholm.LocalServer;

/// <summary>A city or temple on its tile, as clients read it.</summary>
sealed record TileRecord(
    [property: JsonPropertyName("l")] Loc Place,
    [property: JsonPropertyName("r")] Loc Region,
    [property: JsonPropertyName("t")] int Type,
    [property: JsonPropertyName("m")] Loc? ReservedFor,
    [property: JsonPropertyName("c")] CityRecord City
)
{
    /// <summary>Soldiers are told to the owner only; all others learn them from reports.</summary>
    public static TileRecord Of(City city, Player viewer, Garrisons garrisons) =>
        new(
            city.Loc,
            city.Region,
            city.Type,
            city.ReservedFor,
            new(city.Id, city.Owner, city.Name, city.Level, city.Owner == viewer.Id ? garrisons.Army(city) : null, city.OwnerSince)
        );
}

sealed record CityRecord(
    [property: JsonPropertyName("_id")] string Id,
    [property: JsonPropertyName("p")] string? Owner,
    [property: JsonPropertyName("n")] string Name,
    [property: JsonPropertyName("l")] int Level,
    [property: JsonPropertyName("a")] double? Army,
    [property: JsonPropertyName("xpD")] DateTime? OwnerSince
);
