namespace Vardholm.Client;

/// <summary>Kinds of templars. Each is named by the skill that it strengthens.</summary>
public enum TemplierType
{
    Recruiter = Skills.Recruiter,
    Striker = Skills.Striker,
    Rusher = Skills.Rusher,
    Prosperous = Skills.Prosperous,
    Guardian = Skills.Guardian,
}
