/*
 * Gives trigger names as constants, so that callers share one spelling. UIStateMachine.SetTrigger
 * accepts a name only if the loaded StateTable lists it and otherwise just logs a warning, so a
 * value here and its entry in the table must change together.
 */
namespace Vardholm.Client;

/// <summary>What may be told to the state machine of the interface: <c>hub.fsmController.SetTrigger(Triggers.QuickAttack)</c>.</summary>
public static class Triggers
{
    public const string AttackButton = "AttackButton";
    public const string AttackFromTarget = "AttackFromTarget";
    public const string AttackMarauderButton = "AttackMarauderButton";
    public const string ClickOnCity = "ClickOnCity";
    public const string ClickOnEnemyCity = "ClickOnEnemyCity";
    public const string ClickOnMarauder = "ClickOnMarauder";
    public const string ClickOnMyCity = "ClickOnMyCity";
    public const string EndSeason = "EndSeason";
    /// <summary>
    /// StateTable asks for this beside a screen's own trigger when one screen replaces another.
    /// </summary>
    public const string ExitClick = "ExitClick";
    public const string Level = "Level";
    public const string LoadComplete = "LoadComplete";
    public const string OpenCityInformation = "OpenCityInformation";
    public const string OpenEndSeasonPanel = "OpenEndSeasonPanel";
    public const string OpenExitPopUp = "OpenExitPopUp";
    public const string OpenProgPackPanel = "OpenProgPackPanel";
    public const string OpenRatingPanel = "OpenRatingPanel";
    public const string QuickAttack = "QuickAttack";
}
