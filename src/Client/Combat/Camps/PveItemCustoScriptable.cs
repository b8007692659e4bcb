/*
 * Turns a camp's level into a fixed look of portrait, frame and banner. The looks stand in one
 * static table, from which Of picks by level; Show then puts face and frame on an avatar, while
 * the banner is read directly by the caller. Human, Cat and Flag build the table's entries by
 * putting prefixes before short part names.
 */
namespace Vardholm.Client;

/// <summary>How marauders look: the stronger the camp, the grimmer its chief.</summary>
/// <param name="maxValue">For camps below this level.</param>
public sealed record PveItemCustoScriptable(int maxValue, Person Face, Ramp Frame, Standard Banner)
{
    /// <summary>
    /// Must stay in rising order of maxValue, because Of takes the first match. The int.MaxValue
    /// entry at the end catches the high levels, so that First does not throw for want of a match.
    /// </summary>
    static readonly PveItemCustoScriptable[] tiers =
    [
        new(10, Human("moss", "jerkin", "olive", "smirk", "patch", "hood", "stubble"), Theme.Rarity[0], Flag("brown", "cream", "halves", "axe")),
        new(
            25,
            Human("rust", "fur", "warpaint-red", "grin", "scar", "crest-red", "braided"),
            Theme.Rarity[1],
            Flag("orange", "brown", "bend", "bow")
        ),
        new(50, Cat("night", "scales", "notched", "smoke", "fanged-panther", "patch"), Theme.Rarity[2], Flag("purple", "black", "band", "attack")),
        new(
            100,
            Cat("flames", "plate-black", "tufted", "red-tiger", "roar-tiger", "red"),
            Theme.Rarity[3],
            Flag("crimson", "black", "saltire", "eye")
        ),
        new(
            int.MaxValue,
            Person.Of("bg-flames", "arm-plate-golden", "head-mane-black", "fur-tawny", "mouth-roar-lion", "cateyes-red"),
            Theme.Rarity[4],
            Flag("black", "gold", "sunrays", "marauder")
        ),
    ];

    /// <summary>
    /// The bound is exclusive: level 9 gets the first look, 10 the second, 100 the last.
    /// </summary>
    public static PveItemCustoScriptable Of(int level) => tiers.First(tier => level < tier.maxValue);

    /// <summary>Their portrait in the frame of their strength.</summary>
    public void Show(Avatar avatar) => (avatar.Who, avatar.Frame) = (Face, Frame);

    /// <summary>
    /// Mouths also get a suffix: "smirk" becomes "mouth-smirk-human".
    /// </summary>
    static Person Human(string back, string clothes, string skin, string mouth, string eyes, string hair, string beard) =>
        Person.Of(
            $"bg-{back}",
            $"arm-{clothes}",
            "head-human",
            $"skin-{skin}",
            $"mouth-{mouth}-human",
            $"eyes-{eyes}",
            $"hair-{hair}",
            $"beard-{beard}"
        );

    /// <summary>
    /// Unlike in Human, the mouth must name its species itself: "fanged-panther" becomes
    /// "mouth-fanged-panther".
    /// </summary>
    static Person Cat(string back, string clothes, string head, string fur, string mouth, string eyes) =>
        Person.Of($"bg-{back}", $"arm-{clothes}", $"head-{head}", $"fur-{fur}", $"mouth-{mouth}", $"cateyes-{eyes}");

    /// <summary>
    /// The second colour goes into the banner slot numbered for the pattern, while the pattern's
    /// shape is a part of its own. The icon is set on the finished standard.
    /// </summary>
    static Standard Flag(string ground, string second, string pattern, string icon) =>
        Standard.Of(
            AvatarEtendardCreator.GetCustoScriptable([
                $"banner{BannerParts.Ground}-{ground}",
                $"banner{BannerParts.Pattern}-{second}",
                $"pattern-{pattern}",
            ]),
            Theme.Marauder
        ) with
        {
            Icon = icon,
        };
}
