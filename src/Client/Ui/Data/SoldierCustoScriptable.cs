namespace Vardholm.Client;

/// <summary>One look of the soldiers. Skill type 4 marks the default sprite of a target.</summary>
public sealed record SoldierCustoScriptable(int skillType, int level, string sprite, string target);
