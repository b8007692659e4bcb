namespace Vardholm.Client;

/// <summary>A stack of equal gems, or one gem in an item. Stacks are told apart by being the same object, not by their values.</summary>
public sealed class GemData(int id, int level)
{
    /// <summary>In no item.</summary>
    public const int Free = -1;

    /// <summary>So many gems of a level make one of the next.</summary>
    public const int nbToLevelUp = Gems.ForNextLevel;

    public readonly int id = id;
    public readonly int level = level;

    /// <summary>The item that it is set in.</summary>
    public int item = Free;

    /// <summary>None for a gem that this version does not know.</summary>
    public readonly InventoryGemScriptableObject? gemSO = SkillDatabase.GetGemSOFromID(id);

    public GemData(int b, int r, int l)
        : this(b * 100 + r, l) { }

    public static GemData GetBaseGemFromId(int id) => new(id, 1);

    public float skillPoints => (gemSO?.skillPoint ?? 0) * level;

    /// <summary>What it adds to its skill, in percent.</summary>
    public float percent => SkillDatabase.GetPercentFor(gemSO?.skill ?? 0, skillPoints);

    /// <summary>Skydust that it crumbles to.</summary>
    public int skydustOnDisenchant => level < 1 ? 0 : (gemSO?.skydustValue ?? 0) << (level - 1);

    public bool IsSameAs(GemData gd) => gd.id == id && gd.level == level;

    public GemDataJson ToGemDataJSON() =>
        new()
        {
            l = level,
            r = id % 100,
            b = id / 100,
        };
}
