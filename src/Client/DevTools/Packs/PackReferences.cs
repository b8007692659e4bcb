namespace Vardholm.Client;

/// <summary>How the card of a pack shows each thing, in the order of the card.</summary>
public static class PackReferences
{
    /// <param name="Key">In a pack's description.</param>
    /// <param name="Name">Of its field: what the number means.</param>
    /// <param name="Draw">The picture for a number.</param>
    public sealed record Frame(string Key, string Name, Func<int, Picture> Draw);

    /// <param name="Light">The rarity whose colour shines on it.</param>
    /// <param name="Pieces">Seen side by side.</param>
    public readonly record struct Picture(string Icon, int Light = 0, int Pieces = 1);

    /// <summary>Up to so many sapphires each heap of them stands for.</summary>
    static readonly (int Most, string Icon)[] heaps =
    [
        (300, "pack-handful"),
        (600, "pack-bag"),
        (1100, "pack-sack"),
        (3000, "pack-chest"),
        (6000, "pack-barrels"),
        (int.MaxValue, "pack-cart"),
    ];

    public static readonly Frame[] All =
    [
        new("wm", "Weapon master", _ => new("weapon-master")),
        new("commander", "Commander", _ => new("commander")),
        new("chests", "Chests", n => Plain("chest", n)),
        new("sapphires", "Sapphires", n => new(heaps.First(heap => n <= heap.Most).Icon)),
        new("cityRename", "City renames", _ => new("quill")),
        new("skillReset", "Skill resets", _ => new("refresh")),
        new("chestsDivin", "Great chests", n => Great("chest-big", n)),
        new("box", "Boxes", n => Plain("box", n)),
        new("boxDivin", "Great boxes", n => Great("box-big", n)),
        new("item", "Item, rarity 0-4", rarity => Item("weapon", rarity)),
        new("item2", "Other, rarity 0-4", rarity => Item("amulet", rarity)),
        new("speedup", "Speed-ups", _ => new("speed-up")),
        new("skydust", "Skydust", _ => new("skydust")),
    ];

    static Picture Plain(string icon, int number) => number > 1 ? new(icon, 1, 5) : new(icon);

    static Picture Great(string icon, int number) =>
        number switch
        {
            1 => new(icon, 2),
            >= 2 and < 10 => new(icon, 3, 5),
            _ => new(icon, 4, 10),
        };

    static Picture Item(string icon, int rarity) => new(icon, Math.Clamp(rarity, 0, Items.Rarities - 1));
}
