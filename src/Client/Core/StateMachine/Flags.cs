namespace Vardholm.Client;

/// <summary>The conditions of the interface's state machine: <c>hub.fsmController.SetBool(Flags.Reward, true)</c>.</summary>
public static class Flags
{
    /// <summary>The guide was opened from the map, so the way back leads there.</summary>
    public const string ComeFromNeutralState = "ComeFromNeutralState";

    /// <summary>A feature tutorial runs: what the game would open by itself waits.</summary>
    public const string InTuto = "InTuto";

    /// <summary>A reward is being revealed.</summary>
    public const string Reward = "Reward";
}
