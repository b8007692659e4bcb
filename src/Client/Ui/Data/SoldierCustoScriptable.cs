namespace Vardholm.Client;

/// <summary>One look of the soldiers. Skill type 4 marks the default sprite of a target.</summary>
public sealed class SoldierCustoScriptable
{
    public int skillType;
    public int level;
    public string sprite = "";
    public string target = "";
}
