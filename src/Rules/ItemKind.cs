namespace Vardholm.Rules;

/// <summary>Items of one type and family: their picture, and the skills that they strengthen, the first most. Rare items use more of them.</summary>
public sealed record ItemKind(int Type, int Family, string Icon, int[] Bonuses);
