namespace Vardholm.Client;

/// <summary>What is known of a kind of gem: one for each skill and league.</summary>
public sealed class InventoryGemScriptableObject(GemKind kind)
{
    /// <summary>How rare: the league that gems come from.</summary>
    public enum GemType
    {
        BRONZE,
        SILVER,
        GOLD,
        PLATINE,
        DIAMOND,
        LEGEND,
    }

    public static readonly string[] rarityNames =
    [
        "VH_RANKBRONZE",
        "VH_RANKSILVER",
        "VH_RANKGOLD",
        "VH_RANKPLATINUM",
        "VH_RANKDIAMOND",
        "VH_RANKLEGEND",
    ];

    public readonly string _id = kind.Id;
    public readonly GemType rarity = (GemType)kind.Rarity;
    public readonly int skill = kind.Skill;

    /// <summary>The name of its stone.</summary>
    public readonly string image = kind.Art;

    public int skydustValue => Own(GameSettings.gemSkydustRewardPerRarity);

    public int swapSaphirPrice => Own(GameSettings.swapGemPricePerRarity);

    public float skillPoint => Own(GameSettings.gemSkillPoint);

    public string keyName => "VH_GEM_" + image.ToUpperInvariant();

    public string rarityKey => rarityNames[(int)rarity];

    T Own<T>(T[] perRarity) => perRarity[(int)rarity % perRarity.Length];
}
