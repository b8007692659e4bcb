namespace Vardholm.Client;

/// <summary>A temple in a list.</summary>
public sealed class TempleItemData
{
    public string id = "";
    public string? p;
    public Loc loc;
    public double a;

    /// <summary>A code of <see cref="TileTypes"/>.</summary>
    public int t;

    /// <summary>The skill that it strengthens; -1 for none.</summary>
    public int SkillDescriptionId => TileTypes.TempleSkill(t);
}
