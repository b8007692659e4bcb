namespace Vardholm.Client;

/// <summary>What a player reads at a field for a name.</summary>
public static class NameRules
{
    /// <summary>Tells what is wrong with the name; without a fault, how names have to be.</summary>
    /// <param name="fault">The key of its text.</param>
    public static void Tell(Label at, Field name, string fault)
    {
        at.Key = fault == "" ? "VH_NAMECREATION_RULES" : fault;
        at.Style = Theme.Small.In(fault == "" ? Theme.InkSoft : Theme.Loss);
        name.Wrong = fault != "";
    }

    /// <summary>Tells it and lets the player correct the name.</summary>
    public static void Refuse(Label at, Field name, string fault)
    {
        Tell(at, name, fault);
        name.Refuses();
    }
}
