namespace Vardholm.Rules;

/// <summary>
/// First prop id of each kind; ids up to the next kind are variants. The id also tints the ground: forest floor below
/// 200, grass to 600, fields above. Keep them in that order.
/// </summary>
public static class PropIds
{
    public const int Pines = 20,
        Leafy = 70,
        Mixed = 120,
        Grove = 170,
        Bushes = 210,
        Meadow = 265,
        Rocks = 310,
        Boats = 340,
        SeaRocks = 350,
        Hill = 410,
        Grass = 501,
        Clearing = 505,
        LoneTree = 540,
        Fields = 720;

    /// <summary>Variants of the wide kinds; boats and sea rocks have 6, clearings 10.</summary>
    public const int Variants = 20,
        SeaVariants = 6,
        ClearingVariants = 10;

    /// <summary>Clearings stay free for camps and treasures.</summary>
    public static bool IsClearing(int prop) => prop is >= Clearing and < Clearing + ClearingVariants;
}
