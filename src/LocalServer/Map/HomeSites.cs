namespace Vardholm.LocalServer;

/// <summary>What the ground around a city offers to whoever begins there. Ground never changes, so it is looked at once.</summary>
sealed class HomeSites(Atlas atlas)
{
    const int ShortWalk = 30;

    readonly Dictionary<Loc, bool> open = [],
        camps = [];
    readonly Dictionary<(Loc, Loc), bool> walks = [];

    /// <summary>Flat land on all sides, as it is made for main cities.</summary>
    public bool IsOpen(Loc place) => Know(open, place, () => Hex.Area(place, LandMaker.OpenRadius).All(atlas.IsLand));

    public bool HasRoomForCamps(Loc place) =>
        Know(camps, place, () => Hex.Area(place, Planter.HomeRadius).Count(atlas.IsClearing) >= Planter.HomeClearings);

    /// <summary>No search goes farther than the walk may be long: across the water it would see the whole land.</summary>
    public bool IsShortWalk(Loc from, Loc to) =>
        Know(
            walks,
            (from, to),
            () => PathFinder.FindTiles(from, to, tile => tile.StepsTo(from) <= ShortWalk && atlas.IsFree(tile)) is { Length: <= ShortWalk }
        );

    static bool Know<T>(Dictionary<T, bool> known, T what, Func<bool> look)
        where T : notnull => known.TryGetValue(what, out bool answer) ? answer : known[what] = look();
}
