namespace Vardholm.Rules;

/// <param name="Id">The skill x 100 + the rarity, in decimal.</param>
/// <param name="Art">Names the colour of the stone.</param>
public sealed record GemKind(string Id, int Skill, int Rarity, string Art);
